namespace Ashbrand.Engine;

/// <summary>
/// Whole texts in the user's data folder, in UTF-8 with a byte-order mark. They are read with or
/// without it.
/// <para>
/// The game itself opens its folder with `Open`: then frames don't wait for the disk, and neither a killed
/// process nor a power cut loses what was saved. Tools and tests just name the
/// folder and find every file written when `Write` returns.
/// </para>
/// </summary>
public static class Files
{
    /// <summary>Files of a process that was given no folder; they end with it.</summary>
    static readonly Dictionary<string, string> held = [];

    /// <summary>What is written while the game only pretends to save.</summary>
    static Dictionary<string, string>? pretended;

    static Disk disk = new();
    static SaveKeeper? keeper;

    /// <summary>Names follow it directly and may begin with "/".</summary>
    public static string Folder { get; set; } = "";

    /// <summary>
    /// Heard before a step is kept. Whoever holds records writes all of them now: what one of them has paid
    /// for may stand in another.
    /// </summary>
    public static Listeners BeforeCommit { get; } = new();

    /// <summary>
    /// Why what was saved isn't on the disk yet; none while all is well. It is tried again by itself.
    /// </summary>
    public static string? Trouble => keeper?.Trouble;

    /// <summary>
    /// Why the disk won't say what was saved, though it was asked for a while; none while all is well. From
    /// then on the process has no folder any more, so that nothing in it changes. Who runs the game says so
    /// and ends it.
    /// </summary>
    public static string? Refusal { get; private set; }

    public static void Open(string folder) => Open(folder, new Disk());

    internal static void Open(string folder, Disk disk)
    {
        keeper?.Close();
        Files.disk = disk;
        Folder = folder;
        keeper = Ask(() => new SaveKeeper(folder, disk));
    }

    /// <summary>
    /// Ends a step: what was written since the last one is kept together or not at all. Preferences that
    /// changed by then belong to it: they count what the records have paid.
    /// </summary>
    public static void Commit()
    {
        if (keeper is not { HasChanges: true })
            return;
        BeforeCommit.Raise();
        Preferences.Flush();
        keeper.Commit();
    }

    /// <summary>Waits until everything is safe. False when the disk won't have it in that time.</summary>
    public static bool Settle(TimeSpan longest)
    {
        Commit();
        return keeper?.Settle(longest) ?? true;
    }

    /// <summary>
    /// From now on nothing reaches the folder: what is written is read again, and forgotten with
    /// `EndPretending`.
    /// </summary>
    public static void Pretend() => pretended ??= [];

    public static void EndPretending() => pretended = null;

    /// <summary>None when there is no such file, or none that can be read.</summary>
    public static string? Read(string name)
    {
        if (!TryFind(name, out string path) || !Exists(name))
            return null;
        if (pretended?.GetValueOrDefault(path) is { } text)
            return text;
        if (Folder == "")
            return held[path];
        if (keeper?.Read(Key(name)) is { } kept)
            return kept;
        if (Ask(() => disk.Find(path)) is not { } content)
            return null;
        string? read = MarkedText.Read(content);
        if (read == null)
            Log.Error($"{name} has letters that are none.");
        else
            // From now on it is known, whatever becomes of the disk.
            keeper?.Write(Key(name), read);
        return read;
    }

    /// <summary>A failure is logged and leaves the old content.</summary>
    public static bool Write(string name, string content)
    {
        if (!TryFind(name, out string path))
            return false;
        if ((pretended ?? (Folder == "" ? held : null)) is { } memory)
        {
            memory[path] = content;
            return true;
        }
        if (keeper != null)
        {
            keeper.Write(Key(name), content);
            return true;
        }
        return Try(
            "written",
            name,
            () =>
            {
                disk.Replace(path, MarkedText.Write(content), DateTime.UtcNow);
                return true;
            }
        );
    }

    public static bool Exists(string name) =>
        TryFind(name, out string path)
        && (
            pretended?.ContainsKey(path) == true
            || held.ContainsKey(path)
            || (
                keeper?.Has(Key(name))
                ?? Folder != "" && Ask(() => disk.Insist(() => disk.Exists(path)))
            )
        );

    /// <summary>
    /// Moves a file that can't be used out of the way, beside it and under a name of its own. Where an
    /// older state of it is known, that one takes its place.
    /// </summary>
    public static bool SetAside(string name)
    {
        if (!Exists(name) || !TryFind(name, out string path))
            return false;
        string aside = FreeName(path, it => Folder == "" ? held.ContainsKey(it) : File.Exists(it));
        if (Folder == "")
            return held.Remove(path, out string? content) && held.TryAdd(aside, content);
        return Try(
            "moved aside",
            name,
            () =>
            {
                if (File.Exists(path))
                    File.Move(path, aside);
                keeper?.Drop(Key(name));
                return true;
            }
        );
    }

    internal static string FreeName(string path, Func<string, bool> isTaken)
    {
        int count = 1;
        while (isTaken($"{path}.broken{count}"))
            count++;
        return $"{path}.broken{count}";
    }

    static string Key(string name) => name.TrimStart('/');

    static string FullPath(string name) => Path.Join(Folder, Key(name));

    /// <summary>Only what lies in the folder itself may be named.</summary>
    internal static bool TryFind(string name, out string path)
    {
        path = FullPath(name);
        string key = Key(name);
        if (key is not ("" or "." or "..") && key.AsSpan().IndexOfAny("/\\:\0") < 0)
            return true;
        Log.Error($"\"{name}\" is no name for a file.");
        return false;
    }

    /// <summary>What can't be read now must not count as missing: it would be written over.</summary>
    static T? Ask<T>(Func<T> question)
    {
        try
        {
            return question();
        }
        catch (Exception failure) when (Disk.Refuses(failure))
        {
            Refusal = failure.Message;
            Log.Error($"What was saved can't be read; nothing of it is touched. {Refusal}");
            keeper?.Close();
            keeper = null;
            Folder = "";
            return default;
        }
    }

    static T? Try<T>(string what, string name, Func<T> work)
    {
        try
        {
            return work();
        }
        catch (Exception failure) when (Disk.Refuses(failure))
        {
            Log.Error($"{name} can't be {what}: {failure.Message}");
            return default;
        }
    }

    [OnReset]
    static void Clear()
    {
        held.Clear();
        pretended = null;
        BeforeCommit.Clear();
        Folder = "";
        Refusal = null;
        keeper?.Close();
        keeper = null;
        disk = new();
    }
}

using System.Text;

namespace Ashbrand.Engine;

/// <summary>
/// Whole texts in the user's data folder, in UTF-8 with a byte-order mark. They are read with or
/// without it. A killed process leaves the old or the new content.
/// </summary>
public static class Files
{
    static readonly UTF8Encoding marked = new(encoderShouldEmitUTF8Identifier: true);
    static readonly UTF8Encoding strict = new(true, throwOnInvalidBytes: true);

    /// <summary>Files of a process that was given no folder; they end with it.</summary>
    static readonly Dictionary<string, string> held = [];

    /// <summary>The host sets it. Names follow it directly and may begin with "/".</summary>
    public static string Folder { get; set; } = "";

    /// <summary>None when there is no such file, or none that can be read.</summary>
    public static string? Read(string name)
    {
        if (!TryFind(name, out string path) || !Exists(name))
            return null;
        if (Folder == "")
            return held[path];
        // A text with broken letters counts as unreadable: saved again, they would be lost for good.
        return Try("read", name, () => File.ReadAllText(path, strict));
    }

    /// <summary>Done when it returns. A failure is logged and leaves the old content.</summary>
    public static bool Write(string name, string content)
    {
        if (!TryFind(name, out string path))
            return false;
        if (Folder == "")
        {
            held[path] = content;
            return true;
        }
        string written = path + ".new";
        return Try(
            "written",
            name,
            () =>
            {
                Directory.CreateDirectory(Path.GetDirectoryName(path)!);
                File.WriteAllText(written, content, marked);
                File.Move(written, path, overwrite: true);
                return true;
            }
        );
    }

    public static bool Exists(string name) =>
        TryFind(name, out string path)
        && (Folder == "" ? held.ContainsKey(path) : File.Exists(path));

    /// <summary>
    /// Moves a file that can't be used out of the way, beside it and under a name of its own.
    /// </summary>
    public static bool SetAside(string name)
    {
        if (!Exists(name) || !TryFind(name, out string path))
            return false;
        string aside = FreeName(name);
        if (Folder == "")
            return held.Remove(path, out string? content) && held.TryAdd(FullPath(aside), content);
        return Try(
            "moved aside",
            name,
            () =>
            {
                File.Move(path, FullPath(aside));
                return true;
            }
        );
    }

    static string FreeName(string name)
    {
        int count = 1;
        while (Exists($"{name}.broken{count}"))
            count++;
        return $"{name}.broken{count}";
    }

    static string FullPath(string name) => Path.Join(Folder, name.TrimStart('/'));

    /// <summary>Only what lies inside the folder may be named.</summary>
    static bool TryFind(string name, out string path)
    {
        path = FullPath(name);
        var parts = name.Split('/', '\\');
        if (parts[^1] != "" && !parts.Contains("..") && !name.Contains(':'))
            return true;
        Log.Error($"\"{name}\" is no name for a file.");
        return false;
    }

    static T? Try<T>(string what, string name, Func<T> work)
    {
        try
        {
            return work();
        }
        catch (Exception failure)
            when (failure is IOException or UnauthorizedAccessException or DecoderFallbackException)
        {
            Log.Error($"{name} can't be {what}: {failure.Message}");
            return default;
        }
    }

    [OnReset]
    static void Clear()
    {
        held.Clear();
        Folder = "";
    }
}

namespace Ashbrand.Engine;

/// <summary>
/// Keeps what is written safe from power cuts, full disks and damage, on a thread of its own: the frame
/// never waits for the disk. What one frame writes is kept together or not at all.
/// </summary>
sealed class SaveKeeper
{
    static readonly TimeSpan pause = TimeSpan.FromSeconds(1);

    readonly string folder;
    readonly Disk disk;
    readonly Journal journal;
    readonly Lock door = new();
    readonly AutoResetEvent calls = new(false);
    readonly ManualResetEventSlim rests = new(true);

    /// <summary>The newest texts. Only the game's thread touches them.</summary>
    readonly Dictionary<string, SavedText> texts;

    /// <summary>From the journal, for texts that somebody else wrote since.</summary>
    readonly Dictionary<string, SavedText> spares = [];

    /// <summary>
    /// Files that the journal didn't have at the start, as those of an older game. What is neither here nor
    /// there is missing, and no disk has to be asked for it in the middle of play.
    /// </summary>
    readonly HashSet<string> others;

    /// <summary>As the files beside the journal have them, and the sums by which they are known again.</summary>
    readonly Dictionary<string, SavedText> copies = [];
    readonly Dictionary<string, string> sums = [];

    Dictionary<string, SavedText>? wanted;
    DateTime lastTime;
    volatile bool isClosed;

    /// <summary>Fails when the disk refuses to say what was saved. Then it has touched nothing.</summary>
    public SaveKeeper(string folder, Disk disk)
    {
        this.folder = folder;
        this.disk = disk;
        journal = new Journal(folder, disk);
        (texts, var lastSums) = journal.Read();
        foreach (string name in texts.Keys.ToList())
            if (Files.TryFind(name, out _))
                Compare(name, lastSums);
            else
                HasChanges |= texts.Remove(name);
        others = [.. disk.Insist(() => Disk.NamesIn(folder)).Except(texts.Keys)];
        // The clock may have been set back since. After the last year there are no later times.
        lastTime = texts
            .Values.Select(saved => saved.Time)
            .Where(time => time.Year < DateTime.MaxValue.Year)
            .DefaultIfEmpty()
            .Max();
        new Thread(Work) { IsBackground = true, Name = "Saves" }.Start();
    }

    /// <summary>Why the newest state isn't on the disk yet; none while all is well.</summary>
    public string? Trouble { get; private set; }

    // ---- the game's thread ----

    /// <summary>Something was written since the last step.</summary>
    public bool HasChanges { get; private set; }

    public string? Read(string name) => texts.TryGetValue(name, out var saved) ? saved.Text : null;

    public bool Has(string name) => texts.ContainsKey(name) || others.Contains(name);

    public void Write(string name, string text)
    {
        if (texts.TryGetValue(name, out var old) && old.Text == text)
            return;
        // Each save has a time of its own, by which its file is known again.
        var now = DateTime.UtcNow;
        lastTime = now > lastTime ? now : lastTime.AddMicroseconds(1);
        texts[name] = new SavedText(text, lastTime);
        HasChanges = true;
    }

    /// <summary>Hands over what was written since the last time, as one step.</summary>
    public void Commit()
    {
        if (!HasChanges)
            return;
        HasChanges = false;
        lock (door)
        {
            wanted = new(texts);
            rests.Reset();
        }
        calls.Set();
    }

    /// <summary>Waits until all of it is safe. False when the disk won't have it in that time.</summary>
    public bool Settle(TimeSpan longest)
    {
        Commit();
        return rests.Wait(longest);
    }

    /// <summary>Ends the thread. What isn't settled by then stays undone.</summary>
    public void Close()
    {
        isClosed = true;
        calls.Set();
    }

    /// <summary>The reader can't use a text: the last good one takes its place, if there is any.</summary>
    public void Drop(string name)
    {
        if (spares.Remove(name, out var spare))
            texts[name] = spare;
        else
            texts.Remove(name);
        others.Remove(name);
        HasChanges = true;
    }

    // ---- at the start ----

    /// <summary>Files are edited, copied and damaged while the game is closed.</summary>
    void Compare(string name, Dictionary<string, string>? lastSums)
    {
        var saved = texts[name];
        string path = PathOf(name);
        try
        {
            byte[] content = disk.Exists(path) ? disk.Read(path) : [];
            // A power cut leaves files of which only the length was written, or not even that.
            if (!content.AsSpan().ContainsAnyExcept((byte)0))
            {
                HasChanges = true;
                return;
            }
            var time = disk.TimeOf(path);
            string? text = MarkedText.Read(content);
            Note(name, new SavedText(text ?? "", time));
            if (text == saved.Text)
                return;
            HasChanges = true;
            // Only what a killed process or a full disk did not get to.
            if (
                lastSums?.GetValueOrDefault(name) is { } lastSum
                    ? lastSum == sums[name]
                    : time < saved.Time
            )
                return;
            // Whoever edits a file or puts an old one back gives it another time; a failing disk doesn't.
            if (text == null || time == saved.Time)
            {
                SetAside(name, path);
                return;
            }
            Log.Info($"{name} was changed by somebody else and holds.");
            spares[name] = saved;
            texts[name] = copies[name];
        }
        catch (Exception failure) when (Disk.Refuses(failure))
        {
            Log.Warning($"{name} can't be read, its copy is used: {failure.Message}");
        }
    }

    void Note(string name, SavedText copy)
    {
        copies[name] = copy;
        sums[name] = Journal.SumOf(copy.Text);
    }

    void SetAside(string name, string path)
    {
        string aside = Files.FreeName(path, disk.Exists);
        disk.Move(path, aside);
        copies.Remove(name);
        sums.Remove(name);
        Log.Error(
            $"{name} is damaged. It is kept as {Path.GetFileName(aside)}; the last good one is used."
        );
    }

    string PathOf(string name) => Path.Join(folder, name);

    // ---- the thread of the disk ----

    void Work()
    {
        while (true)
        {
            calls.WaitOne(Trouble == null ? Timeout.InfiniteTimeSpan : pause);
            if (isClosed)
                return;
            Dictionary<string, SavedText>? next;
            lock (door)
                next = wanted;
            if (next == null || !TryKeep(next))
                continue;
            lock (door)
                if (wanted == next)
                {
                    wanted = null;
                    rests.Set();
                }
                else
                    calls.Set();
        }
    }

    bool TryKeep(Dictionary<string, SavedText> state)
    {
        try
        {
            journal.Write(state, sums);
            Trouble = null;
        }
        catch (Exception failure) when (Disk.Refuses(failure))
        {
            if (Trouble == null)
                Log.Error($"Nothing can be saved; it is tried again and again. {failure.Message}");
            Trouble = failure.Message;
            return false;
        }
        CopyChanged(state);
        return true;
    }

    /// <summary>
    /// The journal has it already. The single files are for those who look for them: players who copy
    /// them, and other versions of the game.
    /// </summary>
    void CopyChanged(Dictionary<string, SavedText> state)
    {
        var copied = new List<string>();
        foreach (var (name, saved) in state)
            if (copies.GetValueOrDefault(name) != saved && TryCopy(name, saved))
                copied.Add(PathOf(name));
        if (copied.Count == 0)
            return;
        try
        {
            disk.Keep(copied);
            // From now on every other content is that of somebody else.
            journal.Write(state, sums);
        }
        catch (Exception failure) when (Disk.Refuses(failure))
        {
            Log.Warning($"The journal doesn't know its copies: {failure.Message}");
        }
    }

    bool TryCopy(string name, SavedText saved)
    {
        try
        {
            disk.Replace(PathOf(name), MarkedText.Write(saved.Text), saved.Time);
            Note(name, saved);
            return true;
        }
        catch (Exception failure) when (Disk.Refuses(failure))
        {
            Log.Warning($"{name} is safe in the journal alone: {failure.Message}");
            return false;
        }
    }
}

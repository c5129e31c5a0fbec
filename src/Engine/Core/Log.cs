namespace Ashbrand.Engine;

public enum LogKind
{
    Info,
    Warning,
    Error,
}

public readonly record struct LogLine(LogKind Kind, string Text);

/// <summary>
/// What the game has to say to its developers. It keeps its last lines, so a test can demand that
/// no error came.
/// </summary>
public static class Log
{
    const int Kept = 2000;
    static readonly List<LogLine> lines = [];
    static readonly Lock door = new();

    /// <summary>Where else the lines go, the console for instance.</summary>
    public static Action<LogLine>? Writer { get; set; }

    public static IReadOnlyList<LogLine> Lines
    {
        get
        {
            lock (door)
                return [.. lines];
        }
    }

    public static IEnumerable<string> Errors =>
        Lines.Where(line => line.Kind == LogKind.Error).Select(line => line.Text);

    public static void Info(string text) => Add(LogKind.Info, text);

    public static void Warning(string text) => Add(LogKind.Warning, text);

    public static void Error(string text) => Add(LogKind.Error, text);

    /// <summary>A failure that the game goes on after.</summary>
    public static void Error(Exception failure, string where) =>
        Add(LogKind.Error, $"{where}: {failure}");

    /// <summary>A warning that nobody who plays can do anything about: it goes nowhere else.</summary>
    public static void Note(string text) => Keep(new(LogKind.Warning, text));

    static void Add(LogKind kind, string text)
    {
        var line = new LogLine(kind, text);
        Keep(line);
        Writer?.Invoke(line);
    }

    static void Keep(LogLine line)
    {
        lock (door)
        {
            if (lines.Count == Kept)
                lines.RemoveRange(0, Kept / 2);
            lines.Add(line);
        }
    }

    [OnReset]
    static void Clear()
    {
        lock (door)
            lines.Clear();
    }
}

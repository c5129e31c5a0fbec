namespace Ashbrand.Engine;

/// <summary>All sounds together.</summary>
public static class Sound
{
    static readonly List<SoundSource> sources = [];
    static bool isPaused;

    /// <summary>Somebody hears what is played.</summary>
    public static bool IsHeard => Device is { IsOpen: true };

    internal static ISoundDevice? Device { get; set; }

    /// <summary>
    /// Everything that plays stands still, as under an advertisement. What starts meanwhile is heard.
    /// </summary>
    public static bool IsPaused
    {
        get => isPaused;
        set
        {
            if (isPaused == value)
                return;
            isPaused = value;
            Device?.SetPaused(value);
        }
    }

    /// <summary>Reopens a lost device and leaves a working one alone, with all that plays.</summary>
    public static void Reset() => Device?.Reset();

    internal static void Add(SoundSource source) => sources.Add(source);

    internal static void Remove(SoundSource source) => sources.Remove(source);

    /// <summary>
    /// Time runs in sounds whether somebody hears them or not, so a game without a device goes the
    /// same way.
    /// </summary>
    internal static void Run()
    {
        if (isPaused)
            return;
        for (int i = 0; i < sources.Count; i++)
            sources[i].Advance(Clock.RealDelta);
    }

    [OnReset]
    static void Clear()
    {
        foreach (var source in sources)
            source.Silence();
        sources.Clear();
        IsPaused = false;
    }
}

namespace Ashbrand.Engine;

/// All sounds together.
public static class Sound
{
    static readonly List<SoundSource> sources = [];
    static bool isPaused;

    /// Somebody hears what is played.
    public static bool IsHeard => Device != null;

    internal static ISoundDevice? Device { get; set; }

    /// Everything stands still, as under an advertisement.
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

    /// Reopens a lost device and leaves a working one alone, with all that plays.
    public static void Reset() => Device?.Reset();

    internal static void Add(SoundSource source) => sources.Add(source);

    internal static void Remove(SoundSource source) => sources.Remove(source);

    /// Time runs in sounds whether somebody hears them or not, so a game without a device goes the
    /// same way.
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

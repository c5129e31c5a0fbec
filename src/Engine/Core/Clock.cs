namespace Ashbrand.Engine;

/// <summary>All time that the game knows. It is given by the host, never taken.</summary>
public static partial class Clock
{
    /// <summary>
    /// Something due at t happens in the first frame that comes no earlier than this before t:
    /// thirty frames of 1/60 s add up to a hair less than half a second.
    /// </summary>
    public const double Margin = 0.00001;

    public const float StepDelta = 1 / 60f;

    static readonly DateTimeOffset firstMoment = new(2024, 1, 1, 12, 0, 0, TimeSpan.Zero);

    static double now;
    static double realNow;

    /// <summary>Since the game began to stand still.</summary>
    static double still;
    static double awakeNow;
    static double stepped;
    static long steps;

    /// <summary>How fast game time runs; 0 stops it.</summary>
    public static float Scale { get; set; } = 1;

    /// <summary>
    /// The player has paused the game: its time stands still, and so do delays, which slow motion doesn't
    /// touch. Only what asks for real time goes on.
    /// </summary>
    public static bool IsHalted { get; set; }

    /// <summary>Seconds of game time, constant within a frame.</summary>
    public static float Now => (float)now;
    public static float Delta { get; private set; }

    /// <summary>The same, not slowed by `Scale`.</summary>
    public static float RealNow => (float)(realNow + still);
    public static float RealDelta { get; private set; }

    /// <summary>For sums that must keep their last digits in a long session.</summary>
    public static double ExactNow => now;
    public static double ExactRealNow => realNow;

    /// <summary>Real time without the pauses: slow motion doesn't touch it, but it stands still with the game.</summary>
    public static double ExactAwakeNow => awakeNow;
    public static float AwakeDelta => IsHalted ? 0 : RealDelta;

    /// <summary>Game time of the last physics step; it goes on step by step.</summary>
    internal static double ExactStepNow => steps / 60.0;
    internal static long StepCount => steps;

    /// <summary>
    /// The calendar. Without one the first noon is always the same and time moves with the frames.
    /// </summary>
    public static TimeProvider? Calendar { get; set; }

    /// <summary>True seconds since the start, not capped; they go on while the game's frames pause.</summary>
    public static float Uptime => (float)(UptimeSource?.Invoke() ?? stepped);
    public static Func<double>? UptimeSource { get; set; }

    public static DateTime Utc =>
        (Calendar?.GetUtcNow() ?? firstMoment.AddSeconds(stepped)).UtcDateTime;

    public static DateTime Local =>
        (Calendar?.GetLocalNow() ?? firstMoment.AddSeconds(stepped)).DateTime;

    /// <summary>How far the player's clock is ahead of world time.</summary>
    public static TimeSpan UtcOffset => Calendar?.GetLocalNow().Offset ?? TimeSpan.Zero;

    /// <summary>True when the moment has come, counted in game time.</summary>
    public static bool IsDue(double moment) => now >= moment - Margin;

    public static bool IsRealDue(double moment) => realNow >= moment - Margin;

    public static bool IsAwakeDue(double moment) => awakeNow >= moment - Margin;

    internal static void Advance(float seconds, float longest)
    {
        stepped += seconds;
        RealDelta = MathF.Min(seconds, longest);
        Delta = IsHalted ? 0 : RealDelta * Scale;
        realNow += RealDelta;
        still = 0;
        awakeNow += AwakeDelta;
        now += Delta;
    }

    /// <summary>
    /// The calendar goes on while the game stands still. Whatever is seen meanwhile moves; afterwards the
    /// game finds its time as it left it.
    /// </summary>
    internal static void AdvanceStill(float seconds)
    {
        stepped += seconds;
        still += seconds;
        RealDelta = seconds;
    }

    /// <summary>Counts off one physics step if one is due.</summary>
    internal static bool TakeStep()
    {
        // Counted with the exact sixtieth: the rounded float would drift from the frames.
        if (Scale <= 0 || IsHalted || !IsDue((steps + 1) / 60.0))
            return false;
        steps++;
        return true;
    }

    [OnReset]
    static void Clear()
    {
        awaited.Clear();
        now = realNow = awakeNow = still = stepped = 0;
        steps = 0;
        Delta = RealDelta = 0;
        Scale = 1;
        IsHalted = false;
        Calendar = null;
        UptimeSource = null;
    }
}

namespace Ashbrand.Engine;

/// <summary>
/// What a routine waits for; null means the next frame. A wait knows no start, so that equal ones are
/// shared and a routine that waits again and again leaves no garbage.
/// </summary>
public abstract class Wait
{
    const int MostKept = 256;
    static readonly Dictionary<(float, bool), Wait> kept = [];

    /// <summary>The next physics step.</summary>
    public static readonly Wait Step = new ForStep();

    /// <summary>The picture of this frame stands.</summary>
    public static readonly Wait FrameEnd = new ForFrameEnd();

    internal static readonly Wait Frame = new ForSeconds(0, false);

    /// <summary>Game time; never over in the same frame.</summary>
    public static Wait Seconds(float seconds) => Kept(seconds, isReal: false);

    public static Wait RealSeconds(float seconds) => Kept(seconds, isReal: true);

    public static Wait Until(Func<bool> test) => new ForTest(test);

    public static Wait For(Routine routine) => new ForRoutine(routine);

    static Wait Kept(float seconds, bool isReal)
    {
        if (kept.TryGetValue((seconds, isReal), out var wait))
            return wait;
        wait = new ForSeconds(seconds, isReal);
        if (kept.Count < MostKept)
            kept[(seconds, isReal)] = wait;
        return wait;
    }

    internal abstract bool IsOver(in Moment start);

    sealed class ForStep : Wait
    {
        internal override bool IsOver(in Moment start) => Clock.StepCount > start.Step;
    }

    sealed class ForFrameEnd : Wait
    {
        internal override bool IsOver(in Moment start) => true;
    }

    sealed class ForSeconds(float seconds, bool isReal) : Wait
    {
        internal override bool IsOver(in Moment start) =>
            Loop.FrameCount > start.Frame
            && (
                isReal
                    ? Clock.IsRealDue(start.RealNow + seconds)
                    : seconds <= 0 || Clock.IsDue(start.Now + seconds)
            );
    }

    sealed class ForTest(Func<bool> test) : Wait
    {
        internal override bool IsOver(in Moment start) => test();
    }

    sealed class ForRoutine(Routine routine) : Wait
    {
        internal override bool IsOver(in Moment start) => routine.IsDone;
    }

    [OnReset]
    static void Clear() => kept.Clear();
}

/// <summary>When a wait began.</summary>
readonly record struct Moment(long Frame, long Step, double Now, double RealNow)
{
    public static Moment Current =>
        new(Loop.FrameCount, Clock.StepCount, Clock.ExactNow, Clock.ExactRealNow);
}

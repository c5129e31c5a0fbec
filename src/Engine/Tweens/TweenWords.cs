namespace Ashbrand.Engine;

/// <summary>What can be said to a tween in one line.</summary>
public static class TweenWords
{
    public static T With<T>(this T tween, Ease ease)
        where T : Tween
    {
        tween.Ease = ease;
        return tween;
    }

    public static T On<T>(this T tween, TweenPhase phase)
        where T : Tween
    {
        tween.Phase = phase;
        return tween;
    }

    public static T GameTime<T>(this T tween)
        where T : Tween
    {
        tween.Time = TweenTime.Game;
        return tween;
    }

    public static T RealTime<T>(this T tween)
        where T : Tween
    {
        tween.Time = TweenTime.Real;
        return tween;
    }

    /// <summary>Waits first; the start value is read after the wait.</summary>
    public static T After<T>(this T tween, float seconds)
        where T : Tween
    {
        tween.StartWait = seconds;
        return tween;
    }

    public static T WhenDone<T>(this T tween, Action action)
        where T : Tween
    {
        tween.Done += action;
        return tween;
    }

    /// <summary>Leaves everything where it is; without `Done`. May be said to none.</summary>
    public static void Stop(this Tween? tween)
    {
        if (tween is { IsRunning: true })
            tween.StopNow();
    }

    /// <summary>Jumps to the end value and calls `Done` at once. May be said to none.</summary>
    public static void Finish(this Tween? tween)
    {
        if (tween is { IsRunning: true })
            tween.FinishNow();
    }
}

namespace Ashbrand.Engine;

/// <summary>Everything that changes over time right now.</summary>
static class Tweens
{
    static readonly List<Tween> running = [];
    static readonly DueOrder<Tween> delays = new();
    static readonly Action<Tween> fire = delay =>
    {
        if (delay.IsRunning)
            delay.Advance(delay.Elapsed);
    };
    static bool isStoppingAll;

    /// <summary>False while everything is stopped: what starts then is dropped unheard.</summary>
    public static bool Add(Tween tween)
    {
        if (isStoppingAll)
            return false;
        running.Add(tween);
        return true;
    }

    public static void Reserve(int count) => running.EnsureCapacity(count);

    /// <summary>
    /// What is made meanwhile first moves in the next frame, so a tween that starts itself again can't
    /// hang this one.
    /// </summary>
    public static void Run(TweenPhase phase)
    {
        int count = running.Count;
        for (int i = 0; i < count; i++)
        {
            var tween = running[i];
            if (tween.Phase != phase || !tween.IsRunning || tween.Owner != null)
                continue;
            double elapsed = tween.Elapsed;
            if (elapsed < -Clock.Margin)
                continue;
            if (!tween.IsDelay)
                tween.Advance(Math.Max(elapsed, 0));
            else if (elapsed >= tween.Seconds - Clock.Margin)
                delays.Add(elapsed - tween.Seconds, tween);
        }
        delays.Run(fire);
        running.RemoveAll(tween => !tween.IsRunning || tween.Owner != null);
    }

    public static void StopAll()
    {
        if (isStoppingAll)
            return;
        isStoppingAll = true;
        int count = running.Count;
        for (int i = 0; i < count; i++)
            if (running[i].Owner == null)
                running[i].Stop();
        isStoppingAll = false;
    }

    /// <summary>Ends silently what changes something that is gone.</summary>
    public static void ForgetRemoved()
    {
        foreach (var tween in running)
            if (tween.IsRunning)
                tween.DropWithoutTarget();
    }

    [OnReset]
    static void Clear()
    {
        running.Clear();
        delays.Clear();
        isStoppingAll = false;
    }
}

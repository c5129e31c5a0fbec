namespace Ashbrand.Game.Shell;

/// <summary>
/// Counts game time up to a target and tells about it. It runs on a component and ends with it.
/// </summary>
public sealed partial class VelmorTimer
{
    const float UsualTickRate = .1f;

    float startTime;

    public VelmorTimer(Component host, float targetTime, float tickRate = UsualTickRate)
    {
        TargetTime = targetTime;
        TickRate = tickRate;
        host.Run(Tick());
    }

    /// <summary>Seconds since the start.</summary>
    public float CurrentTime { get; set; }
    public float TargetTime { get; set; }

    /// <summary>Fixed once the timer runs.</summary>
    public float TickRate { get; set; }
    public bool IsPaused { get; set; }
    public bool IsStopped { get; set; }
    public bool IsKilled { get; set; }

    public Action? OnTickingStartedAction { get; set; }
    public Action? OnTickingAction { get; set; }

    /// <summary>Called when the time is over or stopped, but not when the timer was killed.</summary>
    public Action? OnTickingEndAction { get; set; }

    IEnumerator<Wait?> Tick()
    {
        float interval = TickRate;
        yield return null;
        startTime = Clock.Now;
        CurrentTime = 0;
        OnTickingStartedAction?.Invoke();
        while (CurrentTime < TargetTime)
        {
            if (IsPaused)
            {
                startTime = Clock.Now - CurrentTime;
                yield return null;
                continue;
            }
            if (IsStopped)
                break;
            CurrentTime = Math.Min(Clock.Now - startTime, TargetTime);
            OnTickingAction?.Invoke();
            yield return Wait.Seconds(interval);
        }
        if (!IsKilled)
            OnTickingEndAction?.Invoke();
    }

    public void Kill() => IsKilled = IsStopped = true;
}

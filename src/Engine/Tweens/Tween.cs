namespace Ashbrand.Engine;

/// <summary>
/// A change over time. Without other words it eases out and runs on game time. It belongs to nobody
/// and outlives the component that made it; only when its target is gone does it end silently.
///
/// This file holds how a tween runs and ends; `Tween.Kinds` holds what can be made.
/// </summary>
public abstract partial class Tween
{
    // Which clock counts may be said after the making, so the moments of all are kept.
    readonly double madeAt = Clock.ExactNow;
    readonly double madeAtReal = Clock.ExactRealNow;
    readonly double madeAtAwake = Clock.ExactAwakeNow;
    readonly double madeAtStep = Clock.ExactStepNow;
    bool hasStarted;

    private protected Tween(float seconds)
    {
        // What is no number counts as no time.
        Seconds = seconds > 0 ? seconds : 0;
        IsRunning = Tweens.Add(this);
    }

    /// <summary>Until it has run out or was stopped; it counts as finished before `Done` is called.</summary>
    public bool IsRunning { get; private set; }

    /// <summary>The whole length without the wait before it.</summary>
    public float Seconds { get; private protected set; }

    /// <summary>With the first update.</summary>
    public Action? Started { get; set; }

    /// <summary>When it reached its end, by time or by `Finish`.</summary>
    public Action? Done { get; set; }

    /// <summary>The last thing heard of it, also when it was stopped.</summary>
    public Action? Ended { get; set; }

    internal TweenPhase Phase { get; set; }
    internal TweenTime Time { get; set; }
    internal float StartWait { get; set; }
    internal Ease? Ease { get; set; }

    /// <summary>Members follow the clock of their sequence.</summary>
    internal Sequence? Owner { get; set; }

    /// <summary>Delays come after all other tweens of a frame.</summary>
    internal virtual bool IsDelay => false;

    /// <summary>Counted from its start; negative while it waits.</summary>
    internal double Elapsed =>
        (Time, Phase) switch
        {
            (TweenTime.Real, _) => Clock.ExactRealNow - madeAtReal,
            (TweenTime.Awake, _) => Clock.ExactAwakeNow - madeAtAwake,
            (_, TweenPhase.Step) => Clock.ExactStepNow - madeAtStep,
            _ => Clock.ExactNow - madeAt,
        } - StartWait;

    // ---- what the kinds say ----

    private protected virtual bool HasTarget => true;

    /// <summary>Remembers where the change begins.</summary>
    internal virtual void ReadStart() { }

    /// <summary>Writes the value for a share of the time; 1 is the exact end.</summary>
    private protected abstract void Show(float share);

    /// <summary>Leaves the target in order when the tween is stopped on its way.</summary>
    private protected virtual void Settle() { }

    // ---- the way ----

    internal virtual void Advance(double elapsed)
    {
        if (elapsed >= Seconds - Clock.Margin)
            Complete();
        else
            Update((float)(elapsed / Seconds));
    }

    /// <summary>False when it goes no further: its target is gone, or a listener stopped it.</summary>
    private protected bool Update(float share)
    {
        if (!HasTarget)
        {
            Drop();
            return false;
        }
        Start();
        if (!IsRunning)
            return false;
        try
        {
            Show(share);
        }
        catch (Exception failure)
        {
            Log.Error(failure, "Tween");
        }
        return IsRunning;
    }

    private protected void Start()
    {
        if (hasStarted)
            return;
        hasStarted = true;
        ReadStart();
        Call(Started);
    }

    private protected void Complete()
    {
        if (Update(1))
            End(isDone: true);
    }

    private protected void End(bool isDone)
    {
        IsRunning = false;
        if (isDone)
            Call(Done);
        Call(Ended);
    }

    /// <summary>The silent end.</summary>
    internal void Drop() => IsRunning = false;

    internal bool DropWithoutTarget()
    {
        if (HasTarget)
            return false;
        Drop();
        return true;
    }

    internal virtual void FinishNow() => Complete();

    internal virtual void StopNow()
    {
        if (DropWithoutTarget())
            return;
        if (hasStarted)
            Settle();
        End(isDone: false);
    }

    /// <summary>For the next play of a sequence; the start value stays.</summary>
    internal virtual void Rewind()
    {
        IsRunning = true;
        hasStarted = false;
    }

    internal bool HasStarted => hasStarted;

    private protected float Eased(float share) =>
        (Ease ?? Owner?.InheritedEase ?? default).At(share);

    private protected static void Call(Action? listener)
    {
        try
        {
            listener?.Invoke();
        }
        catch (Exception failure)
        {
            Log.Error(failure, "Listener of a tween");
        }
    }
}

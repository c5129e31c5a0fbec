namespace Ashbrand.Engine;

/// A change over time. Without other words it eases out and runs on game time. It belongs to nobody
/// and outlives the component that made it; only when its target is gone does it end silently.
///
/// This file holds how a tween runs and ends; `Tween.Kinds` holds what can be made.
public abstract partial class Tween
{
    // Which clock counts may be said after the making, so the moments of all three are kept.
    readonly double madeAt = Clock.ExactNow;
    readonly double madeAtReal = Clock.ExactRealNow;
    readonly double madeAtStep = Clock.ExactStepNow;
    bool hasStarted;

    private protected Tween(float seconds)
    {
        // What is no number counts as no time.
        Seconds = seconds > 0 ? seconds : 0;
        IsRunning = Tweens.Add(this);
    }

    /// Until it has run out or was stopped; it counts as finished before `Done` is called.
    public bool IsRunning { get; private set; }

    /// The whole length without the wait before it.
    public float Seconds { get; private protected set; }

    /// With the first update.
    public Action? Started { get; set; }
    public Action? Updated { get; set; }

    /// When it reached its end, by time or by `Finish`.
    public Action? Done { get; set; }

    /// The last thing heard of it, also when it was stopped.
    public Action? Ended { get; set; }

    internal TweenPhase Phase { get; set; }
    internal bool IsReal { get; set; }
    internal float StartWait { get; set; }
    internal Ease? Ease { get; set; }
    internal Curve? Curve { get; set; }

    /// Members follow the clock of their sequence.
    internal Sequence? Owner { get; set; }

    /// Delays come after all other tweens of a frame.
    internal virtual bool IsDelay => false;

    /// Counted from its start; negative while it waits.
    internal double Elapsed =>
        (IsReal, Phase) switch
        {
            (true, _) => Clock.ExactRealNow - madeAtReal,
            (_, TweenPhase.Step) => Clock.ExactStepNow - madeAtStep,
            _ => Clock.ExactNow - madeAt,
        } - StartWait;

    // ---- what the kinds say ----

    private protected virtual bool HasTarget => true;

    /// Remembers where the change begins.
    internal virtual void ReadStart() { }

    /// Writes the value for a share of the time; 1 is the exact end.
    private protected abstract void Show(float share);

    /// Leaves the target in order when the tween is stopped on its way.
    private protected virtual void Settle() { }

    // ---- the way ----

    internal virtual void Advance(double elapsed)
    {
        if (elapsed >= Seconds - Clock.Margin)
            Complete();
        else
            Update((float)(elapsed / Seconds));
    }

    /// False when it goes no further: its target is gone, or a listener stopped it.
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
        Call(Updated);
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

    /// The silent end.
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

    /// For the next play of a sequence; the start value stays.
    internal virtual void Rewind()
    {
        IsRunning = true;
        hasStarted = false;
    }

    internal bool HasStarted => hasStarted;

    private protected float Eased(float share) =>
        Curve?.At(share) ?? (Ease ?? Owner?.InheritedEase ?? default).At(share);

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

/*
 * Holds one method of a component and the moment it is next due. Calls asks IsDue, orders by Late
 * and then uses Call, which plans the next moment.
 */
namespace Ashbrand.Engine;

/// <summary>A call that comes again and again.</summary>
public sealed class Repeat
{
    readonly Component owner;
    readonly Action method;
    readonly bool isOnce;
    double due;

    internal Repeat(Component owner, Action method, float first, float interval, bool isOnce)
    {
        this.owner = owner;
        this.method = method;
        this.isOnce = isOnce;
        Interval = interval;
        due = Clock.ExactNow + Math.Max(first, 0);
    }

    /// <summary>Counts from the moment at which the last call was due, not from the call.</summary>
    public float Interval { get; set; }

    internal bool IsOver { get; private set; }

    public void Stop() => IsOver = true;

    internal bool Calls(Component owner, Action method) =>
        this.owner == owner && this.method == method;

    internal double Late => Clock.ExactNow - due;

    internal bool IsDue()
    {
        if (owner.IsSilenced || !owner.IsAlive())
            IsOver = true;
        return !IsOver && Clock.IsDue(due);
    }

    internal void Call()
    {
        // Asked again, as an earlier call of the same frame may have stopped it or silenced its
        // owner.
        if (IsOver || owner.IsSilenced)
            return;
        // Set before the method runs; afterwards it would undo a Stop from inside a repeated call.
        IsOver = isOnce;
        try
        {
            method();
        }
        catch (Exception failure)
        {
            Log.Error(failure, $"{owner}, {method.Method.Name}");
        }
        PlanNext();
    }

    void PlanNext()
    {
        // Calls that were missed are dropped.
        due = Interval > 0 ? due + Interval : Clock.ExactNow;
        // Goes to the first moment still ahead: due at 11, interval 1, now 13.5 gives 11 +
        // floor(2.5 + 1) = 14.
        if (Interval > 0 && Clock.IsDue(due))
            due += Interval * Math.Floor((Late + Clock.Margin) / Interval + 1);
    }
}

namespace Ashbrand.Game.Targets;

/// <summary>
/// An add-on that answers the hits and the end of its target. Once switched off it stays deaf.
/// </summary>
public abstract class SliceTargetHealthChecker : SliceTargetComponentBase
{
    protected override void OnCreated()
    {
        base.OnCreated();
        sliceTarget?.onSwordHitEvent.Add(OnSwordHit);
        sliceTarget?.onKilledEvent.Add(OnTargetKilled);
    }

    protected override void OnSwitchedOff()
    {
        sliceTarget?.onSwordHitEvent.Remove(OnSwordHit);
        sliceTarget?.onKilledEvent.Remove(OnTargetKilled);
    }

    /// <summary>Called after every hit, by whatever cutter; the last one too.</summary>
    protected virtual void OnSwordHit() { }

    /// <summary>Right before the target is removed; its model stays a while longer.</summary>
    protected virtual void OnTargetKilled() { }
}

namespace Ashbrand.Game.Targets;

/// An add-on that answers the hits and the end of its target. Once switched off it stays deaf.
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

    /// After every hit, by whatever cutter; the last one too.
    protected virtual void OnSwordHit() { }

    /// Right before the target is removed; its model stays a while longer.
    protected virtual void OnTargetKilled() { }
}

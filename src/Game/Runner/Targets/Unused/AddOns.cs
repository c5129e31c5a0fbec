namespace Ashbrand.Game.Targets;

public abstract partial class SliceTargetComponentBase
{
    /// <summary>Who listens to the old one goes on doing so.</summary>
    public void SetSliceTarget(SliceTargetDefault? target) => sliceTarget = target;
}

public sealed partial class DemolishRoot
{
    public void OnHit() => OnHit(1);
}

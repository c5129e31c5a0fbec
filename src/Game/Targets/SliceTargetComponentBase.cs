namespace Ashbrand.Game.Targets;

/// An add-on of a target. It finds the target that it serves, unless content names one.
public abstract class SliceTargetComponentBase : Component
{
    public SliceTargetDefault? sliceTarget;

    /// It serves the one that content names, or none.
    public bool ignoreSliceTarget;

    public SliceTargetDefault? SliceTarget => sliceTarget;

    protected override void OnCreated()
    {
        if (sliceTarget == null && !ignoreSliceTarget)
            sliceTarget =
                Above<SliceTargetDefault>()
                ?? Below<SliceTargetDefault>()
                ?? Get<SliceTargetDefault>();
    }

    /// Who listens to the old one goes on doing so.
    public void SetSliceTarget(SliceTargetDefault? target) => sliceTarget = target;
}

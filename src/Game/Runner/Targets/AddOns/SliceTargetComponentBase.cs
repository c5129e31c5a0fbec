namespace Ashbrand.Game.Targets;

/// <summary>An add-on of a target. It finds the target that it serves, unless content names one.</summary>
public abstract partial class SliceTargetComponentBase : Component
{
    public SliceTargetDefault? sliceTarget;

    /// <summary>It serves the one that content names, or none.</summary>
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
}

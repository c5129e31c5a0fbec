namespace Ashbrand.Game.Targets;

/// <summary>Takes something out of the target when it ends, so that it stays on the road.</summary>
public sealed class UnparentTrigger : SliceTargetHealthChecker
{
    public Entity targetTransform = null!;

    protected override void OnTargetKilled() => targetTransform.SetParent(Entity.Parent);
}

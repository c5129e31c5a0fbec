namespace Ashbrand.Game.Targets;

/// <summary>Hides with each hit what lies beside the road.</summary>
public sealed class SliceTargetRoadBoundChecker : SliceTargetHealthChecker
{
    /// <summary>Left and right end of the road.</summary>
    public Vector2 roadBound = new(-2, 2);
    public List<Entity> targetList = [];

    protected override void OnSwordHit()
    {
        foreach (var thing in targetList)
            if (thing.Position.X < roadBound.X || thing.Position.X > roadBound.Y)
                thing.Shown = false;
    }
}

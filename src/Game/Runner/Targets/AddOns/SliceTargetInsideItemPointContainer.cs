using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>
/// Says for all points below it what jumps out of them, and where it lands.
/// </summary>
public sealed class SliceTargetInsideItemPointContainer : Component
{
    /// <summary>Items for each point.</summary>
    public int shotCount = 1;

    /// <summary>They land on the points of the list in turn, and not across the road.</summary>
    public bool haveSpecificPoint;
    public List<Entity> specificPointList = [];

    /// <summary>y lifts all landing places; z is the way along the road between two of them.</summary>
    public Vector3 throwOffset;
    public Entity? blueprint;
    public bool isRandomBlueprint;
    public List<Entity> randomBlueprintList = [];

    /// <summary>Drawn anew with each read.</summary>
    public Entity? Blueprint => isRandomBlueprint ? randomBlueprintList.VlRandomItem() : blueprint;
}

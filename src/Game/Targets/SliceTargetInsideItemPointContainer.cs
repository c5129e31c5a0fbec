using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// Says for all points below it what jumps out of them, and where it lands.
public sealed class SliceTargetInsideItemPointContainer : Component
{
    /// Items for each point.
    public int shotCount = 1;

    /// They land on the points of the list in turn, and not across the road.
    public bool haveSpecificPoint;
    public List<Entity> specificPointList = [];

    /// y lifts all landing places; z is the way along the road between two of them.
    public Vector3 throwOffset;
    public Entity? blueprint;
    public bool isRandomBlueprint;
    public List<Entity> randomBlueprintList = [];

    /// Drawn anew with each read.
    public Entity? Blueprint => isRandomBlueprint ? randomBlueprintList.VlRandomItem() : blueprint;
}

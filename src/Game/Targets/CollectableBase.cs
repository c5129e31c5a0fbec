namespace Ashbrand.Game.Targets;

/// Something to pick up on the road.
public class CollectableBase : Component
{
    public CollectableTypes collectableType;
}

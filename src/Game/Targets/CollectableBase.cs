using Ashbrand.Game.Presentation;

namespace Ashbrand.Game.Targets;

/// Something to pick up on the road.
public class CollectableBase : Component
{
    public CollectableTypes collectableType;
    public SfxTypes collectAudio;
    public bool changePitch;
}

using Ashbrand.Game.Runner;

namespace Ashbrand.Game.Targets;

/// Something that can be cut.
public class SliceTargetBase : Component
{
    /// Before its first frame.
    public void SetSpawnData(SliceTargetSpawnData data) { }
}

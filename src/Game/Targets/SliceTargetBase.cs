namespace Ashbrand.Game.Targets;

/// Something that can be cut.
public class SliceTargetBase : Component;

namespace Ashbrand.Game.Targets;

/// The ordinary target.
public class SliceTargetDefault : SliceTargetBase;

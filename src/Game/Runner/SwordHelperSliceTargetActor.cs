using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// The cannon's body, which pushes loose parts of targets over.
public sealed class SwordHelperSliceTargetActor : VelmorObject<SwordHelperSliceTargetActor>;

using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>The cannon's body, which pushes loose parts of targets over.</summary>
public sealed class SwordHelperSliceTargetActor : VelmorObject<SwordHelperSliceTargetActor>;

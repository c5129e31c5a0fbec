using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>Marks a solid collider, on the same entity, at which a `BreakTargetBase` bursts.</summary>
public sealed class Breaker : VelmorObject<Breaker>;

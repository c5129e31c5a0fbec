using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>Nobody calls it.</summary>
public sealed record InfiniteMainTargetMovedCertainDistanceREvent(float Distance, Vector3 LastPos)
    : ReactiveGameEvent;

namespace Ashbrand.Game.Runner;

/// A stretch of the road with a door at its end.
public class SectorBase : Component;

namespace Ashbrand.Game.Runner;

/// The finale that climbs.
public class ChunkHighScore : Component;

namespace Ashbrand.Game.Runner;

/// The finale that runs along the road.
public class HorizontalChunkHighScore : Component;

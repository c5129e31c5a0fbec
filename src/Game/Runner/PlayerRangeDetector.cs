namespace Ashbrand.Game.Runner;

/// Marks how far the player reaches.
public sealed class PlayerRangeDetector : Component;

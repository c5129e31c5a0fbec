namespace Ashbrand.Game.Runner;

/// <summary>Marks how far the player reaches.</summary>
public sealed class PlayerRangeDetector : Component;

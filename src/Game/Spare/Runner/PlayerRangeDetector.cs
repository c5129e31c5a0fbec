namespace Ashbrand.Game.Runner;

/// <summary>Marks how far the player reaches. Nobody calls it.</summary>
public sealed class PlayerRangeDetector : Component;

namespace Ashbrand.Game.Runner;

/// <summary>Marks what the tutorial darkens. Nobody calls it.</summary>
public sealed class TutorialDarken : Component;

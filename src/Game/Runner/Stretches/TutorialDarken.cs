namespace Ashbrand.Game.Runner;

/// <summary>Marks what the tutorial darkens.</summary>
public sealed class TutorialDarken : Component;

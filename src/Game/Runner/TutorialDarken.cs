namespace Ashbrand.Game.Runner;

/// Marks what the tutorial darkens.
public sealed class TutorialDarken : Component;

namespace Ashbrand.Game.Presentation;

/// Leans an entity into the turn.
public class SwerveToRotate : Component;

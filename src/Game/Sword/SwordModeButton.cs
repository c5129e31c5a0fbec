namespace Ashbrand.Game.Sword;

/// Chooses a weapon.
public class SwordModeButton : Component;

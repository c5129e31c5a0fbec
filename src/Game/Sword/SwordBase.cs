namespace Ashbrand.Game.Sword;

/// An assembled weapon.
public class SwordBase : Component;

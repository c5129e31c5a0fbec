namespace Ashbrand.Game.Sword;

/// An ore on the board.
public class OreBase : Component;

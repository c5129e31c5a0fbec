namespace Ashbrand.Game.Battle;

/// Sets the diamond of the player's league into the guard of the sword.
public class BattleDiamondPlacer : Component
{
    /// Only the first call counts.
    public virtual void Init() { }
}

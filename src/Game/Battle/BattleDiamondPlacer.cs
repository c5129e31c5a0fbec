namespace Ashbrand.Game.Battle;

/// <summary>Sets the diamond of the player's league into the guard of the sword.</summary>
public class BattleDiamondPlacer : Component
{
    /// <summary>Only the first call counts.</summary>
    public virtual void Init() { }
}

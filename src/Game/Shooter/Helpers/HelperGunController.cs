namespace Ashbrand.Game.Shooter;

/// <summary>A second gun beside the player's own.</summary>
public sealed class HelperGunController : Component
{
    public WeaponHolder? weaponHolder;

    public bool IsInitialized { get; private set; }
}

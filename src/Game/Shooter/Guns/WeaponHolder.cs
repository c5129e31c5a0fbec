namespace Ashbrand.Game.Shooter;

/// <summary>Carries a gun and lets it fire.</summary>
public sealed class WeaponHolder : Component
{
    public void ShowWeapon() { }

    public void HideWeapon() { }

    public void EnableWeapon() { }

    public void DisableWeapon() { }

    public void DisableFireBullet() { }

    public void EnableFireBullet() { }
}

namespace Ashbrand.Game.Shooter;

/// <summary>Carries one gun and lets it fire.</summary>
public sealed partial class WeaponHolder : Component
{
    public BulletCreator? bulletCreator;
    public Entity? weaponParent;

    WeaponController? weaponController;

    public void Initialize(WeaponController weaponController, GunSettings gunSettings)
    {
        Mount(weaponController);
        bulletCreator?.Initialize(weaponController, gunSettings, 0, null);
    }

    /// <summary>The player's bullets fly into the lane of their gun.</summary>
    public void PlayerInitialize(
        WeaponController weaponController,
        GunSettings gunSettings,
        float bulletXOffset,
        Entity? gyro
    )
    {
        Mount(weaponController);
        weaponController.Entity.SetLocalY(0);
        bulletCreator?.Initialize(weaponController, gunSettings, bulletXOffset, gyro);
    }

    void Mount(WeaponController controller)
    {
        weaponController = controller;
        controller.Entity.SetParent(weaponParent);
    }

    // ---- shown, it does what it does by default; open or closed decides that ----

    public void ShowWeapon()
    {
        weaponController?.BackToDefaultActivate();
        bulletCreator?.BackToDefaultFireBulletStatus();
    }

    public void HideWeapon()
    {
        weaponController?.HideWeapon();
        bulletCreator?.SetStatusFireBullet(false);
    }

    // Both count from the next time it is shown.

    public void EnableWeapon()
    {
        weaponController?.EnableWeapon();
        bulletCreator?.ChangeDefaultStatusFireBullet(true);
    }

    public void DisableWeapon()
    {
        weaponController?.DisableWeapon();
        bulletCreator?.ChangeDefaultStatusFireBullet(false);
    }

    public void DisableFireBullet() => bulletCreator?.SetStatusFireBullet(false);

    public void SetBulletXOffset(float bulletXOffset) =>
        bulletCreator?.SetBulletXOffset(bulletXOffset);

    public void StartFireMaterial(Material target) => bulletCreator?.StartFireMode(target);

    /// <summary>The muzzle may hang on what carries the holder, so that lets go for the change.</summary>
    public void SetMuzzle(Entity targetMuzzle)
    {
        var parent = Entity.Parent;
        Entity.SetParent(null);
        bulletCreator?.SetMuzzle(targetMuzzle);
        Entity.SetParent(parent);
    }
}

/*
 * Opens gun values for reading and sets the lasting share of bullet damage from an upgrade level.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

public sealed partial class GunSettings
{
    public float DefaultFireRate => fireRate;
    public float DefaultBulletDamage => bulletDamage;
    public float DefaultBulletRange => bulletRange;

    public void UpgradePermanentBulletPower(float upgradeLevel, int maxLevel)
    {
        AuxiliaryUpgradeBulletDamage =
            maxLevel == 0
                ? HighestPowerLevel
                : (float)Mathc.Map(upgradeLevel, 0, maxLevel, 0, HighestPowerLevel);
        // Comes after the assignment, so that the new damage is told and not the old one.
        TellDamage();
    }
}

public sealed partial class WeaponController
{
    public Entity? BulletBlueprint => bulletBlueprint;
    public Entity? MuzzlePoint => muzzlePoint;
    public bool IsActive => isActive;
}

public sealed partial class WeaponHolder
{
    /// <summary>
    /// Does nothing while the holder has no bullet creator.
    /// </summary>
    public void EnableFireBullet() => bulletCreator?.BackToDefaultFireBulletStatus();
}

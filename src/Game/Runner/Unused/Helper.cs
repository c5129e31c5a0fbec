/*
 * Exposes a bullet's damage, initializes a bullet creator with a given muzzle and adds an upgrade
 * type to `IAPActionEarnUpgrade`.
 */
namespace Ashbrand.Game.Runner;

public sealed partial class SwordBullet
{
    public int Damage => damage;
}

public sealed partial class SwordBulletCreator
{
    public void Initialize(Entity newMuzzle)
    {
        muzzle = newMuzzle;
        Initialize();
    }
}

public enum UpgradeType
{
    Helper = 0,
}

public sealed partial class IAPActionEarnUpgrade
{
    public UpgradeType upgradeType;
}

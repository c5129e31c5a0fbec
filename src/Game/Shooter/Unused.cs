/*
 * Adds small members to the classes of the gun run. Many only let others read a field; the rest
 * act on the state of the class they extend. The longest path is PlayerManager.CloseWeapon, which
 * has GunHand.ClosePair switch off the last two guns and lowers its own counters only if that
 * worked. OpenMovement releases a unit that a finished run had stopped.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Shooter;

// What the classes of this room can do and nobody asks of them.

public abstract partial class LevelEndWallBase
{
    public void SuccessfulMigration() => onPlayerHit.Raise(this, true);
}

public sealed partial class GunSettings
{
    public float DefaultFireRate => fireRate;

    public float DefaultBulletDamage => bulletDamage;

    public float DefaultBulletRange => bulletRange;

    public void UpgradePermanentBulletPower(float upgradeLevel, int maxLevel)
    {
        // Level 0 to maxLevel is mapped onto 0 to HighestPowerLevel, so 5 of 10 gives half. A
        // maxLevel of 0 leaves no range to map and counts as fully upgraded.
        AuxiliaryUpgradeBulletDamage =
            maxLevel == 0
                ? HighestPowerLevel
                : (float)Mathc.Map(upgradeLevel, 0, maxLevel, 0, HighestPowerLevel);
        TellDamage();
    }
}

public sealed partial class HelperGunController
{
    public GunSettings? GunSettings => gunSettings;

    public WeaponHolder? WeaponHolder => weaponHolder;
}

public sealed partial class LevelEndBreakableColumn
{
    /// <summary>Both stay when the column goes.</summary>
    public void DownMoney()
    {
        if (money == null || moneyTargetPos == null)
            return;
        var level = Singleton.Get<Level>()?.Entity;
        // Both are hung under the level before the tween starts, so that they don't go with the
        // column.
        money.SetParent(level);
        moneyTargetPos.SetParent(level);
        Tween.Move(money, moneyTargetPos.Position, FallingSeconds);
    }
}

public sealed partial class PlayerData
{
    public bool HaveStore => haveStore;

    public CostumeObject? DefaultCostumeObject => defaultCostumeObject;
}

public sealed partial class PlayerManager
{
    public ThrowerWeaponUpgradeData? ThrowerWeaponUpgradeData => throwerWeaponUpgradeData;

    public void CloseWeapon()
    {
        // Levels count from one and pairs from zero: at level 3 pair 2 is closed. When the hand
        // isn't ready or has no such pair, level and arm distance must stay as they are.
        if (!hand.IsReady || !hand.ClosePair(weaponLevel - 1))
            return;
        weaponLevel--;
        armDistance -= ArmWayOfAPair;
        ShowWeapons();
    }

    public void CloseText() { }
}

public sealed partial class ShooterBossController
{
    public int HitCount => hitCount;
}

public sealed partial class ShooterBossGun
{
    public WeaponHolder? Holder => weaponHolder;
}

public sealed partial class SliceTargetShaderSetter
{
    public void Hit() => Tween.Value(startValue, endValue, SecondsOfOneTime, Set);
}

public sealed partial class ThrowerWeaponBulletContainer
{
    public List<Trail> TrailList => trailList;

    public List<Renderer> RendererList => rendererList;
}

public sealed partial class UnitManager
{
    public void OpenMovement()
    {
        // Must be cleared first, or FireOnGameStateChanged returns at once. If the state is still
        // Finished, that call stops the unit again.
        isStopped = false;
        if (gameState != null)
            FireOnGameStateChanged(gameState.CurrentState);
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
    public void EnableFireBullet() => bulletCreator?.BackToDefaultFireBulletStatus();
}

sealed partial class GunHand
{
    /// <summary>True when there is such a pair.</summary>
    public bool ClosePair(int pair)
    {
        // Two guns to a pair: pair 1 is holders 2 and 3 and needs at least four holders. Level 0
        // asks for pair -1, which the check below turns away.
        int first = 2 * pair;
        if (first < 0 || holders.Count < first + 2)
            return false;
        holders[first].DisableWeapon();
        holders[first + 1].DisableWeapon();
        SpreadLanes(first + 1);
        return true;
    }
}

using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Shooter;

/// <summary>
/// How a gun shoots. What gates and ores change lives on the asset too, so everybody who takes it up
/// clears it first.
/// </summary>
public sealed partial class GunSettings : DataAsset
{
    const float HighestDamage = 21;
    const int HighestPowerLevel = 24;
    const float HighestSpeed = 50;
    const float SpeedSteps = 40;

    /// <summary>`fireRate` counts in hundredths of a second.</summary>
    const float Hundredths = 100;

    /// <summary>Metres in a second.</summary>
    public float bulletSpeed = 5;

    /// <summary>Between two shots, in hundredths of a second.</summary>
    public float fireRate = 10;
    public float bulletDamage = 10;

    /// <summary>Metres; no loss makes it less.</summary>
    public float bulletRange = 1;

    /// <summary>The largest share of `fireRate` that can be won or lost.</summary>
    public float fireRateUpgradeAmount;

    // The levels at which a run has brought all that it can.
    public float maxFireRateUpgradeCount = 1;
    public float maxRangeUpgradeCount = 1;
    public float fireRateDoorRatio;
    public float maxRange = 45;

    // What ores give for good.
    public List<UpgradePerOreLevel> fireRatePerLevels = [];
    public List<UpgradePerOreLevel> rangePerLevels = [];

    // What other upgrades add.
    public bool havePowerBoost;
    public List<UpgradeToBoost> upgradePowerBoostList = [];
    public bool haveRateBoost;
    public List<UpgradeToBoost> upgradeRateBoostList = [];
    public bool haveRangeBoost;
    public List<UpgradeToBoost> upgradeRangeBoostList = [];

    // ---- what this run has changed ----

    public float AuxiliaryFireRate { get; set; }
    public float AuxiliaryBulletDamage { get; set; }
    public float AuxiliaryBulletRange { get; set; }
    public float AuxiliaryBulletSpeed { get; set; }

    // ---- what the ores have changed ----

    public float AuxiliaryUpgradeFireRate { get; set; }
    public float AuxiliaryUpgradeBulletDamage { get; set; }
    public float AuxiliaryUpgradeBulletRange { get; set; }
    public float AuxiliaryUpgradeBulletSpeed { get; set; }

    // ---- what it comes to ----

    /// <summary>Seconds between two shots. Modifiers below 0 make it faster.</summary>
    public float FireRate
    {
        get
        {
            float change = AuxiliaryFireRate + AuxiliaryUpgradeFireRate;
            float boost = haveRateBoost ? SumOf(upgradeRateBoostList) : 0;
            float size = Math.Min(MathF.Abs(change - boost), fireRate * fireRateUpgradeAmount);
            return (change > 0 ? fireRate + size : fireRate - size) / Hundredths;
        }
    }

    public float BulletDamage
    {
        get
        {
            float boost = havePowerBoost ? SumOf(upgradePowerBoostList) : 0;
            float damage =
                bulletDamage + AuxiliaryBulletDamage + AuxiliaryUpgradeBulletDamage + boost;
            return Math.Clamp(damage, 0, HighestDamage);
        }
    }

    /// <summary>Metres.</summary>
    public float BulletRange
    {
        get
        {
            float boost = haveRangeBoost ? SumOf(upgradeRangeBoostList) : 0;
            float range = bulletRange + AuxiliaryBulletRange + AuxiliaryUpgradeBulletRange + boost;
            return Math.Max(Math.Min(range, maxRange), bulletRange);
        }
    }

    public float BulletSpeed =>
        Math.Clamp(
            bulletSpeed + AuxiliaryBulletSpeed + AuxiliaryUpgradeBulletSpeed,
            0,
            HighestSpeed
        );

    static float SumOf(List<UpgradeToBoost> boosts)
    {
        float sum = 0;
        foreach (var boost in boosts)
            sum += boost.GetBoost();
        return sum;
    }

    // ---- changes ----

    public void ResetAuxiliary()
    {
        AuxiliaryFireRate = AuxiliaryBulletDamage = 0;
        AuxiliaryBulletRange = AuxiliaryBulletSpeed = 0;
        AuxiliaryUpgradeFireRate = AuxiliaryUpgradeBulletDamage = 0;
        AuxiliaryUpgradeBulletRange = AuxiliaryUpgradeBulletSpeed = 0;
    }

    public void UpgradeFireRate(float upgradeLevel, bool isPermanent)
    {
        if (isPermanent)
        {
            UpgradePermanentFireRate(upgradeLevel);
            return;
        }
        float step = fireRate / maxFireRateUpgradeCount;
        float most = fireRate * fireRateUpgradeAmount;
        AuxiliaryFireRate = Math.Clamp(-fireRateDoorRatio * upgradeLevel * step, -most, most);
    }

    public void UpgradePermanentFireRate(float upgradeLevel) =>
        AuxiliaryUpgradeFireRate = -GetOreUpgrade((int)upgradeLevel, fireRatePerLevels);

    public void UpgradeBulletDamage(float upgradeLevel)
    {
        AuxiliaryBulletDamage = Math.Clamp(upgradeLevel, 0, HighestPowerLevel);
        TellDamage();
    }

    void TellDamage() =>
        ReactiveMessageHelper.Publish(new OnBulletDamageChangedREvent(BulletDamage));

    public void UpgradeBulletRange(float upgradeLevel, bool isPermanent)
    {
        if (isPermanent)
            UpgradePermanentBulletRange(upgradeLevel);
        else
            AuxiliaryBulletRange = (maxRange - bulletRange) / maxRangeUpgradeCount * upgradeLevel;
    }

    public void UpgradePermanentBulletRange(float upgradeLevel) =>
        AuxiliaryUpgradeBulletRange = GetOreUpgrade((int)upgradeLevel, rangePerLevels);

    public void UpgradeBulletSpeed(float upgradeLevel) =>
        AuxiliaryBulletSpeed = bulletSpeed / SpeedSteps * upgradeLevel;

    /// <summary>Each row adds its rate for every level that the ore has beyond the row's first.</summary>
    public static float GetOreUpgrade(int oreLevel, List<UpgradePerOreLevel> table)
    {
        float sum = 0;
        foreach (var row in table)
            sum += row.Rate * Math.Max(Math.Min(oreLevel, row.MaxOreLevel) - row.MinOreLevel, 0);
        return sum;
    }
}

/// <summary>What each ore level in a range gives.</summary>
public sealed class UpgradePerOreLevel
{
    public int MinOreLevel;
    public int MaxOreLevel;
    public float Rate;
}

/// <summary>Lets an upgrade add to a gun.</summary>
public sealed class UpgradeToBoost
{
    /// <summary>The shipped asset; its name finds the upgrade.</summary>
    public UpgradeData? upgradeForBoostBp;

    /// <summary>For each level of it; the last one goes on.</summary>
    public List<float> boostList = [];

    /// <summary>
    /// Asked anew each time: the upgrade of an earlier scene would stand still.
    /// </summary>
    public float GetBoost()
    {
        if (boostList.Count == 0)
            return 0;
        var upgrade = Singleton
            .Get<UpgradeManager>()
            ?.GetUpgradeData(upgradeForBoostBp?.upgradeName ?? "");
        int level = Math.Clamp(upgrade?.level ?? 0, 0, boostList.Count - 1);
        return boostList[level];
    }
}

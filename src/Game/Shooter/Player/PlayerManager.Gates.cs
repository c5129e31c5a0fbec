/*
 * Changes the strength of the gun during a run. Gates and single power steps put experience into
 * the upgrade tracks or take it out; the tracks of rate, power and range call the handlers at the
 * end, which StartWeaponController subscribes. Those pass the new level to the mirrors and then to
 * the current gun.
 */
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Shooter;

public sealed partial class PlayerManager
{
    /// <summary>Gates count in levels; these tracks take so much experience for each.</summary>
    const float ExpOfALevel = 25;

    /// <summary>Single steps of power don't lead past it.</summary>
    const int HighestPowerStep = 24;

    /// <summary>Single steps of power that this run has given and taken, also those without effect.</summary>
    public int BonusPowerLevel { get; set; }

    public void UpgradeInGameValues(UpgradeType targetUpgradeType, float upgradeLevel) =>
        ChangeInGameValues(targetUpgradeType, upgradeLevel, isGain: true);

    public void DowngradeInGameValues(UpgradeType targetUpgradeType, float upgradeLevel) =>
        ChangeInGameValues(targetUpgradeType, upgradeLevel, isGain: false);

    void ChangeInGameValues(UpgradeType type, float levels, bool isGain)
    {
        // A gate of 2 levels moves range by 2 * 25 = 50 experience, but rate or power by a plain
        // 2. An unlisted type throws before any track changes; missing upgrade data only skips the
        // track.
        var (track, exp) = type switch
        {
            UpgradeType.Ammo => (throwerWeaponUpgradeData?.ammoUpgrade, levels * ExpOfALevel),
            UpgradeType.Range => (throwerWeaponUpgradeData?.rangeUpgrade, levels * ExpOfALevel),
            UpgradeType.Rate => (throwerWeaponUpgradeData?.rateUpgrade, levels),
            UpgradeType.Power => (throwerWeaponUpgradeData?.powerUpgrade, levels),
            UpgradeType.Width => (throwerWeaponUpgradeData?.widthUpgrade, levels * ExpOfALevel),
            _ => throw new ArgumentOutOfRangeException("targetUpgradeType", type, null),
        };
        if (isGain)
            track?.Upgrade(exp, wasLevelUp: false, isPermanent: false);
        else
            track?.Downgrade(exp, wasLevelUp: false, isPermanent: false);
        if (type == UpgradeType.Ammo)
            CurrentGunSettings?.UpgradeBulletSpeed(levels);
    }

    /// <summary>Fills the rung that the power stands on.</summary>
    public void UpgradePowerOneLevel()
    {
        BonusPowerLevel++;
        // From a bonus of 0 and an ore level of 20, four steps reach 24 and act; the fifth makes
        // 25 and only counts.
        if (BonusPowerLevel + ShooterRoadRules.PowerOreLevel > HighestPowerStep)
            return;
        var power = throwerWeaponUpgradeData?.powerUpgrade;
        power?.Upgrade(power.GetRemainingExp(), wasLevelUp: false, isPermanent: false);
    }

    /// <summary>Drains the rung, or begins the one below.</summary>
    public void DecreasePowerOneLevel()
    {
        BonusPowerLevel--;
        // From a bonus of 0 and an ore level of 3, two steps down act; the third reaches 0 and
        // only counts.
        if (BonusPowerLevel + ShooterRoadRules.PowerOreLevel < 1)
            return;
        var power = throwerWeaponUpgradeData?.powerUpgrade;
        // With 3 experience on the rung all 3 go; on an empty rung 1 is taken, since taking 0
        // would change nothing.
        power?.Downgrade(
            power.CurrentExp > 0 ? power.CurrentExp : 1,
            wasLevelUp: false,
            isPermanent: false
        );
    }

    // ---- a track has changed; the mirrors come first, since the gun's boosts read them ----

    void RateChanged(int level, float percent, bool isPermanent, ThrowerWeaponPartType part)
    {
        // Before the costume has brought a gun there is nothing to tell; InitializeWeapons calls
        // this again with the starting level.
        if (CurrentGunSettings is not { } gun)
            return;
        rateMirror?.SetUpgradeLevel(level);
        gun.UpgradeFireRate(level, isPermanent);
    }

    void PowerChanged(int level, float percent, bool isPermanent, ThrowerWeaponPartType part)
    {
        if (CurrentGunSettings is not { } gun)
            return;
        // One power track serves both hands, so the muzzles of both move with it.
        hand.MoveMuzzles(level);
        secondHand.MoveMuzzles(level);
        powerMirror?.SetUpgradeLevel(level);
        gun.UpgradeBulletDamage(level);
    }

    void RangeChanged(int level, float percent, bool isPermanent, ThrowerWeaponPartType part)
    {
        if (CurrentGunSettings is not { } gun)
            return;
        rangeMirror?.SetUpgradeLevel(level);
        gun.UpgradeBulletRange(level, isPermanent);
    }
}

using Ashbrand.Game.Shooter;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.GunRun;

/// <summary>
/// How the guns of the gun run shoot, and what each level of a track takes and gives. Levels are those of
/// ores, so what was melted into the gun is where a run begins.
/// </summary>
static class GunValues
{
    const string Folder = "GunRun/Guns/";
    const string TracksPath = "GunRun/Tracks";

    const int HighestLevel = 64;

    // Experience for a level. A gate's number counts 25 times for range, ammunition and width.
    public const float PowerRung = 10;
    const float RateRung = 5;
    const float OtherRung = 125;

    /// <summary>Hundredths of a second between shots of a gun without levels, and less for each.</summary>
    const float SlowestRate = 33.4f;
    const float RateStep = .955f;

    // Damage grows by a tenth with each level, and from the bend on by less: it comes to the most that a gun can
    // do, 21, on the last level only, so that no gun is too good for a gate.
    const int Bend = 28;
    const float DamageAtBend = 9.8f;
    const float DamageStep = 1.1f;
    const float LaterDamageStep = 1.0214f;

    /// <summary>What the game adds to the damage by itself: the level of the power, up to here.</summary>
    const int LevelsThatAddDamage = 24;

    const float MetresOfARangeLevel = .5f;

    /// <summary>Gates change the gun through the lists below, never through its own terms.</summary>
    const float Never = 1000000;

    public static ThrowerWeaponUpgradeData Tracks =>
        Catalog.Load<ThrowerWeaponUpgradeData>(TracksPath)!;

    public static GunSettings Player => Load("Player");
    public static GunSettings Boss => Load("Boss");

    public static GunSettings Helper(int level) => Load($"Helper {level}");

    static GunSettings Load(string name) => Catalog.Load<GunSettings>(Folder + name)!;

    public static void Register()
    {
        Catalog.Add(TracksPath, MakeTracks);
        Catalog.Add(Folder + "Player", MakePlayer);
        Add("Boss", new(Speed: 9, Rate: 110, Damage: 1, Range: 15));
        // They must overtake the player in the finale.
        Add("Helper 1", new(Speed: 45, Rate: 50, Damage: 1, Range: 18));
        Add("Helper 2", new(Speed: 45, Rate: 40, Damage: 2, Range: 18));
        Add("Helper 3", new(Speed: 45, Rate: 30, Damage: 3, Range: 18));
    }

    readonly record struct Plain(float Speed, float Rate, float Damage, float Range);

    static void Add(string name, Plain gun) =>
        Catalog.Add(
            Folder + name,
            () =>
                new GunSettings
                {
                    bulletSpeed = gun.Speed,
                    fireRate = gun.Rate,
                    bulletDamage = gun.Damage,
                    bulletRange = gun.Range,
                    maxRange = gun.Range,
                    fireRateUpgradeAmount = .5f,
                    maxFireRateUpgradeCount = 60,
                    maxRangeUpgradeCount = Never,
                }
        );

    static GunSettings MakePlayer() =>
        new()
        {
            bulletSpeed = 25,
            fireRate = SlowestRate,
            bulletDamage = 1,
            bulletRange = 16.5f,
            maxRange = 45,
            fireRateUpgradeAmount = .8f,
            maxFireRateUpgradeCount = 60,
            maxRangeUpgradeCount = Never,
            havePowerBoost = true,
            upgradePowerBoostList =
            [
                Boost(
                    GunUpgrades.Power,
                    level => DamageOf(level) - 1 - Math.Min(level, LevelsThatAddDamage)
                ),
            ],
            haveRateBoost = true,
            upgradeRateBoostList =
            [
                Boost(
                    GunUpgrades.Rate,
                    level => SlowestRate - SlowestRate * MathF.Pow(RateStep, level)
                ),
            ],
            haveRangeBoost = true,
            upgradeRangeBoostList =
            [
                Boost(GunUpgrades.Range, level => MetresOfARangeLevel * level),
            ],
        };

    static float DamageOf(int level) =>
        MathF.Max(
            DamageAtBend * MathF.Pow(level < Bend ? DamageStep : LaterDamageStep, level - Bend),
            1
        );

    static UpgradeToBoost Boost(UpgradeData mirror, Func<int, float> boostOf) =>
        new()
        {
            upgradeForBoostBp = mirror,
            boostList = [.. Enumerable.Range(0, HighestLevel + 1).Select(boostOf)],
        };

    static ThrowerWeaponUpgradeData MakeTracks()
    {
        var tracks = new ThrowerWeaponUpgradeData();
        tracks.powerUpgrade.GenerateExpList(HighestLevel + 1, PowerRung, 1);
        tracks.rateUpgrade.GenerateExpList(HighestLevel + 1, RateRung, 1);
        foreach (
            var track in new[] { tracks.rangeUpgrade, tracks.ammoUpgrade, tracks.widthUpgrade }
        )
            track.GenerateExpList(HighestLevel + 1, OtherRung, 1);
        return tracks;
    }
}

using Ashbrand.Game.Sword;

namespace Ashbrand.Content.GunRun;

/// <summary>Everything of the gun run that has levels and is saved.</summary>
static class GunUpgrades
{
    const string Folder = "GunRun/Upgrades/";

    /// <summary>Above every level of a track: one that comes to its last level stays there for good.</summary>
    const int Endless = 99;

    // They follow the tracks of the gun.
    public static UpgradeData Ammo => Load("Gun_Ammo");
    public static UpgradeData Range => Load("Gun_Range");
    public static UpgradeData Rate => Load(UpgradeKeys.FireRate);
    public static UpgradeData Power => Load(UpgradeKeys.BulletPower);
    public static UpgradeData Width => Load("Gun_Width");

    // What the player unlocks.
    public static UpgradeData Skin => Load("Gun_Skin");
    public static UpgradeData Bullet => Load("Gun_Bullet");
    public static UpgradeData Helper => Load("Helper_Gun");
    public static UpgradeData HelperBullet => Load("Helper_Bullet");

    public static List<UpgradeData> All =>
        [Ammo, Range, Rate, Power, Width, Skin, Bullet, Helper, HelperBullet];

    public static void Register()
    {
        foreach (string track in new[] { "Gun_Ammo", "Gun_Range", "Gun_Width" })
            Add(track, Endless);
        Add(UpgradeKeys.FireRate, Endless);
        Add(UpgradeKeys.BulletPower, Endless);
        Add("Gun_Skin", GunWardrobe.Count - 1);
        Add("Gun_Bullet", GunBullets.Count - 1);
        Add("Helper_Gun", HelperGuns.Count);
        Add("Helper_Bullet", HelperGuns.BulletCount - 1);
    }

    static void Add(string name, int maxLevel) =>
        Catalog.Add(
            Folder + name,
            () => new UpgradeData { upgradeName = name, maxLevel = maxLevel }
        );

    static UpgradeData Load(string name) => Catalog.Load<UpgradeData>(Folder + name)!;
}

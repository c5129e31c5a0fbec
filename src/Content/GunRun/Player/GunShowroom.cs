/*
 * Fills the catalog with the showroom's data and a gun template for each skin of GunWardrobe. Make
 * lists skins, bullets and helpers, and finds a skin's template by the path under which Register
 * put it, so both must number the skins alike.
 */
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>What can be unlocked for the gun run, with the models that panels show.</summary>
static class GunShowroom
{
    const string Path = "GunRun/Showroom";

    public static ShooterShowroomData Data => Catalog.Load<ShooterShowroomData>(Path)!;

    public static void Register()
    {
        Catalog.Add(Path, Make);
        for (int i = 0; i < GunWardrobe.Count; i++)
        {
            // A copy for each turn: the lambda would otherwise see i as it stands after the loop.
            int skin = i;
            Catalog.Template(GunPath(skin), () => BuildGun(skin));
        }
    }

    static string GunPath(int skin) => $"{Path}/Gun {skin}";

    static ShooterShowroomData Make()
    {
        var data = new ShooterShowroomData
        {
            gunSkinUpgradeData = GunUpgrades.Skin,
            gunBulletUpgradeData = GunUpgrades.Bullet,
            helperUpgradeData = GunUpgrades.Helper,
            helperBulletUpgradeData = GunUpgrades.HelperBullet,
        };
        foreach (var look in GunWardrobe.All)
        {
            // The count before adding serves as index, 0 for the first look. Names must be unique:
            // a repeated one would replace its entry, and the count would fall behind the template
            // numbers.
            int skin = data.gunSkinList.Count;
            data.gunSkinList[look.Name] = new()
            {
                name = skin == 0 ? "PLAIN GUN" : look.Title,
                orderIndex = skin,
                showroomObjBlueprint = Catalog.Load<Entity>(GunPath(skin)),
            };
        }
        for (int i = 0; i < GunBullets.Count; i++)
            data.gunBulletList.Add(
                new() { name = GunBullets.NameOf(i), showroomObjBlueprint = GunBullets.ShowOf(i) }
            );
        HelperGuns.Describe(data);
        return data;
    }

    /// <summary>The gun that the player's own ores make.</summary>
    static Entity BuildGun(int skin)
    {
        var stand = Entity.New("Gun");
        var gun = GunCostume.AddGun(stand);
        gun.throwerWeaponUpgradeData = null;
        gun.Entity.LocalAngles = HelperGuns.SeenFromAside;
        stand.Add<ThrowerWeaponShowroomController>(it =>
            (it.level, it.throwerWeaponBuilder) = (skin, gun)
        );
        // With Skin set, even to 0, the gun keeps it whatever the player wears or unlocks.
        stand.Add<WearsSkin>(it => (it.Gun, it.Skin) = (gun, skin));
        return stand;
    }
}

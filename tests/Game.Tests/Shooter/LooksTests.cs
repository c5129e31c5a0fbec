/*
 * Covers the looks that go with upgrade levels: what the showroom unlocks and offers next, what a
 * bullet wears and which material a part gets. Enter clears the world and starts an UpgradeManager
 * with three upgrades, and Room builds a showroom that refers to the same three. Unlocking through
 * the room therefore shows up as a level in the manager. The material test stands apart and needs
 * no manager.
 */
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shooter;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Tests.Shooter;

public class LooksTests
{
    /// <summary>
    /// The upgrades are shared by all tests here, so each test that depends on levels calls Enter
    /// first.
    /// </summary>
    static readonly UpgradeData skins = new() { upgradeName = "skins", maxLevel = 9 };
    static readonly UpgradeData bullets = new() { upgradeName = "bullets", maxLevel = 9 };
    static readonly UpgradeData helpers = new() { upgradeName = "helpers", maxLevel = 3 };

    static UpgradeManager Enter()
    {
        Loop.Reset();
        var upgrades = Entity
            .New("upgrades")
            .Add<UpgradeManager>(it => it.upgradeList = [skins, bullets, helpers]);
        upgrades.Construct();
        return upgrades;
    }

    static List<ShowRoomData> Named(params string[] names) =>
        [.. names.Select(name => new ShowRoomData { name = name })];

    /// <summary>
    /// Builds a new showroom at each reading, so a test takes it once into a local. The skins are
    /// listed out of order on purpose of the test: orderIndex gives plain 0, gold 1, ice 2, and not
    /// their place in the dictionary.
    /// </summary>
    static ShooterShowroomData Room =>
        new()
        {
            gunSkinUpgradeData = skins,
            gunBulletUpgradeData = bullets,
            helperUpgradeData = helpers,
            gunSkinList = new()
            {
                ["ice"] = new() { name = "ICE", orderIndex = 2 },
                ["plain"] = new() { name = "PLAIN" },
                ["gold"] = new() { name = "GOLD", orderIndex = 1 },
            },
            gunBulletList = Named("peas", "stars", "hearts"),
            helperList = Named("first", "second", "never"),
        };

    [Fact]
    public void SkinsAreUnlockedInTheirOrder()
    {
        var level = Enter().GetUpgradeData("skins")!;
        var room = Room;
        room.UnlockGunSkin("ice");
        // Unlocking a skin sets the level to its orderIndex, so ice skips over gold.
        Assert.Equal(2, level.level);
        // The old skin is the one before in order; the first has none before it and answers with
        // itself.
        Assert.Equal("GOLD", room.GetOldGunSkin("ice")!.name);
        Assert.Equal("PLAIN", room.GetOldGunSkin("plain")!.name);
        // A key that is not in the list changes no level and has the index -1.
        room.UnlockGunSkin("unknown");
        Assert.Equal((2, -1), (level.level, room.GetOldGunSkinIndex("unknown")));
    }

    /// <summary>Helpers have no first look, but one more at the end.</summary>
    [Fact]
    public void WhatComesNextIsShownUntilTheLast()
    {
        Enter();
        var room = Room;
        string[] bulletsShown = ["stars", "hearts", ""];
        string[] helpersShown = ["first", "second", ""];
        for (int level = 0; level < 3; level++)
        {
            // Bullets offer the entry after the present level: stars at 0, hearts at 1, nothing at
            // 2. Peas are what the player already has.
            Assert.Equal(bulletsShown[level], room.GetGunBullet()?.name ?? "");
            // Helpers offer the entry at the present level itself: first at 0, second at 1. At 2
            // nothing is offered, although the list has a third entry.
            Assert.Equal(helpersShown[level], room.GetHelper()?.name ?? "");
            room.UnlockGunBullet();
            room.UnlockGunHelper();
        }
    }

    [Fact]
    public void ABulletWearsTheLookOfItsLevelAlsoWhileItWaits()
    {
        var upgrade = Enter().GetUpgradeData("bullets")!;
        var looks = new ThrowerWeaponBulletData();
        for (int level = 0; level < 2; level++)
        {
            // A copy for each round, because the lambda runs later and a for loop has a single
            // variable for all its rounds.
            int of = level;
            Catalog.Template(
                $"look {of}",
                () => Entity.New($"look {of}").Add<ThrowerWeaponBulletContainer>().Entity
            );
            looks.throwerWeaponBulletDict[of] = Catalog
                .Load<Entity>($"look {of}")!
                .Get<ThrowerWeaponBulletContainer>()!;
        }
        var bullet = Entity.New("bullet");
        bullet.Add<ThrowerWeaponBulletBuilder>(it =>
        {
            (it.root, it.bullet) = (bullet, bullet.Add<Bullet>());
            (it.throwerWeaponBulletDefaultData, it.throwerWeaponBulletData) = (bullets, looks);
        });
        Assert.Equal("look 0 (Clone)", Worn());
        // The upgrade now comes while the bullet is hidden, as one that waits in a pool would be,
        // and the look must change all the same.
        bullet.Shown = false;
        upgrade.Upgrade();
        Assert.Equal("look 1 (Clone)", Worn());
        upgrade.Upgrade();
        // Level 2 has no entry in the dictionary, so the old look goes and nothing replaces it.
        Assert.Equal("", Worn());

        string Worn()
        {
            // The look is changed during a frame, so one has to pass before it can be read.
            Gunner.Run(1 / 60f);
            // SingleOrDefault throws if there are two children, so this also proves that the
            // former look was removed.
            return bullet.Children.SingleOrDefault()?.Name ?? "";
        }
    }

    /// <summary>A missing skin is the plain one, a missing part wears what the ammunition does.</summary>
    [Theory]
    [InlineData(ThrowerWeaponPartType.Power, 1, "gold")]
    [InlineData(ThrowerWeaponPartType.Power, 5, "iron")]
    [InlineData(ThrowerWeaponPartType.Rate, 1, "brass")]
    public void GapsAmongTheSkinsAreFilled(ThrowerWeaponPartType part, int skin, string name)
    {
        // Leads from a material back to the name it was given, since the test has only the
        // material in hand at the end.
        var names = new Dictionary<Material, string>();
        var data = new ThrowerWeaponMaterialData();
        data.materialDict[ThrowerWeaponPartType.Power] = new()
        {
            [0] = Wear("iron"),
            [1] = Wear("gold"),
        };
        // Rate has no entry and falls back on this one. Skin 1 is missing here too, so both gaps
        // are filled in turn and the answer is brass.
        data.materialDict[ThrowerWeaponPartType.Ammo] = new() { [0] = Wear("brass") };
        Assert.Equal(name, names[data.GetMaterial(part, skin)[0].material!]);

        ListClass<ThrowerWeaponMaterialContainer> Wear(string name)
        {
            var material = new Material();
            names[material] = name;
            return new() { list = [new() { material = material }] };
        }
    }
}

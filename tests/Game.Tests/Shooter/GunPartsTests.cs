/*
 * Checks that the gun is put together from parts that fit the upgrade tracks, and that its blend
 * shapes follow later changes over time. Build makes a ThrowerWeaponBuilder with one shared part
 * template and a table of levels 0 to 25. Blending takes time, so the tests call Gunner.Run before
 * they read a weight.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shooter;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Tests.Shooter;

public class GunPartsTests
{
    const ThrowerWeaponPartType Barrel = ThrowerWeaponPartType.Power;
    const ThrowerWeaponPartType Muzzle = ThrowerWeaponPartType.PowerMuzzle;

    /// <summary>Of each level, the first blend shape is as far as the level is high.</summary>
    static ThrowerWeaponBuilder Build(ThrowerWeaponUpgradeData tracks)
    {
        // One vertex and no triangles will do, because the tests read the weights of the shapes
        // and not the mesh.
        var corner = new MeshData([new Vertex()], [], default, default);
        var mesh = new Mesh("part", new MeshLevel(corner, 0))
        {
            BlendShapes =
            [
                new("larger", [default]),
                new("longer", [default]),
                new("wider", [default]),
            ],
        };
        Catalog.Template(
            "part",
            () =>
            {
                var entity = Entity.New("part");
                var renderer = entity.Add<Renderer>(it => it.Mesh = mesh);
                return entity
                    .Add<ThrowerWeaponPart>(it => it.targetRendererList = [renderer])
                    .Entity;
            }
        );
        // All types and levels share this template. What tells the levels apart is the key in
        // keyList, which equals the level and is the weight of shape 0.
        var part = Catalog.Load<Entity>("part")!.Get<ThrowerWeaponPart>();
        var data = new ThrowerWeaponPartData { widthIndex = 2, widthMax = 40 };
        foreach (var type in new[] { Barrel, Muzzle, ThrowerWeaponPartType.Range })
        {
            data.throwerWeaponDict[type] = [];
            for (int level = 0; level <= 25; level++)
                data.throwerWeaponDict[type][level] = new()
                {
                    partTemplate = part,
                    keyList = [level],
                    lengthIndex = 1,
                    lengthMax = 25,
                };
        }
        var root = Entity.New("gun");
        return root.Add<ThrowerWeaponBuilder>(it =>
        {
            (it.throwerWeaponData, it.throwerWeaponUpgradeData) = (data, tracks);
            // Runs of .4 seconds outlast a blend, while .1 and .15 stop in the middle of it.
            it.blendChangeDuration = .3f;
            foreach (var type in new[] { Barrel, Muzzle, ThrowerWeaponPartType.Range })
                it.partDict[type] = new() { partRoot = root };
        });
    }

    [Fact]
    public void ItIsBuiltFromTheOresAndGrowsWithItsPower()
    {
        // Power 20, width 10; the first 11 levels of ore count for nothing.
        var gunner = new Gunner(1, 0, 20, 0, 10, 0);
        var gun = Build(gunner.Tracks);
        Gunner.Run(.4f);
        // Power 20 less 11 gives level 9. Width 10 of a widthMax of 40 is 25 percent, found on
        // shape 2.
        Assert.Equal((9, 25), (gun.partDict[Barrel].CurrentLevel, Weight(Barrel, 2)));
        gunner.Player.UpgradeInGameValues(UpgradeType.Power, 30);
        Gunner.Run(.15f);
        Assert.InRange(Weight(Barrel, 0), .1f, 12.9f);
        Gunner.Run(.2f);
        Assert.Equal((13, 13), (Weight(Barrel, 0), Weight(Muzzle, 0)));
        // Range changes the barrel too, as its length: 5 of a lengthMax of 25 gives a weight of 20
        // on shape 1.
        gun.Blend(5, ThrowerWeaponPartType.Range);
        Gunner.Run(.4f);
        Assert.Equal(20, Weight(Barrel, 1));

        float Weight(ThrowerWeaponPartType type, int shape) =>
            gun.GetPart(type)!.GetBlendValue(shape);
    }

    /// <summary>
    /// The second blend is cut off after a third of its time. The third must start from there, and
    /// nothing of the stopped one may pull the weight away from 20 afterwards.
    /// </summary>
    [Fact]
    public void StoppedOnItsWayAndSentBackItTakesItsOldShape()
    {
        var gunner = new Gunner(1, 0, 20);
        var gun = Build(gunner.Tracks);
        gun.Blend(20, Barrel);
        Gunner.Run(.4f);
        gun.Blend(10, Barrel);
        Gunner.Run(.1f);
        gun.Blend(20, Barrel);
        Gunner.Run(.4f);
        Assert.Equal(20, gun.GetPart(Barrel)!.GetBlendValue(0));
    }

    [Fact]
    public void ASuperOreMakesEveryPartTheBest()
    {
        var gunner = new Gunner(1, 0, 3);
        // Set before Build, since the level is chosen while the gun is built. Power 3 alone lies
        // below the 11 levels that count for nothing, so the 25, the highest in the table, can
        // come only from the super ore.
        SessionStatic.IsSuperOreEquipped = true;
        Assert.Equal(25, Build(gunner.Tracks).partDict[Barrel].CurrentLevel);
    }
}

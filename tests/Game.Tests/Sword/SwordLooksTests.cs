/*
 * Checks how levels and damage show on the sword's model through blend shape weights, and how its
 * roots stretch. Sword gives each part in the catalogue a template from Model, so that the build
 * can spawn them, and WeightOf reads the weight from the spawned part. Changes of growth and scale
 * take time, so those tests play some frames before they look.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Tests.Sword;

public class SwordLooksTests
{
    /// <summary>
    /// Both are indexes into the six shapes that Model gives its mesh, so 5 is the last valid one.
    /// </summary>
    const int GrowthShape = 2;
    const int BreakShape = 5;

    /// <summary>Every level of a part is the same model with 8 % more of its growth.</summary>
    static SwordBase Sword(params int[] levels)
    {
        Smithy.NewGame();
        return Smithy.Sword(
            it =>
            {
                // Just these two types have a place to spawn, so WeightOf works for them and no
                // others.
                it.swordPartSpawnDict = new()
                {
                    [SwordPartsType.Power] = it.Entity,
                    [SwordPartsType.Speed] = it.Entity,
                };
                // The templates must be set here, before BuildSword runs, or the parts would have
                // no model to spawn.
                foreach (var part in it.allSwordPartsContainerData!.swordPartDataList)
                    part.partTemplate = Model(part.targetPartType, part.partLevel);
            },
            levels
        );
    }

    static SwordPartBase Model(SwordPartsType type, int level)
    {
        // Type and level together make the path unique, so no template replaces that of another
        // part.
        string path = $"{type} {level}";
        Catalog.Template(
            path,
            () =>
            {
                var entity = Entity.New(path);
                var renderer = entity.Add<Renderer>(it =>
                    it.Mesh = new Mesh("part", new MeshLevel(new([], [], default, default), 0))
                    {
                        // The shapes are empty because the tests read weights and don't look at
                        // the mesh.
                        BlendShapes = [.. Enumerable.Repeat(new BlendShape("shape", []), 6)],
                    }
                );
                entity.Add<SwordPartBase>(it =>
                {
                    it.swordPartType = type;
                    it.skinnedRendererList = [renderer];
                    it.upgradeableBlendIndexList = [GrowthShape];
                    // A part of level 7 starts with a growth weight of 56.
                    it.CachedBlendsList = new() { [GrowthShape] = level * 8 };
                });
                return entity;
            }
        );
        return Catalog.Load<Entity>(path)!.Get<SwordPartBase>()!;
    }

    static float WeightOf(SwordBase sword, SwordPartsType type, int shape) =>
        sword.GetSwordPart(type)!.skinnedRendererList[0].GetWeight(shape);

    [Fact]
    public void ABetterOreLetsItsPartGrow()
    {
        var sword = Sword(0, 0, 0, 0, 0);
        // The growth component goes on the sword's own entity, and LevelUpBlendLevel is called
        // after that.
        sword.Entity.Add<SwordGrowth>();
        // Level 4 aims at 4 * 8 = 32, but .2 seconds later level 7 sets a new aim of 56.
        sword.LevelUpBlendLevel(SwordPartsType.Speed, 4);
        Play(.2f);
        // The second ore takes over from where the first one got to.
        sword.LevelUpBlendLevel(SwordPartsType.Speed, 7);
        Play(.6f);
        // Growth comes to rest at 99 % of its aim, here 55.44. The blade got no ore and must stay
        // at 0.
        Assert.Equal(.99f * 56, WeightOf(sword, SwordPartsType.Speed, GrowthShape), .01f);
        Assert.Equal(0, WeightOf(sword, SwordPartsType.Power, GrowthShape));
        sword.LevelUpBlendLevel(SwordPartsType.Speed, 0);
        Play(.6f);
        Assert.Equal(0, WeightOf(sword, SwordPartsType.Speed, GrowthShape), .01f);
    }

    [Fact]
    public void TheBladeShowsWhatIsLeft()
    {
        var sword = Sword(1, 1, 1, 1, 1);
        Assert.Equal(0, WeightOf(sword, SwordPartsType.Power, BreakShape));
        // With 25 of 100 left, 75 % is lost, and that is the weight of the break shape.
        sword.SetDurability(100, 25);
        Assert.Equal(75, WeightOf(sword, SwordPartsType.Power, BreakShape));
    }

    [Fact]
    public void StretchesWithWidthAndLength()
    {
        Smithy.NewGame();
        var (width, length, handle) = (Entity.New("w"), Entity.New("l"), Entity.New("h"));
        var size = Entity
            .New("sword")
            .Add<SwordSize>(it =>
            {
                it.handleRoot = handle;
                it.swordScaleRoots = new()
                {
                    [SwordPartsType.Width] = width,
                    [SwordPartsType.Length] = length,
                };
            });
        // Width 3 sets X to 3 and Y to 1.5 on the blade and equally on the handle. Length 2
        // touches only the Z of its own root.
        size.AdjustSwordScale(3, 2, true);
        Play(.6f);
        Assert.Equal(new Vector3(3, 1.5f, 1), width.LocalScale);
        Assert.Equal(new Vector3(1, 1, 2), length.LocalScale);
        Assert.Equal(new Vector3(3, 1.5f, 1), handle.LocalScale);
    }
}

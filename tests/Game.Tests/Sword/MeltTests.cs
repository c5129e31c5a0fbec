/*
 * Follows a visit from the ore slots through the melting to the finished sword, and checks which
 * level a new sword is compared with. Templates and Model register swords and parts in the
 * Catalog, so that spawning works without real models. The first test connects MergeController,
 * MeltController, MeltingAreaSword and MergeUI as separate entities and lets played time drive the
 * sequence. The second calls the melting area directly, with the saved ores as the only input.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Tests.Sword;

public class MeltTests
{
    /// <summary>A sword with a mount for each model; every model tells its level by its name.</summary>
    static SwordTemplateCatalog Templates(out SwordPartsContainerData parts)
    {
        // The last function gives 1 + level, which is where the display sword's length of 5 for a
        // level 4 ore comes from.
        var catalogue = parts = Smithy.Parts(l => 100 + l, l => 10 + l, _ => 4, _ => 1, l => 1 + l);
        foreach (var part in parts.swordPartDataList)
            part.partTemplate = Model(part.targetPartType, part.partLevel);
        Catalog.Template(
            "Sword",
            () =>
            {
                var sword = Entity.New("sword");
                // One mount for each part type, hanging under the sword. SwordSize and SwordBase
                // get the same dictionary, so the mounts that are scaled are those that carry the
                // parts.
                var roots = new SerializedDictionary<SwordPartsType, Entity>();
                foreach (var type in Enum.GetValues<SwordPartsType>())
                    roots[type] = Entity.New($"{type}", sword);
                sword.Add<SwordSize>(it => it.swordScaleRoots = roots);
                sword.Add<SwordBase>(it =>
                {
                    it.swordPartSpawnDict = roots;
                    it.allSwordPartsContainerData = it.defaultSwordPartsContainerData = catalogue;
                    it.earlyGameDurabilityLevelDict = it.earlyGamePowerLevelDict = new()
                    {
                        [1] = 1,
                    };
                });
                return sword;
            }
        );
        return new() { swordTemplate = Catalog.Load<Entity>("Sword")!.Get<SwordBase>() };
    }

    static SwordPartBase Model(SwordPartsType type, int level)
    {
        // The path is unique for type and level and is also the entity's name. A spawned copy can
        // thus be recognised, for example as \"Power 7 (Clone)\".
        string path = $"{type} {level}";
        Catalog.Template(
            path,
            () =>
            {
                var entity = Entity.New(path);
                entity.Add<SwordPartBase>(it => it.swordPartType = type);
                return entity;
            }
        );
        return Catalog.Load<Entity>(path)!.Get<SwordPartBase>()!;
    }

    [Fact]
    public void AVisitLeadsFromTheSlotsToTheNewSword()
    {
        var smithy = new Smithy(4, 7, 2);
        var templates = Templates(out var parts);
        var board = Entity
            .New("display")
            .Add<MergeController>(it =>
            {
                it.swordTemplateCatalog = templates;
                it.defaultSwordPartContainerData = parts;
                it.oreSlotList = [.. smithy.Places.Values];
            });
        var box = Entity.New("box").Add<SwordInfoBox>(it => it.targetType = SwordPartsType.Power);
        var area = Entity
            .New("area")
            .Add<MeltingAreaSword>(it =>
            {
                it.swordTemplateCatalog = templates;
                it.infoBoxes = [box];
            });
        // Hidden before the release, so that the later check on Shown proves that the sequence has
        // opened it.
        area.Entity.Shown = false;
        Entity
            .New("melt")
            .Add<MeltController>(it =>
                it.meltingAreaDict = new() { [SwordModeTypes.Sword] = area }
            );
        var release = Entity.New("release").Add<Button>();
        Entity.New("buttons").Add<MergeUI>(it => it.releaseButton = release);
        int ends = 0;
        new BusListener().Hear<MeltSequenceFinishedREvent>(_ => ends++);
        Play(1);

        // The ores lie in different slots, 7 for Power and 4 for Length, so mixed-up slots would
        // show in the levels of the melted sword.
        Smithy.Drop(smithy.OreOf(7), smithy.Places[SwordPartsType.Power]);
        Smithy.Drop(smithy.OreOf(4), smithy.Places[SwordPartsType.Length]);
        Assert.Equal(5, board.DisplaySword!.Length);
        Play(1);
        release.Press();
        // Half a second is enough for the area to open but not for the sword to exist. It is there
        // after four more seconds.
        Play(.5f);
        Assert.True(area.Entity.Shown);
        Assert.Null(area.MeltedSword);
        Play(4);

        var sword = area.MeltedSword!;
        Assert.Equal((7, 4), (sword.PowerLevel, sword.LengthLevel));
        Assert.Equal("Power 7 (Clone)", sword.GetSwordPart(SwordPartsType.Power)!.Entity.Name);
        Assert.Equal(7, box.TargetValue);
        Assert.Equal(7, Records.Ore.MeltedLevelOf(SwordPartsType.Power));
        // Called twice on purpose: the finishing event must still be sent just once. The ores also
        // outlast the melting, so 2, 4 and 7 are still owned.
        area.FinishSequence();
        area.FinishSequence();
        Assert.Equal(1, ends);
        Assert.Equal([2, 4, 7], smithy.OwnedLevels());
    }

    /// <summary>It serves for one run only, whatever lies in the other slots meanwhile.</summary>
    [Fact]
    public void TheSwordAfterASuperOreIsComparedWithTheOneBeforeIt()
    {
        var saved = new Smithy().Saved;
        var area = Entity.New("area").Add<MeltingAreaSword>();
        saved.AddEquippedOreSlot(SwordPartsType.Power, 7);
        // The first filling records level 7. The second runs with 9 in the slot and a super ore
        // equipped, and must leave the record at 7.
        area.OnBowlStartedFilling();
        saved.AddEquippedOreSlot(SwordPartsType.Power, 9);
        SessionStatic.IsSuperOreEquipped = true;
        area.OnBowlStartedFilling();
        Assert.Equal(7, saved.MeltedLevelOf(SwordPartsType.Power));
    }
}

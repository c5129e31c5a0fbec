using Ashbrand.Content.Sectors;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Tools;

/// <summary>
/// Saves a game as a usual player has it when he begins a level, so that any level can be looked at.
/// </summary>
static class SavedGame
{
    const int TutorialLevels = 3;

    /// <summary>What the ores of such a player are worth, by level.</summary>
    static readonly Curve ores = Curve.Of(
        (1, 0),
        (2, 1.5f),
        (5, 3.5f),
        (10, 6.5f),
        (15, 8.5f),
        (20, 11),
        (30, 14),
        (50, 20),
        (100, 26)
    );

    /// <summary>How many segments of the finale he has cut.</summary>
    static readonly Curve bests = Curve.Of((4, 0), (5, 36), (10, 56), (15, 75), (20, 88));

    /// <summary>With `hasAxe` the level is one of the axe's own track.</summary>
    public static void BeginAt(
        int level,
        GameModesType mode = GameModesType.Sword,
        bool hasAxe = false
    )
    {
        int done = level - 1;
        int bonuses = Enumerable.Range(0, done).Count(it => TypeOf(it) == SectorTypes.Bonus);
        int bosses = Enumerable.Range(0, done).Count(it => TypeOf(it) == SectorTypes.Boss);
        new LocalDiskSaveManager(SavePathHelper.CorePath).Save(
            new CoreSaveData
            {
                LevelNumber = done,
                TotalSectorLevel = done,
                SectorLevel = done,
                BonusSectorLevel = bonuses,
                BossSectorLevel = bosses,
                BossLevel = bosses,
                LevelNumberAxe = hasAxe ? done : 0,
                TotalSectorLevelAxe = hasAxe ? done : 0,
                SectorLevelAxe = hasAxe ? done : 0,
                HorizontalHighScoreSegment = Numbers.Round(bests.At(level)),
                IsTutorialComplete = done >= TutorialLevels,
                LastGameMode = (int)mode,
            }
        );
        int ore = Numbers.Round(ores.At(level));
        List<OreSlotSave> Slots() =>
            [.. Enum.GetValues<SwordPartsType>().Select(part => new OreSlotSave((int)part, ore))];
        List<int> Ores() => [.. Slots().Select(slot => slot.OreLevel)];
        new LocalDiskSaveManager(SavePathHelper.OrePath).Save(
            new OreSaveData
            {
                EquippedOreSlots = Slots(),
                EquippedOreSlotsAxe = hasAxe ? Slots() : [],
                TotalEarnedOreSlotsByLevelList = Ores(),
                TotalEarnedOreSlotsByLevelListAxe = hasAxe ? Ores() : [],
                LastPlayedSwordModeIndex = (int)(
                    hasAxe ? SwordModeTypes.Axe : SwordModeTypes.Sword
                ),
            }
        );
    }

    /// <summary>Of the sector that comes after so many levels.</summary>
    static SectorTypes TypeOf(int done)
    {
        var designed = SectorPaths.Tutorial.Concat(SectorPaths.Main).ToList();
        return SectorPaths.TypeOf(
            done < designed.Count
                ? designed[done]
                : SectorPaths.Random[(done - designed.Count) % SectorPaths.Random.Count]
        );
    }
}

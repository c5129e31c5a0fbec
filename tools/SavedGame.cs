/*
 * Writes the save files from which a game starts at a chosen level, boss or gun level. BeginGun
 * and BeginAt fill a new CoreSaveData, and Save stores it together with the ores. BeginAtBoss goes
 * through BeginAt, then writes the ores again and adds the battle file. Earn changes the core file
 * that is already there, so it has to come after a Begin call, which would replace its money.
 */
using Ashbrand.Content.Sectors;
using Ashbrand.Game.Battle;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Tools;

/// <summary>
/// Saves a game as a usual player has it when he begins a level, so that any level can be looked at.
/// </summary>
static class SavedGame
{
    /// <summary>
    /// Compared with levels done, so level 4 is the first to begin with the tutorial complete.
    /// </summary>
    const int TutorialLevels = 3;

    const int LevelWithGun = 60;
    const int GunOre = 15;
    /// <summary>
    /// Up to this many levels done, the index is simply that number. Beyond it the index runs round
    /// through RepeatedLevels: level 31 has 30 done and gets 0, level 40 gets 9, level 41 gets 0
    /// again.
    /// </summary>
    const int GunLevels = 30;
    const int RepeatedLevels = 10;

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

    /// <summary>
    /// Fights follow every third level from here: boss 1 at level 9, boss 2 at 12, boss 3 at 15.
    /// </summary>
    const int FirstFightLevel = 9;

    /// <summary>The same by boss.</summary>
    static readonly Curve fightOres = Curve.Of((1, 7), (31, 22), (38, 24.5f), (60, 27));

    /// <summary>How many segments of the finale he has cut.</summary>
    static readonly Curve bests = Curve.Of((4, 0), (5, 36), (10, 56), (15, 75), (20, 88));

    /// <summary>With ores of this level, when the gun has just been unlocked or later.</summary>
    public static void BeginGun(int level, int ore = GunOre, int podiums = 0)
    {
        int done = level - 1;
        Save(
            new CoreSaveData
            {
                LevelNumber = LevelWithGun,
                TotalSectorLevel = LevelWithGun,
                SectorLevel = LevelWithGun,
                IsTutorialComplete = true,
                LastGameMode = (int)GameModesType.Shooter,
                LevelNumberForShooter = done,
                LevelIndexForShooter =
                    done < GunLevels ? done : (done - GunLevels) % RepeatedLevels,
                IsRandomForShooter = done >= GunLevels,
                LevelEndCompleteCount = podiums,
            },
            ore
        );
    }

    public static void BeginAt(int level, GameModesType mode = GameModesType.Sword)
    {
        int done = level - 1;
        // Counts the levels behind him only; the one about to begin is left out.
        int bonuses = Enumerable.Range(0, done).Count(IsBonus);
        Save(
            new CoreSaveData
            {
                LevelNumber = done,
                TotalSectorLevel = done,
                SectorLevel = done,
                BonusSectorLevel = bonuses,
                HorizontalHighScoreSegment = Numbers.Round(bests.At(level)),
                IsTutorialComplete = done >= TutorialLevels,
                LastGameMode = (int)mode,
            },
            Numbers.Round(ores.At(level))
        );
    }

    /// <summary>Before a boss fight, counted from 1, with the sword that he owns by then.</summary>
    public static void BeginAtBoss(int boss)
    {
        BeginAt(FirstFightLevel + 3 * (boss - 1));
        // Must follow BeginAt, which has just written the ores of the level to the same file.
        SaveOres(Numbers.Round(fightOres.At(boss)));
        // Whole division puts three bosses in a league: bosses 1 to 3 give league 0 and diamond
        // index -1, boss 4 gives 1 and 0.
        new LocalDiskSaveManager(SavePathHelper.BattlePath).Save(
            new BattleSaveData
            {
                BossIndex = boss - 1,
                BossLevelIndex = boss - 1,
                LeagueLevel = (boss - 1) / 3,
                BattleDiamondIndex = (boss - 1) / 3 - 1,
                CurrentBossDataListCount = int.MaxValue,
            }
        );
    }

    static void Save(CoreSaveData core, int ore)
    {
        new LocalDiskSaveManager(SavePathHelper.CorePath).Save(core);
        SaveOres(ore);
    }

    static void SaveOres(int ore) =>
        new LocalDiskSaveManager(SavePathHelper.OrePath).Save(
            new OreSaveData
            {
                EquippedOreSlots =
                [
                    .. Enum.GetValues<SwordPartsType>()
                        .Select(part => new OreSlotSave((int)part, ore)),
                ],
                TotalEarnedOreSlotsByLevelList =
                [
                    .. Enumerable.Repeat(ore, Enum.GetValues<SwordPartsType>().Length),
                ],
            }
        );

    /// <summary>
    /// Loads before it saves, so that the other values survive; without a file it starts from new
    /// data.
    /// </summary>
    public static void Earn(int money)
    {
        var file = new LocalDiskSaveManager(SavePathHelper.CorePath);
        var core = file.Load<CoreSaveData>() ?? new CoreSaveData();
        core.Score = money;
        file.Save(core);
    }

    /// <summary>
    /// Takes an index from 0. Past the tutorial and main paths it goes round the random ones: with
    /// 20 designed and 5 random, index 27 gives random path 2.
    /// </summary>
    static bool IsBonus(int done)
    {
        var designed = SectorPaths.Tutorial.Concat(SectorPaths.Main).ToList();
        string path =
            done < designed.Count
                ? designed[done]
                : SectorPaths.Random[(done - designed.Count) % SectorPaths.Random.Count];
        return path == SectorPaths.PathOf("Bonus");
    }
}

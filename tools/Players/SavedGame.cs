using Ashbrand.Content.Battle;
using Ashbrand.Content.GunRun;
using Ashbrand.Content.Sectors;
using Ashbrand.Game.Battle;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Tools;

/// <summary>
/// Saves a game as a usual player has it when he begins a level, so that any level can be looked at.
/// </summary>
public static class SavedGame
{
    const int TutorialLevels = 3;

    const int LevelWithGun = 60;
    const int LevelWithAxe = 42;
    const int ForgeWithAxe = 100;

    /// <summary>Level of the ores with which players unlock the gun.</summary>
    public const int GunOre = 10;

    /// <summary>Metres into the finale, after a first run.</summary>
    const float GunBest = 60;
    const int RepeatedGunLevels = 10;

    /// <summary>What the ores of such a player are worth, by level: as in lives of tools/Lives.</summary>
    static readonly Curve ores = Curve.Of(
        (1, 0),
        (2, 2),
        (3, 4),
        (5, 5),
        (10, 6.5f),
        (20, 7.2f),
        (44, 8.6f),
        (87, 10.8f),
        (150, 14.2f),
        (210, 17),
        (300, 21.4f),
        (400, 26),
        (500, 31),
        (600, 35.5f)
    );

    const int FirstFightLevel = 9;

    /// <summary>The same by boss. His blade is one better, as he forges it first.</summary>
    static readonly Curve fightOres = Curve.Of(
        (1, 6.4f),
        (5, 7.2f),
        (13, 8.6f),
        (20, 9.8f),
        (27, 10.8f),
        (48, 14.5f),
        (70, 17.5f),
        (98, 22),
        (131, 27),
        (165, 32),
        (198, 36)
    );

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
                    done < GunLevelPlan.Designed
                        ? done
                        : (done - GunLevelPlan.Designed) % RepeatedGunLevels,
                IsRandomForShooter = done >= GunLevelPlan.Designed,
                LevelEndCompleteCount = podiums,
                HighDistance = done == 0 ? 0 : GunBest,
            },
            ore
        );
    }

    /// <summary>With `hasAxe` the level is one of the axe's own track.</summary>
    public static void BeginAt(
        int level,
        GameModesType mode = GameModesType.Sword,
        bool hasAxe = false
    )
    {
        int done = level - 1;
        int Passed(SectorTypes type) =>
            Enumerable.Range(1, done).Count(it => SectorPaths.TypeAt(it) == type);
        Save(
            new CoreSaveData
            {
                LevelNumber = hasAxe ? LevelWithAxe : done,
                TotalSectorLevel = done,
                SectorLevel = done,
                BonusSectorLevel = Passed(SectorTypes.Bonus),
                LastNewSwordHighScoreSwordIndex = Passed(SectorTypes.Bonus),
                BossSectorLevel = Passed(SectorTypes.Boss),
                BossLevel = Passed(SectorTypes.Boss),
                LevelNumberAxe = hasAxe ? done : 0,
                TotalSectorLevelAxe = hasAxe ? done : 0,
                SectorLevelAxe = hasAxe ? done : 0,
                HorizontalHighScoreSegment = Numbers.Round(bests.At(level)),
                IsTutorialComplete = hasAxe || done >= TutorialLevels,
                LastGameMode = (int)mode,
            },
            Numbers.Round(ores.At(level)),
            hasAxe
        );
    }

    /// <summary>The axe has just opened: its own track is new, and it has no ores yet.</summary>
    public static void BeginWithNewAxe()
    {
        BeginAt(LevelWithAxe);
        OpenAxe();
        var file = new LocalDiskSaveManager(SavePathHelper.OrePath);
        var ores = file.Load<OreSaveData>()!;
        ores.LastPlayedSwordModeIndex = (int)SwordModeTypes.Axe;
        file.Save(ores);
    }

    /// <summary>
    /// Before a boss fight, counted from 1, with the sword that he owns by then, or with ores of that level.
    /// </summary>
    public static void BeginAtBoss(int boss, int? ore = null, bool hasAxe = false)
    {
        BeginAt(FirstFightLevel + 3 * (boss - 1), hasAxe: hasAxe);
        int usual = ore ?? Numbers.Round(fightOres.At(boss));
        SaveOres(
            part =>
                part switch
                {
                    SwordPartsType.Power => Math.Min(usual + 1, SessionStatic.MaxSwordPartLevel),
                    // Nobody has widened his sword before the first fight.
                    SwordPartsType.Width when boss == 1 => 0,
                    _ => usual,
                },
            hasAxe ? SwordModeTypes.Axe : SwordModeTypes.Sword
        );
        int listed = BossList.All.battleStatsDataList.Count;
        new LocalDiskSaveManager(SavePathHelper.BattlePath).Save(
            new BattleSaveData
            {
                BossIndex = Math.Min(boss, listed) - 1,
                BossLevelIndex = boss - 1,
                LeagueLevel = (boss - 1) / 3,
                BattleDiamondIndex = (boss - 1) / 3 - 1,
                CurrentBossDataListCount = listed,
                IsRandomBoss = boss > listed,
            }
        );
    }

    /// <summary>His fighter wears what so many victories have brought, and stands high in the league.</summary>
    public static void WinArmour(int victories)
    {
        var rewards = Catalog
            .Load<BattleArmorRewardCatalog>("Battle/Armour rewards")!
            .rewardedArmorList;
        int won = Math.Min(victories, rewards.Count);
        var worn = BattlePlayerCharacter.FirstArmors;
        foreach (var piece in rewards.Take(won).OfType<BattleArmorPiece>())
            BattlePlayerCharacter.CheckAndAddArmorDataToArmorList(worn, piece.armorPieceData);
        var file = new LocalDiskSaveManager(SavePathHelper.BattlePath);
        var saved = file.Load<BattleSaveData>() ?? new BattleSaveData();
        saved.PlayerArmors = worn;
        saved.RewardedArmorIndex = won;
        saved.DeclinedArmorIndex = won - 1;
        saved.BossLeaderLevel = victories;
        file.Save(saved);
    }

    static void Save(CoreSaveData core, int ore, bool hasAxe = false)
    {
        new LocalDiskSaveManager(SavePathHelper.CorePath).Save(core);
        var weapon =
            core.LastGameMode == (int)GameModesType.Shooter
                ? SwordModeTypes.Shooter
                : SwordModeTypes.Sword;
        SaveOres(
            part => core.LevelNumber + 1 < OpenFrom(part) ? 0 : ore,
            hasAxe ? SwordModeTypes.Axe : weapon
        );
        if (hasAxe)
            OpenAxe();
    }

    /// <summary>The forge that gave him the axe has long opened every slot.</summary>
    static void OpenAxe() =>
        new LocalDiskSaveManager(SavePathHelper.UpgradePath).Save(
            new UpgradeSaveData { ForgeLevel = ForgeWithAxe }
        );

    /// <summary>The level at which a usual player has opened the slot.</summary>
    static int OpenFrom(SwordPartsType part) =>
        part switch
        {
            SwordPartsType.Speed => 2,
            SwordPartsType.Length => 7,
            SwordPartsType.Width => 14,
            _ => 1,
        };

    /// <summary>One in each slot. Beside an axe he has the sword with which he won it.</summary>
    static void SaveOres(
        Func<SwordPartsType, int> oreOf,
        SwordModeTypes weapon = SwordModeTypes.Sword
    )
    {
        bool hasAxe = weapon == SwordModeTypes.Axe;
        var own = Slots(oreOf);
        var sword = hasAxe ? Slots(_ => Numbers.Round(ores.At(LevelWithAxe))) : own;
        new LocalDiskSaveManager(SavePathHelper.OrePath).Save(
            new OreSaveData
            {
                EquippedOreSlots = sword,
                EquippedOreSlotsAxe = hasAxe ? own : [],
                TotalEarnedOreSlotsByLevelList = Ores(sword),
                TotalEarnedOreSlotsByLevelListAxe = hasAxe ? Ores(own) : [],
                LastPlayedSwordModeIndex = (int)weapon,
            }
        );

        static List<OreSlotSave> Slots(Func<SwordPartsType, int> oreOf) =>
            [
                .. Enum.GetValues<SwordPartsType>()
                    .Select(part => new OreSlotSave((int)part, oreOf(part))),
            ];

        static List<int> Ores(List<OreSlotSave> slots) => [.. slots.Select(slot => slot.OreLevel)];
    }

    public static void Earn(int money) => Change(core => core.Score = money);

    /// <summary>So many runs before, if the level has a boss.</summary>
    public static void LoseToBoss(int runs) => Change(core => core.LastBossRetryCount = runs);

    static void Change(Action<CoreSaveData> change)
    {
        var file = new LocalDiskSaveManager(SavePathHelper.CorePath);
        var core = file.Load<CoreSaveData>() ?? new CoreSaveData();
        change(core);
        file.Save(core);
    }

    /// <summary>The last melt, in the order of the parts.</summary>
    public static void RememberMelt(params int[] levels)
    {
        var file = new LocalDiskSaveManager(SavePathHelper.OrePath);
        var ores = file.Load<OreSaveData>() ?? new OreSaveData();
        ores.MeltedOreSlots = [.. levels.Select((level, part) => new OreSlotSave(part, level))];
        file.Save(ores);
    }
}

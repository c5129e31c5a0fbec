/*
 * Checks how the game's save records are written, read back, defaulted and repaired, and how some
 * of them keep sword and axe progress apart. A test starts with a FreshGame, whose Folder holds
 * the save files. It then either uses a LocalDiskSaveManager on one record, or registers a scene
 * with a GameManager and loads it, so that the game's own start reads and writes the files.
 * Results are read from disk or from the GameManager's records. The last two tests work on records
 * in memory only.
 */
using System.Text;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Tests.Shell;

public class SaveFilesTests
{
    /// <summary>
    /// GetBytes writes no byte order mark by itself, so the mark is put in front. Comparing bytes
    /// rather than text matters, because File.ReadAllText would drop the mark silently.
    /// </summary>
    static byte[] Bytes(string text) =>
        [.. Encoding.UTF8.Preamble, .. Encoding.UTF8.GetBytes(text)];

    /// <summary>
    /// Lets long expected records be wrapped in the source while the file holds a single line. Just
    /// the line feeds go, so a blank at the end of a wrapped line would stay and fail the
    /// comparison.
    /// </summary>
    static string OneLine(string text) => text.Replace("\n", "");

    [Fact]
    public void ARecordIsItsFieldsInTheirOrderBehindAByteOrderMark()
    {
        using var game = new FreshGame();
        // The values are picked for their spelling: a fraction, an accented letter that stays as
        // it is, a quote that gets a backslash, a slash that gets none, and a list that must not
        // be sorted.
        var core = new CoreSaveData
        {
            LevelNumber = 4,
            Score = 12.5f,
            IsTutorialComplete = true,
            AdRewardSaveList = ["é\"/"],
            HighScoreOldSwordLevels = [3, 1],
        };
        // The queue is filled although the expected text has no field for it: it must not reach
        // the file.
        core.PreviousLevelIndexList.Enqueue(7);
        new LocalDiskSaveManager(SavePathHelper.CorePath).Save(core);

        string expected = OneLine(
            """
            {"LevelNumber":4,"LevelIndex":0,"IsRandom":false,"Score":12.5,"ScoreAxe":0,
            "PermanentScore":0,"PermanentScoreAxe":0,"LastLevelPrice":0,"LastLevelPriceAxe":0,
            "TotalSectorLevel":0,"SectorLevel":0,"BonusSectorLevel":0,"BossSectorLevel":0,
            "BossLevel":0,"HardnessLevel":0,"IsTutorialComplete":true,"LastBossRetryCount":0,
            "NoobTryCount":0,"IsPlayingRandomLevels":false,"AdRewardSaveList":["é\"/"],
            "RatingPopupShown2":false,"RatingPopupShown":false,"LevelEndCompleteCount":0,
            "HighDistance":0,"HighScoreHeight":0,"StartUpgradeFirstTimeClaimLevelList":[],
            "BattlePresentShownLevelList":[],"LastGameMode":0,"LevelNumberForShooter":0,
            "LevelIndexForShooter":0,"IsRandomForShooter":false,"ShooterHelperLevel":0,
            "LastNewSwordHighScoreSwordIndex":0,"LastNewHighScoreDistance":0,
            "HorizontalHighScoreSegment":0,"HorizontalHighScoreSegmentAxe":0,
            "HorizontalHighScoreSegmentHolderIndex":0,
            "HorizontalHighScoreSegmentHolderIndexAxe":0,"HighScoreOldSwordLevels":[3,1],
            "LevelNumberAxe":0,"LevelIndexAxe":0,"IsRandomAxe":false,"TotalSectorLevelAxe":0,
            "SectorLevelAxe":0,"BonusSectorLevelAxe":0,"BossSectorLevelAxe":0}
            """
        );
        // A byte comparison also pins the order of the fields and the form of the numbers, such as
        // 0 and not 0.0 for a float.
        Assert.Equal(
            Bytes(expected),
            File.ReadAllBytes(Path.Join(game.Folder, "CoreSaveFile.velmor"))
        );
    }

    [Fact]
    public void EveryRecordHasItsFileAfterTheFirstStartAndTheFilesSayTheDefaults()
    {
        using var game = new FreshGame();
        FreshGame.AddScene(GameModeHelper.SwordSceneName, FreshGame.Manager<GameManager>());
        Scenes.Load(0);

        // Four records are compared in full. Some of their defaults are not zero, such as -1 for
        // DeclinedArmorIndex, so a changed initial value shows up here.
        var files = new Dictionary<string, string>
        {
            ["ZoneSaveFile.velmor"] = "{}",
            ["RemoteSaveFile.velmor"] = OneLine(
                """
                {"SliceTargetSaveDataList":[],"LastShownSliceTargetOffer":0,
                "IsFirstStarUpgradePurchased":false}
                """
            ),
            ["DailyQuestFile.velmor"] = """{"questData":[],"firstOpenTime":"","land":false}""",
            ["BattleSaveFile.velmor"] = OneLine(
                """
                {"PlayerArmors":[],"PlayerSkills":[],"BossIndex":0,"RewardedArmorIndex":0,
                "DeclinedArmorIndex":-1,"LeagueLevel":0,"BossLevelIndex":0,"IsRandomBoss":false,
                "CurrentBossDataListCount":0,"LastRandomLostBossIndex":-1,
                "LastRandomLossBossName":"","RandomBossNameIndex":0,"BossLeaderLevel":0,
                "BattleDiamondIndex":-1}
                """
            ),
        };
        foreach (var (name, text) in files)
            Assert.Equal(Bytes(text), File.ReadAllBytes(Path.Join(game.Folder, name)));
        // Counts the files of the other records too, beyond the four compared above. A new record
        // with a file of its own changes this number.
        Assert.Equal(9, Directory.GetFiles(game.Folder, "*.velmor").Length);
        Assert.Empty(Log.Errors);
    }

    /// <summary>The level is won and its experience forgotten: that must not be what a killed game leaves.</summary>
    [Fact]
    public void WhatOneRecordSavesIsKeptWithAllOthersAsTheyAreThen()
    {
        using var game = new FreshGame();
        Files.Open(game.Folder);
        FreshGame.AddScene(GameModeHelper.SwordSceneName, FreshGame.Manager<GameManager>());
        Scenes.Load(0);
        var records = FreshGame.Get<GameManager>();
        records.CoreSaveData.LevelNumber = 4;
        // Just the core record is saved by name. The two changes below come after this call and
        // must still reach the disk, so what gets written can't be a copy of the records made at
        // the call.
        records.SaveCore();
        records.UpgradeSaveData.ForgeExp = 30;
        records.DailyQuestSaveData.land = true;
        Frames(1);
        // The second start reads the same folder, so the writing has to be finished first; a
        // minute is the limit, not the usual wait.
        Assert.True(Files.Settle(TimeSpan.FromMinutes(1)));

        // Without its normal end, which would save everything once more.
        Loop.Reset();
        Files.Open(game.Folder);
        FreshGame.AddScene(GameModeHelper.SwordSceneName, FreshGame.Manager<GameManager>());
        Scenes.Load(0);
        // Fetched again, because the earlier variable still points to the manager from before the
        // reset and would show its values without any loading.
        records = FreshGame.Get<GameManager>();
        Assert.Equal((4, 30), (records.CoreSaveData.LevelNumber, records.UpgradeSaveData.ForgeExp));
        Assert.True(records.DailyQuestSaveData.land);
        Loop.Reset();
    }

    /// <summary>
    /// The unknown field holds a nested object and stands before a known one, so the reader has to
    /// skip it whole to find PresentOfferShownList after it.
    /// </summary>
    [Fact]
    public void WhatAFileLacksKeepsItsDefaultAndWhatItHasTooMuchIsIgnored()
    {
        using var game = new FreshGame();
        // Written by somebody who left the mark out.
        File.WriteAllText(
            Path.Join(game.Folder, "UpgradeSaveFile.velmor"),
            """{"ForgeLevel":3,"Unknown":{"a":[1]},"PresentOfferShownList":[{"Key":2,"Value":"x!"}]}"""
        );
        var upgrade = new LocalDiskSaveManager(SavePathHelper.UpgradePath).Load<UpgradeSaveData>()!;
        // The 3 comes from the file. The -1 and true are missing there and differ from what an
        // unset int and bool would be, so they prove that the record's own defaults survive
        // loading.
        Assert.Equal(
            (3, -1, true),
            (upgrade.ForgeLevel, upgrade.SwordHelperLevel, upgrade.SwordHelperActivate)
        );
        Assert.Equal("x!", Assert.Single(upgrade.PresentOfferShownList).Value);
    }

    /// <summary>
    /// The cases cover text cut off in a name, valid JSON of the wrong kind (a list, null), a word
    /// where a number belongs, and control characters. The first has a readable level 4 before the
    /// break, and even that must not be taken over.
    /// </summary>
    [Theory]
    [InlineData("""{"LevelNumber":4,"Sco""")]
    [InlineData("")]
    [InlineData("[]")]
    [InlineData("null")]
    [InlineData("""{"LevelNumber":"many"}""")]
    [InlineData("\0\u0001PNG")]
    public void ABrokenFileIsMovedAsideAndNamedAndTheGameStarts(string broken)
    {
        using var game = new FreshGame();
        string path = Path.Join(game.Folder, "CoreSaveFile.velmor");
        File.WriteAllText(path, broken);
        FreshGame.AddScene(GameModeHelper.SwordSceneName, FreshGame.Manager<GameManager>());
        Scenes.Load(0);

        Assert.Equal(0, FreshGame.Get<GameManager>().CoreSaveData.LevelNumber);
        Assert.StartsWith("{", File.ReadAllText(path));
        // Exactly one other file may carry the record's name, and it must hold the broken text
        // unchanged, so a player's data can still be looked at. The regular path already has a
        // fresh record by then.
        var aside = Assert.Single(
            Directory.GetFiles(game.Folder),
            file => file != path && Path.GetFileName(file).Contains("CoreSaveFile")
        );
        Assert.Equal(broken, File.ReadAllText(aside));
        Assert.Contains(Log.Errors, line => line.Contains("CoreSaveFile"));
    }

    /// <summary>
    /// The Active members and the ore slot methods pick their field by the current sword mode. In
    /// axe mode, += 2 turns LevelNumberAxe from 0 into 2 and leaves LevelNumber at 5; the ore slot
    /// is likewise invisible once the mode is back to sword.
    /// </summary>
    [Fact]
    public void TheAxeHasATrackOfItsOwn()
    {
        using var game = new FreshGame();
        var core = new CoreSaveData { LevelNumber = 5 };
        var ore = new OreSaveData();
        SwordModeHelper.ChangeSwordMode(SwordModeTypes.Axe);
        core.ActiveLevelNumber += 2;
        ore.AddEquippedOreSlot(SwordPartsType.Power, 7);
        Assert.Equal((5, 2), (core.LevelNumber, core.LevelNumberAxe));
        Assert.Empty(ore.EquippedOreSlots);
        SwordModeHelper.ChangeSwordMode(SwordModeTypes.Sword);
        Assert.Equal(5, core.ActiveLevelNumber);
        Assert.Null(ore.GetOreSlotSave(SwordPartsType.Power));
    }

    /// <summary>
    /// Filling Power again drops (1, 5) and appends (1, 7). Removing doesn't delete an entry but
    /// sets its level to 0: slot 2 keeps its place as (2, 0), while slot 4, which had no entry,
    /// gets (4, 0) at the end.
    /// </summary>
    [Fact]
    public void ASlotThatIsFilledAgainMovesToTheEnd()
    {
        using var game = new FreshGame();
        var ore = new OreSaveData { EquippedOreSlots = [new(0, 3), new(1, 5), new(2, 4)] };
        ore.AddEquippedOreSlot(SwordPartsType.Power, 7);
        ore.RemoveEquippedOreSlot(SwordPartsType.Speed);
        ore.RemoveEquippedOreSlot(SwordPartsType.Length);
        Assert.Equal(
            [(0, 3), (2, 0), (1, 7), (4, 0)],
            ore.EquippedOreSlots.Select(slot => (slot.SlotIndex, slot.OreLevel))
        );
    }
}

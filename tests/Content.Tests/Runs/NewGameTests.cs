/*
 * Plays a new game from its first level to the fortieth win, or until the axe is taken, and checks
 * that nothing earned gets lost. Each round compares the sword with the melted ores, declines
 * offers, plays a run, compares the files with the game, melts and compares again. After every
 * fourth run the game is closed and opened on the same files, so the next round starts from what
 * was saved.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Tools;
using Xunit.Abstractions;

namespace Ashbrand.Content.Tests.Runs;

/// <summary>A new player's way through the levels, with a melt after each run.</summary>
public class NewGameTests(ITestOutputHelper output)
{
    const int Levels = 40;

    /// <summary>Then the game is closed and opened again.</summary>
    const int RunsAtATime = 4;

    /// <summary>Nothing more opens after it.</summary>
    const float LookSeconds = 2;

    /// <summary>Nobody loses the first ones.</summary>
    const int SafeLevels = 3;

    /// <summary>He declines whatever costs money or an advertisement.</summary>
    [Fact]
    public void InFortyLevelsNothingEarnedIsLost()
    {
        using var play = new Playthrough();
        Open(play);
        // Counts lost runs as well. The bound of 80 allows 79 runs, so 40 wins leave room for 39
        // losses.
        for (int runs = 1; ; runs++)
        {
            CheckSword();
            Refuse();
            Assert.True(runs < Levels * 2, $"Stuck at level {Playthrough.Level + 1}.");
            PlayRun(play);
            CheckFiles();
            if (Playthrough.Level == Levels)
                break;
            play.Melt();
            // The axe, taken at the forge, begins at level 1 of its own.
            if (Playthrough.Game.UpgradeSaveData.IsAxeUnlocked)
                break;
            // Checked a second time because the melt changes ores and money after the first check.
            CheckFiles();
            play.AwaitRun();
            if (runs % RunsAtATime != 0)
                continue;
            // Quitting comes before the restart, so that the game has its chance to save on
            // closing.
            Loop.Quit();
            Open(play);
        }
        Assert.Empty(Log.Errors);
    }

    /// <summary>
    /// The store is set after the restart and before the first scene, so that the scene already
    /// finds it.
    /// </summary>
    static void Open(Playthrough play)
    {
        play.Restart();
        Services.Store = new LocalStore();
        play.Open();
    }

    /// <summary>
    /// Runs the full two seconds even when nothing is open, because a panel may appear late; each
    /// frame closes what is there.
    /// </summary>
    static void Refuse()
    {
        for (float time = 0; time < LookSeconds; time += 1 / 60f)
        {
            Loop.Frame(1 / 60f);
            ForgePlayer.ClosePanel();
            ForgePlayer.MakeWay();
        }
    }

    void PlayRun(Playthrough play)
    {
        // Level and money are read before the run, since both have moved on when it returns at the
        // forge.
        int level = Playthrough.Level;
        float money = Playthrough.Money;
        float start = Clock.Now;
        string sector = "";
        var bus = new BusListener();
        bus.Hear<OnSectorSpawnedREvent>(message => sector = message.Sector.Entity.Name);
        bool isWon = play.PlayRun();
        // The level counts from zero here, so 0, 1 and 2, shown as levels 1 to 3, must be won.
        Assert.True(isWon || level >= SafeLevels, $"Nobody loses level {level + 1}.");
        // A lost run has to leave the level where it was, yet the next line demands pay for it
        // too.
        Assert.Equal(isWon ? level + 1 : level, Playthrough.Level);
        Assert.True(Playthrough.Money > money, $"Level {level + 1} paid nothing.");
        var ores = Playthrough.Game.OreSaveData.EquippedOreSlots.Select(slot => slot.OreLevel);
        output.WriteLine(
            $"{level + 1, 3} {(isWon ? "won" : "lost"), -4} {Clock.Now - start, 4:0} s {sector, -20} "
                + $"+{Playthrough.Money - money:0} money, "
                + $"best {Playthrough.Game.CoreSaveData.HorizontalHighScoreSegment}, "
                + $"ores {string.Join(' ', ores)}"
        );
    }

    /// <summary>The files hold what the game shows.</summary>
    static void CheckFiles()
    {
        // A save manager of its own reads the file, so the comparison isn't made with the records
        // the game holds in memory.
        var core = new LocalDiskSaveManager(SavePathHelper.CorePath).Load<CoreSaveData>()!;
        Assert.Equal(Playthrough.Level, core.LevelNumber);
        Assert.Equal(Playthrough.Game.CoreSaveData.ActiveTotalSectorLevel, core.TotalSectorLevel);
        Assert.Equal(Playthrough.Money, core.Score);
        var ores = new LocalDiskSaveManager(SavePathHelper.OrePath).Load<OreSaveData>()!;
        Assert.Equal(
            Playthrough.Game.OreSaveData.EquippedOreSlots.Select(slot =>
                (slot.SlotIndex, slot.OreLevel)
            ),
            ores.EquippedOreSlots.Select(slot => (slot.SlotIndex, slot.OreLevel))
        );
        Assert.Equal(
            Playthrough.Game.OreSaveData.TotalEarnedOreSlotsByLevelList,
            ores.TotalEarnedOreSlotsByLevelList
        );
    }

    /// <summary>The sword is made of the ores that were melted.</summary>
    static void CheckSword()
    {
        // A slot's index is also the number of the sword part made from it, so slot 0 is compared
        // with the part whose value is 0.
        var parts = Singleton.Get<Player>()!.MeltedSword!.SwordPartsDict;
        foreach (var slot in Playthrough.Game.OreSaveData.EquippedOreSlots)
            Assert.Equal(slot.OreLevel, parts[(SwordPartsType)slot.SlotIndex].partLevel);
    }
}

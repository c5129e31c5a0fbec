using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Xunit.Abstractions;

namespace Ashbrand.Content.Tests.Runs;

/// <summary>A new player's way through the levels, with a melt after each run.</summary>
public class NewGameTests(ITestOutputHelper output)
{
    const int Levels = 30;

    /// <summary>Nobody loses the first ones.</summary>
    const int SafeLevels = 3;

    [Fact]
    public void NothingEarnedIsLostInThirtyLevels()
    {
        using var play = new Playthrough();
        play.Restart();
        play.Open();
        int runs = 0;
        while (Playthrough.Level < Levels)
        {
            CheckSword();
            Assert.True(++runs < Levels * 2, $"Stuck at level {Playthrough.Level + 1}.");
            PlayRun(play);
            CheckFiles();
            play.Melt();
            CheckFiles();
            play.AwaitRun();
        }
        CheckSword();
        Assert.Empty(Log.Errors);
    }

    void PlayRun(Playthrough play)
    {
        int level = Playthrough.Level;
        float money = Playthrough.Money;
        float start = Clock.Now;
        string sector = "";
        var bus = new BusListener();
        bus.Hear<OnSectorSpawnedREvent>(message => sector = message.Sector.Entity.Name);
        bool isWon = play.PlayRun();
        Assert.True(isWon || level >= SafeLevels, $"Nobody loses level {level + 1}.");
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
        var parts = Singleton.Get<Player>()!.MeltedSword!.SwordPartsDict;
        foreach (var slot in Playthrough.Game.OreSaveData.EquippedOreSlots)
            Assert.Equal(slot.OreLevel, parts[(SwordPartsType)slot.SlotIndex].partLevel);
    }
}

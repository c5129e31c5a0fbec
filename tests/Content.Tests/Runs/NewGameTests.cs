using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.Runs;

/// A new player's way through the levels, with a melt after each run, played with the finger alone.
public sealed class NewGameTests : IDisposable
{
    const float LongestRun = 150;
    const float LongestMelt = 150;
    const float LongestChange = 20;

    readonly string folder = Directory.CreateTempSubdirectory("ashbrand").FullName;
    readonly string folderBefore = Files.Folder;

    public void Dispose()
    {
        Files.Folder = folderBefore;
        Directory.Delete(folder, recursive: true);
    }

    static GameManager Game => Singleton.Get<GameManager>()!;
    static float Money => Singleton.Get<ScoreManager>()!.GameScore.Value;
    static int Level => Game.CoreSaveData.ActiveLevelNumber;

    [Theory]
    [InlineData(3)]
    public void Nothing_earned_is_lost_from_level_to_level(int levels)
    {
        Loop.Reset();
        Files.Folder = folder + Path.DirectorySeparatorChar;
        GameContent.Register();
        Engine.Scenes.Load(0);
        int runs = 0;
        while (true)
        {
            var player = new RoadPlayer();
            Assert.True(player.PlayUntil(IsReady, LongestChange));
            CheckSword();
            if (Level >= levels)
                break;
            Assert.True(++runs < levels * 2, $"Stuck at level {Level + 1}.");
            PlayRun(player);
            CheckFiles();
            Melt();
            CheckFiles();
        }
        Assert.Empty(Log.Errors);
    }

    static bool IsReady() =>
        Engine.Scenes.Active == GameModeHelper.SwordSceneName
        && Singleton.Get<Player>() is { MeltedSword: not null };

    static void PlayRun(RoadPlayer player)
    {
        bool? isWon = null;
        var bus = new BusListener();
        bus.Hear<OnHighScoreEndedREvent>(_ => isWon = true);
        bus.Hear<PlayerSwordBrokenREvent>(_ => isWon ??= false);
        int level = Level;
        float money = Money;
        Assert.True(
            player.PlayUntil(() => isWon != null, LongestRun),
            $"Level {level + 1} has no end."
        );
        Assert.True(isWon == true || level >= 3, $"Nobody loses level {level + 1}.");
        Pointer.Feed(0, default, false);
        float earned = Money;
        for (float time = 0; time < LongestChange && !IsAtForge(); time += Clock.Delta)
        {
            earned = Money;
            Loop.Frame(1 / 60f);
            ForgePlayer.Close(Engine.Scenes.First<PopupOffer>());
        }
        Assert.True(IsAtForge(), $"Level {level + 1} doesn't lead to the forge.");
        Assert.True(earned > money, $"Level {level + 1} paid nothing.");
        Assert.Equal(earned, Money);
        Assert.Equal(isWon == true ? level + 1 : level, Level);
    }

    static bool IsAtForge() =>
        Engine.Scenes.Active == GameModeHelper.MeltSceneName && Singleton.Get<MergeUI>() != null;

    static void Melt()
    {
        var smith = new ForgePlayer();
        float start = Clock.Now;
        while (IsAtForge() && Clock.Now - start < LongestMelt)
            smith.Act();
        Assert.False(IsAtForge(), $"The melt before level {Level + 1} has no end.");
    }

    /// The files hold what the game shows.
    static void CheckFiles()
    {
        var core = new LocalDiskSaveManager(SavePathHelper.CorePath).Load<CoreSaveData>()!;
        Assert.Equal(Level, core.LevelNumber);
        Assert.Equal(Game.CoreSaveData.ActiveTotalSectorLevel, core.TotalSectorLevel);
        Assert.Equal(Money, core.Score);
        var ores = new LocalDiskSaveManager(SavePathHelper.OrePath).Load<OreSaveData>()!;
        Assert.Equal(
            Game.OreSaveData.EquippedOreSlots.Select(slot => (slot.SlotIndex, slot.OreLevel)),
            ores.EquippedOreSlots.Select(slot => (slot.SlotIndex, slot.OreLevel))
        );
    }

    /// The sword is made of the ores that were melted.
    static void CheckSword()
    {
        var parts = Singleton.Get<Player>()!.MeltedSword!.SwordPartsDict;
        foreach (var slot in Game.OreSaveData.EquippedOreSlots)
            Assert.Equal(slot.OreLevel, parts[(SwordPartsType)slot.SlotIndex].partLevel);
    }
}

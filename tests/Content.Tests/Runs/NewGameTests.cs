using System.Text.Json;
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

    void Open()
    {
        Loop.Reset();
        Files.Folder = folder + Path.DirectorySeparatorChar;
        GameContent.Register();
    }

    [Fact]
    public void Nothing_earned_is_lost_from_level_to_level()
    {
        const int levels = 30;
        Open();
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

    /// What neither the game nor the publisher would write.
    [Theory]
    [InlineData(SavePathHelper.CorePath, "", "none")]
    [InlineData(
        SavePathHelper.OrePath,
        "{\"EquippedOreSlots\":[{\"SlotIndex\":99,\"OreLevel\":-5},",
        "NaN"
    )]
    [InlineData(
        SavePathHelper.OrePath,
        "{\"EquippedOreSlots\":[{\"SlotIndex\":99,\"OreLevel\":-5}]}",
        "-1,,#"
    )]
    [InlineData(SavePathHelper.UpgradePath, "{\"SwordHelperLevel\":77,\"ForgeLevel\":-3}", "[]")]
    [InlineData(
        SavePathHelper.CorePath,
        "{\"LevelNumber\":-7,\"TotalSectorLevel\":-7,\"Score\":-1e30}",
        ""
    )]
    public void Odd_files_and_remote_values_never_stop_the_game(
        string file,
        string content,
        string remoteValue
    )
    {
        Open();
        // Between two scenes nobody holds the records.
        Engine.Scenes.Register(
            "Trouble",
            () =>
            {
                Files.Write(file, content);
                SetRemote(remoteValue);
                Engine.Scenes.Load(GameModeHelper.SwordSceneName);
            }
        );
        Engine.Scenes.Load("Trouble");
        var player = new RoadPlayer();
        Assert.True(player.PlayUntil(IsReady, LongestChange));
        bool isOver = false;
        new BusListener().Hear<OnHighScoreEndedREvent>(_ => isOver = true);
        new BusListener().Hear<PlayerSwordBrokenREvent>(_ => isOver = true);
        Assert.True(player.PlayUntil(() => isOver, LongestRun));
        Pointer.Feed(0, default, false);
        Assert.True(player.PlayUntil(IsAtForge, LongestChange));
        Melt();
        Assert.DoesNotContain(Log.Errors, line => line.Contains("Exception"));
    }

    static void SetRemote(string value)
    {
        string[] keys =
        [
            "IS_min_distance_to_move",
            "IS_min_swerve_delta",
            "v10_sword_run_based_highscore_settings",
            "v10_sword_sector_level_based_highscore_settings",
            "v11_sector_level_end_highscore_settings",
            "v11_skybox_change_level_count",
            "v11_sword_item_upgrade_door_choice_settings",
            "v12_tutorial_settings",
            "v13_highscore_boost_levels",
            "v16_axe_start_sector",
            "v3_purchase_ore_button_economy",
            "v3_vertical_cut_area_speed",
            "v4_revive_show_start_level",
            "v6_sharpener_area_speed",
        ];
        var values = Enumerable.Repeat(value, keys.Length);
        RemoteConfig
            .GetInstance()
            .Init(JsonSerializer.Serialize(new { tag = "odd", data = new { keys, values } }));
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
            ForgePlayer.Answer(Engine.Scenes.First<PopupOffer>());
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

using System.Text.Json;
using System.Text.RegularExpressions;
using Ashbrand.Content.Scenes;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Shooter;
using Ashbrand.Tools;

namespace Ashbrand.Content.Tests.Runs;

/// <summary>Whatever the files and the publisher say, there is a run to play and a way on from it.</summary>
public partial class BadInputTests
{
    const int Level = 12;
    const float LongestGunRun = 200;

    /// <summary>As a careless hand leaves them.</summary>
    static readonly Dictionary<string, Func<string, string>> damages = new()
    {
        ["cut off"] = text => text[..(text.Length / 2)],
        ["empty"] = _ => "",
        ["something else"] = _ => "[1, \"two\", null]",
        ["minus"] = text => Number().Replace(text, ":-7"),
        ["huge"] = text => Number().Replace(text, ":2000000000"),
        ["nothing inside"] = _ => "{}",
        ["words"] = text => Number().Replace(text, ":\"many\""),
    };

    [GeneratedRegex(@":-?\d+(\.\d+)?")]
    private static partial Regex Number();

    public static TheoryData<string> Damages => [.. damages.Keys];

    public static TheoryData<string> OddValues =>
        ["", "nonsense", "-1", "0", "NaN", "1e30", "99999999999", ",;#,-5#-3/0"];

    [Theory]
    [MemberData(nameof(Damages))]
    public void BrokenSavesStopNothing(string damage)
    {
        using var play = new Playthrough();
        play.Restart();
        SavedGame.BeginAt(Level);
        play.Open();
        play.PlayRun();
        play.Between(() => play.Rewrite(damages[damage]));
        PlayOn(play);
    }

    [Theory]
    [MemberData(nameof(OddValues))]
    public void OddRemoteValuesStopNothing(string value)
    {
        using var play = new Playthrough();
        play.Restart();
        SavedGame.BeginAt(Level);
        play.Between(() => SetAll(Keys(), value));
        PlayOn(play);
    }

    [Theory]
    [MemberData(nameof(OddValues))]
    public void NorDoTheyStopTheGunRun(string value)
    {
        using var play = new Playthrough();
        play.Restart();
        SavedGame.BeginGun(Level);
        SetAll(GunKeys(), value);
        Engine.Scenes.Load(0);
        PlayGunRun();
    }

    [Theory]
    [MemberData(nameof(Damages))]
    public void NorDoBrokenSaves(string damage)
    {
        using var play = new Playthrough();
        play.Restart();
        SavedGame.BeginGun(Level);
        play.Rewrite(damages[damage]);
        // Which road the file asks for is lost with it.
        Engine.Scenes.Load(0);
        Trial.Begin(GameModeHelper.ShooterSceneName);
        Engine.Scenes.Load(GameModeHelper.ShooterSceneName);
        PlayGunRun();
    }

    /// <summary>To its end, whichever that is.</summary>
    static void PlayGunRun()
    {
        var player = new GunRoadPlayer(GunDriver.Normal, seed: 1);
        bool isOver = false;
        for (float time = 0; !isOver; time += 1 / 60f)
        {
            Assert.True(time < LongestGunRun, "The gun run has no end.");
            player.Frame();
            isOver = GameStateHandler.Instance is { CurrentState: GameState.Finished };
        }
        AssertNoFailure();
    }

    static void SetAll(string[] keys, string value)
    {
        var values = keys.Select(_ => value).ToArray();
        RemoteConfig
            .GetInstance()
            .Init(JsonSerializer.Serialize(new { tag = "test", data = new { keys, values } }));
    }

    static void PlayOn(Playthrough play)
    {
        play.PlayRun();
        play.Melt();
        play.AwaitRun();
        AssertNoFailure();
    }

    static void AssertNoFailure() =>
        Assert.DoesNotContain(
            Log.Errors,
            line => line.Contains("   at ", StringComparison.Ordinal)
        );

    static string[] GunKeys() =>
        [.. typeof(ShooterRemote).GetFields().Select(field => field.GetValue(null)).Select(KeyOf)];

    static string KeyOf(object? value) =>
        (string)value!.GetType().GetProperty(nameof(RemoteInt.Key))!.GetValue(value)!;

    /// <summary>All that the run and the forge ask for.</summary>
    static string[] Keys() =>
        """
            IS_min_distance_to_move IS_min_swerve_delta v0_start_all_inter_ads_level_number
            v10_enable_sword_level_based v10_sword_run_based_highscore_settings
            v10_sword_sector_level_based_highscore_settings v11_enable_door_trigger_choice
            v11_max_chance_ore_count v11_sector_level_end_highscore_settings
            v11_skybox_change_level_count v11_sword_helper_is_open
            v11_sword_item_upgrade_door_choice_settings v12_is_health_filler_enabled
            v12_tutorial_settings v13_buy_ore_reminder_offer_max_level
            v13_buy_ore_reminder_offer_start_level v13_conserve_early_health_finish_level
            v13_enable_increased_sword_hit v13_highscore_boost_levels
            v13_increase_sword_hit_start_level v14_super_ore_button_show_level
            v14_super_ore_show_levels v16_axe_start_sector v18_level_hardness_rate_settings
            v18_level_hardness_selected_levels v18_level_hardness_settings
            v1_max_purchase_ore_level v1_ore_button_price_max_value v1_purchase_ore_level_up_count
            v21_iap_ore_merge_offer_settings v22_rewarded_base_offer_mode
            v22_rewarded_base_offer_reward_counts v22_rewarded_based_offer_max_extra_ore_count
            v22_rewarded_based_slice_target_hardness_settings v2_max_revive_count
            v2_ore_offer_start_level v2_revive_health_percent v2_rewarded_ore_change_rate
            v2_rewarded_ore_purchased_max_level v3_purchase_ore_button_economy
            v3_revive_increase_power_percent_per_revive v3_revive_start_power_percent
            v3_vertical_cut_area_speed v3_vertical_cut_area_slow_speed v4_random_level_additional_max_str_percent
            v4_revive_show_start_level v4_vertical_rotation_area_speed v6_sharpener_area_speed
            v7_magnet_show_ore_count v7_open_merge_button_show_start_level
            """.Split((char[])[' ', '\n'], StringSplitOptions.RemoveEmptyEntries);
}

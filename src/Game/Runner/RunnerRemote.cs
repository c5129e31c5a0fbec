using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Runner;

/// <summary>What the publisher may set of the road.</summary>
public static class RunnerRemote
{
    /// <summary>So many levels share a sky.</summary>
    public static readonly RemoteInt SkyboxChangeLevelCount = new(
        "v11_skybox_change_level_count",
        6
    );

    // ---- metres a second in places where the blade is at work; the slow one after it met something hard ----

    public static readonly RemoteFloat VerticalCutAreaSpeed = new("v3_vertical_cut_area_speed", 2);
    public static readonly RemoteFloat VerticalCutAreaSlowSpeed = new(
        "v3_vertical_cut_area_slow_speed",
        .5f
    );
    public static readonly RemoteFloat VerticalRotationAreaSpeed = new(
        "v4_vertical_rotation_area_speed",
        6
    );
    public static readonly RemoteFloat VerticalRotationAreaSlowSpeed = new(
        "v4_vertical_rotation_area_slow_speed",
        .5f
    );
    public static readonly RemoteFloat SharpenerAreaSpeed = new("v6_sharpener_area_speed", 2);
    public static readonly RemoteFloat SharpenerAreaSlowSpeed = new(
        "v6_sharpener_area_slow_speed",
        .5f
    );

    // ---- doors ----

    public static readonly RemoteBool EnableDoorTriggerLevelStartedEvent = new(
        "v8_enable_door_trigger_level_started_event",
        true
    );

    /// <summary>An advertisement comes only when both say so.</summary>
    public static readonly RemoteBool ShowInterOnDoorTriggered = new(
        "v2_show_inter_on_door_triggered",
        true
    );
    public static readonly RemoteBool EnableInterOnDoorTrigger = new(
        "v2_enable_inter_on_door_trigger",
        true
    );
    public static readonly RemoteBool EnableDoorTriggerChoice = new(
        "v11_enable_door_trigger_choice",
        true
    );

    public static readonly RemoteRow<OfferRule> SwordItemUpgradeDoorChoiceSettings = new(
        "v11_sword_item_upgrade_door_choice_settings",
        "1,4,3",
        OfferRule.Read
    );

    // ---- finales ----

    /// <summary>Every sector after the tutorial ends in one.</summary>
    public static readonly RemoteBool EnableSwordLevelBased = new(
        "v10_enable_sword_level_based",
        true
    );

    /// <summary>A finale comes when so many doors were passed without one.</summary>
    public static readonly RemoteRow<FinaleRule> SwordRunBasedHighscoreSettings = new(
        "v10_sword_run_based_highscore_settings",
        "0,10,1",
        FinaleRule.Read
    );

    /// <summary>A finale comes at every so many levels.</summary>
    public static readonly RemoteRow<FinaleRule> SwordSectorLevelBasedHighscoreSettings = new(
        "v10_sword_sector_level_based_highscore_settings",
        "1,1,0",
        FinaleRule.Read
    );

    /// <summary>1 is the finale that runs on, another number the one that climbs.</summary>
    public static readonly RemoteRow<int> SectorLevelEndHighscoreSettings = new(
        "v11_sector_level_end_highscore_settings",
        "1",
        row => row.Int(0, 0)
    );
    public static readonly RemoteText HighscoreBoostLevels = new("v13_highscore_boost_levels", "0");

    // ---- levels that are harder than their neighbours ----

    public static readonly RemoteRow<HardnessRule> LevelHardnessSettings = new(
        "v18_level_hardness_settings",
        "0,10,5,0,0",
        HardnessRule.Read
    );

    /// <summary>Level and rate of each hard level: "25#1.5/32#30".</summary>
    public static readonly RemoteText LevelHardnessRateSettings = new(
        "v18_level_hardness_rate_settings",
        "25#1.5/32#30/39#100/45#2"
    );
    public static readonly RemoteLevels LevelHardnessSelectedLevels = new(
        "v18_level_hardness_selected_levels",
        "10,20,30,40,50,60"
    );

    // ---- what lies or stands there ----

    public static readonly RemoteText SuperOreShowLevels = new(
        "v14_super_ore_show_levels",
        "10,22,30,40,50,60,70,80,90,100,110,120,130,140,150"
    );
    public static readonly RemoteBool SwordHelperIsOpen = new("v11_sword_helper_is_open", true);

    /// <summary>The axe meets targets as strong as those of this sector.</summary>
    public static readonly RemoteInt AxeStartSector = new("v16_axe_start_sector", 20)
    {
        // A new axe is as strong as the sword of that level.
        Shipped = 60,
    };
}

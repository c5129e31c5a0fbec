using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

/// <summary>What the publisher may set of the way through the game and of its reports.</summary>
public static class FlowRemote
{
    // ---- buttons of the modes, by level of the player ----

    public static readonly RemoteBool EnableMergeAreaButton = new(
        "v7_enable_merge_area_button",
        true
    );
    public static readonly RemoteInt OpenMergeButtonShowStartLevel = new(
        "v7_open_merge_button_show_start_level",
        3
    );
    public static readonly RemoteBool EnableBattleButton = new("v7_enable_battle_button", true);
    public static readonly RemoteInt BattleButtonShowStartLevel = new(
        "v7_battle_button_show_start_level",
        7
    );
    public static readonly RemoteBool EnableShopButton = new("v17_enable_shop_button", true);
    public static readonly RemoteInt ShowButtonShowLevel = new("v17_show_button_show_level", 2);

    /// <summary>The axe has a road and ores of its own.</summary>
    public static readonly RemoteBool EnableAxeProgress = new("v16_enable_axe_progress", true);

    // ---- advertisements between levels ----

    public static readonly RemoteBool EnableInterAdOnLevelCompleted = new(
        "v0_enable_inter_ad_on_level_completed",
        true
    );
    public static readonly RemoteInt StartAllInterAdsLevelNumber = new(
        "v0_start_all_inter_ads_level_number",
        3
    );

    // ---- reports ----

    public static readonly RemoteInt RateUsShowLevel = new("mt_rate_us_show_level", 2);
    public static readonly RemoteInt RateUsShowLevel2 = new("mt_rate_us_show_level_2", 2);
    public static readonly RemoteBool EnableFacebookEvents = new("mt_enable_facebook_events", true);
    public static readonly RemoteBool EnableVelmorTransactionEvent = new(
        "v0_enable_velmor_transaction_event",
        false
    );
    public static readonly RemoteBool EnableAdsDebug = new("mt_enable_ads_debug", false);
    public static readonly RemoteBool EnableComManager = new("v0_enable_com_manager", false);

    /// <summary>Whether levels of the gun run are reported.</summary>
    public static readonly RemoteBool ActivateShooterFunnel = new(
        "st0_activate_shooter_funnel",
        true
    );

    /// <summary>A retry counts as a start of the level, and the first touch doesn't.</summary>
    public static readonly RemoteBool EnableLevelStartedQuendalEventOnFailed = new(
        "v5_enable_level_started_quendal_event_on_failed",
        false
    );
}

using Ashbrand.Game.Shell;

namespace Ashbrand.Game.AdMediation;

/// <summary>What the publisher may set from afar about advertisements. Times are in seconds.</summary>
static class AdMediationRemote
{
    // ---- start ----

    public static readonly RemoteBool IsVerbose = new("vorlane_ads_verbose_logging_enabled", false);
    public static readonly RemoteBool ShowDebugger = new("max_mediation_debugger_enabled", false);
    public static readonly RemoteFloat AttributionTimeout = new("adjust_adid_timeout", 1);
    public static readonly RemoteBool ConsentMode = new("consent_mode_v2_enabled", false);
    public static readonly RemoteInt AdFreeDays = new("ad_free_days", 1);

    // ---- between two interstitials ----

    public static readonly RemoteBool InterstitialEnabled = new(
        "vorlane_interstitial_enabled",
        true
    );
    public static readonly RemoteInt Interval = new(
        "vorlane_ads_interstitial_display_interval",
        60
    );

    /// <summary>Only levels above it; below 0 any.</summary>
    public static readonly RemoteInt FirstLevel = new(
        "vorlane_ads_interstitial_first_level_to_display",
        15
    );

    /// <summary>Levels in between; below 0 none.</summary>
    public static readonly RemoteInt LevelFrequency = new(
        "vorlane_ads_interstitial_level_frequency",
        2
    );

    /// <summary>Of play, before the very first one.</summary>
    public static readonly RemoteInt FirstDelay = new("vorlane_ads_first_interstitial_delay", 0);
    public static readonly RemoteText ShowLogic = new("vorlane_ads_display_logic", "level_based");
    public static readonly RemoteInt FirstAfterStart = new(
        "vorlane_ads_interstitial_first_int_display_after_start",
        90
    );
    public static readonly RemoteBool RewardedResetsTimer = new(
        "vorlane_ads_rewarded_resets_interstitial_timer",
        true
    );
    public static readonly RemoteBool RewardedResetsLevels = new(
        "vorlane_ads_rewarded_resets_interstitial_level_frequency",
        true
    );

    // ---- banner ----

    public static readonly RemoteBool BannerEnabled = new("vorlane_banner_enabled", false);
    public static readonly RemoteInt FirstBannerDelay = new("vorlane_ads_first_banner_delay", 1200);

    // ---- rewarded ----

    /// <summary>An interstitial that pays more may take the place of one with a reward.</summary>
    public static readonly RemoteBool Replacement = new(
        "vorlane_rewarded_replacement_enabled",
        false
    );
    public static readonly RemoteFloat ReplacementMultiplier = new(
        "vorlane_rewarded_replacement_ecpm_multiplier",
        1
    );
    public static readonly RemoteBool GrantOnDismiss = new(
        "vorlane_rewarded_grant_on_dismiss_enabled",
        false
    );

    // ---- what is earned ----

    /// <summary>Dollars that are collected before they are forwarded.</summary>
    public static readonly RemoteFloat ForwardingThreshold = new("rev_fw_threshold", 1000);

    /// <summary>Percent of that threshold from the second time on.</summary>
    public static readonly RemoteInt ForwardingFrequency = new("rev_fw_frequency_percentage", 10);

    public static readonly RemoteText FloorKey = new("max_price_floor_extra_param_key", "jC7Fp");
}

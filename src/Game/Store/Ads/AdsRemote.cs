using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>What the publisher may set of the way in which the game uses advertisements.</summary>
public static class AdsRemote
{
    /// <summary>There is nobody who shows any: all rewards are granted at once.</summary>
    public static readonly RemoteBool DestroyAds = new("mt_destroy_ads", false);

    /// <summary>Rewards are granted without them, for who tests the game.</summary>
    public static readonly RemoteBool EnableAdsGodMode = new("mt_enable_ads_god_mode", false);

    /// <summary>Seconds until the service is started.</summary>
    public static readonly RemoteFloat DelayAdsInitDuration = new("mt_delay_ads_init_duration", 0);
    public static readonly RemoteBool EnableBannerAd = new("mt_enable_banner_ad", true);

    /// <summary>Keeps room for the banner.</summary>
    public static readonly RemoteBool EnableBannerCanvas = new("mt_enable_banner_canvas", true);

    // ---- between two interstitials ----

    /// <summary>Seconds of rest. Content has a default of its own.</summary>
    public static readonly RemoteFloat InterAdTriggerTime = new("mt_inter_ad_trigger_time", 30);

    /// <summary>Seconds away from the game that count as a new beginning.</summary>
    public static readonly RemoteInt FocusOutDurationSeconds = new(
        "mt_focus_out_duration_seconds",
        600
    );

    /// <summary>An attempt that showed nothing doesn't cost the player's rest.</summary>
    public static readonly RemoteBool ResetInterAfterShown = new(
        "mt_reset_inter_after_shown",
        false
    );
    public static readonly RemoteBool EnableInterAdOnTriggerPoint = new(
        "mt_enable_inter_ad_on_ad_trigger_point",
        false
    );
}

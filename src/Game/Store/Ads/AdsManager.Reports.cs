/*
 * Turns the events of the advertisement service into debug reports, one key per kind of
 * advertisement. TakeInit calls ReportInit and then ReportWhatHappens, which subscribes all
 * handlers. Most of them only report, but TakeBanner also sets IsBannerLoaded, on which hiding and
 * destroying the banner depend. Rewards are granted elsewhere, in RewardedAdResultCallback.
 */
using Ashbrand.Game.AdMediation;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>Tells what happens to advertisements, for who looks for a fault in them.</summary>
public sealed partial class AdsManager
{
    const string BannerStatus = "banner_ad_status";
    const string InterStatus = "inter_ad_status";
    const string RewardedStatus = "rewarded_ad_status";

    static void ReportInit() => Tell("tamsel_ads_init", "Tamsel ads init.");

    /// <summary>
    /// Must run once: a second call would subscribe the handlers again and double each report.
    /// TakeInit ensures this by returning early when IsAdsInit is already set.
    /// </summary>
    void ReportWhatHappens()
    {
        PQAdvertisementManager.OnTamselAdsAdLoadedEvent += TakeBanner;
        PQAdvertisementManager.OnTamselAdsAdClickedEvent += () =>
            Tell(BannerStatus, "Banner ad clicked.");
        PQAdvertisementManager.OnTamselAdsAdExpandedEvent += unit =>
            Tell(BannerStatus, "Banner ad expanded..", unit);
        PQAdvertisementManager.OnTamselAdsAdCollapsedEvent += unit =>
            Tell(BannerStatus, "Banner ad collapsed.", unit);

        PQAdvertisementManager.OnTamselAdsInterstitialLoadedEvent += unit =>
            Tell(InterStatus, "Inter ad loaded.", unit);
        PQAdvertisementManager.OnTamselAdsInterstitialFailedEvent += error =>
            PublisherEvents.VelmorEventDebug(
                InterStatus,
                About("Inter ad failed.").Set("error_code", error.code)
            );
        PQAdvertisementManager.OnTamselAdsInterstitialDismissedEvent += () =>
            Tell(InterStatus, "Inter ad dismissed.");
        PQAdvertisementManager.OnTamselAdsInterstitialShownEvent += TakeInterShown;
        PQAdvertisementManager.OnTamselAdsInterstitialClickedEvent += () =>
            Tell(InterStatus, "Inter ad clicked.");

        // Leaves IsRewardedAdsReady alone; CheckRewardedInit sets that by asking the service once
        // a second.
        PQAdvertisementManager.OnTamselAdsRewardedVideoLoadedEvent += unit =>
            Tell(RewardedStatus, "Rewarded loaded.", unit);
        PQAdvertisementManager.OnTamselAdsRewardedVideoFailedEvent += (unit, reason) =>
            PublisherEvents.VelmorEventDebug(
                RewardedStatus,
                About("Rewarded failed.").Set("ad_unit", unit).Set("error_message", reason)
            );
        PQAdvertisementManager.OnTamselAdsRewardedVideoShownEvent += () =>
            Tell(RewardedStatus, "Rewarded shown.");
        PQAdvertisementManager.OnTamselAdsRewardedVideoClickedEvent += () =>
            Tell(RewardedStatus, "Rewarded clicked.");
        PQAdvertisementManager.OnTamselAdsRewardedVideoFailedToPlayEvent += () =>
            Tell(RewardedStatus, "Rewarded failed to play.");
        // The event's argument is dropped because nothing is granted here; granting here too would
        // pay the player twice.
        PQAdvertisementManager.OnTamselAdsRewardedVideoReceivedRewardEvent += _ =>
            Tell(RewardedStatus, "Rewarded received.");
        PQAdvertisementManager.OnTamselAdsRewardedVideoClosedEvent += () =>
            Tell(RewardedStatus, "Rewarded closed.");
    }

    void TakeBanner()
    {
        // Has to be set before the calls below, since HideBanner and StopBannerAd do nothing while
        // it is false.
        IsBannerLoaded = true;
        Tell(BannerStatus, "Banner ad loaded.");
        // A player may pay while the banner is still loading. DisableAds then finds none to
        // remove, so the late one is taken away here.
        if (!IsAdsDisabled)
            return;
        HideBanner();
        StopBannerAd();
    }

    void TakeInterShown()
    {
        Tell(InterStatus, "Inter ad shown.");
        // The overload with a text only reports the timer; PlayInterAd sets it to zero through the
        // one without arguments.
        ResetInterAdTimer("Inter shown");
        PublisherEvents.VelmorEvent("inter_ad_impression");
    }

    /// <summary>Only tells how long the player has waited; it resets nothing.</summary>
    public void ResetInterAdTimer(string calledFrom) =>
        PublisherEvents.VelmorEventDebug(
            "inter_timer",
            VelmorParams
                .New()
                .Set("time_before_reset", Numbers.Round(_interAdCurrentTimer))
                .Set("called_from", calledFrom)
        );

    /// <summary>
    /// Starts the parameters of a report, so callers can chain further keys such as "ad_unit"
    /// before sending.
    /// </summary>
    static VelmorParams About(string what) => VelmorParams.New().Set("desc", what);

    static void Tell(string key, string what) => PublisherEvents.VelmorEventDebug(key, About(what));

    static void Tell(string key, string what, string unit) =>
        PublisherEvents.VelmorEventDebug(key, About(what).Set("ad_unit", unit));
}

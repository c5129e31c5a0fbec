/*
 * Takes the banner strip from request to screen. loadBanner starts a routine that lets the service
 * settle, asks for a bid where a slot exists and then creates the banner; the events wired in
 * HearBanners report what came of it, and either show the strip or start another load after a
 * pause. Permission is a separate matter: ShouldShowBanner answers and reports, but showBanner
 * does not ask it. Until InitBannerRules has run, the answer is BannerDisabled.
 */
using System.Globalization;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.AdMediation;

/// <summary>The strip at the lower edge: when it may come, how it is loaded, and what is told of it.</summary>
public sealed partial class PQAdvertisementManager
{
    const string Placement = "MY_BANNER_PLACEMENT";
    const string BannerTag = "BANNER-RULES";

    /// <summary>The service needs a moment after its start.</summary>
    const long MillisecondsToSettle = 2000;

    const int StripWidth = 320;
    const int StripHeight = 50;

    readonly PlayTimeLock firstBannerDelay = new();
    string _bannerAdUnit = "";
    string _bannerBackgroundColor = "";
    bool _isAdaptiveBannerEnabled;
    bool _isBannerAutoShowEnabled = true;
    bool _isBannerEnabled;
    bool _bannerRulesInitialized;

    /// <summary>Someone has shown it: then a retry may show it too, if the rules allow.</summary>
    bool isBannerWanted;
    /// <summary>
    /// Position in timers of the pause before the next retry; a successful load sets it back to 0.
    /// </summary>
    int bannerRequestTimerIndex;
    /// <summary>
    /// Goes up by one with each request and is written into the records, which ties the events of
    /// one load together.
    /// </summary>
    int bannerAdCycleId;
    /// <summary>
    /// Pauses in seconds between retries. It must be filled before a load can fail, because
    /// LoadBannerAgain throws on an empty list.
    /// </summary>
    List<int> timers = [];

    /// <summary>For the next load, as "#FFFFFF".</summary>
    public string bannerBackgroundColor
    {
        get => _bannerBackgroundColor;
        set => SetBannerBackground(value);
    }

    // ---- rules ----

    void InitBannerRules()
    {
        // A second call must not read the settings again or restart the delay.
        if (_bannerRulesInitialized)
            return;
        _bannerRulesInitialized = true;
        QuendalLog.Log(BannerTag, "Initializing Banner Rules");
        _isBannerEnabled = AdMediationRemote.BannerEnabled;
        firstBannerDelay.Start(this, AdMediationRemote.FirstBannerDelay);
    }

    public AdShowResult ShouldShowBanner()
    {
        var result = CheckBannerRules();
        var figures = Params.New().Set("result", $"{result}");
        if (result == AdShowResult.AdFreePeriod)
            AddFreeDays(figures);
        else if (result == AdShowResult.BannerDelayLock)
            figures.Set("banner_delay_remaining", firstBannerDelay.Remaining);
        else if (result == AdShowResult.BannerDisabled)
            figures.Set("vorlane_banner_enabled", 0);
        Quendal.Event("ads_banner_rule_check", -1, figures, "");
        return result;
    }

    /// <summary>
    /// The first refusal wins: on an ad-free day the delay is not even looked at. Nothing is
    /// reported here, so the retry can ask without sending an event.
    /// </summary>
    AdShowResult CheckBannerRules()
    {
        if (!_isBannerEnabled)
            return AdShowResult.BannerDisabled;
        if (_isAdFreeDay)
            return AdShowResult.AdFreePeriod;
        return firstBannerDelay.IsLocked ? AdShowResult.BannerDelayLock : AdShowResult.Allowed;
    }

    // ---- what the game asks for ----

    public void SetBannerBackground(string backgroundColor) =>
        _bannerBackgroundColor = backgroundColor;

    public void showBanner()
    {
        isBannerWanted = true;
        Services.Ads.Banners.Show(_bannerAdUnit);
    }

    public void hideBanner()
    {
        isBannerWanted = false;
        Services.Ads.Banners.Hide(_bannerAdUnit);
    }

    public void destroyBanner()
    {
        isBannerWanted = false;
        Services.Ads.Banners.Destroy(_bannerAdUnit);
    }

    public void loadBanner(bool autoShow)
    {
        if (!IsMediationReady())
            return;
        Run(LoadBannerWhenSettled());
        // OnAdLoadedEvent reads this when the load is done. A call turned away above leaves the
        // earlier choice in force.
        _isBannerAutoShowEnabled = autoShow;
    }

    IEnumerator<Wait?> LoadBannerWhenSettled()
    {
        // The pause is the whole two seconds, not the rest of them: started at 5000 and asked at
        // 6500, 1500 is within 2000, and the request goes out at about 8500.
        if (Utils.Timestamp() - _mediationInitializeTime <= MillisecondsToSettle)
            yield return Wait.RealSeconds(MillisecondsToSettle / 1000f);
        RequestBanner();
        if (TryReadColour(_bannerBackgroundColor, out var colour))
            Services.Ads.Banners.SetBackground(_bannerAdUnit, colour);
    }

    static bool TryReadColour(string text, out Colour colour)
    {
        const int Digits = 6;
        // "#FF8000" passes and gives 16744448; "FF8000" parses too but fails on its length of 6.
        // The length is tested before text[0], so that a text without characters is never indexed.
        bool isColour =
            int.TryParse(
                text.TrimStart('#'),
                NumberStyles.AllowHexSpecifier,
                CultureInfo.InvariantCulture,
                out int number
            )
            && text.Length == Digits + 1
            && text[0] == '#';
        colour = isColour ? Colour.Of(number) : default;
        return isColour;
    }

    void RequestBanner()
    {
        QuendalLog.Log(AdUnitFlow.EventTag, "RequestBanner");
        bannerAdCycleId++;
        Report(
            "OnBannerRequested",
            Ilrd.CreateIlrd(_bannerAdUnit, PQAdFormat.Banner, bannerAdCycleId)
        );
        _torvikPublishingAdapter?.LogAdLoadEvent(_bannerAdUnit);
        string slot = AdAccount.BidderSlot("BANNER");
        // With a slot the banner is created later, in TakeBid, once the bidder has answered.
        if (slot == "")
            CreateBanner();
        else
            Services.HeaderBidding.Ask(slot, StripWidth, StripHeight, isVideo: false, TakeBid);
    }

    void TakeBid(Bid bid)
    {
        string outcome = bid.IsOffer ? "success" : "failed";
        QuendalLog.Log("PQADS-APS", $"Banner {outcome}: {bid.Text}");
        // A failed bid is passed on as an error text and the banner is created all the same, so
        // the bidder can't stop the load.
        Services.Ads.Banners.SetExtra(
            _bannerAdUnit,
            bid.IsOffer ? "header_bid" : "header_bid_error",
            bid.Text
        );
        CreateBanner();
    }

    void CreateBanner()
    {
        var banners = Services.Ads.Banners;
        banners.Create(_bannerAdUnit, Placement);
        banners.SetExtra(_bannerAdUnit, "adaptive_banner", $"{_isAdaptiveBannerEnabled}");
    }

    // ---- what the service tells ----

    void HearBanners()
    {
        var events = Services.Ads.Banners.Events;
        events.Loaded.Add(OnAdLoadedEvent);
        events.LoadFailed.Add(OnAdFailedEvent);
        events.Clicked.Add(OnAdClickedEvent);
        events.Expanded.Add(OnAdExpandedEvent);
        events.Collapsed.Add(OnAdCollapsedEvent);
        // The handler for revenue serves several formats, so the format has to be added here.
        events.RevenuePaid.Add(ad => OnImpressionTrackedEvent(ad, PQAdFormat.Banner));
    }

    Ilrd BannerRecord(AdInfo ad) =>
        Ilrd.CreateIlrd(ad, PQAdFormat.Banner, bannerAdCycleId, isUsedEcpm: false);

    void OnAdLoadedEvent(AdInfo ad)
    {
        Note("OnAdLoadedEvent", ad);
        bannerRequestTimerIndex = 0;
        Report("OnAdLoadedEvent", BannerRecord(ad));
        _torvikPublishingAdapter?.LogAdLoadedEvent("", ad.Creative, ad.Latency);
        _torvikPublishingAdapter?.LogAdLoadedDetailsEvent(
            ad.Unit,
            "",
            ad.Network,
            QJAdFormat.Banner,
            ad.Revenue
        );
        OnTamselAdsAdLoadedEvent?.Invoke();
        if (_isBannerAutoShowEnabled)
            showBanner();
        ResetSoundLater();
    }

    void OnAdFailedEvent(string unit, AdError error)
    {
        Note("OnAdFailedEvent", error);
        Run(LoadBannerAgain());
        Report(
            "OnAdFailedEvent",
            Ilrd.CreateError(error, unit, PQAdFormat.Banner, bannerAdCycleId)
        );
        _torvikPublishingAdapter?.LogAdLoadFailedEvent("", error.Latency, error.Name, error.Text);
        OnTamselAdsAdFailedEvent?.Invoke(error.Text);
    }

    IEnumerator<Wait?> LoadBannerAgain()
    {
        // Checked before the wait, since both the index and the remainder below need at least one
        // entry.
        if (timers.Count == 0)
            throw new InvalidOperationException("PQAdvertisementManager has not been initialized!");
        yield return Wait.RealSeconds(timers[bannerRequestTimerIndex]);
        // Wraps round: with three pauses the positions run 0, 1, 2, 0.
        bannerRequestTimerIndex = (bannerRequestTimerIndex + 1) % timers.Count;
        // Judged after the pause, so a banner hidden in the meantime is loaded again but stays
        // hidden.
        loadBanner(autoShow: isBannerWanted && CheckBannerRules() == AdShowResult.Allowed);
    }

    void OnAdClickedEvent(AdInfo ad)
    {
        Report("OnAdClickedEvent", BannerRecord(ad));
        _torvikPublishingAdapter?.LogAdClickEvent("", ad.Creative, ad.Latency);
        OnTamselAdsAdClickedEvent?.Invoke();
    }

    void OnAdCollapsedEvent(AdInfo ad)
    {
        Report("OnAdCollapsedEvent", BannerRecord(ad));
        OnTamselAdsAdCollapsedEvent?.Invoke(ad.Network);
    }

    void OnAdExpandedEvent(AdInfo ad)
    {
        Report("OnAdExpandedEvent", BannerRecord(ad));
        OnTamselAdsAdExpandedEvent?.Invoke(ad.Network);
    }
}

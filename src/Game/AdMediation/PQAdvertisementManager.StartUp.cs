/*
 * Sets up the advertisement units, starts the mediation service once and asks for the first loads.
 * InitInternal, called by Init, gives both full-screen flows their units, floors, chains and retry
 * waits. InitMediation then applies consent, fills in the settings, attaches the event handlers
 * and starts the service, in that order. When the service answers, OnSdkInitializedEvent marks
 * mediation as ready and runs two routines side by side: one spaces out the loads, the other waits
 * for the attribution id before the game is told. StartAnalytics is separate and is begun when the
 * component is created.
 */
using System.Globalization;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.AdMediation;

/// <summary>
/// Brings the service up: first what the player has agreed to, then the service, then one load after the
/// other, and at last the word to the game.
/// </summary>
public sealed partial class PQAdvertisementManager
{
    const string MediationTag = "MEDIATION";
    const float PauseBetweenLoads = 1;
    static readonly List<string> defaultTimerList = ["2", "4", "8", "16"];

    /// <summary>
    /// Set as soon as the start begins, while _isMediationInitialized waits for the service's
    /// answer. It keeps a second call in between from attaching the handlers twice.
    /// </summary>
    bool _hasInitMediationStarted;

    /// <summary>Milliseconds since 1970.</summary>
    long _mediationInitializeTime;

    /// <summary>
    /// Looked up again at each use. Without a core each use gets a new object with default values,
    /// so callers need no null check.
    /// </summary>
    static OpenResponse Response => QuendalCore.Instance?.OpenResponse ?? new OpenResponse();

    // ---- what the publisher has said ----

    void InitInternal()
    {
        var config = Response.ad_config;
        // The flag is tested first because the check itself sends an analytics event, whichever
        // way it ends.
        bool isTest = config.bidfloor_test_flow_enabled && ValidateBidFloorTestIds();
        _bannerAdUnit = UnitOf("banner");
        Prepare(interstitials, "interstitial", config.bidfloor_int_enabled, isTest);
        Prepare(rewarded, "rewarded", config.bidfloor_rw_enabled, isTest);
        // The chain may be null. The rewarded flow then goes by its floors or its default unit.
        interstitials.Chain = ChainOf(
            config.postbid_interstitial,
            "interstitial",
            Services.Ads.Interstitials
        );
        rewarded.Chain = ChainOf(config.postbid_rewarded, "rewarded", Services.Ads.Rewarded);
        // The order is kept and a bad entry keeps its place: "3", "x", "-5" become 3, 0, 0.
        timers = [.. config.GetList("retry_periods", defaultTimerList).Select(ToSeconds)];
        interstitials.RetryWaits = rewarded.RetryWaits = timers;
        _revenueForwardingUtils = RevenueForwardingUtils.GetInstance(
            AdMediationRemote.ForwardingThreshold,
            AdMediationRemote.ForwardingFrequency
        );
    }

    /// <summary>No number is no wait; one below 0 can't be waited for.</summary>
    static int ToSeconds(string text) =>
        int.TryParse(text, CultureInfo.InvariantCulture, out int seconds)
            ? Math.Max(seconds, 0)
            : 0;

    /// <summary>The publisher may replace a unit from afar.</summary>
    static string UnitOf(string kind)
    {
        string own = AdAccount.Unit(kind.ToUpperInvariant());
        // For "banner" the key is pq_custom_banner_ad_unit_id_android. The account's unit serves
        // as the default, and an empty remote value leads back to it as well.
        string set = RemoteConfig.GetInstance().Get($"pq_custom_{kind}_ad_unit_id_android", own);
        return set == "" ? own : set;
    }

    static void Prepare(AdUnitFlow flow, string kind, bool isFloorWanted, bool isTest)
    {
        string name = kind.ToUpperInvariant();
        flow.Default = UnitOf(kind);
        flow.High = AdAccount.FloorUnit(name, "HIGH", isTest);
        flow.Mid = AdAccount.FloorUnit(name, "MID", isTest);
        flow.Normal = AdAccount.FloorUnit(name, "NORMAL", isTest);
        // Both the general switch and the one for this kind must be on. The floor units above are
        // filled in regardless, so this flag and not their presence tells whether to use them.
        flow.HasFloors = Response.ad_config.bidfloor_enabled && isFloorWanted;
        flow.BidderSlot = AdAccount.BidderSlot(name);
    }

    static PostBidAdUnitManager? ChainOf(
        AdConfig.PostbidAdunitsConfig section,
        string kind,
        IFullScreenAds service
    )
    {
        string name = kind.ToUpperInvariant();
        // The returned bool isn't looked at. What came out is handed to CreatePostBidManager,
        // which may answer null; the callback is then not attached and the flow goes without a
        // chain.
        PostbidResolvedChain.TryFromAdChain(
            section,
            AdAccount.Unit(name, 'A'),
            AdAccount.Unit(name, 'B'),
            AdAccount.Unit(name, 'C'),
            $"postbid_{kind}",
            out var resolved
        );
        var chain = PostBidAdUnitManager.CreatePostBidManager(resolved);
        // Holds on to the service and kind of this chain, so a price is set on the service that
        // will load the unit.
        chain?.OnApplyFloorPrice = (unit, key, price) =>
        {
            service.SetExtra(unit, key, price);
            QuendalLog.Log(
                PostBidAdUnitManager.Tag,
                $"Applied {kind} eCPM floor: unit {unit} : {price}$"
            );
        };
        return chain;
    }

    /// <summary>The test flow runs only when all its units are set.</summary>
    static bool ValidateBidFloorTestIds()
    {
        // Collects the names of empty test units out of six, two kinds by three floors. One gap,
        // such as TestRewardedMidAdUnitAndroid, turns the test flow off for both kinds, and the
        // whole list goes into the event.
        var missing = new List<string>();
        foreach (string kind in (ReadOnlySpan<string>)["Interstitial", "Rewarded"])
        foreach (string floor in (ReadOnlySpan<string>)["High", "Mid", "Normal"])
            if (AdAccount.FloorUnit(kind.ToUpperInvariant(), floor.ToUpperInvariant(), true) == "")
                missing.Add($"Test{kind}{floor}AdUnitAndroid");
        if (missing.Count == 0)
        {
            Quendal.Event("bidfloor_test_flow_enabled", -1, null, "");
            return true;
        }
        string list = string.Join(',', missing);
        QuendalLog.Log("BIDFLOOR", $"Bid floor test flow disabled due to missing IDs: {list}");
        Quendal.Event("bidfloor_test_flow_disabled", -1, Params.New().Set("missing_ids", list), "");
        return false;
    }

    // ---- the service ----

    public void InitMediation(string message)
    {
        // Leaves before the started flag is set, so being disabled doesn't count as a start.
        if (Response.internal_config.ads_disabled)
        {
            QuendalLog.Log(MediationTag, "Ads are disabled via config");
            return;
        }
        if (_hasInitMediationStarted)
        {
            QuendalLog.Log(MediationTag, "Mediation initialization already started");
            return;
        }
        QuendalLog.Log(MediationTag, $"Starting mediation initialization with consent: {message}");
        _hasInitMediationStarted = true;
        ApplyConsent();
        var settings = Services.Ads.Settings;
        foreach (var flow in (ReadOnlySpan<AdUnitFlow>)[interstitials, rewarded])
            if (Response.ad_config.bidfloor_enabled && flow.HasAnyFloor)
                settings.Extras["disable_b2b_ad_unit_ids"] =
                    $"{flow.High},{flow.Mid},{flow.Normal}";
        if (AdAccount.BidderApp != "")
            Services.HeaderBidding.Start(AdAccount.BidderApp);
        settings.Key = AdAccount.Key;
        settings.IsVerbose = AdMediationRemote.IsVerbose;
        // Runs alongside and holds nothing up: consent or the attribution id may come long after
        // the service has started.
        Run(AdjustIdWhenReady());
        AdSegments.Set(settings);
        // The handlers are attached before Start, so that no event can come before there is
        // somebody to hear it.
        HearInterstitials();
        HearRewarded();
        HearBanners();
        Services.Ads.Start(OnSdkInitializedEvent);
    }

    /// <summary>Who was never asked has agreed to nothing.</summary>
    void ApplyConsent()
    {
        var compliance = QuendalComplianceManager.GetInstance(Response);
        // The handlers are first called directly for the present state and then subscribed for
        // later changes, so both settings are filled in before the service starts.
        OnOnCCPAStateChangeEvent(compliance.IsCcpaAccepted == true);
        OnOnGDPRStateChangeEvent(compliance.IsGdprAccepted == true);
        compliance.OnCCPAStateChangeEvent += OnOnCCPAStateChangeEvent;
        compliance.OnGDPRStateChangeEvent += OnOnGDPRStateChangeEvent;
    }

    /// <summary>
    /// The two flags have opposite senses: accepted true gives DoNotSell false.
    /// </summary>
    static void OnOnCCPAStateChangeEvent(bool accepted) =>
        Services.Ads.Settings.DoNotSell = !accepted;

    static void OnOnGDPRStateChangeEvent(bool accepted)
    {
        Services.Ads.Settings.HasUserConsent = accepted;
        // A refusal also takes back an id that was set while consent was there.
        if (!accepted)
            Services.Ads.Settings.UserId = "";
    }

    /// <summary>The service learns who the player is only with his consent.</summary>
    static IEnumerator<Wait?> AdjustIdWhenReady()
    {
        // Consent and a non-empty attribution id must hold at the same moment; either one alone
        // keeps it waiting.
        yield return Wait.Until(() =>
            Services.Ads.Settings.HasUserConsent && QuendalCore.Instance is { AdjustId: not "" }
        );
        // The instance is read again after the wait. For user "u1" and attribution id "a9" the
        // result is "u1|a9".
        if (QuendalCore.Instance is { } core)
            Services.Ads.Settings.UserId = $"{core.UserId}|{core.AdjustId}";
    }

    void OnSdkInitializedEvent()
    {
        // A repeated answer changes nothing, so the first loads and the word to the game are
        // started once.
        if (_isMediationInitialized)
            return;
        interstitials.TakeOverRetries();
        rewarded.TakeOverRetries();
        // Set before the routines run, because code they reach may ask IsMediationReady, which
        // logs an error while this is false.
        _isMediationInitialized = true;
        _mediationInitializeTime = Utils.Timestamp();
        Run(LoadAdsAfterInitialization());
        Run(SendSdkInitEvents());
        if (AdMediationRemote.ShowDebugger)
            Services.Ads.ShowDebugger();
    }

    IEnumerator<Wait?> LoadAdsAfterInitialization()
    {
        InitInterstitialRules();
        InitBannerRules();
        yield return Wait.RealSeconds(PauseBetweenLoads);
        // The pattern also holds when the config is null: if Init was never called, interstitials
        // and rewarded advertisements are loaded, while the banner below needs an explicit true.
        // The pauses pass even for a kind that is turned off, so rewarded comes about two seconds
        // after the start.
        if (_adInitConfig is not { loadInterstitial: false })
            interstitials.RequestFirst();
        yield return Wait.RealSeconds(PauseBetweenLoads);
        if (_adInitConfig is not { loadRewarded: false })
            rewarded.RequestFirst();
        if (_adInitConfig is { loadBanner: true })
            loadBanner(autoShow: false);
        _bannerBackgroundColor = "#ffffff";
    }

    /// <summary>Advertisers should know where the player came from before the first one is shown.</summary>
    static IEnumerator<Wait?> SendSdkInitEvents()
    {
        float timeout = AdMediationRemote.AttributionTimeout;
        if (QuendalCore.Instance != null)
        {
            string id = "";
            float waited = 0;
            Services.Attribution.GetDeviceId(answer => id = answer);
            // Looks once a frame whether the callback has filled in id, and adds up real time
            // meanwhile. With a timeout of 0 the loop is never entered and the timeout is logged
            // at once.
            while (id == "" && waited < timeout)
            {
                yield return null;
                waited += Clock.RealDelta;
            }
            if (waited >= timeout)
                QuendalLog.LogError(
                    MediationTag,
                    $"ADID fetch timed out after {Numbers.Text(timeout)} seconds"
                );
        }
        // Reached after a timeout and without a core too, so the game is told in any case; the
        // wait only delays it.
        Quendal.Event("OnSdkInitializedEvent", -1, null, "");
        OnTamselAdsSdkInitializedEvent?.Invoke();
    }

    // ---- analytics ----

    static void StartAnalytics() =>
        Services.Analytics.Start(() =>
        {
            OnFirebaseInitialized?.Invoke();
            Services.Analytics.Collects = true;
            Services.Analytics.GetInstanceId(id =>
            {
                if (id != "")
                    Quendal.Event(
                        "quendal_firebase_user_id",
                        -1,
                        Params.New().Set("firebaseId", id),
                        ""
                    );
            });
            // The rest is done only with a core; without one the user id, the tag and the consent
            // settings stay as they are.
            if (QuendalCore.Instance is not { } core)
                return;
            if (core.UserId != "")
                Services.CrashReports.UserId = core.UserId;
            string tag = RemoteConfig.GetInstance().GetTag();
            if (tag != "")
                QuendalLog.LogCustomKey("user_tag", tag);
            // Null means there is no answer and leaves the setting alone, while false is written
            // through. Analytics also needs the ConsentMode switch; crash reports don't.
            if (AdMediationRemote.ConsentMode && Services.Consent.ForAnalytics is { } analytics)
                Services.Analytics.HasConsent = analytics;
            if (Services.Consent.ForCrashReports is { } crashes)
                Services.CrashReports.Collects = crashes;
        });
}

/*
 * Holds the one living instance, what the game can subscribe to, and the queue that brings work
 * from other threads to the main one. OnCreated decides which instance stays and builds the two
 * full-screen flows, Init takes the game's choice and prepares the units, and OnFirstFrame starts
 * mediation. From then on OnFrame empties the queue. The instance, the queue and the events are
 * static, so Clear has to empty them on a reset.
 */
using System.Collections.Concurrent;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.AdMediation;

/// <summary>
/// The publisher's only way to the advertisement service. It starts the service, keeps an advertisement
/// of each kind loaded, says when one may come, and reports everything that happens to it. It makes
/// itself and lives as long as the process. The other files hold its tasks.
/// </summary>
public sealed partial class PQAdvertisementManager : Component
{
    const string NotReady =
        "PQAdvertisementManager is not initialized properly! "
        + "Please make sure that you registered OnSdkInitializedEvent event";

    /// <summary>
    /// Static, so work can be queued before there is an instance; it then waits for the first
    /// OnFrame.
    /// </summary>
    static readonly ConcurrentQueue<Action> _actions = new();

    static PQAdvertisementManager? instance;

    /// <summary>
    /// Null only as long as Init hasn't been called, since Init turns a null argument into a
    /// default config.
    /// </summary>
    AdInitConfig? _adInitConfig;
    /// <summary>
    /// Both flows are filled in by OnCreated; a duplicate that removes itself returns before that
    /// and never has them.
    /// </summary>
    AdUnitFlow interstitials = null!;
    AdUnitFlow rewarded = null!;
    /// <summary>
    /// Null when the core is missing or has no such adapter, so each call goes through a null
    /// check.
    /// </summary>
    ITorvikPublishingQuendalAdapter? _torvikPublishingAdapter;
    bool _isMediationInitialized;

    /// <summary>The install is still in its first days.</summary>
    bool _isAdFreeDay;

    public static PQAdvertisementManager Instance
    {
        get
        {
            // Covers both no instance yet and one that has been removed. One already in the scene
            // is taken before a new one is made, which avoids a duplicate.
            if (!instance.IsAlive())
                instance =
                    Scenes.First<PQAdvertisementManager>()
                    ?? Entity.New(nameof(PQAdvertisementManager)).Add<PQAdvertisementManager>();
            return instance!;
        }
    }

    // ---- what the game can hear ----

    /// <summary>The service works. Comes once.</summary>
    public static event Action? OnTamselAdsSdkInitializedEvent;
    public static event Action? OnFirebaseInitialized;

    // Banners. Networks are told by name.
    public static event Action? OnTamselAdsAdLoadedEvent;
    public static event Action<string>? OnTamselAdsAdFailedEvent;
    public static event Action? OnTamselAdsAdClickedEvent;
    public static event Action<string>? OnTamselAdsAdExpandedEvent;
    public static event Action<string>? OnTamselAdsAdCollapsedEvent;

    public static event Action<string>? OnTamselAdsInterstitialLoadedEvent;
    public static event Action<LegacyAdsError>? OnTamselAdsInterstitialFailedEvent;
    public static event Action? OnTamselAdsInterstitialDismissedEvent;
    public static event Action? OnTamselAdsInterstitialShownEvent;
    public static event Action? OnTamselAdsInterstitialAdShowFailedEvent;
    public static event Action? OnTamselAdsInterstitialClickedEvent;

    public static event Action<string>? OnTamselAdsRewardedVideoLoadedEvent;

    /// <summary>With the unit and the reason.</summary>
    public static event Action<string, string>? OnTamselAdsRewardedVideoFailedEvent;
    public static event Action? OnTamselAdsRewardedVideoShownEvent;
    public static event Action? OnTamselAdsRewardedVideoClickedEvent;
    public static event Action? OnTamselAdsRewardedVideoFailedToPlayEvent;
    /// <summary>
    /// Raised by GrantReward with the network's name, so it also comes for a reward granted on
    /// dismissal and for a paid replacement.
    /// </summary>
    public static event Action<string>? OnTamselAdsRewardedVideoReceivedRewardEvent;
    public static event Action? OnTamselAdsRewardedVideoClosedEvent;

    /// <summary>Hears how each advertisement with a reward ended.</summary>
    public Action<PQRewardedAdResult>? rewardedAdResultCallback { get; set; }

    // ---- life ----

    protected override void OnCreated()
    {
        // A duplicate leaves before it touches shared state. The second condition lets the
        // instance through when the field already points to it.
        if (instance.IsAlive() && instance != this)
        {
            Entity.Remove();
            return;
        }
        instance = this;
        Entity.Survive();
        // Must be looked up before the flows are made, because NewFlow hands it to them.
        _torvikPublishingAdapter = QuendalCore
            .Instance?.Adapters.OfType<ITorvikPublishingQuendalAdapter>()
            .FirstOrDefault();
        interstitials = NewFlow(interstitialWords, Services.Ads.Interstitials, RefreshInterstitial);
        rewarded = NewFlow(rewardedWords, Services.Ads.Rewarded, RefreshRewarded);
        MaxVersionReporter.Report();
        StartAnalytics();
    }

    AdUnitFlow NewFlow(AdWords words, IFullScreenAds service, Action newRecord) =>
        new(this, words, service, newRecord) { Publisher = _torvikPublishingAdapter };

    protected override void OnFirstFrame()
    {
        // Without a core the answer is null, which counts as not free of advertisements.
        _isAdFreeDay = QuendalCore.Instance?.CheckAdFreePeriod() == true;
        InitMediation("consent_disabled");
    }

    /// <summary>Work that came from other threads.</summary>
    protected override void OnFrame()
    {
        // Runs in the order of arrival until the queue is empty, so work queued by a running
        // action is still done in this frame.
        while (_actions.TryDequeue(out var action))
            Loop.Guard(action, "Work for advertisements");
    }

    /// <summary>
    /// Never runs the action at once, not even when called on the main thread; a null action is
    /// dropped.
    /// </summary>
    public static void ExecuteOnMainThread(Action? action)
    {
        if (action != null)
            _actions.Enqueue(action);
    }

    // ---- what the game asks first ----

    /// <summary>
    /// Says what to load. Call it in the frame in which the instance was made: the service starts with
    /// the next one.
    /// </summary>
    public void Init(AdInitConfig? config)
    {
        _adInitConfig = config ?? new AdInitConfig();
        Quendal.Event(
            "ads_init",
            -1,
            Params
                .New()
                .Set("load_interstitial", _adInitConfig.loadInterstitial ? 1 : 0)
                .Set("load_rewarded", _adInitConfig.loadRewarded ? 1 : 0)
                .Set("load_banner", _adInitConfig.loadBanner ? 1 : 0),
            ""
        );
        // Works on the flows that OnCreated has built, so the component must have been created
        // first.
        InitInternal();
    }

    /// <summary>
    /// Every call before the service is ready logs an error, so this is a check to make before
    /// acting and not one to poll while waiting.
    /// </summary>
    public bool IsMediationReady()
    {
        if (!_isMediationInitialized)
            Log.Error(NotReady);
        return _isMediationInitialized;
    }

    static int CurrentLevel => MonitoringUtils.GetInstance().CurrentLevel.level;

    static void Report(string step, Ilrd ilrd) => Quendal.AdEventV2(step, Ilrd.ConvertToJson(ilrd));

    static void Note(string step, object what) =>
        QuendalLog.Log(AdUnitFlow.EventTag, $"{step}: {what}");

    void ResetSoundLater() => Run(Quendal.ResetSoundWithDelay());

    /// <summary>
    /// No start gives null and not 0, so a report can tell an unknown duration from none. A start
    /// 2.5 seconds ago gives 2500; parts of a millisecond are cut off.
    /// </summary>
    static long? GetElapsedMs(DateTime? since) =>
        since is { } start ? (long)(Clock.Utc - start).TotalMilliseconds : null;

    /// <summary>
    /// Static listeners would otherwise survive the reset and be called for the next instance. A
    /// new static event has to be added here by hand, while rewardedAdResultCallback belongs to the
    /// instance and needs no line.
    /// </summary>
    [OnReset]
    static void Clear()
    {
        instance = null;
        _actions.Clear();
        OnTamselAdsSdkInitializedEvent = OnFirebaseInitialized = null;
        OnTamselAdsAdLoadedEvent = OnTamselAdsAdClickedEvent = null;
        OnTamselAdsAdFailedEvent = OnTamselAdsAdExpandedEvent = OnTamselAdsAdCollapsedEvent = null;
        OnTamselAdsInterstitialLoadedEvent = null;
        OnTamselAdsInterstitialFailedEvent = null;
        OnTamselAdsInterstitialDismissedEvent = OnTamselAdsInterstitialShownEvent = null;
        OnTamselAdsInterstitialAdShowFailedEvent = OnTamselAdsInterstitialClickedEvent = null;
        OnTamselAdsRewardedVideoLoadedEvent = OnTamselAdsRewardedVideoReceivedRewardEvent = null;
        OnTamselAdsRewardedVideoFailedEvent = null;
        OnTamselAdsRewardedVideoShownEvent = OnTamselAdsRewardedVideoClickedEvent = null;
        OnTamselAdsRewardedVideoFailedToPlayEvent = OnTamselAdsRewardedVideoClosedEvent = null;
    }
}

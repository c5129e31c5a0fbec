using Ashbrand.Game.AdMediation;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>
/// The game's only way to advertisements. It lives as long as the process; where there is none, rewards
/// are granted without one.
/// </summary>
public sealed partial class AdsManager : Component
{
    /// <summary>Codes above it are handed on as this one, which means "other".</summary>
    const int LastCode = 6;

    static readonly int[] rewardedMilestones = [1, 2, 3, 4, 5, 6, 7, 8, 10, 15, 20, 25];
    static readonly int[] interMilestones = [1, 2, 3, 5, 7, 8, 10, 15, 20, 25, 30, 40];

    /// <summary>Seconds between two interstitials, as long as the publisher says nothing else.</summary>
    public float interAdTriggerThreshold = 30;

    float _interAdCurrentTimer;
    bool _isStarted;
    DateTime? _lastDateTime;

    public static AdsManager? Instance { get; private set; }

    /// <summary>Whom the last request was for. He stays until the next one.</summary>
    public IAdReward? CurrentAdReward { get; private set; }

    /// <summary>The service works.</summary>
    public bool IsAdsInit { get; private set; }

    /// <summary>The player has paid for a game without them. Those for rewards stay.</summary>
    public bool IsAdsDisabled { get; private set; }

    /// <summary>One with a reward has been there at least once.</summary>
    public bool IsRewardedAdsReady { get; private set; }

    /// <summary>The player has had his rest from interstitials.</summary>
    public bool CanTriggerInterAd { get; private set; }
    public bool IsInterAdReady { get; private set; }
    public bool IsInterAdPaused { get; private set; }

    public Listeners OnAdsDisabled { get; } = new();
    public Listeners OnAdsInitAction { get; } = new();
    public Listeners OnRewardedAdsInitAction { get; } = new();
    public Listeners OnInterWatchedAction { get; } = new();
    public Listeners OnRewardedWatchedAction { get; } = new();

    /// <summary>One with a reward was asked for, and hasn't covered the screen yet.</summary>
    public static bool IsRewardedOnItsWay => Wrapper.IsRewardedOnItsWay;

    static PQAdvertisementManager Wrapper => PQAdvertisementManager.Instance;

    // ---- life ----

    protected override void OnCreated()
    {
        if (AdsRemote.DestroyAds || Instance.IsAlive())
        {
            Entity.Shown = false;
            Entity.Remove();
            return;
        }
        Instance = this;
        PublisherEvents.PlayLevelAd = () => PlayInterAd(InterAdSourceTypes.LevelComplete);
        Entity.Survive();
    }

    protected override void OnFirstFrame() => Run(DelayAdsInit());

    IEnumerator<Wait?> DelayAdsInit()
    {
        if (AdsRemote.DelayAdsInitDuration > 0)
            yield return Wait.RealSeconds(AdsRemote.DelayAdsInitDuration);
        Wrapper.Init(new AdInitConfig { loadBanner = AdsRemote.EnableBannerAd });
        PQAdvertisementManager.OnTamselAdsSdkInitializedEvent += TakeInit;
    }

    void TakeInit()
    {
        if (IsAdsInit)
            return;
        ReportInit();
        Wrapper.bannerBackgroundColor = "#FFFFFF";
        IsAdsInit = true;
        Wrapper.rewardedAdResultCallback = RewardedAdResultCallback;
        ReportWhatHappens();
        if (AdsRemote.EnableBannerAd && !IsAdsDisabled)
        {
            OnAdsDisabled.Add(StopBannerAd);
            PlayBannerAd();
        }
        _isStarted = IsInterAdReady = true;
        OnAdsInitAction.Raise();
        if (!IsRewardedAdsReady)
            Run(CheckRewardedInit());
    }

    /// <summary>In real time: a window that halts the game may have a button that waits for it.</summary>
    IEnumerator<Wait?> CheckRewardedInit()
    {
        do yield return Wait.RealSeconds(1);
        while (!Wrapper.isRewardedVideoAvailable());
        IsRewardedAdsReady = true;
        OnRewardedAdsInitAction.Raise();
    }

    protected override void OnFrame()
    {
        if (!IsInterAdReady || !_isStarted)
            return;
        _interAdCurrentTimer += Clock.Delta;
        if (IsInterAdPaused || CanTriggerInterAd)
            return;
        CanTriggerInterAd =
            _interAdCurrentTimer >= AdsRemote.InterAdTriggerTime.Or(interAdTriggerThreshold);
    }

    /// <summary>Who was away for long gets his rest anew.</summary>
    protected override void OnFocus(bool hasFocus)
    {
        if (!hasFocus)
        {
            _lastDateTime = Clock.Local;
            return;
        }
        if (_lastDateTime is not { } left)
            return;
        if ((Clock.Local - left).TotalSeconds < AdsRemote.FocusOutDurationSeconds)
            return;
        ResetInterAdTimer();
        ResetInterAdTimer("Focus_Out");
    }

    // ---- interstitials ----

    /// <summary>Shows one if the player has had his rest and the publisher's rules allow it.</summary>
    public void PlayInterAd(InterAdSourceTypes source)
    {
        if (IsAdsDisabled || !IsInterAdReady || !CanTriggerInterAd || AdsRemote.EnableAdsGodMode)
            return;
        bool isShown =
            Wrapper.ShouldShowInterstitial() == AdShowResult.Allowed
            && Wrapper.isInterstitialReady();
        if (isShown)
        {
            OnInterWatchedAction.Raise();
            Wrapper.showInterstitial((TamselInterstitialAd.InterstitialAdSource)Known((int)source));
        }
        if (isShown || !AdsRemote.ResetInterAfterShown)
            ResetInterAdTimer();
        if (isShown)
            CheckInterCount();
    }

    public void ResetInterAdTimer()
    {
        _interAdCurrentTimer = 0;
        CanTriggerInterAd = false;
    }

    static void CheckInterCount()
    {
        AdsStatic.IncreaseWatchedInterCount();
        int count = AdsStatic.GetWatchedInterCount();
        if (interMilestones.Contains(count))
            PublisherEvents.VelmorSocialNetworkEvent($"FB_Inter_Watched_{count}");
    }

    // ---- rewards ----

    /// <summary>
    /// Asks for an advertisement with a reward. Who has a token pays with it and sees none. When none is
    /// there nothing is granted, and nobody hears anything. While one is on its way, it stays that of who
    /// asked first.
    /// </summary>
    public void PlayRewardedAd(IAdReward adReward)
    {
        if (IsRewardedOnItsWay)
            return;
        CurrentAdReward = adReward;
        if (AdsRemote.EnableAdsGodMode)
        {
            Grant(adReward);
            CheckRewardedCount(adReward);
            return;
        }
        ReactiveMessageHelper.Publish(new QuestEvent(QuestType.RewardedWatch, 1));
        if (TryPayWithToken(adReward))
            return;
        if (Wrapper.isRewardedVideoAvailable())
        {
            OnRewardedAdsInitAction.Raise();
            Wrapper.showRewardedVideo(
                (TamselRewardedAd.RewardedAdCategory)Known((int)adReward.RewardedAdCategory()),
                (TamselRewardedAd.RewardedAdSource)Known((int)adReward.RewardedAdSource()),
                adReward.GetRewardName() ?? ""
            );
            CheckRewardedCount(adReward);
        }
        ResetInterAdTimer();
    }

    /// <summary>Some rewards pay money or forge levels on top, and nobody has saved those.</summary>
    static void Grant(IAdReward adReward)
    {
        adReward.OnReward();
        Records.SaveAll();
    }

    static bool TryPayWithToken(IAdReward adReward)
    {
        if (!Records.Upgrade.HasSkipRewarded())
            return false;
        Grant(adReward);
        if (!Records.Upgrade.LimitlessSkipRewarded)
        {
            Records.Upgrade.SkipRewardedCount--;
            Records.Upgrade.Save();
        }
        ReactiveMessageHelper.Publish(new SkipRewardedSpentREvent());
        AdsStatic.IncreaseUsedSkipItCount();
        return true;
    }

    void RewardedAdResultCallback(PQRewardedAdResult result)
    {
        if (result == PQRewardedAdResult.Failed)
            CurrentAdReward?.OnRewardFailed();
        else if (result == PQRewardedAdResult.Skipped)
            CurrentAdReward?.OnRewardSkipped();
        else if (result == PQRewardedAdResult.Finished)
        {
            if (CurrentAdReward is { } reward)
                Grant(reward);
            ResetInterAdTimer("Rewarded finished callback");
        }
        OnRewardedWatchedAction.Raise();
    }

    static void CheckRewardedCount(IAdReward adReward)
    {
        AdsStatic.IncreaseWatchedRewardedCount();
        int count = AdsStatic.GetWatchedRewardedCount();
        if (rewardedMilestones.Contains(count))
            PublisherEvents.VelmorSocialNetworkEvent(
                $"FB_Rewarded_Watched_{count}",
                VelmorParams.New().Set("reward_name", adReward.GetRewardName() ?? "")
            );
    }

    static int Known(int code) => Math.Min(code, LastCode);

    // ---- the strip at the lower edge ----

    /// <summary>The service has one.</summary>
    public bool IsBannerLoaded { get; private set; }

    public void PlayBannerAd()
    {
        if (AdsRemote.EnableAdsGodMode || IsAdsDisabled)
            return;
        if (Wrapper.ShouldShowBanner() == AdShowResult.Allowed)
            Wrapper.showBanner();
    }

    public void HideBanner()
    {
        if (IsBannerLoaded)
            Wrapper.hideBanner();
    }

    public void StopBannerAd()
    {
        if (IsBannerLoaded && !AdsRemote.EnableAdsGodMode)
            Wrapper.destroyBanner();
    }

    /// <summary>For good.</summary>
    public void DisableAds()
    {
        if (IsAdsDisabled)
            return;
        IsAdsDisabled = true;
        HideBanner();
        StopBannerAd();
        OnAdsDisabled.Raise();
    }

    [OnReset]
    static void Clear() => Instance = null;
}

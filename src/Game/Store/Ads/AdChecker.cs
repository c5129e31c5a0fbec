using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>Lets a button show whether its advertisement can be watched, or a token be spent instead.</summary>
public sealed class AdChecker : Component
{
    public enum AdStatus
    {
        Wait = 0,
        Ready = 1,

        /// <summary>A token pays.</summary>
        Skipped = 2,
    }

    // One of them, whenever somebody asks.
    public Listeners waitForAdsEvent = new();
    public Listeners onAdsInitEvent = new();
    public Listeners onRewardedSkipCountChanged = new();

    readonly BusListener bus = new();

    public AdStatus CurrentAdStatus { get; private set; } = AdStatus.Ready;

    protected override void OnSwitchedOn() => Listen();

    /// <summary>Only now everybody of a new scene is there.</summary>
    protected override void OnFirstFrame() => Listen();

    void Listen()
    {
        Leave();
        AdsManager.Instance?.OnRewardedAdsInitAction.Add(CheckAds);
        bus.Hear<SkipRewardedEarnedREvent>(_ => CheckAds());
        bus.Hear<SkipRewardedSpentREvent>(_ => CheckAds());
        CheckAds();
    }

    protected override void OnSwitchedOff() => Leave();

    void Leave()
    {
        AdsManager.Instance?.OnRewardedAdsInitAction.Remove(CheckAds);
        bus.Leave();
    }

    public void CheckAds()
    {
        CurrentAdStatus = Find();
        var listeners = CurrentAdStatus switch
        {
            AdStatus.Skipped => onRewardedSkipCountChanged,
            AdStatus.Ready => onAdsInitEvent,
            _ => waitForAdsEvent,
        };
        listeners.Raise();
    }

    static AdStatus Find()
    {
        if (Records.Upgrade.HasSkipRewarded())
            return AdStatus.Skipped;
        return AdsManager.Instance is { IsRewardedAdsReady: false }
            ? AdStatus.Wait
            : AdStatus.Ready;
    }
}

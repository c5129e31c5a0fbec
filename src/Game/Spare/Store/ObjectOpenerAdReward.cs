/*
 * Offers itself as the reward of an advertisement: CheckAd hands this component to the AdsManager,
 * and the outcome arrives through OnReward, OnRewardFailed or OnRewardSkipped. A reward switches
 * the listed entities, while a refusal sends a report and raises its own listeners. Either way can
 * end in Leave, which removes the entity.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>
/// Shows and hides parts of a scene for an advertisement. A button calls `CheckAd`.
/// Nobody calls it.
/// </summary>
public sealed class ObjectOpenerAdReward : Component, IAdReward
{
    /// <summary>In reports.</summary>
    public string rewardName = "";
    public List<Entity> openOnPurchase = [];
    public List<Entity> closeOnPurchase = [];
    public Listeners OnComplete = new();
    public Listeners OnFailed = new();
    public Listeners OnSkipped = new();

    /// <summary>It has nothing more to offer.</summary>
    public bool destroyOnPurchase = true;

    /// <summary>Whatever happens.</summary>
    public bool dontDestroyObject;

    public void CheckAd()
    {
        // Without an AdsManager the reward is given at once.
        if (AdsManager.Instance is { } ads)
            ads.PlayRewardedAd(this);
        else
            OnReward();
    }

    public void OnReward()
    {
        // Raised before the parts are switched, so listeners still find them as they were.
        OnComplete.Raise();
        foreach (var part in openOnPurchase)
            part.Shown = true;
        foreach (var part in closeOnPurchase)
            part.Shown = false;
        if (destroyOnPurchase)
            Leave();
    }

    public void OnRewardFailed() => Refuse("rewarded_failed", OnFailed);

    public void OnRewardSkipped() => Refuse("rewarded_skipped", OnSkipped);

    void Refuse(string key, Listeners listeners)
    {
        PublisherEvents.VelmorEvent(key, VelmorParams.New().Set("name", rewardName));
        listeners.Raise();
        // A refusal removes the entity whatever destroyOnPurchase says; only dontDestroyObject
        // keeps it.
        Leave();
    }

    void Leave()
    {
        if (!dontDestroyObject)
            Entity.Remove();
    }

    public string GetRewardName() => rewardName;

    public float GetRewardAmount() => 0;

    public RewardedAdCategoryTypes RewardedAdCategory() => RewardedAdCategoryTypes.Other;

    public RewardedAdSourceTypes RewardedAdSource() => RewardedAdSourceTypes.Other;
}

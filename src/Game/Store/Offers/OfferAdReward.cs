/*
 * Passes the outcome of a rewarded advertisement to the popup: a reward claims the offer, while a
 * failure or skip is reported before the popup's optional callback runs.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>The reward of an offer: whatever is hung on its popup.</summary>
public sealed class OfferAdReward(PopupOffer popup, PopupDataOffer data) : IAdReward
{
    public void OnReward()
    {
        // Set before the claim, so whatever the claim runs already finds it true.
        popup.IsAdWatchedOnce = true;
        popup.ClaimRewarded();
    }

    public void OnRewardFailed()
    {
        Report("rewarded_failed");
        popup.OnRewardedFailedAction?.Invoke();
    }

    public void OnRewardSkipped()
    {
        Report("rewarded_skipped");
        popup.OnRewardedSkippedAction?.Invoke();
    }

    void Report(string key) =>
        PublisherEvents.VelmorEvent(key, VelmorParams.New().Set("name", GetRewardName()));

    /// <summary>
    /// Failure and skip reports carry it too; popupID "ore" gives "RW_ore".
    /// </summary>
    public string GetRewardName() => $"RW_{data.popupID}";

    public float GetRewardAmount() => 0;

    public RewardedAdCategoryTypes RewardedAdCategory() => data.rewardedAdCategory;

    public RewardedAdSourceTypes RewardedAdSource() => data.rewardedAdSource;
}

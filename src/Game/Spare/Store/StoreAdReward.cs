namespace Ashbrand.Game.Store;

/// <summary>
/// A reward of the store that content wires; each wiring pays once.
/// Nobody calls it.
/// </summary>
public sealed class StoreAdReward : IAdReward
{
    public Listeners OnRewardedSuccess = new();

    public void OnReward()
    {
        OnRewardedSuccess.Raise();
        OnRewardedSuccess.Clear();
    }

    public void OnRewardFailed() { }

    public void OnRewardSkipped() { }

    public string GetRewardName() => "";

    public float GetRewardAmount() => 0;

    public RewardedAdCategoryTypes RewardedAdCategory() => RewardedAdCategoryTypes.Other;

    public RewardedAdSourceTypes RewardedAdSource() => RewardedAdSourceTypes.IapStore;
}

using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>
/// What the player gets for watching an advertisement. At most one of the three outcomes comes.
/// </summary>
public interface IAdReward
{
    void OnReward();
    void OnRewardFailed();
    void OnRewardSkipped();

    /// <summary>Also the name in reports.</summary>
    string GetRewardName();
    float GetRewardAmount();
    RewardedAdCategoryTypes RewardedAdCategory();
    RewardedAdSourceTypes RewardedAdSource();
}

/// <summary>A reward that a feature grants by itself and that reports its outcome.</summary>
public abstract class AdReward(
    string rewardName,
    string successName,
    RewardedAdCategoryTypes category,
    RewardedAdSourceTypes source
) : IAdReward
{
    protected abstract void Grant();

    /// <summary>The advertisement wasn't watched to its end.</summary>
    protected virtual void Refuse() { }

    /// <summary>Whether the report tells a reward that was taken with a token from a watched one.</summary>
    protected virtual bool TellsTokens => true;

    public void OnReward()
    {
        Grant();
        // Tokens are spent after the reward, so the last one still counts here.
        bool isToken = TellsTokens && Records.Upgrade.HasSkipRewarded();
        if (isToken)
            Report("skip_it_used", successName);
        else
            PublisherEvents.VelmorEvent(successName);
    }

    public void OnRewardFailed()
    {
        Refuse();
        Report("rewarded_failed", rewardName);
    }

    public void OnRewardSkipped()
    {
        Refuse();
        Report("rewarded_skipped", rewardName);
    }

    static void Report(string key, string name) =>
        PublisherEvents.VelmorEvent(key, VelmorParams.New().Set("name", name));

    public string GetRewardName() => rewardName;

    public float GetRewardAmount() => 0;

    public RewardedAdCategoryTypes RewardedAdCategory() => category;

    public RewardedAdSourceTypes RewardedAdSource() => source;
}

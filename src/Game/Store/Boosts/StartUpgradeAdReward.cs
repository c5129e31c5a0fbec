namespace Ashbrand.Game.Store;

/// <summary>A boost for the run that is about to begin.</summary>
public sealed class StartUpgradeAdReward(StartUpgradeButtonControllerBase btn)
    : AdReward(
        $"RW_{btn.eventName}",
        $"RW_{btn.eventName}",
        RewardedAdCategoryTypes.Booster,
        RewardedAdSourceTypes.NormalLevel
    )
{
    protected override void Grant() => btn.Claim();
}

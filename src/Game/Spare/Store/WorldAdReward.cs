namespace Ashbrand.Game.Store;

/// <summary>Opens something of the world. Nobody outside of this folder calls it.</summary>
public sealed class WorldAdReward(WorldAdRewardHolder holder)
    : AdReward(
        $"RW_{holder.GetSaveName()}",
        $"RW_{holder.GetSaveName()}",
        RewardedAdCategoryTypes.Other,
        RewardedAdSourceTypes.Other
    )
{
    protected override bool TellsTokens => false;

    protected override void Grant() => holder.OnRewardedFinished();
}

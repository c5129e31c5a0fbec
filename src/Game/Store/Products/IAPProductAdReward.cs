namespace Ashbrand.Game.Store;

/// <summary>A product that costs an advertisement. Without one it counts as not paid.</summary>
public sealed class IAPProductAdReward(IAPProductButtonValidator button)
    : AdReward(
        $"RW_iap_product_{button.productBase?.iapID}",
        $"RW_iap_product_{button.productBase?.iapID}",
        RewardedAdCategoryTypes.Other,
        RewardedAdSourceTypes.IapStore
    )
{
    protected override void Grant() => button.OnPurchased();

    protected override void Refuse() => button.OnRejected();
}

namespace Ashbrand.Game.Store;

/// <summary>What offers do for players who watch many advertisements.</summary>
public enum RewardedBasedOfferModeTypes
{
    Default = 0,
    AdjustRewards = 1,
    ShowMoreOffers = 2,
}

namespace Ashbrand.Game.Store;

/// What offers do for players who watch many advertisements.
public enum RewardedBasedOfferModeTypes
{
    Default = 0,
    AdjustRewards = 1,
    ShowMoreOffers = 2,
}

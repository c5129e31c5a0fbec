using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>What offers report.</summary>
public static class PopupPublisherEventAdapter
{
    public static void DirectClaimed(VelmorParams bag) =>
        PublisherEvents.VelmorEvent("Offer_Direct_Claimed", bag);

    public static void PriceClaimed(VelmorParams bag) =>
        PublisherEvents.VelmorEvent("Offer_Price_Claimed", bag);

    /// <summary>Tokens are spent after the reward, so the last one still counts here.</summary>
    public static void RewardedClaimed(VelmorParams bag) =>
        PublisherEvents.VelmorEvent(
            Records.Upgrade.SkipRewardedCount is > 0 ? "skip_it_used_popup" : "RW_Offer_Claimed",
            bag
        );

    public static void RewardedFailed(VelmorParams bag) =>
        PublisherEvents.VelmorEvent("RW_Offer_Failed", bag);
}

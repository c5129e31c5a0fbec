using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>What the publisher may set of looks, products and offers.</summary>
static class StoreRemote
{
    /// <summary>Whether looks make the blade stronger, too: what elements and spikes promise is felt.</summary>
    public static readonly RemoteBool EnableCosmeticPowers = new(
        "v12_enable_cosmetic_powers",
        false
    )
    {
        Shipped = true,
    };

    /// <summary>Runs for each free look, which is taken where it is shown.</summary>
    public static readonly RemoteInt CosmeticOfferFrequency = new("v2_cosmetic_offer_frequency", 3)
    {
        Shipped = 6,
    };

    public static readonly RemoteBool EnableSubscription = new("v18_enable_subscription", true);
    public static readonly RemoteBool DisableIapForAndroid = new(
        "mt_disable_iap_for_android",
        false
    );
}

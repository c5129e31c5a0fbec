using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Store;

/// <summary>Everything that real money buys.</summary>
public sealed class IAPProductCatalog : DataAsset
{
    /// <summary>How many are looked at before any will do.</summary>
    const int MostLooks = 20;

    public List<IAPProductBase> iapProductBaseList = [];

    /// <summary>Offered one after the other.</summary>
    public List<IAPProductBase> iapProductBaseForOfferList = [];

    /// <summary>The next one in turn that the player may want; none when nothing is offered.</summary>
    public IAPProductBase? GetRandomAvailableProductForOffer()
    {
        if (iapProductBaseForOfferList.Count == 0)
            return null;
        ref int place = ref Records.Offer.LastShownBundleIndex;
        // A save may know more products than there are now.
        place = Math.Abs(place % iapProductBaseForOfferList.Count);
        for (int look = 1; look < MostLooks && !IsWanted(iapProductBaseForOfferList[place]); look++)
            place = Next(place);
        var product = iapProductBaseForOfferList[place];
        place = Next(place);
        return product;
    }

    static bool IsWanted(IAPProductBase product) =>
        product.IsProductAvailableToPurchase() && !product.IsHelperPurchased();

    int Next(int place) => (place + 1) % iapProductBaseForOfferList.Count;
}

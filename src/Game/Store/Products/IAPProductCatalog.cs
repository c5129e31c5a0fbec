using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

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
        if (iapProductBaseForOfferList.Count == 0 || Singleton.Get<GameManager>() is not { } game)
            return null;
        ref int place = ref game.OfferSaveData.LastShownBundleIndex;
        var product = Pass(ref place, product => !product.IsProductAvailableToPurchase());
        if (product.enableHelperPurchaseCheck)
            product = Pass(ref place, product => product.IsHelperPurchased());
        place = Next(place);
        return product;
    }

    IAPProductBase Pass(ref int place, Predicate<IAPProductBase> isUnwanted)
    {
        // A save may know more products than there are now.
        place = Math.Abs(place % iapProductBaseForOfferList.Count);
        for (int looks = 1; looks < MostLooks; looks++)
        {
            if (!isUnwanted(iapProductBaseForOfferList[place]))
                break;
            place = Next(place);
        }
        return iapProductBaseForOfferList[place];
    }

    int Next(int place) => (place + 1) % iapProductBaseForOfferList.Count;
}

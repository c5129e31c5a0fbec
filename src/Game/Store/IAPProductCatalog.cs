namespace Ashbrand.Game.Store;

/// Everything that real money buys.
public sealed class IAPProductCatalog : DataAsset
{
    public List<IAPProductBase> iapProductBaseList = [];
}

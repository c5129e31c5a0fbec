namespace Ashbrand.Game.Store;

/// <summary>Everything that real money buys.</summary>
public sealed class IAPProductCatalog : DataAsset
{
    public List<IAPProductBase> iapProductBaseList = [];
}

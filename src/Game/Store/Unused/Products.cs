namespace Ashbrand.Game.Store;

public static partial class IAPProductManagerConnector
{
    public static bool IsSubscribed(IAPProductBase? product) =>
        product != null && Services.Store is { } store && store.IsSubscribed(product.storeKey);
}

public sealed partial class IAPProductBase
{
    /// <summary>What it cost before, for a crossed-out label.</summary>
    public float previousPrice;
}

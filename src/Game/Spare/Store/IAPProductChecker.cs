namespace Ashbrand.Game.Store;

/// <summary>
/// Tells parts of a scene whether a product can still be bought.
/// Nobody calls it.
/// </summary>
public sealed class IAPProductChecker : Component
{
    public IAPProductBase? targetIapProduct;
    public Listeners beforeCheckEvent = new();
    public Listeners afterCheckEvent = new();

    /// <summary>It can.</summary>
    public Listeners isPurchasedEvent = new();

    public void CheckIAP(IAPProductBase? product)
    {
        beforeCheckEvent.Raise();
        targetIapProduct = product ?? targetIapProduct;
        if (
            targetIapProduct is { } target
            && IAPProductManagerConnector.IsProductAvailableToPurchase(target)
        )
            isPurchasedEvent.Raise();
        afterCheckEvent.Raise();
    }
}

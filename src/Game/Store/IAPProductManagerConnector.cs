using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// Leads to the platform's store. A scene without one sells nothing.
public abstract class IAPProductManagerConnector : ManagerBase
{
    public abstract bool IsProductAvailableToPurchase(IAPProductBase product);

    public abstract string GetProductPrice(IAPProductBase product);

    /// The product grants by itself once it is paid.
    public abstract void TryPurchaseProduct(IAPProductBase product);
}

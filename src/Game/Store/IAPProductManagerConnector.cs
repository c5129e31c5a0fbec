using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// Leads to the platform's store. A scene without one sells nothing.
public abstract class IAPProductManagerConnector : ManagerBase
{
    /// Its products can be asked for; `IAPManagerInitREvent` says when that begins.
    public abstract bool IsReady { get; }

    /// Gives an owned product's grants again, and takes back those of a subscription that ended.
    public abstract void CheckOwnership(IAPProductBase product);

    public abstract bool IsProductAvailableToPurchase(IAPProductBase product);

    public abstract string GetProductPrice(IAPProductBase product);

    /// The product grants by itself once it is paid.
    public abstract void TryPurchaseProduct(IAPProductBase product);
}

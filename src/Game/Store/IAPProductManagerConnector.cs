using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>Leads to the platform's store. A scene without one sells nothing.</summary>
public abstract class IAPProductManagerConnector : ManagerBase
{
    /// <summary>Its products can be asked for; `IAPManagerInitREvent` says when that begins.</summary>
    public abstract bool IsReady { get; }

    /// <summary>
    /// Gives an owned product's grants again, and takes back those of a subscription that ended.
    /// </summary>
    public abstract void CheckOwnership(IAPProductBase product);

    public abstract bool IsProductAvailableToPurchase(IAPProductBase product);

    public abstract string GetProductPrice(IAPProductBase product);

    /// <summary>The product grants by itself once it is paid.</summary>
    public abstract void TryPurchaseProduct(IAPProductBase product);
}

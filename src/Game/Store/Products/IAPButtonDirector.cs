/*
 * Wires the no-ads, restore and special deal buttons to IAPProductManagerConnector and hides those
 * that no longer apply. The current director stands in the static Instance, through which the
 * connector calls SetButtonStatus after RemoveAds, so the no-ads button goes as soon as
 * advertisements do. Nothing here waits for a purchase's result.
 */
namespace Ashbrand.Game.Store;

/// <summary>The buttons beside the products: no advertisements, restore, club.</summary>
public sealed class IAPButtonDirector : Component
{
    public IAPProductCatalog? catalog;
    public IAPProductBase? noAdsProduct;
    public IAPProductBase? specialDealProduct;
    public Button? noAdsButton;
    public Button? restoreButton;
    public Button? specialDealSubsButton;

    public static IAPButtonDirector? Instance { get; private set; }

    protected override void OnCreated() => Instance = this;

    protected override void OnFirstFrame()
    {
        noAdsButton?.Clicked.Add(() => Buy(noAdsProduct));
        restoreButton?.Clicked.Add(Restore);
        specialDealSubsButton?.Clicked.Add(() => Buy(specialDealProduct));
        SetButtonStatus();
    }

    protected override void OnRemoved()
    {
        // A newer director may have taken the place already, and it must not be cleared by the
        // older one.
        if (Instance == this)
            Instance = null;
    }

    static void Buy(IAPProductBase? product)
    {
        if (product != null)
            IAPProductManagerConnector.TryPurchaseProduct(product);
    }

    void Restore() => IAPProductManagerConnector.Restore(catalog?.iapProductBaseList ?? []);

    /// <summary>
    /// Only hides, so it can be called repeatedly in any order.
    /// </summary>
    public void SetButtonStatus()
    {
        bool areSold = !StoreRemote.DisableIapForAndroid;
        if (!areSold)
            restoreButton?.Entity.Shown = false;
        if (!areSold || IAPProductManagerConnector.HasNoAds)
            noAdsButton?.Entity.Shown = false;
    }

    [OnReset]
    static void Clear() => Instance = null;
}

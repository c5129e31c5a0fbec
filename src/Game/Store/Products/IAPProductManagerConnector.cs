using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>
/// Leads to the platform's store. Without one nothing can be bought, and what was bought before is known
/// from the preferences.
/// </summary>
public static partial class IAPProductManagerConnector
{
    static bool isOpening;

    /// <summary>Advertisements were bought away since the game was started.</summary>
    public static bool NoAdsApplied { get; private set; }

    public static bool HasNoAds => NoAdsApplied || AdsManager.Instance is { IsAdsDisabled: true };

    public static bool HasStore => Services.Store != null;

    /// <summary>Its products can be asked for; `IAPManagerInitREvent` says when that begins.</summary>
    public static bool IsReady => Services.Store is { IsReady: true };

    /// <summary>Once a process.</summary>
    public static void Open(IEnumerable<IAPProductBase> products)
    {
        if (isOpening || Services.Store is not { } store)
            return;
        isOpening = true;
        store.Open(
            [.. products.Select(Describe)],
            isReady =>
            {
                // The next scene may ask again.
                isOpening = isReady;
                if (isReady)
                    ReactiveMessageHelper.Publish(new IAPManagerInitREvent());
            }
        );
    }

    static StoreProduct Describe(IAPProductBase product) =>
        new(
            product.storeKey,
            product.iapProductPurchaseType switch
            {
                IAPProductPurchaseTypes.Consumable => ProductKind.Consumable,
                IAPProductPurchaseTypes.Subscription => ProductKind.Subscription,
                _ => ProductKind.Lasting,
            },
            product.productName,
            product.price
        )
        {
            Contents = product.description,
            Days = product.days,
        };

    // ---- buying ----

    public static bool IsProductAvailableToPurchase(IAPProductBase product)
    {
        if (product.iapProductPurchaseType == IAPProductPurchaseTypes.Consumable)
            return true;
        return Services.Store is { } store
            ? store.IsListed(product.storeKey) && !store.IsOwned(product.storeKey)
            : Preferences.GetInt(product.GetPurchasedKey()) == 0;
    }

    public static string GetProductPrice(IAPProductBase product) =>
        Services.Store is { } store
        && store.IsListed(product.storeKey)
        && IsProductAvailableToPurchase(product)
            ? store.PriceOf(product.storeKey)
            : $"{Numbers.Text(product.price)}$";

    /// <summary>The product gives what it has only once it is paid.</summary>
    public static void TryPurchaseProduct(IAPProductBase product)
    {
        if (!IsProductAvailableToPurchase(product))
            return;
        Services.Store?.Buy(
            product.storeKey,
            isPaid =>
            {
                if (!isPaid)
                {
                    product.Reject();
                    return;
                }
                TamselQuendalManager.LogIapLtv(product.price);
                product.Purchase(ignoreEvent: false);
            }
        );
    }

    /// <summary>The last day of a subscription that runs.</summary>
    public static DateTime? EndOf(IAPProductBase? product) =>
        product == null ? null : Services.Store?.EndOf(product.storeKey);

    // ---- what is owned ----

    /// <summary>
    /// Takes back what ended subscriptions gave, and gives again what is owned. In this order: two
    /// subscriptions may give the same.
    /// </summary>
    public static void CheckOwnership(IReadOnlyList<IAPProductBase> products)
    {
        if (Services.Store is not { } store)
            return;
        foreach (var product in products)
            if (!store.IsOwned(product.storeKey))
                product.CheckSubsRevert();
        foreach (var product in products)
            if (store.IsOwned(product.storeKey))
                product.CheckPreviousPurchase();
    }

    /// <summary>For who has bought something before.</summary>
    public static void Restore(IReadOnlyList<IAPProductBase> products) =>
        Services.Store?.Restore(isDone =>
        {
            if (isDone)
                CheckOwnership(products);
        });

    public static void RemoveAds()
    {
        if (NoAdsApplied)
            return;
        AdsManager.Instance?.DisableAds();
        NoAdsApplied = true;
        DisableNoAdsButton();
    }

    public static void DisableNoAdsButton() => IAPButtonDirector.Instance?.SetButtonStatus();

    [OnReset]
    static void Clear() => NoAdsApplied = isOpening = false;
}

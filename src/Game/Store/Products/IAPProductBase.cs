using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

public enum IAPProductPurchaseTypes
{
    /// <summary>May be bought again and again.</summary>
    Consumable = 0,
    NonConsumable = 1,
    Subscription = 2,
}

/// <summary>Something that real money buys, and what the player gets for it.</summary>
public sealed partial class IAPProductBase : DataAsset
{
    /// <summary>From here on the helper counts as bought.</summary>
    const int BoughtHelperLevel = 3;

    /// <summary>Its name in the preferences and in reports.</summary>
    public string iapID = "";

    /// <summary>Its name in the platform's store.</summary>
    public string storeKey = "";
    public string productName = "";

    /// <summary>What the player gets, with amounts.</summary>
    public string description = "";

    /// <summary>In dollars; the platform's store may say another one.</summary>
    public float price;
    public IAPProductPurchaseTypes iapProductPurchaseType;

    /// <summary>How long a subscription runs.</summary>
    public int days;

    /// <summary>What it gives, in this order.</summary>
    public List<IAPProductActionBase> iapActionsList = [];

    public bool isFree;

    /// <summary>Costs an advertisement instead of money.</summary>
    public bool unlockWithRewarded;

    /// <summary>Sells the helper, so who has one isn't asked.</summary>
    public bool enableHelperPurchaseCheck;

    // ---- products that are parts of this one ----

    public bool hasBounds;
    public List<IAPProductBase> boundedProductsList = [];

    // ---- how offers present it ----

    public string offerTitle = "";
    public object? offerSprite;
    public List<IAPOfferData> iapOfferDataList = [];
    public PopupDataOffer? offerPopup;

    /// <summary>Another one has given all of it already; until the game is started anew.</summary>
    public bool IgnoreApply { get; set; }

    public string GetPurchasedKey() => $"iap_product_{iapID}_purchased";

    public string GetPurchaseCountKey() => $"iap_product_{iapID}_purchase_count";

    public int GetPurchaseCount() => Preferences.GetInt(GetPurchaseCountKey());

    public bool IsProductAvailableToPurchase() =>
        IAPProductManagerConnector.IsProductAvailableToPurchase(this);

    public string GetPriceText() => IAPProductManagerConnector.GetProductPrice(this);

    public bool IsHelperPurchased() =>
        enableHelperPurchaseCheck && Records.Upgrade.SwordHelperLevel >= BoughtHelperLevel;

    /// <summary>
    /// Hands it out. Only who knows that it was paid may call this. With `ignoreEvent` nobody hears of it,
    /// and it doesn't count.
    /// </summary>
    public void Purchase(bool ignoreEvent)
    {
        if (IgnoreApply)
            return;
        foreach (var action in iapActionsList)
            action.ApplyProduct();
        IgnoreParts();
        if (ignoreEvent)
            return;
        Preferences.Set(GetPurchasedKey(), 1);
        Preferences.Set(GetPurchaseCountKey(), GetPurchaseCount() + 1);
        Report("iap_product_purchased");
        ReactiveMessageHelper.Publish(new PopupShopProductPurchasedREvent(this));
    }

    /// <summary>The player didn't pay after all.</summary>
    public void Reject() => Report("iap_product_rejected");

    void Report(string key) =>
        PublisherEvents.VelmorEvent(
            key,
            VelmorParams
                .New()
                .Set("product_name", storeKey)
                .Set("purchase_count", GetPurchaseCount())
                .Set("id", iapID)
        );

    void IgnoreParts()
    {
        if (!hasBounds)
            return;
        foreach (var part in boundedProductsList)
            part.IgnoreApply = true;
    }

    // ---- at the start of the game ----

    /// <summary>Gives again what lasts of an owned product.</summary>
    public void CheckPreviousPurchase()
    {
        if (IgnoreApply || iapProductPurchaseType == IAPProductPurchaseTypes.Consumable)
            return;
        IgnoreParts();
        foreach (var action in iapActionsList)
            action.ReApplyProduct();
    }

    /// <summary>Takes back what a subscription gave.</summary>
    public bool CheckSubsRevert()
    {
        if (IgnoreApply || iapProductPurchaseType != IAPProductPurchaseTypes.Subscription)
            return false;
        foreach (var action in iapActionsList)
            action.RevertProduct();
        return true;
    }
}

/// <summary>One line of a product's offer; some lines read differently once there are no ads.</summary>
public sealed class IAPOfferData
{
    public string productNameText = "";
    public string productValueText = "";
    public object? productSprite;

    public bool checkNoAds;
    public string productNameTextSecond = "";
    public string productValueTextSecond = "";
    public object? productSpriteSecond;

    bool IsSecond => checkNoAds && IAPProductManagerConnector.HasNoAds;

    public string ProductNameText => IsSecond ? productNameTextSecond : productNameText;
    public string ProductValueText => IsSecond ? productValueTextSecond : productValueText;
    public object? ProductSprite => IsSecond ? productSpriteSecond : productSprite;
}

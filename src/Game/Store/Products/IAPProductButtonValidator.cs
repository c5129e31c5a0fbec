/*
 * Runs one product's buy button, from choosing which of two buttons to show up to replacing it
 * with the claimed mark. Init picks ActiveButton and its price label, PrepareButton fills in the
 * price on the first frame, and TryPurchase starts a sale for money or for an advertisement. The
 * advertisement's reward comes back through OnPurchased or OnRejected, whereas the connector
 * settles a money purchase with the product itself. Either way a completed purchase is published
 * on the bus, which lets this button and others for the same product update.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>The button that buys one product, for money or for an advertisement.</summary>
public sealed class IAPProductButtonValidator : Component
{
    public IAPProductBase? productBase;
    public Button? claimButton;
    public Button? claimRewardedButton;

    /// <summary>Takes the button's place once a lasting product is owned.</summary>
    public Entity? claimedRoot;
    public Label? priceTextField;
    public Label? priceTextFieldRw;
    public Listeners onPurchasedEvent = new();
    public Listeners onPurchasedCheckedEvent = new();

    readonly BusListener bus = new();

    public Button? ActiveButton { get; private set; }
    public Label? ActivePriceTextField { get; private set; }

    protected override void OnCreated()
    {
        claimedRoot?.Shown = false;
        bus.Hear<PopupShopProductPurchasedREvent>(message => CheckPurchase(message.IAPProductBase));
        Init(null);
    }

    protected override void OnFirstFrame() => PrepareButton();

    protected override void OnSwitchedOff() => bus.Leave();

    public void Init(IAPProductBase? product)
    {
        // Null keeps the product that is set already, as when OnCreated calls this.
        productBase = product ?? productBase;
        Show(false, claimButton, claimRewardedButton);
        bool isForAd = productBase is { unlockWithRewarded: true };
        ActiveButton = isForAd ? claimRewardedButton : claimButton;
        ActivePriceTextField = isForAd ? priceTextFieldRw : priceTextField;
        Show(true, ActiveButton);
        ActiveButton?.Clicked.Add(TryPurchase);
        // Has to come after ActiveButton is chosen, since ShowClaimed hides that one.
        CheckButton();
    }

    static void Show(bool areShown, params ReadOnlySpan<Button?> buttons)
    {
        foreach (var button in buttons)
            button?.Entity.Shown = areShown;
    }

    public void PrepareButton()
    {
        if (productBase is not { } product)
            return;
        if (product.IsProductAvailableToPurchase())
            onPurchasedCheckedEvent.Raise();
        ActivePriceTextField?.Text = PriceOf(product);
    }

    static string PriceOf(IAPProductBase product)
    {
        // Free wins over the advertisement: with both flags set the label reads "GET", not "FREE".
        if (product.isFree)
            return "GET";
        return product.unlockWithRewarded ? "FREE" : product.GetPriceText();
    }

    public void CheckButton()
    {
        // Without a product the comparison is null, not false, so nothing is marked as claimed.
        if (productBase?.IsProductAvailableToPurchase() == false)
            ShowClaimed();
    }

    public void ShowClaimed()
    {
        claimedRoot?.Shown = true;
        Show(false, ActiveButton);
    }

    /// <summary>Other buttons may sell the same.</summary>
    void CheckPurchase(IAPProductBase bought)
    {
        bool isLasting = bought.iapProductPurchaseType != IAPProductPurchaseTypes.Consumable;
        // Compares store keys, so a different product asset with the same key blocks this button
        // too.
        if (isLasting && bought.storeKey == productBase?.storeKey)
            ActiveButton?.Usable = false;
        CheckButton();
    }

    public void TryPurchase()
    {
        if (productBase is not { } product)
            return;
        if (!product.unlockWithRewarded)
            IAPProductManagerConnector.TryPurchaseProduct(product);
        else if (AdsManager.Instance is { } ads)
            ads.PlayRewardedAd(new IAPProductAdReward(this));
        else
            OnPurchased();
        // A sale may still be running here; CheckPurchase looks again when it is published.
        CheckButton();
    }

    public void OnPurchased()
    {
        productBase?.Purchase(ignoreEvent: false);
        onPurchasedEvent.Raise();
        CheckButton();
    }

    public void OnRejected() => productBase?.Reject();
}

using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>
/// What real money buys, on tabs of cards. Its own work is to keep them true: after every change each card
/// looks at its product again, and what the player can't want any more goes.
/// </summary>
public sealed class PopupShop : PopupBase
{
    public List<PopupShopCard> activeShopCards = [];
    public List<PopupShopCard> subsCards = [];
    public List<PopupShopCard> helperCards = [];
    public List<IAPActionChecker> actionCheckerList = [];

    /// <summary>Once it was given, the cards of the helper go.</summary>
    public IAPProductActionBase? helperUpgradeAction;

    readonly BusListener bus = new();

    public static bool EnableSubscription => StoreRemote.EnableSubscription;

    protected override void OnCreated()
    {
        base.OnCreated();
        bus.Hear<PopupShopOpenedREvent>(_ => CheckActiveCardsPurchased());
        bus.Hear<PopupShopTabClickedREvent>(_ => CheckActiveCardsPurchased());
        bus.Hear<PopupShopProductPurchasedREvent>(_ => CheckActiveCardsPurchased());
        foreach (var card in activeShopCards)
            card.claimButton?.Clicked.Add(CheckActiveCardsPurchased);
    }

    protected override void OnFirstFrame() =>
        ReactiveMessageHelper.Publish(new PopupShopOpenedREvent());

    protected override void OnSwitchedOff()
    {
        base.OnSwitchedOff();
        bus.Leave();
    }

    public void CheckActiveCardsPurchased()
    {
        foreach (var card in activeShopCards)
            card.CheckPurchased();
        foreach (var checker in actionCheckerList)
            checker.CheckAction();
        if (!EnableSubscription)
            Hide(subsCards);
        if (helperUpgradeAction?.IsAppliedBefore() == true)
            Hide(
                helperCards.FindAll(card =>
                    card.productBase?.IsProductAvailableToPurchase() == true
                )
            );
    }

    static void Hide(List<PopupShopCard> cards)
    {
        foreach (var card in cards)
            card.Entity.Shown = false;
    }
}

/// <summary>One product in the shop; content wires its button to it.</summary>
public sealed class PopupShopCard : Component
{
    public Button? claimButton;
    public IAPProductBase? productBase;
    public Listeners checkPurchasedEvent = new();

    public void CheckPurchased() => checkPurchasedEvent.Raise();
}

/*
 * Asks at the first frame whether the weekly or the monthly product is subscribed, and raises
 * isSubscribedEvent if so. Otherwise it listens on the bus and asks again after a shop purchase or
 * when the IAP manager reports its start.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>
/// Opens the offer of the club, and says when the player is a member.
/// Nobody calls it.
/// </summary>
public sealed class SubscriptionOpener : Component
{
    public IAPProductBase? productWeekly;
    public IAPProductBase? productMonthly;
    public PopupDataOffer? subsOffer;
    public Listeners isSubscribedEvent = new();

    readonly BusListener bus = new();

    bool IsSubscribed =>
        IAPProductManagerConnector.IsSubscribed(productWeekly)
        || IAPProductManagerConnector.IsSubscribed(productMonthly);

    protected override void OnFirstFrame()
    {
        if (IsSubscribed)
        {
            isSubscribedEvent.Raise();
            return;
        }
        bus.Hear<PopupShopProductPurchasedREvent>(_ => Check());
        bus.Hear<IAPManagerInitREvent>(_ => Check());
    }

    void Check()
    {
        // The bus is left only on switching off, so a later event can raise this again for a
        // member.
        if (IsSubscribed)
            isSubscribedEvent.Raise();
    }

    protected override void OnSwitchedOff() => bus.Leave();

    public void OpenSubscriptionOffer()
    {
        // Unless the offer and both products are set, nothing opens.
        if (subsOffer != null && productWeekly != null && productMonthly != null)
            OfferStatic.OpenSubscriptionOffer(subsOffer, productWeekly, productMonthly, null, true);
    }
}

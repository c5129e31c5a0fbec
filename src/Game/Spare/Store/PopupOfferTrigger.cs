namespace Ashbrand.Game.Store;

/// <summary>Opens an offer from a button or at the start of a scene. Nobody calls it.</summary>
public sealed class PopupOfferTrigger : Component
{
    public PopupDataOffer? popupData;

    /// <summary>Stays open when it is taken for free.</summary>
    public bool disableAutoClose;
    public bool triggerOnStart;
    public Listeners onClaimedEvent = new();
    public Listeners onPopupOpenedEvent = new();

    PopupOffer? popup;

    protected override void OnFirstFrame()
    {
        if (triggerOnStart)
            OpenPopup();
    }

    public void OpenPopup()
    {
        popup = popupData?.OpenPopup(null);
        if (popup == null)
            return;
        popup.AddDirectClaimEvent(Claimed);
        onPopupOpenedEvent.Raise();
    }

    void Claimed()
    {
        if (!disableAutoClose)
            ClosePopup();
        onClaimedEvent.Raise();
    }

    public void ClosePopup()
    {
        if (popup.IsAlive())
            popup.ClosePopup();
        popup = null;
    }

    public void Destroy()
    {
        ClosePopup();
        Entity.Remove();
    }
}

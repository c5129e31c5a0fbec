namespace Ashbrand.Game.Store;

/// Defines an offer. One without a template is never shown.
public class PopupDataOffer : DataAsset
{
    public PopupOffer? popupTemplate;

    public virtual PopupOffer? OpenPopup(Entity? parent) => popupTemplate?.Copy(parent);
}

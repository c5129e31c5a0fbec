namespace Ashbrand.Game.Store;

/// Defines a popup: what it is made from and how it opens.
public abstract class PopupDataBase<T> : DataAsset
    where T : PopupBase
{
    /// Its name in reports.
    public string popupID = "";
    public T? popupTemplate;

    /// Without it the popup is there at once.
    public PopupOpeningDataBase? popupOpeningData;

    public string PopupID => popupID;
    public T? PopupTemplate => popupTemplate;
    public PopupOpeningDataBase? PopupOpeningData => popupOpeningData;

    /// Below no parent it stands on the whole screen. One without a template is never shown.
    public abstract T? OpenPopup(Entity? parent);

    public void DirectOpen() => OpenPopup(null);

    public void DirectOpen(Entity spawnTransform) => OpenPopup(spawnTransform);
}

/// One that fills itself.
public sealed class PopupDataDefault : PopupDataBase<PopupBase>
{
    public override PopupBase? OpenPopup(Entity? parent)
    {
        var popup = popupTemplate?.Copy(parent);
        popup?.OpenPopup(popupOpeningData);
        return popup;
    }
}

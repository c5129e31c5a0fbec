namespace Ashbrand.Game.Store;

/// <summary>Defines a popup: what it is made from and how it opens.</summary>
public abstract partial class PopupDataBase<T> : DataAsset
    where T : PopupBase
{
    /// <summary>Its name in reports.</summary>
    public string popupID = "";
    public T? popupTemplate;

    /// <summary>Without it the popup is there at once.</summary>
    public PopupOpeningDataBase? popupOpeningData;

    /// <summary>
    /// Below no parent it stands on the whole screen. One without a template is never shown.
    /// </summary>
    public abstract T? OpenPopup(Entity? parent);

    public void DirectOpen() => OpenPopup(null);
}

/// <summary>One that fills itself.</summary>
public sealed class PopupDataDefault : PopupDataBase<PopupBase>
{
    public override PopupBase? OpenPopup(Entity? parent)
    {
        var popup = popupTemplate?.Copy(parent);
        popup?.OpenPopup(popupOpeningData);
        return popup;
    }
}

namespace Ashbrand.Game.Store;

/// A window that opens over the game and is closed once.
public class PopupBase : Component
{
    public Button? closeButton;

    /// Comes after the close itself; a popup without the button ignores it.
    public void AddCloseButtonAction(Action listener) => closeButton?.Clicked.Add(listener);

    public virtual void ClosePopup() => Entity.Remove();
}

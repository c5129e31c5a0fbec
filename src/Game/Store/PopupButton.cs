namespace Ashbrand.Game.Store;

/// A button of a popup.
public sealed class PopupButton : Component
{
    public Label? buttonText;
    public Button? myButton;

    /// Covers it while it cannot be used.
    public Entity? disableRoot;

    public void SetInteractable(bool status)
    {
        disableRoot?.Shown = !status;
        myButton?.Usable = status;
    }
}

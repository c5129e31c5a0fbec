namespace Ashbrand.Game.Store;

/// <summary>A button of a popup.</summary>
public sealed partial class PopupButton : Component
{
    public Label? buttonText;
    public Picture? buttonImage;
    public Button? myButton;

    /// <summary>Covers it while it cannot be used.</summary>
    public Entity? disableRoot;

    /// <summary>Takes the touches of the whole view.</summary>
    public Element? grCaster;

    /// <summary>Takes it out of its row while on.</summary>
    public OutOfLayout? layoutElement;

    bool isLocked;

    public Button? MyButton => myButton;
    public Label? ButtonText => buttonText;

    /// <summary>A permanent state can't be changed any more.</summary>
    public void SetInteractable(bool status, bool isPermanent = false)
    {
        if (isLocked)
            return;
        isLocked = isPermanent;
        disableRoot?.Shown = !status;
        myButton?.Usable = status;
    }

    /// <summary>Whatever state it is locked in.</summary>
    public void SetEnable(bool status)
    {
        disableRoot?.Shown = !status;
        grCaster?.On = status;
        myButton?.On = status;
    }

    public void SetLayout(bool status) => layoutElement?.On = status;

    public void SetButtonText(string text) => buttonText?.Text = text;

    public void SetButtonImage(object? sprite) => buttonImage?.Image = sprite;

    /// <summary>What is blank or missing stays as it is.</summary>
    public void Set(string text, object? sprite)
    {
        if (!string.IsNullOrWhiteSpace(text))
            SetButtonText(text);
        if (sprite != null)
            SetButtonImage(sprite);
    }
}

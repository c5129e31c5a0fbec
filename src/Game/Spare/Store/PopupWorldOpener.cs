namespace Ashbrand.Game.Store;

/// <summary>
/// Opens an offer at a place of the world, until some time has passed or a finger comes down.
/// Nobody calls it.
/// </summary>
public sealed class PopupWorldOpener : Component
{
    public Entity? showRoot;
    public PopupDataOffer? targetPopup;
    public bool autoClose;

    /// <summary>Seconds, also while the game stands still.</summary>
    public float autoCloseDuration;

    PopupBase? popup;
    Tween? closing;

    /// <summary>Again, it only stays longer.</summary>
    public void Open()
    {
        if (!popup.IsAlive())
            popup = targetPopup?.OpenPopup(showRoot);
        if (!autoClose || popup == null)
            return;
        closing.Stop();
        closing = Tween.Delay(autoCloseDuration, Close);
    }

    public void Close()
    {
        closing.Stop();
        if (popup.IsAlive())
            popup.ClosePopup();
        popup = null;
    }

    public void OnTouch(Vector2 position) => Close();

    protected override void OnSwitchedOff() => closing.Stop();
}

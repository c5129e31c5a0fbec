namespace Ashbrand.Game.Store;

/// <summary>A window that opens over the game and is closed once. It never opens itself.</summary>
public partial class PopupBase : Component
{
    public Button? closeButton;

    /// <summary>Hides the game behind it.</summary>
    public Picture? backgroundImage;

    /// <summary>What moves or grows as it opens.</summary>
    public Entity? midGroundRoot;
    public Listeners onPopupOpenEvent = new();
    public Listeners onPopupOpeningEndEvent = new();
    public Listeners onPopupClosedEvent = new();

    Tween? opening;
    Tween? backgroundFade;
    Tween? closeButtonDelay;
    bool isOpened;
    bool isClosed;

    public Button? CloseButton => closeButton;

    /// <summary>Otherwise it stays, too small to be seen.</summary>
    public bool DestroyOnClose { get; set; } = true;
    public Action? OnPopupOpenAction { get; set; }
    public Action? OnPopupOpeningEndAction { get; set; }
    public Action? OnPopupClosedAction { get; set; }

    protected override void OnCreated()
    {
        closeButton?.Clicked.Add(ClosePopup);
        closeButton?.Entity.Shown = false;
    }

    protected override void OnSwitchedOff() => ClearAllTween();

    // ---- opening ----

    public virtual void OpenPopup(PopupOpeningDataBase? openingData)
    {
        if (isOpened)
            return;
        isOpened = true;
        onPopupOpenEvent.Raise();
        OnPopupOpenAction?.Invoke();
        PlayOpening(openingData);
    }

    /// <summary>Without a description everything is there at once, and nobody hears of an end.</summary>
    public virtual void PlayOpening(PopupOpeningDataBase? openingData)
    {
        if (openingData == null)
        {
            midGroundRoot?.Shown = true;
            ShowCloseButton();
            return;
        }
        if (backgroundImage != null)
            backgroundFade = openingData.FillBackgroundAlphaRoutine(backgroundImage);
        if (midGroundRoot != null)
            opening = openingData
                .OpeningRoutine(midGroundRoot)
                .WhenDone(() => EndOpening(openingData));
    }

    void EndOpening(PopupOpeningDataBase openingData)
    {
        closeButtonDelay = openingData.CloseButtonFade(closeButton?.Entity);
        OnPopupOpeningEndAction?.Invoke();
        onPopupOpeningEndEvent.Raise();
    }

    public virtual void ClearAllTween()
    {
        opening.Stop();
        backgroundFade.Stop();
        closeButtonDelay.Stop();
    }

    // ---- the close button ----

    /// <summary>Comes after the close itself; a popup without the button ignores it.</summary>
    public void AddCloseButtonAction(Action listener) => closeButton?.Clicked.Add(listener);

    public void ShowCloseButton() => closeButton?.Entity.Shown = true;

    /// <summary>For good.</summary>
    public void HideCloseButton()
    {
        closeButtonDelay.Stop();
        closeButton?.Entity.Shown = false;
        closeButton = null;
    }

    // ---- closing ----

    public virtual void ClosePopup()
    {
        if (isClosed)
            return;
        isClosed = true;
        ClearAllTween();
        onPopupClosedEvent.Raise();
        OnPopupClosedAction?.Invoke();
        if (DestroyOnClose)
            DestroyPop();
        else
            Hide();
    }

    /// <summary>The world behind it is clear again.</summary>
    public void Hide()
    {
        backgroundImage?.Entity.Shown = false;
        Entity.LocalScale = Vector3.Zero;
    }

    public void DestroyPop() => Entity.Remove();
}

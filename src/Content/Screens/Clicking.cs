using Ashbrand.Game.Presentation;
using Ashbrand.Game.Store;

namespace Ashbrand.Content.Screens;

/// <summary>What buttons and windows sound like.</summary>
static class Clicking
{
    /// <summary>For buttons that do nothing loud by themselves.</summary>
    public static Button Clicks(this Button button)
    {
        button.Clicked.Wire(Click);
        return button;
    }

    static void Click() => PlayFx.UIClick(false);

    /// <summary>Instead of a click, for buttons with which something is won.</summary>
    public static Button Sounds(this Button button, string sound)
    {
        button.Clicked.Wire(() => PlayFx.Play(sound, changePitch: false));
        return button;
    }

    /// <summary>Heard as soon as it opens.</summary>
    public static void OpensWith(this PopupBase popup, string sound) =>
        popup.onPopupOpenEvent.Wire(() => PlayFx.Play(sound, changePitch: false));
}

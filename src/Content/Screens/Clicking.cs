using Ashbrand.Game.Presentation;

namespace Ashbrand.Content.Screens;

/// <summary>Buttons that do nothing loud by themselves click.</summary>
static class Clicking
{
    public static Button Clicks(this Button button)
    {
        button.Clicked.Wire(Click);
        return button;
    }

    static void Click() => PlayFx.UIClick(false);
}

using Ashbrand.Game.Presentation;

namespace Ashbrand.Content.Screens;

/// Buttons that do nothing loud by themselves click.
static class Clicking
{
    public static Button Clicks(this Button button)
    {
        button.Clicked.Wire(Click);
        return button;
    }

    static void Click() => PlayFx.UIClick(false);
}

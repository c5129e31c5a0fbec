using Ashbrand.Desktop.Drawing;
using Raylib_cs;

namespace Ashbrand.Desktop;

/// <summary>Hands the mouse over as the first finger; a touch screen moves the mouse too.</summary>
sealed class PointerFeed(GameWindow window) : IDisposable
{
    const int Finger = 0;

    readonly QuickClicks quickClicks = new();
    bool wasDown;

    public void Feed()
    {
        var place = ToInterface(Raylib.GetMousePosition(), GameWindow.Height, window.Area);
        bool isDown = Raylib.IsMouseButtonDown(MouseButton.Left) && !window.IsHidden;
        bool isMissed = quickClicks.Take() && !isDown && !wasDown && Raylib.IsCursorOnScreen();
        if (isMissed)
            Pointer.Feed(Finger, place, true);
        Pointer.Feed(Finger, place, isDown);
        wasDown = isDown;
    }

    /// <summary>
    /// Window pixels count from the upper left corner, the interface from the lower left of the
    /// picture and always 1080 across.
    /// </summary>
    public static Vector2 ToInterface(Vector2 pixel, int windowHeight, PictureArea area)
    {
        float scale = area.InterfaceSize.X / area.Width;
        return new Vector2(pixel.X - area.X, windowHeight - pixel.Y - area.Y) * scale;
    }

    public void Dispose() => quickClicks.Dispose();
}

using Ashbrand.Desktop.Drawing;
using Raylib_cs;

namespace Ashbrand.Desktop;

/// Hands the mouse over as the first finger; a touch screen moves the mouse too.
sealed class PointerFeed(GameWindow window)
{
    public void Feed()
    {
        var area = window.Area;
        var mouse = Raylib.GetMousePosition();
        bool isDown = Raylib.IsMouseButtonDown(MouseButton.Left) && !window.IsHidden;
        Pointer.Feed(0, ToInterface(mouse, GameWindow.Height, area), isDown);
    }

    /// Window pixels count from the upper left corner, the interface from the lower left of the
    /// picture and always 1080 across.
    public static Vector2 ToInterface(Vector2 pixel, int windowHeight, PictureArea area)
    {
        float scale = area.InterfaceSize.X / area.Width;
        return new Vector2(pixel.X - area.X, windowHeight - pixel.Y - area.Y) * scale;
    }
}

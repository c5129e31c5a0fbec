using Ashbrand.Desktop.Drawing;
using Ashbrand.Tools;
using Raylib_cs;

namespace Ashbrand.Desktop.Tests;

/// <summary>
/// A window on a screen in memory, in which tests look at single pixels. There is one for the whole
/// process, as the graphics library has only one.
/// </summary>
static class Studio
{
    const int Size = 200;

    static readonly VirtualScreen screen = new();
    static readonly GameWindow window = Open();
    static readonly GamePicture picture = new();

    static GameWindow Open()
    {
        AppDomain.CurrentDomain.ProcessExit += static (_, _) => screen.Dispose();
        screen.UseHere();
        return GameWindow.Open("Studio", Size, Size)!;
    }

    /// <summary>Clears the world for a square picture that is as wide as it is away at the origin.</summary>
    public static Camera Prepare()
    {
        Loop.Reset();
        Engine.Interface.Size = new Vector2(1080, 1080);
        Engine.World.Sky = new Sky { Fog = new(900, 1000, -900, -1000) };
        var eye = Entity.New("Eye");
        eye.Position = new Vector3(0, 0, -5);
        return Engine.World.Camera = eye.Add<Camera>(camera =>
        {
            camera.FieldOfView = 90;
            camera.ClearColour = Colour.Black;
        });
    }

    /// <summary>
    /// Draws the next frame and reads it. Shares count from the lower left corner. With `waits` all that is new is
    /// there; the game's window doesn't wait.
    /// </summary>
    public static Pixels Draw(Quality? quality = null, bool waits = true, int size = Size)
    {
        var area = new PictureArea(0, 0, size, size);
        picture.Quality = quality ?? Quality.Full;
        Pixels? seen = null;
        Loop.Draw = () =>
        {
            window.BeginPicture();
            if (waits)
                picture.Draw(area);
            else
            {
                picture.Describe(area);
                picture.DrawDescribed(area);
            }
            seen = Pixels.Read();
            window.EndPicture();
        };
        Loop.Frame(FrameSeconds);
        Assert.Empty(Log.Errors);
        return seen!;
    }
}

sealed class Pixels
{
    readonly Color[] colours;
    readonly int width;
    readonly int height;

    Pixels(Color[] colours, int width, int height) =>
        (this.colours, this.width, this.height) = (colours, width, height);

    public static unsafe Pixels Read()
    {
        var image = Raylib.LoadImageFromScreen();
        var colours = new Span<Color>(image.Data, image.Width * image.Height).ToArray();
        var pixels = new Pixels(colours, image.Width, image.Height);
        Raylib.UnloadImage(image);
        return pixels;
    }

    public Color At(float x, float y) =>
        colours[(int)((1 - y) * height) * width + (int)(x * width)];
}

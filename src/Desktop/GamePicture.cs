using Ashbrand.Desktop.Drawing;
using Ashbrand.Desktop.Overlay;

namespace Ashbrand.Desktop;

/// One finished picture: the world, and the interface over it.
sealed class GamePicture
{
    readonly WorldRenderer world;
    readonly InterfaceRenderer overlay;

    public GamePicture()
        : this(SdfFont.Read()) { }

    public GamePicture(SdfFont font)
    {
        world = new WorldRenderer(font);
        overlay = new InterfaceRenderer(font, world);
    }

    public Quality Quality
    {
        get => world.Quality;
        set => world.Quality = value;
    }

    public void Draw(PictureArea area)
    {
        overlay.Describe(area);
        if (overlay.HidesWorld)
            world.DrawSidePicturesOnly();
        else
            world.Draw(area);
        overlay.Draw();
    }
}

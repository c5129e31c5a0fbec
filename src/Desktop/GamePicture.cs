using Ashbrand.Desktop.Drawing;

namespace Ashbrand.Desktop;

/// One finished picture: the world, and the interface over it.
sealed class GamePicture
{
    readonly SdfFont font = new(FontFile.Read());
    readonly WorldRenderer world;

    public GamePicture() => world = new WorldRenderer(font);

    public Quality Quality
    {
        get => world.Quality;
        set => world.Quality = value;
    }

    public void Draw(PictureArea area) => world.Draw(area);
}

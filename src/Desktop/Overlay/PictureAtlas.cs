using Ashbrand.Desktop.Drawing;
using Raylib_cs;

namespace Ashbrand.Desktop.Overlay;

/// Draws models of the game once into one large texture, from which the interface takes its
/// pictures.
sealed unsafe class PictureAtlas
{
    const int Cell = 256;
    const int Padding = 8;
    const int Cells = 12;
    const int Side = Cell * Cells;

    readonly WorldRenderer world;
    readonly Dictionary<ModelImage, Rect> places = [];
    readonly bool[,] taken = new bool[Cells, Cells];
    RenderTexture2D texture;
    bool hasNew;

    public PictureAtlas(WorldRenderer world)
    {
        this.world = world;
        texture = Raylib.LoadRenderTexture(Side, Side);
        Raylib.BeginTextureMode(texture);
        Raylib.ClearBackground(Color.Blank);
        Raylib.EndTextureMode();
    }

    /// Smaller versions are made when pictures were added.
    public uint Texture
    {
        get
        {
            if (hasNew)
                MakeSmallerVersions();
            hasNew = false;
            return texture.Texture.Id;
        }
    }

    /// A picture that finds no room stays empty.
    public Rect PlaceOf(ModelImage image)
    {
        if (!places.TryGetValue(image, out var place))
            places[image] = place = Add(image);
        return place;
    }

    Rect Add(ModelImage image)
    {
        int cells = Math.Clamp(image.Detail, 1, 4);
        if (FindRoom(cells) is not { } room)
        {
            Log.Warning("There is no room for another picture of a model.");
            return default;
        }
        int size = Cell * cells - 2 * Padding;
        int left = room.Column * Cell + Padding;
        int bottom = room.Row * Cell + Padding;
        world.DrawImage(image, texture.Id, new PictureArea(left, bottom, size, size));
        hasNew = true;
        const float Unit = 1f / Side;
        return new Rect(left * Unit, bottom * Unit, size * Unit, size * Unit);
    }

    (int Column, int Row)? FindRoom(int cells)
    {
        for (int row = 0; row <= Cells - cells; row++)
        for (int column = 0; column <= Cells - cells; column++)
            if (IsFree(column, row, cells))
            {
                Take(column, row, cells);
                return (column, row);
            }
        return null;
    }

    bool IsFree(int column, int row, int cells)
    {
        for (int i = 0; i < cells * cells; i++)
            if (taken[column + i % cells, row + i / cells])
                return false;
        return true;
    }

    void Take(int column, int row, int cells)
    {
        for (int i = 0; i < cells * cells; i++)
            taken[column + i % cells, row + i / cells] = true;
    }

    void MakeSmallerVersions()
    {
        fixed (Texture2D* pointer = &texture.Texture)
            Raylib.GenTextureMipmaps(pointer);
        Raylib.SetTextureFilter(texture.Texture, TextureFilter.Trilinear);
    }
}

using Ashbrand.Desktop.Drawing;
using Raylib_cs;

namespace Ashbrand.Desktop.Overlay;

/// <summary>
/// Draws models of the game once into one large texture, from which the interface takes its
/// pictures.
/// </summary>
sealed unsafe class PictureAtlas
{
    const int Cell = 256;
    const int Padding = 8;
    const int Columns = 12;
    const int Width = Cell * Columns;

    /// <summary>
    /// It begins small and grows when it is full: all of it takes a fifth of a second to make.
    /// </summary>
    const int RowsAtOnce = 3;
    const int MostRows = 12;

    readonly WorldRenderer world;
    readonly Dictionary<ModelImage, Rect> places = [];
    readonly bool[,] taken = new bool[Columns, MostRows];
    RenderTexture2D texture;
    bool hasNew;

    /// <summary>When it grows, all pictures get other places.</summary>
    public int Rows { get; private set; } = RowsAtOnce;

    public PictureAtlas(WorldRenderer world)
    {
        this.world = world;
        texture = Empty();
    }

    RenderTexture2D Empty()
    {
        var empty = SceneTarget.LoadPicture(Width, Rows * Cell);
        Raylib.BeginTextureMode(empty);
        Raylib.ClearBackground(Color.Blank);
        Raylib.EndTextureMode();
        return empty;
    }

    void Grow()
    {
        var before = texture;
        float share = Rows / (float)(Rows + RowsAtOnce);
        Rows += RowsAtOnce;
        texture = Empty();
        Rlgl.BindFramebuffer(OpenGl.ReadFramebuffer, before.Id);
        Rlgl.BindFramebuffer(OpenGl.DrawFramebuffer, texture.Id);
        OpenGl.CopySamples(before.Texture.Width, before.Texture.Height);
        Rlgl.DisableFramebuffer();
        Raylib.UnloadRenderTexture(before);
        foreach (var (image, place) in places.ToList())
            places[image] = place with { Y = place.Y * share, Height = place.Height * share };
    }

    /// <summary>Smaller versions are made when pictures were added.</summary>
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

    /// <summary>A picture that finds no room stays empty.</summary>
    public Rect PlaceOf(ModelImage image)
    {
        if (!places.TryGetValue(image, out var place))
            places[image] = place = Add(image);
        return place;
    }

    Rect Add(ModelImage image)
    {
        int cells = Math.Clamp(image.Detail, 1, 4);
        var found = FindRoom(cells);
        while (found == null && Rows < MostRows)
        {
            Grow();
            found = FindRoom(cells);
        }
        if (found is not { } room)
        {
            Log.Warning("There is no room for another picture of a model.");
            return default;
        }
        int size = Cell * cells - 2 * Padding;
        int left = room.Column * Cell + Padding;
        int bottom = room.Row * Cell + Padding;
        world.DrawImage(image, texture.Id, new PictureArea(left, bottom, size, size));
        hasNew = true;
        const float Across = 1f / Width;
        float up = 1f / (Rows * Cell);
        return new Rect(left * Across, bottom * up, size * Across, size * up);
    }

    (int Column, int Row)? FindRoom(int cells)
    {
        for (int row = 0; row <= Rows - cells; row++)
        for (int column = 0; column <= Columns - cells; column++)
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

/*
 * Keeps a grid of square cells in one `PictureSheet` and gives each model picture a block of them.
 * `PlaceOf` draws a picture on its first request and then answers from `places`, in shares of the
 * sheet from 0 to 1. Blocks are never given back; when none is free, the sheet grows, which
 * replaces the texture and moves the places handed out before. Callers must therefore ask for both
 * again once `Rows` has changed.
 */
using Ashbrand.Desktop.Drawing;

namespace Ashbrand.Desktop.Overlay;

/// <summary>
/// Draws models of the game once into one large texture, from which the interface takes its
/// pictures.
/// </summary>
sealed class PictureAtlas
{
    /// <summary>
    /// Divisible by 32, so cell edges stay on whole texels down to the smallest size that
    /// `PictureSheet` fills, where 256 becomes 8.
    /// </summary>
    const int Cell = 256;
    const int Padding = 8;
    const int Columns = 12;
    const int Width = Cell * Columns;

    /// <summary>
    /// It begins small and grows when it is full: all of it takes a fifth of a second to make.
    /// </summary>
    const int RowsAtOnce = 3;
    /// <summary>
    /// Has to be a multiple of `RowsAtOnce`: `Grow` adds whole steps, and `taken` ends here.
    /// </summary>
    const int MostRows = 12;

    readonly WorldRenderer world;
    readonly Dictionary<ModelImage, Rect> places = [];
    readonly bool[,] taken = new bool[Columns, MostRows];
    PictureSheet sheet = new(Width, RowsAtOnce * Cell);

    /// <summary>When it grows, all pictures get other places.</summary>
    public int Rows { get; private set; } = RowsAtOnce;

    public uint Texture => sheet.Texture;

    public PictureAtlas(WorldRenderer world) => this.world = world;

    void Grow()
    {
        float share = Rows / (float)(Rows + RowsAtOnce);
        Rows += RowsAtOnce;
        var larger = new PictureSheet(Width, Rows * Cell);
        larger.TakeOver(sheet);
        sheet.Dispose();
        sheet = larger;
        // From 3 to 6 rows the share is 0.5: a picture at Y 0.4 keeps its texels but now lies at
        // 0.2.
        foreach (var (image, place) in places.ToList())
            places[image] = place with { Y = place.Y * share, Height = place.Height * share };
    }

    /// <summary>A picture that finds no room stays empty.</summary>
    public Rect PlaceOf(ModelImage image)
    {
        // An empty place is kept as well, so a picture without room isn't tried again.
        if (!places.TryGetValue(image, out var place))
            places[image] = place = Add(image);
        return place;
    }

    Rect Add(ModelImage image)
    {
        int cells = Math.Clamp(image.Detail, 1, 4);
        var found = FindRoom(cells);
        // With 3 rows, a picture of 4 by 4 cells finds nothing until one growth makes 6.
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
        var square = new PictureArea(
            room.Column * Cell,
            room.Row * Cell,
            Cell * cells,
            Cell * cells
        );
        int size = square.Width - 2 * Padding;
        int left = square.X + Padding;
        int bottom = square.Y + Padding;
        world.DrawImage(image, sheet.Framebuffer, new PictureArea(left, bottom, size, size));
        sheet.Note(square);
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
        // For 2 cells, an `i` of 3 is one column and one row further.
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
}

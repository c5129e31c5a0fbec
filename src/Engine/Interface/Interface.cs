/*
 * Keeps the areas that were noted and picks the canvases out of them. LayOut rebuilds and sorts
 * that list before it lays each canvas out; drawing reads it forwards and the search for hits
 * backwards, so both depend on the last layout.
 */
namespace Ashbrand.Engine;

/// <summary>All canvases of the screen and those that stand in the world.</summary>
public static partial class Interface
{
    /// <summary>Always 1080 wide; the height follows the window.</summary>
    public static Vector2 Size { get; set; } = UsualSize;

    /// <summary>The host's letters.</summary>
    public static Font Font { get; set; } = Font.Plain;

    static Vector2 UsualSize => new(1080, 1920);

    static readonly List<Area> areas = [];
    static readonly List<Area> canvases = [];

    /// <summary>
    /// Lower orders come first; the creation number settles ties, because Sort alone may swap
    /// equals.
    /// </summary>
    static readonly Comparison<Area> fromBelow = (a, b) =>
        a.Order != b.Order
            ? a.Order.CompareTo(b.Order)
            : a.CreationNumber.CompareTo(b.CreationNumber);

    internal static void Note(Area area) => areas.Add(area);

    internal static void Forget(Area area) => areas.Remove(area);

    internal static void LayOut()
    {
        canvases.Clear();
        foreach (var area in areas)
            if (area.IsCanvas)
                canvases.Add(area);
        canvases.Sort(fromBelow);
        for (int i = 0; i < canvases.Count; i++)
            canvases[i].LayOut(null);
    }

    [OnReset]
    static void Clear()
    {
        areas.Clear();
        canvases.Clear();
        flying.Clear();
        signs.Clear();
        Size = UsualSize;
        Font = Font.Plain;
    }
}

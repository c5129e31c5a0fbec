namespace Ashbrand.Engine;

/// <summary>
/// Describes flat shapes, pictures and texts in the order of the calls. It makes no picture: the
/// host takes the corners and runs that it filled.
/// This file holds how things are placed; the others hold what can be drawn.
/// </summary>
public sealed partial class Canvas
{
    const int FirstCapacity = 1024;

    readonly List<CanvasRun> runs = [];
    readonly List<Matrix4x4> places = [Matrix4x4.Identity];
    CanvasCorner[] corners = new CanvasCorner[FirstCapacity * 4];
    int quadCount;
    Matrix3x2 place = Matrix3x2.Identity;
    float opacity = 1;
    Rect? clip;
    int standing;

    /// <summary>Four for each quad: upper left, upper right, lower right, lower left.</summary>
    public ReadOnlySpan<CanvasCorner> Corners => corners.AsSpan(0, quadCount * 4);
    public int QuadCount => quadCount;
    public IReadOnlyList<CanvasRun> Runs => runs;

    /// <summary>From the canvas into the world; the first one is the screen itself.</summary>
    public IReadOnlyList<Matrix4x4> Places => places;

    public void Clear()
    {
        runs.Clear();
        places.RemoveRange(1, places.Count - 1);
        quadCount = 0;
        place = Matrix3x2.Identity;
        opacity = 1;
        clip = null;
        standing = 0;
    }

    // Everything drawn inside a "using" of one of these is placed, faded or cut as one.

    public Placement Scaled(Vector2 centre, float scale) =>
        Placed(Matrix3x2.CreateScale(scale, centre));

    /// <summary>Clockwise, in radians.</summary>
    public Placement Turned(Vector2 centre, float angle) =>
        Placed(Matrix3x2.CreateRotation(-angle, centre));

    public Placement Faded(float share)
    {
        var before = new Placement(this);
        opacity *= share;
        return before;
    }

    public Placement Placed(Matrix3x2 change)
    {
        var before = new Placement(this);
        place = change * place;
        return before;
    }

    /// <summary>Back to the canvas's own units, whatever was placed before.</summary>
    public Placement Unplaced()
    {
        var before = new Placement(this);
        place = Matrix3x2.Identity;
        return before;
    }

    /// <summary>Nothing shows outside of the area, which is cut upright however it is turned.</summary>
    public Placement Clipped(Rect area)
    {
        var before = new Placement(this);
        var upright = area.Through(place);
        clip = clip is { } outer ? outer.Common(upright) : upright;
        return before;
    }

    /// <summary>Stands in the world. The canvas's units count from the middle of that place.</summary>
    public Placement Standing(in Matrix4x4 world)
    {
        var before = new Placement(this);
        standing = places.Count;
        places.Add(world);
        place = Matrix3x2.Identity;
        clip = null;
        return before;
    }

    /// <summary>Remembers how things were placed and puts that back at the end.</summary>
    public readonly ref struct Placement(Canvas canvas)
    {
        readonly Matrix3x2 place = canvas.place;
        readonly float opacity = canvas.opacity;
        readonly Rect? clip = canvas.clip;
        readonly int standing = canvas.standing;

        public void Dispose()
        {
            canvas.place = place;
            canvas.opacity = opacity;
            canvas.clip = clip;
            canvas.standing = standing;
        }
    }

    /// <summary>
    /// One quad over an area. Its corners count from the middle of the shape that it belongs to.
    /// </summary>
    Span<CanvasCorner> Emit(
        CanvasShape shape,
        Rect area,
        Vector2 middle,
        Vector4 size,
        Vector4 detail,
        Colour top,
        Colour bottom,
        object? source = null
    )
    {
        var quad = NextQuad(shape, source);
        uint packedTop = top.Fade(opacity).Packed;
        uint packedBottom = bottom.Fade(opacity).Packed;
        for (int i = 0; i < quad.Length; i++)
        {
            var point = new Vector2(
                i is 1 or 2 ? area.Right : area.Left,
                i < 2 ? area.Top : area.Bottom
            );
            quad[i] = new CanvasCorner
            {
                Position = Vector2.Transform(point, place),
                Local = new Vector2(point.X - middle.X, middle.Y - point.Y),
                Size = size,
                Detail = detail,
                Top = packedTop,
                Bottom = packedBottom,
            };
        }
        return quad;
    }

    Span<CanvasCorner> NextQuad(CanvasShape shape, object? source)
    {
        if (quadCount * 4 == corners.Length)
            Array.Resize(ref corners, corners.Length * 2);
        var last = runs.Count > 0 ? runs[^1] : default;
        bool goesOn =
            last.Count > 0
            && last.Shape == shape
            && last.Source == source
            && last.Place == standing
            && last.Clip == clip
            && shape != CanvasShape.Backdrop;
        if (goesOn)
            runs[^1] = last with { Count = last.Count + 1 };
        else
            runs.Add(new CanvasRun(shape, source, clip, standing, quadCount, 1));
        quadCount++;
        return corners.AsSpan((quadCount - 1) * 4, 4);
    }
}

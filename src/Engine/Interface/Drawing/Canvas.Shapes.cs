namespace Ashbrand.Engine;

public sealed partial class Canvas
{
    const float SmoothEdge = 2;

    // ---- boxes ----

    public void Box(Rect area, float radius, Colour colour) =>
        Box(area, radius, radius, colour, colour);

    public void Box(Rect area, float radius, Colour top, Colour bottom) =>
        Box(area, radius, radius, top, bottom);

    /// <summary>A box with different radii above and below.</summary>
    public void Box(Rect area, float topRadius, float bottomRadius, Colour top, Colour bottom) =>
        Add(CanvasShape.Box, area, SizeOf(area, topRadius, bottomRadius), default, top, bottom);

    /// <summary>
    /// The lower edge of a thick plate: what a box with this area shows when it lies `depth` lower.
    /// </summary>
    public void Lip(Rect area, float radius, float depth, Colour colour)
    {
        radius = MathF.Min(radius, area.Height / 2);
        var lowest = area.BottomPart(radius * 2);
        Box(lowest.Lower(depth) with { Height = lowest.Height + depth }, radius, colour);
    }

    /// <summary>The shadow of a box that covers its middle, so only the edges are drawn.</summary>
    public void Shadow(Rect area, float radius, float blur, Colour colour)
    {
        var detail = new Vector4(blur / 2, 0, 0, 0);
        AddHollow(
            CanvasShape.Shadow,
            area,
            SizeOf(area, radius, radius),
            detail,
            colour,
            colour,
            blur / 2,
            radius + blur / 2
        );
    }

    /// <summary>A line inside the edge of a box.</summary>
    public void Rim(Rect area, float radius, float width, Colour top, Colour bottom)
    {
        var detail = new Vector4(width / 2, 0, 0, 0);
        AddHollow(
            CanvasShape.Rim,
            area,
            SizeOf(area, radius, radius),
            detail,
            top,
            bottom,
            SmoothEdge,
            radius + width
        );
    }

    public void Rim(Rect area, float radius, float width, Colour colour) =>
        Rim(area, radius, width, colour, colour);

    /// <summary>Light on a raised face.</summary>
    public void Gloss(Rect area, float radius, float strength = 1)
    {
        float inset = Math.Clamp(area.Height * .07f, 6, 11);
        float halfWidth = Math.Clamp(area.Height * .018f, 1.6f, 3.2f);
        var detail = new Vector4(inset, halfWidth, 0, 0);
        var light = Colour.White.Fade(strength);
        var lit = area.TopPart(area.Height * .64f);
        Emit(
            CanvasShape.Gloss,
            lit,
            area.Centre,
            SizeOf(area, radius, radius),
            detail,
            light,
            light
        );
    }

    /// <summary>A quiet pattern for large faces.</summary>
    public void Diamonds(Rect area, float radius, float tile, Colour top, Colour bottom) =>
        Add(
            CanvasShape.Diamonds,
            area,
            SizeOf(area, radius, radius),
            new Vector4(tile, 0, 0, 0),
            top,
            bottom
        );

    /// <summary>The notched end of a ribbon; the notch is on the left (-1) or on the right (1).</summary>
    public void Tail(Rect area, int side, float notch, Colour top, Colour bottom) =>
        Add(
            CanvasShape.Tail,
            area,
            SizeOf(area, 6, 6),
            new Vector4(notch, side, 0, 0),
            top,
            bottom
        );

    // ---- round shapes ----

    public void Disc(Vector2 centre, float radius, Colour top, Colour bottom) =>
        Box(Rect.Around(centre, radius), radius, top, bottom);

    /// <summary>A bow with round ends.</summary>
    public void Arc(Bow bow, Colour from, Colour to) => Arc(bow, -1, from, to);

    /// <summary>A bent box with a corner radius.</summary>
    public void Band(Bow bow, float corner, Colour colour) => Arc(bow, corner, colour, colour);

    void Arc(Bow bow, float corner, Colour from, Colour to)
    {
        float middle = (bow.Start + bow.Sweep / 2) * MathF.Tau;
        var size = new Vector4(bow.Radius, bow.Thickness / 2, middle, bow.Sweep * MathF.PI);
        Emit(
            CanvasShape.Arc,
            bow.Bounds(),
            bow.Centre,
            size,
            new Vector4(corner, 0, 0, 0),
            from,
            to
        );
    }

    /// <summary>A soft spot; `added` makes it light instead of paint.</summary>
    public void Glow(
        Vector2 centre,
        float radiusX,
        float radiusY,
        Colour colour,
        bool added = false
    )
    {
        var area = Rect.Around(centre, radiusX * 2, radiusY * 2);
        Add(
            CanvasShape.Glow,
            area,
            SizeOf(area, 0, 0),
            new Vector4(added ? 1 : 0, 0, 0, 0),
            colour,
            colour
        );
    }

    /// <summary>Beams of light from the middle of a window; nothing shows outside of it.</summary>
    public void Beams(Rect window, float corner, float radius, int count, float turn, Colour colour)
    {
        float half = MathF.PI * .55f / count;
        for (int i = 0; i < count; i++)
        {
            float angle = turn + i * MathF.Tau / count;
            Beam(window, corner, radius, angle - half, angle + half, colour);
        }
    }

    /// <summary>A triangle: two corners of its quad lie in the middle of the window.</summary>
    void Beam(Rect window, float corner, float radius, float from, float to, Colour colour)
    {
        var quad = Emit(
            CanvasShape.Beam,
            default,
            default,
            SizeOf(window, corner, corner),
            default,
            colour,
            colour
        );
        SetBeamCorner(ref quad[0], window, default, default);
        SetBeamCorner(ref quad[1], window, Direction(from) * radius, new Vector2(1, -1));
        SetBeamCorner(ref quad[2], window, Direction(to) * radius, new Vector2(1, 1));
        SetBeamCorner(ref quad[3], window, default, default);
    }

    static Vector2 Direction(float angle) => new(MathF.Cos(angle), -MathF.Sin(angle));

    void SetBeamCorner(ref CanvasCorner corner, Rect window, Vector2 way, Vector2 local)
    {
        corner.Position = Vector2.Transform(window.Centre + way, place);
        corner.Local = local;
        corner.Detail = new Vector4(way.X, -way.Y, 0, 0);
    }

    /// <summary>A star of light with four points.</summary>
    public void Spark(Vector2 centre, float radius, Colour colour)
    {
        var area = Rect.Around(centre, radius);
        Add(CanvasShape.Spark, area, SizeOf(area, 0, 0), default, colour, colour);
    }

    // ---- signs ----

    /// <summary>Points to the right when the angle is 0.</summary>
    public void Triangle(Vector2 centre, Vector2 size, float corner, float angle, Colour colour)
    {
        using var turned = Turned(centre, angle);
        var area = Rect.Around(centre, size.X, size.Y);
        Add(CanvasShape.Triangle, area, SizeOf(area, corner, corner), default, colour, colour);
    }

    /// <summary>A line with round ends.</summary>
    public void Line(Vector2 from, Vector2 to, float width, Colour colour)
    {
        var middle = (from + to) / 2;
        var along = to - from;
        using var turned = Turned(middle, -MathF.Atan2(along.Y, along.X));
        Box(Rect.Around(middle, along.Length() + width, width), width / 2, colour);
    }

    // ---- quads ----

    static Vector4 SizeOf(Rect area, float topRadius, float bottomRadius)
    {
        float most = MathF.Min(area.Width, area.Height) / 2;
        return new Vector4(
            area.Width / 2,
            area.Height / 2,
            MathF.Min(topRadius, most),
            MathF.Min(bottomRadius, most)
        );
    }

    void Add(
        CanvasShape shape,
        Rect area,
        Vector4 size,
        Vector4 detail,
        Colour top,
        Colour bottom
    ) => Emit(shape, area.Grow(SmoothEdge), area.Centre, size, detail, top, bottom);

    /// <summary>
    /// Only the border of a shape, as four strips that reach `outside` and `inside` its edge.
    /// Without a graphics card every pixel left out counts.
    /// </summary>
    void AddHollow(
        CanvasShape shape,
        Rect area,
        Vector4 size,
        Vector4 detail,
        Colour top,
        Colour bottom,
        float outside,
        float inside
    )
    {
        var outer = area.Grow(outside);
        float strip = outside + inside;
        float between = outer.Height - 2 * strip;
        if (between <= 0 || outer.Width <= 2 * strip)
        {
            Emit(shape, outer, area.Centre, size, detail, top, bottom);
            return;
        }
        var middle = new Rect(outer.Left, outer.Bottom + strip, outer.Width, between);
        Emit(shape, outer.TopPart(strip), area.Centre, size, detail, top, bottom);
        Emit(shape, outer.BottomPart(strip), area.Centre, size, detail, top, bottom);
        Emit(shape, middle.LeftPart(strip), area.Centre, size, detail, top, bottom);
        Emit(shape, middle.RightPart(strip), area.Centre, size, detail, top, bottom);
    }
}

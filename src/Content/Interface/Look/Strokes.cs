namespace Ashbrand.Content.Interface;

/// <summary>What most parts of the interface are painted with.</summary>
public static class Strokes
{
    const float CornerShare = .36f;
    const float LargestCorner = 60;

    public static float CornerOf(Rect area) => MathF.Min(LargestCorner, area.Height * CornerShare);

    /// <summary>How thick the lip under a raised part is.</summary>
    public static float LipOf(float height) => Math.Clamp(height * .09f, 8, 16);

    /// <summary>How far a raised part sinks when it is pushed in by a share.</summary>
    public static float SinkOf(float height, float pressed) => LipOf(height) * .8f * pressed;

    /// <summary>A raised part on its lip. Returns the visible face.</summary>
    public static Rect Raised(
        this Canvas canvas,
        Rect area,
        float corner,
        ButtonColour colour,
        float pressed = 0
    )
    {
        float lip = LipOf(area.Height);
        var face = area.Lower(SinkOf(area.Height, pressed));
        var shade = Palette.Shade.Fade(.42f - .15f * Math.Clamp(pressed, 0, 1));
        canvas.Shadow(area.Lower(lip + 6).Grow(4), corner + 4, 28, shade);
        canvas.Lip(area, corner, lip, colour.Lip);
        canvas.Box(face, corner, colour.Top, colour.Bottom);
        canvas.Gloss(face, corner);
        return face;
    }

    /// <summary>A flat dent that holds other things.</summary>
    public static void Well(this Canvas canvas, Rect area, float corner)
    {
        canvas.Box(area, corner, Palette.Well, Palette.LowWell);
        canvas.Rim(area, corner, 4, Palette.WellEdge, Palette.WellEdge.Fade(.2f));
    }

    /// <summary>A dark pill for bars over the world.</summary>
    public static void DarkPill(this Canvas canvas, Rect area)
    {
        float corner = area.Height / 2;
        var frame = ButtonColour.Frame.Top;
        canvas.Shadow(area.Lower(12), corner, 32, Palette.Shade.Fade(.45f));
        canvas.Box(area.Lower(8), corner, Palette.Groove);
        canvas.Box(area, corner, Palette.Night, Palette.LowNight);
        canvas.Rim(area, corner, 4, frame.Fade(.8f), frame.Fade(.1f));
    }

    /// <summary>Something round on a white ring, for the corners of other things.</summary>
    public static void Medal(this Canvas canvas, Rect area, ButtonColour colour, float ring = 5)
    {
        float corner = area.Height / 2;
        canvas.Shadow(area.Lower(4), corner, 12, Palette.Shade.Fade(.5f));
        canvas.Box(area, corner, Colour.White);
        canvas.Box(area.Shrink(ring), corner, colour.Top, colour.Bottom);
    }

    public static void Cross(
        this Canvas canvas,
        Vector2 centre,
        float size,
        float width,
        Colour colour
    )
    {
        var half = new Vector2(size / 2);
        var other = new Vector2(half.X, -half.Y);
        canvas.Line(centre - half, centre + half, width, colour);
        canvas.Line(centre - other, centre + other, width, colour);
    }

    public static void Tick(
        this Canvas canvas,
        Vector2 centre,
        float size,
        float width,
        Colour colour
    )
    {
        var bend = centre + new Vector2(-.12f, -.3f) * size;
        canvas.Line(centre + new Vector2(-.42f, 0) * size, bend, width, colour);
        canvas.Line(bend, centre + new Vector2(.44f, .3f) * size, width, colour);
    }

    /// <summary>A strip of film with a play arrow: stands for "watch an advertisement".</summary>
    public static void Film(this Canvas canvas, Vector2 centre, float size, Colour colour)
    {
        var area = Rect.Around(centre, size, size * .84f);
        canvas.Box(area.Lower(size * .07f), size * .2f, colour.Darker(.2f).Fade(.6f));
        canvas.Box(area, size * .2f, Colour.White, Palette.LowPaper);
        var arrow = new Vector2(.36f, .42f) * size;
        canvas.Triangle(centre + new Vector2(size * .03f, 0), arrow, size * .06f, 0, colour);
    }

    /// <summary>The fill of a bar. It keeps its round end however short it is.</summary>
    public static void BarFill(this Canvas canvas, Rect inside, float share, ButtonColour colour)
    {
        if (share <= 0)
            return;
        var area = inside.LeftPart(MathF.Max(inside.Height, inside.Width * share));
        canvas.Box(area, area.Height / 2, colour.Top, colour.Bottom);
        var light = area.TopPart(area.Height * .38f).BottomPart(area.Height * .2f);
        light = light.Grow(-area.Height * .35f, 0);
        if (light.Width > 4)
            canvas.Box(light, light.Height / 2, Colour.White.Fade(.6f), Colour.White.Fade(.4f));
    }
}

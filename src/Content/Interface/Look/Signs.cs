/*
 * Paints the small signs on buttons and the hints for the thumb, all placed around the middle of
 * the area. `Menu`, `Pause`, `Back` and `Finger` have fixed sizes and ignore how large the area
 * is; the others take their size from its width or height. Colours are read from `Palette` and
 * `ButtonColour` at each painting.
 */
namespace Ashbrand.Content.Interface;

/// <summary>Painted signs, to be given to a `Picture` as its image.</summary>
public static class Signs
{
    public static readonly Painter Menu = (canvas, area, _) =>
    {
        for (int line = -1; line <= 1; line++)
            canvas.Box(
                Rect.Around(area.Centre + new Vector2(0, line * 20), 52, 13),
                6.4f,
                Palette.Violet
            );
    };

    public static readonly Painter Pause = (canvas, area, _) =>
    {
        // Steps by 2 to skip the middle: bars 16 wide at -15 and 15 leave a gap of 14.
        for (int side = -1; side <= 1; side += 2)
            canvas.Box(
                Rect.Around(area.Centre + new Vector2(side * 15, 0), 16, 50),
                6,
                Palette.Violet
            );
    };

    /// <summary>Leaves a whole screen; panels have the close button instead.</summary>
    public static readonly Painter Back = (canvas, area, _) =>
    {
        var tip = area.Centre - new Vector2(18, 0);
        canvas.Line(tip, tip + new Vector2(24, 24), 16, Palette.Violet);
        canvas.Line(tip, tip + new Vector2(24, -24), 16, Palette.Violet);
    };

    /// <summary>
    /// Only the width sets the size; the strip is .84 of it high, whatever the height of the area.
    /// </summary>
    public static readonly Painter Film = (canvas, area, _) =>
        canvas.Film(area.Centre, area.Width, ButtonColour.Pink.Bottom);

    /// <summary>A green tick for something taken or worn.</summary>
    public static readonly Painter Padlock = (canvas, area, _) =>
    {
        // The lock is laid out in tenths of the height. At a height of 100 the body is 72 wide and
        // stands from 0 to 58, and the bow reaches from 30 to 100.
        float unit = area.Height / 10;
        var body = new Rect(area.Centre.X - 3.6f * unit, area.Y, 7.2f * unit, 5.8f * unit);
        var bow = new Rect(body.X + unit, area.Y + 3 * unit, 5.2f * unit, 7 * unit);
        // Painted before the body, which hides the lower end of the bow.
        canvas.Rim(bow, 2.6f * unit, 1.3f * unit, Palette.Ink);
        canvas.Box(body, 1.3f * unit, Palette.PaleGold, Palette.Gold);
        canvas.Rim(body, 1.3f * unit, .6f * unit, Palette.Ink);
        canvas.Disc(body.Centre, unit, Palette.Ink, Palette.Ink);
    };

    public static readonly Painter Tick = (canvas, area, _) =>
    {
        canvas.Medal(area, ButtonColour.Green);
        canvas.Tick(area.Centre, area.Height * .46f, area.Height * .13f, Colour.White);
    };

    /// <summary>Between a number now and a better one then.</summary>
    public static readonly Painter Becomes = (canvas, area, _) =>
        canvas.Triangle(area.Centre, area.Size, 6, 0, ButtonColour.Green.Bottom);

    public static readonly Painter Close = (canvas, area, _) =>
    {
        float corner = area.Height / 2;
        canvas.Shadow(area.Lower(10), corner, 24, Palette.Shade.Fade(.45f));
        canvas.Box(area.Lower(8), corner, Palette.PaperLip);
        canvas.Box(area, corner, Colour.White);
        canvas.Box(area.Shrink(10), corner, ButtonColour.Red.Top, ButtonColour.Red.Bottom);
        canvas.Cross(area.Centre, area.Height * .27f, area.Height * .115f, Colour.White);
    };

    /// <summary>Where the thumb goes.</summary>
    public static readonly Painter Finger = (canvas, area, _) =>
    {
        var place = area.Centre;
        canvas.Glow(place, 112, 112, Palette.Sky.Fade(.8f), true);
        canvas.Shadow(Rect.Around(place, 52).Lower(8), 52, 24, Palette.Shade.Fade(.5f));
        canvas.Disc(place, 50, Colour.White, Palette.LowPaper);
        canvas.Disc(place, 34, ButtonColour.Blue.Top, ButtonColour.Blue.Bottom);
    };

    /// <summary>A way to both sides for the thumb.</summary>
    public static readonly Painter SlideTrack = (canvas, area, _) =>
    {
        canvas.Box(Rect.Around(area.Centre, area.Width, 24), 12, Colour.White.Fade(.45f));
        for (int side = -1; side <= 1; side += 2)
        {
            // The arrow is 48 long and its middle lies 24 past the end of the track, so its base
            // meets the track. Both arrows lie outside the area: at a width of 200 they reach 148
            // from the middle, so leave room for them.
            var tip = area.Centre + new Vector2(side * (area.Width / 2 + 24), 0);
            canvas.Triangle(tip, new Vector2(48, 64), 10, side < 0 ? MathF.PI : 0, Colour.White);
        }
    };

    /// <summary>A large hand whose finger points at the middle of the area: do this.</summary>
    public static Painter PointingHand()
    {
        // Fetched once for each painter, not at each painting.
        var hand = Icons.Of("finger");
        return (canvas, area, _) =>
        {
            const float Lean = -.38f;
            float size = area.Height;
            // Turns the tip from units of the model into units of the canvas, where twice
            // `HalfHeight` fills the size. With a half height of 2 and a size of 200, one unit
            // becomes 50.
            var tip = Models.PointingHand.Tip * size / (2 * hand.HalfHeight);
            var middle = area.Centre - tip;
            // The tip already lies on this point, so leaning the hand does not move it away.
            using var turned = canvas.Turned(area.Centre, Lean);
            var shade = Palette.Shade.Fade(.45f);
            canvas.Silhouette(hand, middle + new Vector2(12, -20), size, shade);
            canvas.Outline(hand, middle, size, 6, Colour.White);
            canvas.Image(hand, middle, size);
        };
    }
}

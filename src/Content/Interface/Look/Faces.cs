/*
 * Paints the grounds, bars, cards and tabs of the interface, each as a `Painter` that gets the
 * canvas, the area and the `Picture` that shows it. Looks without a choice are shared read-only
 * painters; where a colour must be chosen, a method captures it and returns a painter. Nothing is
 * remembered between paintings: fullness comes from `picture.Filled`, the push of a button from
 * its `ButtonLook`, turning light from `Clock.RealNow`. Shapes go from back to front, so their
 * order decides what stays visible.
 */
namespace Ashbrand.Content.Interface;

/// <summary>Painted grounds and bars, to be given to a `Picture` as its image.</summary>
public static class Faces
{
    /// <summary>
    /// Frames around a card add to this what they grow by, so that both curves stay parallel.
    /// </summary>
    const float CardCorner = 40;

    /// <summary>The ground of a button; see `ButtonLook`.</summary>
    public static readonly Painter Button = (canvas, area, picture) =>
    {
        // A picture without a `ButtonLook` is painted as a white button that is not pushed in.
        var look = picture.Get<ButtonLook>();
        float pressed = look?.Depth ?? 0;
        var colour = look?.Shown ?? ButtonColour.White;
        // Has to be set before the painting and ends with the painter. Scaling around the middle
        // keeps a pushed button in its place.
        using var squeezed = canvas.Scaled(area.Centre, 1 - Motion.PressDepth * pressed);
        canvas.Raised(area, Strokes.CornerOf(area), colour, pressed);
    };

    /// <summary>A raised part that is no button.</summary>
    public static Painter Raised(ButtonColour colour) =>
        (canvas, area, _) => canvas.Raised(area, Strokes.CornerOf(area), colour);

    /// <summary>A flat coloured pill.</summary>
    public static Painter Plate(ButtonColour colour) =>
        (canvas, area, _) => canvas.Box(area, area.Height / 2, colour.Top, colour.Bottom);

    /// <summary>A pill of one colour.</summary>
    public static Painter Flat(Colour colour) =>
        (canvas, area, _) => canvas.Box(area, area.Height / 2, colour);

    /// <summary>
    /// The corner grows with the height until it reaches 48 at about 185; a well 100 high gets 26.
    /// </summary>
    public static readonly Painter Well = (canvas, area, _) =>
        canvas.Well(area, MathF.Min(48, area.Height * .26f));

    public static readonly Painter DarkPill = (canvas, area, _) => canvas.DarkPill(area);

    public static readonly Painter Pill = (canvas, area, _) =>
    {
        float corner = area.Height / 2;
        canvas.Shadow(area.Lower(8), corner, 24, Palette.Shade.Fade(.35f));
        canvas.Lip(area, corner, 6, Palette.PaperLip);
        canvas.Box(area, corner, Palette.Paper, Palette.LowPaper);
    };

    /// <summary>A red ground for a number on the corner of a button.</summary>
    public static readonly Painter Badge = (canvas, area, _) =>
        canvas.Medal(area, ButtonColour.Red);

    /// <summary>White in a coloured ring: the ground of a level number.</summary>
    public static Painter RingedPill(Colour ring) =>
        (canvas, area, _) =>
        {
            float corner = area.Height / 2;
            canvas.Shadow(area.Lower(6), corner, 16, Palette.Shade.Fade(.6f));
            canvas.Box(area, corner, ring);
            canvas.Box(area.Shrink(6), corner, Palette.Paper, Palette.LowPaper);
        };

    public static readonly Painter Tag = (canvas, area, _) =>
    {
        canvas.Shadow(area.Lower(8), 24, 16, Palette.Shade.Fade(.5f));
        canvas.Box(area, 24, Colour.White);
        // The red lies 6 inside the white and its corner is 6 smaller too (24 - 6 = 18), which
        // keeps the white edge equally wide around the corners.
        canvas.Box(area.Shrink(6), 18, ButtonColour.Red.Top, ButtonColour.Red.Bottom);
    };

    // ---- switches ----

    public static readonly Painter SwitchOpen = (canvas, area, _) =>
        PaintSwitch(canvas, area, ButtonColour.Green, true);

    public static readonly Painter SwitchClosed = (canvas, area, _) =>
        PaintSwitch(canvas, area, ButtonColour.Off, false);

    static void PaintSwitch(Canvas canvas, Rect area, ButtonColour colour, bool isOpen)
    {
        float corner = area.Height / 2;
        canvas.Box(area, corner, colour.Lip, colour.Bottom);
        canvas.Rim(area, corner, 5, colour.Lip.Darker(.15f), colour.Lip.Fade(.3f));
        // Leaves 8 free above, below and towards the end. In a switch 60 high the knob is 44 large
        // and its middle is 8 + 22 = 30 from the end, the same as the corner, so it sits evenly in
        // the round end.
        float size = area.Height - 16;
        float place = isOpen ? area.Right - 8 - size / 2 : area.Left + 8 + size / 2;
        var knob = Rect.Around(new Vector2(place, area.Centre.Y), size, size);
        canvas.Shadow(knob.Lower(6), size / 2, 14, Palette.Shade.Fade(.5f));
        canvas.Box(knob.Lower(4), size / 2, Palette.PaperLip);
        canvas.Box(knob.Lower(-1), size / 2, Palette.Paper, Palette.LowPaper);
    }

    // ---- bars: the picture's `Fill` is how full they are ----

    /// <summary>A bar in a dark groove.</summary>
    public static Painter Bar(ButtonColour colour) =>
        (canvas, area, picture) =>
        {
            float corner = area.Height / 2;
            canvas.Box(area, corner, Palette.Groove, Palette.LowGroove);
            canvas.Rim(area, corner, 3, Palette.Shade.Fade(.6f), Palette.Night.Fade(.5f));
            // The groove shows around the fill by 13% of the height, at least 4: a bar 40 high
            // leaves 5.2. `BattleFaces.Fill` calculates the same inset to lie exactly on such a
            // bar, so change both together.
            var inside = area.Shrink(MathF.Max(4, area.Height * .13f));
            canvas.BarFill(inside, picture.Filled, colour);
        };

    /// <summary>A bar on light panels.</summary>
    public static Painter LightBar(ButtonColour colour) =>
        (canvas, area, picture) =>
        {
            float corner = area.Height / 2;
            var edge = Palette.WellEdge;
            canvas.Box(area, corner, edge, Palette.LowWell);
            canvas.Rim(area, corner, 3, edge.Darker(.15f), edge.Fade(.3f));
            canvas.BarFill(area.Shrink(5), picture.Filled, colour);
        };

    /// <summary>A ring that closes clockwise from the top.</summary>
    public static Painter Ring(float thickness, Colour from, Colour to) =>
        (canvas, area, picture) =>
        {
            // Measured to the middle of the stroke, so that its outer edge touches the area: at
            // 100 by 100 and a thickness of 20 the radius is 40 and the track reaches from 30 to
            // 50.
            float radius = (MathF.Min(area.Width, area.Height) - thickness) / 2;
            var track = new Bow(area.Centre, radius, thickness, 0, 1);
            canvas.Arc(track, Palette.Groove, Palette.Groove);
            if (picture.Filled <= 0)
                return;
            // Stays just short of a full turn, even for a picture that is more than full. The
            // stroke is 8 thinner than its track, so the thickness must be above 8.
            float sweep = MathF.Min(picture.Filled, .9999f);
            canvas.Arc(track with { Thickness = thickness - 8, Sweep = sweep }, from, to);
        };

    // ---- cards ----

    public static readonly Painter Card = (canvas, area, _) =>
        PaintCard(canvas, area, Palette.Paper, Palette.Well, Palette.PaperLip);

    public static readonly Painter LockedCard = (canvas, area, _) =>
        PaintCard(canvas, area, Palette.LowWell, Palette.WellEdge, Palette.WellEdge.Darker(.25f));

    public static readonly Painter WornCard = (canvas, area, _) =>
        PaintCard(
            canvas,
            area,
            ButtonColour.Green.Top.Lighter(.62f),
            ButtonColour.Green.Top.Lighter(.2f),
            ButtonColour.Green.Bottom
        );

    /// <summary>
    /// The kinds of card differ only in the colours given here. The lip has to come before the
    /// face, which covers all of it but the lower edge.
    /// </summary>
    static void PaintCard(Canvas canvas, Rect area, Colour top, Colour bottom, Colour lip)
    {
        canvas.Shadow(area.Lower(12), CardCorner, 20, Palette.Shade.Fade(.25f));
        canvas.Lip(area, CardCorner, 8, lip);
        canvas.Box(area, CardCorner, top, bottom);
        canvas.Rim(area, CardCorner, 4, Colour.White, Colour.White.Fade(.35f));
    }

    /// <summary>The gold frame around a chosen card; it lies below the card and is as large.</summary>
    public static readonly Painter Chosen = (canvas, area, _) =>
    {
        // The card covers the middle, so what is seen is what grows past it: a gold edge 10 wide,
        // its lip 6 lower and the glow.
        canvas.Shadow(area.Grow(16), CardCorner + 16, 44, Palette.Gold.Fade(.9f));
        canvas.Box(area.Grow(10).Lower(6), CardCorner + 10, ButtonColour.Orange.Bottom);
        canvas.Box(area.Grow(10), CardCorner + 10, Palette.PaleGold, Palette.Gold);
    };

    /// <summary>A wide card in a list.</summary>
    public static readonly Painter ListCard = (canvas, area, _) =>
        PaintListCard(canvas, area, Palette.LowPaper, Palette.PaperLip, Palette.Well);

    /// <summary>A card in a list that waits to be collected.</summary>
    public static readonly Painter WaitingCard = (canvas, area, _) =>
    {
        // Comes first because it would otherwise cover the card.
        canvas.Shadow(area.Grow(8), CardCorner + 8, 28, Palette.Gold);
        PaintListCard(canvas, area, Palette.PaleGold, ButtonColour.Orange.Bottom, Palette.Gold);
    };

    public static readonly Painter FinishedCard = (canvas, area, _) =>
        canvas.Box(area, CardCorner, Palette.Well.Fade(.7f));

    static void PaintListCard(Canvas canvas, Rect area, Colour bottom, Colour lip, Colour edge)
    {
        canvas.Shadow(area.Lower(10), CardCorner, 16, Palette.Shade.Fade(.25f));
        canvas.Lip(area, CardCorner, 6, lip);
        canvas.Box(area, CardCorner, Palette.Paper, bottom);
        canvas.Rim(area, CardCorner, 4, edge);
    }

    // ---- tabs ----

    /// <summary>The open tab is light and a little higher than the others.</summary>
    public static readonly Painter OpenTab = (canvas, area, _) =>
        canvas.Box(area.Grow(0, 2), 40, 0, Palette.Paper, Palette.Paper);

    public static readonly Painter ClosedTab = (canvas, area, _) =>
    {
        var frame = ButtonColour.Frame;
        var body = area.BottomPart(area.Height - 16);
        canvas.Box(body, 40, 0, frame.Bottom, frame.Lip);
        // The rim is made 48 taller and then lowered by 24, so its top stays on the top of the
        // body while its bottom falls 48 below. The clip cuts that off, which leaves a line along
        // the top and the sides only.
        using var cut = canvas.Clipped(body);
        canvas.Rim(body.Grow(0, 24).Lower(24), 40, 4, frame.Top.Fade(.7f), frame.Top.Fade(0));
    };

    // ---- light ----

    /// <summary>
    /// A dark window in a light panel, in which a model of the game stands in its own light.
    /// </summary>
    public static Painter Showcase(Colour light) =>
        (canvas, area, _) =>
        {
            const float Corner = 52;
            canvas.Box(area, Corner, Palette.LowNight, Palette.Night);
            float turn = Clock.RealNow * .06f;
            canvas.Beams(area, Corner, area.Width * .6f, 12, turn, light.Fade(.35f));
            canvas.Glow(area.Centre, area.Width * .46f, area.Height * .48f, light.Fade(.55f), true);
            canvas.Rim(area, Corner, 6, Palette.Groove, ButtonColour.Frame.Top);
        };
}

namespace Ashbrand.Content.Interface;

/// <summary>What only battles and leagues show, to be given to a `Picture` as its image.</summary>
public static class BattleFaces
{
    const float WindowCorner = 28;

    /// <summary>Made-up lands: a field, a band and a round or square mark.</summary>
    static readonly Colour[] lands =
    [
        ButtonColour.Purple.Bottom,
        Palette.Sky,
        ButtonColour.Pink.Top,
        Palette.Gold,
        ButtonColour.Green.Bottom,
        ButtonColour.Orange.Bottom,
    ];

    public static Painter Flag(int land) =>
        (canvas, area, _) =>
        {
            var field = lands[land % lands.Length];
            var band = lands[(land * 2 + 1) % lands.Length];
            if (band == field)
                band = Colour.White;
            canvas.Box(area.Grow(6).Lower(3), 14, Palette.LowNight);
            canvas.Box(area.Grow(6), 14, Colour.White);
            canvas.Box(area, 8, field);
            if (land % 2 == 0)
                canvas.Box(Rect.Around(area.Centre, area.Width, area.Height * .36f), 0, band);
            else
                canvas.Box(area.LeftPart(area.Width * .4f), 0, band);
            float mark = area.Height * .44f;
            canvas.Box(
                Rect.Around(area.Centre, mark, mark),
                land % 3 == 0 ? mark / 2 : 4,
                Colour.White
            );
        };

    /// <summary>
    /// Only the fill of a bar, to lie on another one: what was lost a moment ago shows below it.
    /// </summary>
    public static Painter Fill(ButtonColour colour) =>
        (canvas, area, picture) =>
            canvas.BarFill(area.Shrink(MathF.Max(4, area.Height * .13f)), picture.Filled, colour);

    /// <summary>The pale fill that follows a loss.</summary>
    public static readonly ButtonColour Lost = new(
        Palette.PaleGold,
        Palette.Gold.Lighter(.5f),
        Palette.Gold,
        Palette.Ink
    );

    /// <summary>One fight of a league: won, next or to come.</summary>
    public static readonly Painter WonDot = (canvas, area, _) =>
        Dot(canvas, area, Palette.Gold, Colour.White);

    public static readonly Painter NextDot = (canvas, area, _) =>
        Dot(canvas, area.Grow(6), Colour.White, ButtonColour.Orange.Bottom);

    public static readonly Painter LaterDot = (canvas, area, _) =>
        Dot(canvas, area, ButtonColour.Frame.Bottom, Colour.White);

    static void Dot(Canvas canvas, Rect area, Colour colour, Colour ring)
    {
        canvas.Box(area, area.Height / 2, ring);
        canvas.Box(area.Shrink(7), area.Height / 2, colour);
    }

    // ---- the machine that rolls the next boss ----

    /// <summary>Gold, with lamps that take turns.</summary>
    public static readonly Painter Cabinet = (canvas, area, _) =>
    {
        var gold = ButtonColour.Orange;
        canvas.Shadow(area.Lower(22), 72, 40, Palette.Shade.Fade(.5f));
        canvas.Lip(area, 72, 14, gold.Lip);
        canvas.Box(area, 72, gold.Top.Lighter(.25f), Palette.Gold.Darker(.04f));
        canvas.Box(area.Shrink(26), 52, ButtonColour.Frame.Bottom, ButtonColour.Purple.Lip);
        int lamps = (int)(area.Width / 66);
        for (int lamp = 0; lamp < lamps; lamp++)
        {
            bool isLit = (lamp + (int)(Clock.RealNow * 6)) % 2 == 0;
            var colour = isLit ? Colour.White : Palette.Gold;
            float x = area.Centre.X + (lamp - (lamps - 1) / 2f) * 64;
            canvas.Disc(new Vector2(x, area.Top - 13), 10, colour, colour);
            canvas.Disc(new Vector2(x, area.Bottom + 13), 10, colour, colour);
        }
    };

    /// <summary>The window behind the ore of one reel, in the colour of whose it is.</summary>
    public static Painter ReelWindow(ButtonColour colour) =>
        (canvas, area, _) =>
        {
            canvas.Box(area.Grow(8), WindowCorner + 8, Palette.LowNight);
            canvas.Box(area, WindowCorner, colour.Top.Lighter(.82f), colour.Top.Lighter(.45f));
        };

    /// <summary>Above the ore: darker towards both ends, so that the reel looks round.</summary>
    public static readonly Painter ReelShade = (canvas, area, _) =>
    {
        var dark = Palette.Shade.Fade(.42f);
        var none = Palette.Shade.Fade(0);
        float height = area.Height * .3f;
        canvas.Box(area.TopPart(height), WindowCorner, 0, dark, none);
        canvas.Box(area.BottomPart(height), 0, WindowCorner, none, dark);
    };
}

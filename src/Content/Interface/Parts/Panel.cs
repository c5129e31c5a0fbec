namespace Ashbrand.Content.Interface;

/// <summary>A light paper in a violet frame.</summary>
public sealed class Panel : Component
{
    public const float FrameWidth = 18;
    const float Corner = 76;

    /// <summary>What the panel shows stands here.</summary>
    public Entity? Paper;
    public Label? Title;
    public Button? Close;

    /// <summary>Its canvas, when it has one of its own.</summary>
    public Entity? Screen;

    /// <summary>How much of the frame lies above the paper; 0 for a plain frame.</summary>
    public float Header;

    public static readonly Painter Painted = (canvas, area, picture) =>
    {
        float header = picture.Get<Panel>()?.Header ?? 0;
        PaintFrame(canvas, area);
        var inside = area.Shrink(FrameWidth);
        if (header <= 0)
        {
            canvas.Box(inside, Corner - FrameWidth, Palette.Paper, Palette.LowPaper);
            return;
        }
        PaintHeader(canvas, area, header);
        var paper = inside.BottomPart(area.Height - header - FrameWidth);
        // Tabs grow out of it, so it gets nearly square above.
        float upper = header > Parts.HeaderHeight ? 16 : Corner - FrameWidth;
        canvas.Box(paper, upper, Corner - FrameWidth, Palette.Paper, Palette.LowPaper);
    };

    static void PaintFrame(Canvas canvas, Rect area)
    {
        var frame = ButtonColour.Frame;
        canvas.Shadow(area.Lower(32).Grow(8), Corner, 92, Palette.Shade.Fade(.6f));
        canvas.Lip(area, Corner, 16, frame.Lip);
        canvas.Rim(area, Corner, FrameWidth + 2, frame.Top, frame.Bottom);
        canvas.Rim(area, Corner, 5, frame.Top.Lighter(.5f), frame.Bottom);
    }

    static void PaintHeader(Canvas canvas, Rect area, float height)
    {
        var header = area.TopPart(height + Corner).Shrink(4);
        // The colour of the frame at that height, so that the header runs into it without a step.
        var frame = ButtonColour.Frame;
        float depth = (area.Top - header.Bottom) / area.Height;
        canvas.Box(header, Corner, 0, frame.Top, Colour.Mix(frame.Top, frame.Bottom, depth));
        canvas.Diamonds(header, Corner, 60, Colour.White.Fade(.13f), Colour.White.Fade(.04f));
    }
}

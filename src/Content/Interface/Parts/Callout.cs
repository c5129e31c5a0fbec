namespace Ashbrand.Content.Interface;

/// <summary>
/// Says what an ore gave to a weapon: a paper with the ore, the name of the part and the level, and a
/// line from it to that part.
/// </summary>
public sealed class Callout : Component
{
    public ButtonColour Colour = ButtonColour.Blue;
    public Picture? Ore;
    public Label? Level;

    /// <summary>Where the part is, counted from the middle of the paper.</summary>
    public Vector2 Part;

    public static readonly Painter Painted = (canvas, area, picture) =>
    {
        if (picture.Get<Callout>() is not { } callout)
            return;
        var edge = callout.Colour.Bottom;
        var part = area.Centre + callout.Part;
        canvas.Line(area.Centre, part, 6, Engine.Colour.White.Fade(.75f));
        canvas.Disc(part, 13, edge, edge);
        canvas.Disc(part, 7, Engine.Colour.White, Engine.Colour.White);
        canvas.Shadow(area.Lower(8), 42, 22, Palette.Shade.Fade(.55f));
        canvas.Box(area, 42, edge);
        canvas.Box(area.Shrink(6), 36, Palette.Paper, Palette.LowPaper);
    };

    public void Show(int level)
    {
        Ore!.Image = Icons.Ore(level);
        Level!.Text = Numbers.Text(level);
    }
}

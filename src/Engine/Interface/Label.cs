namespace Ashbrand.Engine;

/// Plain text, several lines, no markup. It gets smaller when it needs more than its area.
public sealed class Label : Element
{
    public string Text = "";

    /// Height of a letter; see `FittedSize`.
    public float Size = 40;
    public Align Align = Align.Centre;
    public Colour Colour = Colour.White;

    /// At the feet of the letters; without it they have one colour.
    public Colour? Foot;

    /// A dark edge makes letters readable on every ground; clear means none.
    public Colour Edge = Colour.Clear;

    /// Shares of the size.
    public float EdgeWidth = .085f;
    public float EdgeDrop = .05f;
    public float Weight = .012f;
    public float Spacing;

    /// Whether a long line may go on below.
    public bool Wraps = true;

    readonly TextLayout layout = new();

    /// The size that its area leaves it.
    public float FittedSize
    {
        get
        {
            LayOut(Get<Area>()?.Extent ?? default);
            return layout.Size;
        }
    }

    /// Width of the longest line at that size.
    public float ShownWidth
    {
        get
        {
            LayOut(Get<Area>()?.Extent ?? default);
            float width = 0;
            foreach (var line in layout.LineList)
                width = MathF.Max(width, line.Width);
            return width;
        }
    }

    public int LineCount
    {
        get
        {
            LayOut(Get<Area>()?.Extent ?? default);
            return layout.Lines.Count;
        }
    }

    /// How wide the text would be at its own size.
    public float Width => Interface.Font.Measure(Text, Size, Spacing);

    void LayOut(Vector2 room) => layout.Fit(Text, Size, Spacing, room, Wraps);

    internal void Draw(Canvas canvas, Rect area)
    {
        if (Text.Length == 0)
            return;
        LayOut(area.Size);
        var look = new Lettering(layout.Size, Colour, Foot ?? Colour)
        {
            Edge = Edge with { A = Edge.A * Colour.A },
            EdgeWidth = Edge.A > 0 ? EdgeWidth : 0,
            Drop = EdgeDrop,
            Weight = Weight,
            Spacing = Spacing,
        };
        canvas.Write(Text, layout, area, look, Align);
    }
}

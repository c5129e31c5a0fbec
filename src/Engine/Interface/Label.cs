namespace Ashbrand.Engine;

/// <summary>Plain text, several lines, no markup. It gets smaller when it needs more than its area.</summary>
public sealed class Label : Element
{
    public string Text = "";

    /// <summary>Height of a letter; see `FittedSize`.</summary>
    public float Size = 40;
    public Align Align = Align.Centre;
    public Colour Colour = Colour.White;

    /// <summary>At the feet of the letters; without it they have one colour.</summary>
    public Colour? Foot;

    /// <summary>A dark edge makes letters readable on every ground; clear means none.</summary>
    public Colour Edge = Colour.Clear;

    /// <summary>Shares of the size.</summary>
    public float EdgeWidth = .085f;
    public float EdgeDrop = .05f;
    public float Weight = .012f;
    public float Spacing;

    /// <summary>Whether a long line may go on below.</summary>
    public bool Wraps = true;

    public MoneySign Money;

    /// <summary>However it is written, it is drawn in capitals.</summary>
    public bool Capitals;

    readonly TextLayout layout = new();
    DrawnText drawn;

    string Drawn => drawn.Of(Text, Money, Capitals);

    /// <summary>The size that its area leaves it.</summary>
    public float FittedSize
    {
        get
        {
            LayOut(Get<Area>()?.Extent ?? default);
            return layout.Size;
        }
    }

    /// <summary>Width of the longest line at that size.</summary>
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

    void LayOut(Vector2 room) => layout.Fit(Drawn, Size, Spacing, room, Wraps);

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
        canvas.Write(Drawn, layout, area, look, Align);
    }
}

namespace Ashbrand.Engine;

/// <summary>
/// How a text looks. Widths are shares of the letter size, so that a text keeps its look at any
/// size.
/// </summary>
public readonly record struct Lettering(float Size, Colour Top, Colour Bottom)
{
    public Lettering(float size, Colour colour)
        : this(size, colour, colour) { }

    public Colour Edge { get; init; }
    public float EdgeWidth { get; init; }

    /// <summary>How far the edge reaches below the letters.</summary>
    public float Drop { get; init; }
    public float Weight { get; init; } = .012f;
    public float Spacing { get; init; }
}

namespace Ashbrand.Desktop.Drawing;

/// <summary>How much work goes into a picture.</summary>
sealed record Quality(int Samples, bool Bloom, bool Shadows, bool CoarseMeshes, float Scale)
{
    public static readonly Quality Full = new(4, true, true, false, 1);

    /// <summary>With one sample a pixel, a filter smooths the edges.</summary>
    public bool SmoothEdges { get; init; }

    /// <summary>From the best to the cheapest.</summary>
    public static readonly Quality[] Steps =
    [
        Full,
        new(1, true, true, false, 1) { SmoothEdges = true },
        new(1, false, true, false, 1),
        new(1, false, false, true, 1),
        new(1, false, false, true, .6f),
    ];
}

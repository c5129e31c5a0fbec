namespace Ashbrand.Desktop.Drawing;

/// <summary>How much work goes into a picture.</summary>
sealed record Quality(
    int Samples = 1,
    bool Bloom = false,
    bool Shadows = false,
    bool CoarseMeshes = false,
    float Scale = 1
)
{
    public static readonly Quality Full = new(Samples: 4, Bloom: true, Shadows: true);

    /// <summary>With one sample a pixel, a filter smooths the edges.</summary>
    public bool SmoothEdges { get; init; }

    /// <summary>From the best to the cheapest.</summary>
    public static readonly Quality[] Steps =
    [
        Full,
        new(Bloom: true, Shadows: true) { SmoothEdges = true },
        new(Shadows: true),
        new(CoarseMeshes: true),
        new(CoarseMeshes: true, Scale: .6f),
    ];
}

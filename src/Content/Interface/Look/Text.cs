namespace Ashbrand.Content.Interface;

/// <summary>How painted texts look; the labels of `Kit` look the same.</summary>
public static class Text
{
    /// <summary>White letters with a dark edge: readable on every ground.</summary>
    public static Lettering Bold(float size, Colour edge) =>
        new(size, Colour.White)
        {
            Edge = edge,
            EdgeWidth = .085f,
            Drop = .05f,
            Weight = .016f,
        };
}

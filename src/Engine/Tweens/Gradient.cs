namespace Ashbrand.Engine;

/// <summary>A colour for every share from 0 to 1.</summary>
public sealed class Gradient
{
    /// <summary>In order of their shares.</summary>
    public List<(float Share, Colour Colour)> Keys = [];

    public static Gradient Of(params ReadOnlySpan<(float Share, Colour Colour)> keys) =>
        new() { Keys = [.. keys] };

    /// <summary>Held at both ends.</summary>
    public Colour At(float share)
    {
        if (Keys.Count == 0)
            return Colour.White;
        int next = 0;
        while (next < Keys.Count && Keys[next].Share <= share)
            next++;
        if (next == 0)
            return Keys[0].Colour;
        if (next == Keys.Count)
            return Keys[^1].Colour;
        var (a, b) = (Keys[next - 1], Keys[next]);
        return Mix.Of(a.Colour, b.Colour, (share - a.Share) / (b.Share - a.Share));
    }
}

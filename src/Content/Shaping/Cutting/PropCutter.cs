namespace Ashbrand.Content.Shaping;

/// <summary>
/// Cuts models apart and fills the cut faces with what belongs inside. A cut takes about 40 ms.
/// </summary>
public static class PropCutter
{
    /// <summary>
    /// All pieces that cuts leave, one after the other through everything; they keep the place of the model.
    /// `inside` is what its main colour shows; all other parts show a paler tone of their surface.
    /// </summary>
    public static List<MeshBuilder> Cut(
        MeshBuilder model,
        ReadOnlySpan<Plane> planes,
        Inside? inside = null
    )
    {
        var insideOf = InsidesOf(model, inside);
        List<MeshBuilder> pieces = [model];
        foreach (var plane in planes)
        {
            var halves = new List<MeshBuilder>();
            foreach (var piece in pieces)
            {
                var (above, below) = Cut(piece, plane, insideOf);
                halves.AddRange([above, below]);
            }
            pieces = halves.FindAll(piece => piece.Triangles.Count > 0);
        }
        return pieces;
    }

    static (MeshBuilder Above, MeshBuilder Below) Cut(
        MeshBuilder model,
        Plane plane,
        Func<uint, Inside> insideOf
    )
    {
        var (above, below) = model.Slice(plane);
        new CrossSection(model, plane, insideOf).AddCaps(above, below);
        return (above, below);
    }

    static Func<uint, Inside> InsidesOf(MeshBuilder model, Inside? inside)
    {
        if (inside is { IsEverywhere: true })
            return _ => inside;
        var known = new Dictionary<uint, Inside>();
        if (inside != null)
            known[CrossSection.MainColour(model.Triangles)] = inside;
        return colour =>
        {
            if (!known.TryGetValue(colour, out var own))
                known[colour] = own = Paler(colour);
            return own;
        };
    }

    static Inside Paler(uint colour)
    {
        int red = (int)(colour & 255);
        int green = (int)(colour >> 8 & 255);
        int blue = (int)(colour >> 16 & 255);
        int surface = red << 16 | green << 8 | blue;
        return new Inside(Tint.Lighter(surface, .55f), (.03f, surface));
    }
}

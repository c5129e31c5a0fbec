namespace Ashbrand.Content.Shaping;

/// <summary>Writes the same flat face into both halves of a cut prop, once from each side.</summary>
public sealed class CutFace(MeshBuilder above, MeshBuilder below, Vector3 normal)
{
    /// <summary>
    /// Each layer stands out this far over the one below. Even the lowest covers the walls that end
    /// in the cut.
    /// </summary>
    const float LayerStep = .0008f;

    /// <summary>Flesh stays bright on the side away from the sun.</summary>
    const float FillLight = .6f;

    uint colour;
    uint material;
    int height;

    public void Fill(int rgb, float gloss, int layer)
    {
        colour = Tint.Of(rgb);
        material = Surface.Pack(gloss, fill: FillLight);
        height = layer;
    }

    public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    void Triangle(Vector3 a, Vector3 b, Vector3 c)
    {
        var cross = Vector3.Cross(b - a, c - a);
        // Turned round, so that a strip without width, whose corners are no numbers, is left out too.
        if (!(cross.LengthSquared() >= 1e-13f))
            return;
        if (Vector3.Dot(cross, normal) < 0)
            (b, c) = (c, b);
        var lift = normal * (height * LayerStep);
        Add(below, a + lift, b + lift, c + lift, normal);
        Add(above, a - lift, c - lift, b - lift, -normal);
    }

    void Add(MeshBuilder half, Vector3 a, Vector3 b, Vector3 c, Vector3 facing)
    {
        half.Triangles.Add(
            new Triangle
            {
                A = a,
                B = b,
                C = c,
                NormalA = facing,
                NormalB = facing,
                NormalC = facing,
                ColourA = colour,
                ColourB = colour,
                ColourC = colour,
                Finish = material,
                Group = int.MaxValue,
                Slot = 1,
            }
        );
    }
}

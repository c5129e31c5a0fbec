using System.Runtime.InteropServices;

namespace Ashbrand.Content.Shaping;

/// <summary>Colours a part of a mesh by its height.</summary>
public static class RisingColours
{
    const uint White = 0xFFFFFFFF;

    /// <summary>Marks an edge that catches the light: it takes the gradient too, but paler.</summary>
    public const uint Edge = 0xFFFEFEFE;

    /// <summary>The same for stones with many small faces.</summary>
    public const uint FaintEdge = 0xFFFDFDFD;

    /// <summary>
    /// What `add` puts into the mesh in white goes from one colour at its lowest point to another
    /// at its highest. Whatever has a colour of its own keeps it.
    /// </summary>
    public static MeshBuilder Rising(
        this MeshBuilder mesh,
        int low,
        int high,
        Action<MeshBuilder> add
    )
    {
        int first = mesh.Triangles.Count;
        add(mesh);
        var added = CollectionsMarshal.AsSpan(mesh.Triangles)[first..];
        var (bottom, top) = Reach(added);

        void Paint(ref uint colour, Vector3 point)
        {
            if (!IsOpen(colour))
                return;
            int tone = Tint.Mix(low, high, (point.Y - bottom) / (top - bottom));
            float paler =
                colour == Edge ? .5f
                : colour == FaintEdge ? .22f
                : 0;
            colour = Tint.Of(Tint.Lighter(tone, paler));
        }

        foreach (ref var triangle in added)
        {
            Paint(ref triangle.ColourA, triangle.A);
            Paint(ref triangle.ColourB, triangle.B);
            Paint(ref triangle.ColourC, triangle.C);
        }

        return mesh;
    }

    static bool IsOpen(uint colour) => colour is White or Edge or FaintEdge;

    static (float Bottom, float Top) Reach(Span<Triangle> triangles)
    {
        float bottom = float.MaxValue;
        float top = float.MinValue;
        foreach (ref var triangle in triangles)
        {
            if (!IsOpen(triangle.ColourA))
                continue;
            bottom = MathF.Min(
                bottom,
                MathF.Min(triangle.A.Y, MathF.Min(triangle.B.Y, triangle.C.Y))
            );
            top = MathF.Max(top, MathF.Max(triangle.A.Y, MathF.Max(triangle.B.Y, triangle.C.Y)));
        }

        return (bottom, top);
    }
}

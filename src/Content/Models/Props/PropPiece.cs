using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// A part of something that was cut. Its mesh lies around its own middle, so that it tumbles well;
/// `Centre` is where that middle was in the whole, in the game's world.
/// </summary>
public sealed record PropPiece(Mesh Mesh, Vector3 Centre)
{
    /// <summary>In cubic metres; about right where its surface has holes.</summary>
    public float Volume
    {
        get
        {
            var (corners, indices) = (Mesh.Finest.Vertices, Mesh.Finest.Indices);
            float sum = 0;
            for (int i = 0; i < indices.Length; i += 3)
            {
                var a = corners[indices[i]].Position;
                var b = corners[indices[i + 1]].Position;
                var c = corners[indices[i + 2]].Position;
                sum += Vector3.Dot(a, Vector3.Cross(b, c)) / 6;
            }
            return MathF.Abs(sum);
        }
    }

    public static PropPiece Of(MeshBuilder piece) => Of(piece, []);

    /// <summary>With the dented piece as blend shape 0.</summary>
    public static PropPiece Of(MeshBuilder piece, MeshBuilder dented) =>
        Of(piece, [("damage", dented)]);

    static PropPiece Of(MeshBuilder piece, (string, MeshBuilder Shape)[] blends)
    {
        var (low, high) = piece.Bounds();
        var centre = (low + high) / 2;
        Vector3 ToMiddle(Vector3 point) => point - centre;
        foreach (var (_, shape) in blends)
            shape.Warp(ToMiddle);
        var mesh = piece.Warp(ToMiddle).ToMesh("piece", blends: blends);
        return new PropPiece(mesh, centre.InGame());
    }
}

using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>What runs out of cut things: a white splat that lies flat and takes a tint.</summary>
public static class PuddleModel
{
    const float Radius = .78f;
    const float Thickness = .035f;

    /// <summary>Of its size while nothing has run out yet: the target hides it.</summary>
    const float Start = .45f;

    public static MeshBuilder Splat()
    {
        const int Corners = 72;
        var outline = new List<Vector2>();
        for (int i = 0; i < Corners; i++)
        {
            float turn = MathF.Tau * i / Corners;
            float lobes = .13f * MathF.Sin(5 * turn) + .09f * MathF.Sin(3 * turn + 1.3f);
            outline.Add(Radius * (1 + lobes) * new Vector2(MathF.Cos(turn), MathF.Sin(turn)));
        }
        return Flat(outline);
    }

    public static MeshBuilder Drop() => Flat(Outlines.Polygon(20, .15f));

    static MeshBuilder Flat(List<Vector2> outline) =>
        new MeshBuilder { Finish = Surface.Pack(.95f, fill: .3f) }
            .At(Matrix4x4.CreateRotationX(-MathF.PI / 2))
            .Extrude(outline, Thickness, Thickness / 2, 3);

    /// <summary>The splat before anything has run out.</summary>
    public static Vector3 Shrink(Vector3 point) => point * new Vector3(Start, 1, Start);
}

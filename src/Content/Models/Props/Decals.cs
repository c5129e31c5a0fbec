using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>Lays flat marks onto a body that was turned on the lathe.</summary>
public sealed class Decals(MeshBuilder mesh, Func<float, float> radiusAt)
{
    public Decals(MeshBuilder mesh, float radius)
        : this(mesh, _ => radius) { }

    public Decals(MeshBuilder mesh, ProfilePoint[] profile)
        : this(mesh, height => RadiusAt(profile, height)) { }

    public static float RadiusAt(ProfilePoint[] profile, float height)
    {
        for (int i = 0; i < profile.Length - 1; i++)
        {
            var (low, high) = (profile[i], profile[i + 1]);
            if (height < low.Height || height > high.Height || high.Height <= low.Height)
                continue;
            float share = (height - low.Height) / (high.Height - low.Height);
            return low.Radius + (high.Radius - low.Radius) * share;
        }
        return profile[^1].Radius;
    }

    /// <summary>
    /// `across` and `height` are the middle of the outline, measured on the surface from the front.
    /// Marks that lie on others need more `lift`; `turn` is in radians.
    /// </summary>
    public void Add(
        IList<Vector2> outline,
        float across,
        float height,
        int colour,
        float lift,
        float turn = 0
    )
    {
        mesh.NewGroup();
        mesh.Paint(colour, .3f);
        Vector3 OnSurface(Vector2 point)
        {
            float y = height + point.Y;
            float radius = radiusAt(y) + lift;
            float angle = (across + point.X) / MathF.Max(.05f, radiusAt(height)) + turn;
            return new(radius * MathF.Sin(angle), y, radius * MathF.Cos(angle));
        }

        // An inner ring lets large marks follow the curve.
        for (int i = 0; i < outline.Count; i++)
        {
            var here = outline[i];
            var next = outline[(i + 1) % outline.Count];
            var innerHere = OnSurface(here * .5f);
            var innerNext = OnSurface(next * .5f);
            mesh.AddTriangle(OnSurface(default), innerHere, innerNext, mesh.Colour);
            mesh.AddQuad(innerHere, OnSurface(here), OnSurface(next), innerNext, mesh.Colour);
        }
    }
}

/*
 * Each method answers with a number for one point, so shapes are built by nesting calls: the
 * results of `Limb`, `HalfBox` or `Egg` go into `Join` or `Carve`. `FieldSurface` looks for
 * changes of sign between sampled points and then moves by the value itself, so both sign and size
 * matter. Nothing is stored between calls.
 */
namespace Ashbrand.Content.Shaping;

/// <summary>Parts of distance fields for `MeshBuilder.Field`: negative inside, positive outside.</summary>
public static class Field
{
    /// <summary>Melts two bodies into each other over a distance of `softness`.</summary>
    public static float Join(float first, float second, float softness)
    {
        // 1 where both distances are equal, 0 once they differ by `softness` or more; `softness`
        // divides, so it must be above 0.
        float near = MathF.Max(softness - MathF.Abs(first - second), 0) / softness;
        return MathF.Min(first, second) - near * near * softness * .25f;
    }

    /// <summary>
    /// Inside only where the point is in `body` and not in `hole`.
    /// </summary>
    public static float Carve(float body, float hole) => MathF.Max(body, -hole);

    /// <summary>
    /// Measures to the nearest point of the axis, whose radius is blended between the ends. The
    /// clamp rounds off both ends; `from` and `to` must differ, or the share is 0 / 0.
    /// </summary>
    public static float Limb(
        Vector3 point,
        Vector3 from,
        Vector3 to,
        float fromRadius,
        float toRadius
    )
    {
        var along = to - from;
        float share = Vector3.Dot(point - from, along) / Vector3.Dot(along, along);
        share = Math.Clamp(share, 0, 1);
        float radius = fromRadius + (toRadius - fromRadius) * share;
        return (point - from - along * share).Length() - radius;
    }

    /// <summary>`edge` is the radius of the rounded edges.</summary>
    public static float Box(Vector3 point, Vector3 centre, Vector3 size, float edge) =>
        HalfBox(point, centre, size / 2, edge);

    /// <summary>The same, given by its half size.</summary>
    public static float HalfBox(Vector3 point, Vector3 centre, Vector3 half, float edge)
    {
        // The box is shrunk by `edge` and the distance to it lessened by `edge` again. With a half
        // size of 1 and an edge of .2, the centre gives -.8 - .2 = -1.
        var outside = Vector3.Abs(point - centre) - half + new Vector3(edge);
        float inside = MathF.Min(MathF.Max(outside.X, MathF.Max(outside.Y, outside.Z)), 0);
        return Vector3.Max(outside, default).Length() + inside - edge;
    }

    public static float Egg(Vector3 point, Vector3 centre, Vector3 radii)
    {
        // Scaled so that the surface lies at length 1. Dividing by the slope turns that back into
        // a near distance: radii of 2 and a point 3 away give 1.5 * .5 / .75 = 1.
        var relative = (point - centre) / radii;
        float length = relative.Length();
        // At the centre the slope is 0 and cannot divide.
        if (length < .0001f)
            return -MathF.Min(radii.X, MathF.Min(radii.Y, radii.Z));
        float slope = (relative / radii).Length();
        return length * (length - 1) / slope;
    }
}

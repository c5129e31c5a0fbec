/*
 * Cuts six inward-facing planes out of a view-projection matrix and tests balls against them. A
 * ball passes when it reaches the inner side of every plane; a mesh is wrapped in one by
 * BallAround first. The answer errs towards seen: a ball near a corner may pass although it lies
 * outside.
 */
namespace Ashbrand.Engine;

/// <summary>What a camera or the sun can see: the space between six planes.</summary>
readonly struct Frustum
{
    readonly Plane left;
    readonly Plane right;
    readonly Plane bottom;
    readonly Plane top;
    readonly Plane near;
    readonly Plane far;

    public Frustum(in Matrix4x4 view)
    {
        // Points are row vectors, so each clip coordinate comes from a column; -w <= x then
        // becomes w + x >= 0.
        var x = new Vector4(view.M11, view.M21, view.M31, view.M41);
        var y = new Vector4(view.M12, view.M22, view.M32, view.M42);
        var z = new Vector4(view.M13, view.M23, view.M33, view.M43);
        var w = new Vector4(view.M14, view.M24, view.M34, view.M44);
        left = Of(w + x);
        right = Of(w - x);
        bottom = Of(w + y);
        top = Of(w - y);
        // Depth runs from 0 to w, so z alone gives this plane.
        near = Of(z);
        far = Of(w - z);
    }

    /// <summary>
    /// Unit normals make DotCoordinate a distance that compares with a radius.
    /// </summary>
    static Plane Of(Vector4 plane) => Plane.Normalize(new Plane(plane));

    public bool Holds(Vector3 centre, float radius) =>
        Plane.DotCoordinate(near, centre) > -radius
        && Plane.DotCoordinate(left, centre) > -radius
        && Plane.DotCoordinate(right, centre) > -radius
        && Plane.DotCoordinate(bottom, centre) > -radius
        && Plane.DotCoordinate(top, centre) > -radius
        && Plane.DotCoordinate(far, centre) > -radius;

    /// <summary>Whether any of it can be seen while the ball moves this far.</summary>
    public bool HoldsMoved(Vector3 centre, float radius, Vector3 way)
    {
        var end = centre + way;
        return Meets(near)
            && Meets(left)
            && Meets(right)
            && Meets(bottom)
            && Meets(top)
            && Meets(far);

        // Distance changes evenly along the way, so its greatest value lies at one end.
        bool Meets(in Plane side) =>
            MathF.Max(Plane.DotCoordinate(side, centre), Plane.DotCoordinate(side, end)) > -radius;
    }

    public bool Holds(Mesh mesh, in Matrix4x4 place)
    {
        var (centre, radius) = BallAround(mesh, place);
        return Holds(centre, radius);
    }

    public static (Vector3 Centre, float Radius) BallAround(Mesh mesh, in Matrix4x4 place)
    {
        var centre = Vector3.Transform((mesh.Min + mesh.Max) / 2, place);
        // The largest squared axis scale counts: scales 1, 3 and 2 give 9, so the radius triples.
        float stretch = MathF.Max(
            LengthSquared(place.M11, place.M12, place.M13),
            MathF.Max(
                LengthSquared(place.M21, place.M22, place.M23),
                LengthSquared(place.M31, place.M32, place.M33)
            )
        );
        return (centre, Vector3.Distance(mesh.Min, mesh.Max) / 2 * MathF.Sqrt(stretch));
    }

    static float LengthSquared(float x, float y, float z) => x * x + y * y + z * z;
}

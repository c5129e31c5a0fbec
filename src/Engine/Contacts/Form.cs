using System.Runtime.CompilerServices;
using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Ashbrand.Engine;

/// <summary>
/// A convex form around its own middle: a box or points, with a round skin on top. A ball is a skin
/// around nothing, a capsule one around a line.
/// </summary>
readonly struct Form(Vector3 half, float radius, Vector3[]? points = null) : ISupportMappable
{
    public readonly Vector3 Half = half;
    public readonly float Radius = radius;
    public readonly Vector3[]? Points = points;

    public static Form Ball(float radius) => new(default, radius);

    public static Form Box(Vector3 size) => new(Vector3.Abs(size) / 2, 0);

    /// <summary>The farthest point in a direction.</summary>
    public Vector3 Farthest(Vector3 direction)
    {
        var point =
            Points == null ? Vector3.CopySign(Half, direction) : FarthestOf(Points, direction);
        if (Radius <= 0)
            return point;
        float length = direction.Length();
        return length > 0 ? point + direction * (Radius / length) : point;
    }

    public static Vector3 FarthestOf(Vector3[] points, Vector3 direction)
    {
        var best = Vector3.Zero;
        float most = float.NegativeInfinity;
        foreach (var point in points)
        {
            float reach = Vector3.Dot(point, direction);
            if (reach <= most)
                continue;
            most = reach;
            best = point;
        }
        return best;
    }

    /// <summary>
    /// Half of its extent along the axes of the world; a hull is never farther from its middle.
    /// </summary>
    public Vector3 Extent(Quaternion rotation)
    {
        var right = Vector3.Abs(Vector3.Transform(Vector3.UnitX, rotation));
        var up = Vector3.Abs(Vector3.Transform(Vector3.UnitY, rotation));
        var forward = Vector3.Abs(Vector3.Transform(Vector3.UnitZ, rotation));
        return right * Half.X + up * Half.Y + forward * Half.Z + new Vector3(Radius);
    }

    void ISupportMappable.SupportMap(in JVector direction, out JVector result) =>
        result = Farthest(direction.Plain()).Jitter();

    void ISupportMappable.GetCenter(out JVector point) => point = default;
}

/// <summary>Between our numbers and those of the physics library.</summary>
static class JitterNumbers
{
    public static JVector Jitter(this Vector3 vector) => Unsafe.BitCast<Vector3, JVector>(vector);

    public static Vector3 Plain(this JVector vector) => Unsafe.BitCast<JVector, Vector3>(vector);

    public static JQuaternion Jitter(this Quaternion turn) =>
        Unsafe.BitCast<Quaternion, JQuaternion>(turn);

    public static Quaternion Plain(this JQuaternion turn) =>
        Unsafe.BitCast<JQuaternion, Quaternion>(turn);
}

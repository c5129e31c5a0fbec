/*
 * Adds round solids to the model as loops of quads. `Lathe` sweeps a profile around the axis, and
 * `Sphere` and `Cylinder` only prepare a profile for it; `Torus` and `Tube`, which `Capsule` uses,
 * hand a corner function to `AddGrid`. Each solid gets one group of its own, so light is smoothed
 * within it but not into its neighbours. Loops are closed by angle, not by index: the last side
 * works out a full turn afresh, and `MeshWelder` later matches corners by rounded position.
 */
namespace Ashbrand.Content.Shaping;

/// <summary>Round solids. They turn around +Y.</summary>
public sealed partial class MeshBuilder
{
    /// <summary>Turns a profile around the axis. `bend` scales the radius by angle and height.</summary>
    public MeshBuilder Lathe(
        ProfilePoint[] profile,
        int sides = 28,
        Func<float, float, float>? bend = null
    )
    {
        // Counts of 8 or less stay the same at every detail, so a six-sided prism keeps its shape;
        // 28 sides at detail .36 become 10.
        NewGroup();
        // Slightly fewer sides would miss the waves of a bent solid.
        if (sides > 8 && (bend == null || Detail < .7f))
            sides = Steps(sides, 7);
        if (Detail < .7f && profile.Length > 9)
            profile = Profile.Thin(profile);
        Vector3 Corner(ProfilePoint point, int side)
        {
            // Side 0 lies on +Z and the count runs towards +X. The last side ends at Tau, not 0,
            // so `bend` must return the same for both or the seam gapes.
            float angle = MathF.Tau * side / sides;
            float radius = point.Radius * (bend?.Invoke(angle, point.Height) ?? 1);
            return new(radius * MathF.Sin(angle), point.Height, radius * MathF.Cos(angle));
        }

        // An outer wall must run upwards in the profile, or its faces look inwards. Where a radius
        // is 0, one triangle of each quad has no area.
        for (int i = 0; i < profile.Length - 1; i++)
        {
            var (low, high) = (profile[i], profile[i + 1]);
            // The lower point paints the whole band, so the colour of the last point is not used.
            uint colour = low.Colour != 0 ? low.Colour : Colour;
            for (int side = 0; side < sides; side++)
                AddQuad(
                    Corner(low, side),
                    Corner(low, side + 1),
                    Corner(high, side + 1),
                    Corner(high, side),
                    colour
                );
        }
        return this;
    }

    /// <summary>`stretch` makes an egg of it.</summary>
    public MeshBuilder Sphere(float radius, int sides = 24, int rings = 14, float stretch = 1)
    {
        var profile = new ProfilePoint[rings + 1];
        for (int i = 0; i <= rings; i++)
        {
            float angle = -MathF.PI / 2 + MathF.PI * i / rings;
            // In floats the cosine of a quarter turn is not quite 0; an exact 0 puts all corners
            // of a pole on one spot.
            bool isPole = i == 0 || i == rings;
            profile[i] = new ProfilePoint(
                isPole ? 0 : radius * MathF.Cos(angle),
                radius * stretch * MathF.Sin(angle)
            );
        }
        return Lathe(profile, sides);
    }

    /// <summary>
    /// The profile starts and ends on the axis, which closes both ends with discs.
    /// </summary>
    public MeshBuilder Cylinder(
        float lowRadius,
        float highRadius,
        float low,
        float high,
        float edge = .03f,
        int sides = 24
    ) =>
        Lathe(
            Profile.Round(
                [new(0, low), new(lowRadius, low), new(highRadius, high), new(0, high)],
                edge
            ),
            sides
        );

    /// <summary>A ring, or a part of it: `arc` is in radians.</summary>
    public MeshBuilder Torus(
        float radius,
        float thickness,
        int sides = 28,
        int ringSides = 12,
        float arc = MathF.Tau
    )
    {
        NewGroup();
        // The sides are spread over `arc`, so half a ring has segments half as long. A partial
        // ring has open ends.
        sides = Steps(sides, 8);
        ringSides = Steps(ringSides, 5);
        Vector3 Corner(int along, int around)
        {
            float angle = arc * along / sides;
            float turn = MathF.Tau * around / ringSides;
            float reach = radius + thickness * MathF.Cos(turn);
            return new(
                reach * MathF.Cos(angle),
                thickness * MathF.Sin(turn),
                reach * MathF.Sin(angle)
            );
        }

        AddGrid(Corner, sides, ringSides);
        return this;
    }

    /// <summary>
    /// `corner` is also asked for the indices `along` and `around` themselves. Faces look outwards
    /// only if around, then along, then outwards form a right-handed set.
    /// </summary>
    void AddGrid(Func<int, int, Vector3> corner, int along, int around)
    {
        for (int i = 0; i < along; i++)
        for (int side = 0; side < around; side++)
            AddQuad(
                corner(i, side),
                corner(i, side + 1),
                corner(i + 1, side + 1),
                corner(i + 1, side),
                Colour
            );
    }

    readonly record struct TubeRing(Vector3 Centre, Vector3 Right, Vector3 Up, float Radius);

    /// <summary>A tube with round ends along the points; `radiusAlong` gets shares from 0 to 1.</summary>
    public MeshBuilder Tube(Vector3[] points, Func<float, float> radiusAlong, int sides = 12)
    {
        NewGroup();
        sides = Steps(sides, 5);
        var rings = TubeRings(points, radiusAlong);
        Vector3 Corner(int along, int around)
        {
            var ring = rings[along];
            float angle = MathF.Tau * around / sides;
            var outwards = ring.Right * MathF.Cos(angle) + ring.Up * MathF.Sin(angle);
            return ring.Centre + outwards * ring.Radius;
        }

        AddGrid(Corner, rings.Count - 1, sides);
        return this;
    }

    static List<TubeRing> TubeRings(Vector3[] points, Func<float, float> radiusAlong)
    {
        var rings = new List<TubeRing>();
        int last = points.Length - 1;
        Vector3 right = default;
        for (int i = 0; i <= last; i++)
        {
            // Inner points take the direction between their two neighbours, which must not
            // coincide, as a zero length has no direction. For the same reason a tube needs at
            // least two points.
            var along = Vector3.Normalize(
                points[Math.Min(last, i + 1)] - points[Math.Max(0, i - 1)]
            );
            // The first direction to the side is carried along, so that the tube does not twist.
            right =
                i == 0
                    ? Perpendicular(along)
                    : Vector3.Normalize(right - along * Vector3.Dot(right, along));
            var up = Vector3.Cross(along, right);
            var ring = new TubeRing(points[i], right, up, radiusAlong(i / (float)last));
            if (i == 0)
                rings.AddRange(RoundEnd(ring, -along));
            rings.Add(ring);
            // `RoundEnd` starts at the pole, so the far end is reversed to run from tube to pole.
            if (i == last)
                rings.AddRange(RoundEnd(ring, along).Reverse());
        }
        return rings;
    }

    /// <summary>Rings from the pole of the half ball at the end of a tube to the tube.</summary>
    static IEnumerable<TubeRing> RoundEnd(TubeRing end, Vector3 outwards)
    {
        int steps =
            Detail < .5f ? 1
            : Detail < .8f ? 2
            : 3;
        // Stops before the full quarter turn, since that ring is the tube's own. Three steps give
        // 0, .5 and .87 of the radius; one step gives a plain cone.
        for (int i = 0; i < steps; i++)
        {
            var (sine, cosine) = MathF.SinCos(MathF.PI / 2 * i / steps);
            var centre = end.Centre + outwards * end.Radius * cosine;
            yield return end with
            {
                Centre = centre,
                Radius = end.Radius * sine,
            };
        }
    }

    static Vector3 Perpendicular(Vector3 direction)
    {
        // A nearly upright direction is crossed with X instead, because its product with Y would
        // be close to zero.
        var other = MathF.Abs(direction.Y) < .9f ? Vector3.UnitY : Vector3.UnitX;
        return Vector3.Normalize(Vector3.Cross(other, direction));
    }

    /// <summary>
    /// The round ends reach beyond both points: radii .2 and .1 on points 1 apart give a length of
    /// 1.3.
    /// </summary>
    public MeshBuilder Capsule(
        Vector3 from,
        Vector3 to,
        float fromRadius,
        float toRadius,
        int sides = 10
    ) => Tube([from, to], share => fromRadius + (toRadius - fromRadius) * share, sides);
}

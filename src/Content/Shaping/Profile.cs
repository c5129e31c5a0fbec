/*
 * Prepares the outline that a lathe turns. `Round` replaces corners with small arcs from
 * `Outlines.Arc`, `Smooth` lays a curve through the points, and `Thin` leaves out points that add
 * little. Each returns a new array and leaves its input as it was. `Round` and `Thin` read
 * `MeshBuilder.Detail`, so the same points can give another outline at another detail.
 */
namespace Ashbrand.Content.Shaping;

/// <summary>
/// A point of the outline that a lathe turns: distance from the upright axis, and height.
/// Its colour paints the band above it; 0 keeps the colour of the builder.
/// </summary>
public record struct ProfilePoint(float Radius, float Height, uint Colour = 0)
{
    /// <summary>
    /// A literal such as 0xFF8800 is an int, so it comes here and goes through `Tint.Of`; a uint is
    /// stored as it is.
    /// </summary>
    public ProfilePoint(float radius, float height, int colour)
        : this(radius, height, Tint.Of(colour)) { }

    public readonly Vector2 Place => new(Radius, Height);
}

/// <summary>Makes outlines for `MeshBuilder.Lathe` out of a few points, listed from bottom to top.</summary>
public static class Profile
{
    /// <summary>Rounds the corners; `steps` more edges lie on each arc.</summary>
    public static ProfilePoint[] Round(ProfilePoint[] points, float radius, int steps = 2)
    {
        // One step leaves two points per corner, a plain bevel, which is enough for coarse models
        // and tiny radii.
        if (MeshBuilder.Detail < .5f || radius < .035f)
            steps = Math.Min(steps, 1);
        var rounded = new List<ProfilePoint>();
        uint colour = 0;
        for (int i = 0; i < points.Length; i++)
        {
            // A point without a colour takes the last one named below it, so colours from here on
            // are written out in full.
            if (points[i].Colour != 0)
                colour = points[i].Colour;
            bool isEnd = i == 0 || i == points.Length - 1;
            // The ends have one neighbour only, and `HasCorner` reads both; they must be sorted
            // out first.
            if (isEnd || !HasCorner(points, i))
                rounded.Add(points[i] with { Colour = colour });
            else
                AddArc(rounded, points, i, radius, steps, colour);
        }
        return rounded.ToArray();
    }

    static bool HasCorner(ProfilePoint[] points, int index)
    {
        var before = points[index - 1].Place - points[index].Place;
        var after = points[index + 1].Place - points[index].Place;
        // An edge without length has no direction to normalize.
        if (before.Length() < 1e-5f || after.Length() < 1e-5f)
            return false;
        // Both edges point away from the corner, so a straight run gives -1. Bends of less than
        // about 6 degrees do not count as corners.
        return Vector2.Dot(Vector2.Normalize(before), Vector2.Normalize(after)) >= -.995f;
    }

    static void AddArc(
        List<ProfilePoint> rounded,
        ProfilePoint[] points,
        int index,
        float radius,
        int steps,
        uint colour
    )
    {
        // Never empty here: the first point is an end and has been added already.
        uint colourBelow = rounded[^1].Colour;
        var (before, corner, after) = (points[index - 1], points[index], points[index + 1]);
        var arc = Outlines.Arc(before.Place, corner.Place, after.Place, radius, steps);
        for (int step = 0; step <= steps; step++)
        {
            // The change of colour falls in the middle of the arc: with 2 steps, point 0 keeps the
            // colour below, points 1 and 2 take the new one.
            uint own = step < steps / 2f ? colourBelow : colour;
            rounded.Add(new ProfilePoint(arc[step].X, arc[step].Y, own));
        }
    }

    /// <summary>A smooth curve through the points, with `steps` edges between two of them.</summary>
    public static ProfilePoint[] Smooth(ProfilePoint[] points, int steps = 5)
    {
        var curve = new List<ProfilePoint>();
        for (int i = 0; i < points.Length - 1; i++)
        {
            var before = points[Math.Max(0, i - 1)].Place;
            var after = points[Math.Min(points.Length - 1, i + 2)].Place;
            for (int step = 0; step < steps; step++)
            {
                var place = Between(
                    before,
                    points[i].Place,
                    points[i + 1].Place,
                    after,
                    step / (float)steps
                );
                // The curve can swing past the axis between two points, and a radius must not go
                // below 0. The whole stretch takes the colour of its lower point.
                curve.Add(new ProfilePoint(MathF.Max(0, place.X), place.Y, points[i].Colour));
            }
        }
        curve.Add(points[^1]);
        return curve.ToArray();
    }

    static Vector2 Between(Vector2 before, Vector2 from, Vector2 to, Vector2 after, float share) =>
        .5f
        * (
            2 * from
            + (to - before) * share
            + (2 * before - 5 * from + 4 * to - after) * share * share
            + (3 * from - before - 3 * to + after) * share * share * share
        );

    /// <summary>
    /// Drops points at which the outline hardly bends, for coarser models. Changes of colour stay.
    /// </summary>
    public static ProfilePoint[] Thin(ProfilePoint[] points)
    {
        var kept = new List<ProfilePoint> { points[0] };
        for (int i = 1; i < points.Length - 1; i++)
        {
            // Measured from the last point kept, so that short edges add up until one of them has
            // to stay. At a detail of .5 that happens at a length of .16.
            var before = points[i].Place - kept[^1].Place;
            var after = points[i + 1].Place - points[i].Place;
            // A dropped point had the colour of the one before it, so the last kept point has that
            // colour too.
            bool sameColour = points[i].Colour == points[i - 1].Colour;
            bool isShort = before.Length() < .08f / MeshBuilder.Detail;
            if (sameColour && isShort && HardlyBends(before, after))
                continue;
            kept.Add(points[i]);
        }
        kept.Add(points[^1]);
        return kept.ToArray();
    }

    static bool HardlyBends(Vector2 before, Vector2 after)
    {
        // Keeps two equal points from giving NaN; such an edge counts as pointing along +X. The
        // limit below lets bends of up to about 41 degrees pass.
        var notZero = new Vector2(1e-9f, 0);
        var one = Vector2.Normalize(before + notZero);
        var other = Vector2.Normalize(after + notZero);
        return Vector2.Dot(one, other) > .75f;
    }
}

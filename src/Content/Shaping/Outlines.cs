namespace Ashbrand.Content.Shaping;

/// <summary>
/// Flat outlines, counter-clockwise, about one unit wide, that stones and ornaments are cut from.
/// </summary>
public static class Outlines
{
    public static List<Vector2> Heart(float size)
    {
        const int Points = 22;
        var outline = new List<Vector2>();
        for (int index = 0; index < Points; index++)
        {
            float turn = -MathF.Tau * index / Points;
            float sin = MathF.Sin(turn);
            float x = 16 * sin * sin * sin;
            float y =
                13 * MathF.Cos(turn)
                - 5 * MathF.Cos(2 * turn)
                - 2 * MathF.Cos(3 * turn)
                - MathF.Cos(4 * turn);
            outline.Add(new Vector2(x, y) * size / 32);
        }

        return outline;
    }

    /// <summary>Rounds all corners with `steps` edges each.</summary>
    public static List<Vector2> Round(IList<Vector2> outline, float radius, int steps = 3)
    {
        var rounded = new List<Vector2>();
        for (int i = 0; i < outline.Count; i++)
        {
            var before = outline[(i + outline.Count - 1) % outline.Count];
            var after = outline[(i + 1) % outline.Count];
            rounded.AddRange(Arc(before, outline[i], after, radius, steps));
        }
        return rounded;
    }

    /// <summary>The bend that replaces a corner; it never takes more than half of an edge.</summary>
    public static Vector2[] Arc(
        Vector2 before,
        Vector2 corner,
        Vector2 after,
        float radius,
        int steps
    )
    {
        var toBefore = before - corner;
        var toAfter = after - corner;
        float room = MathF.Min(toBefore.Length(), toAfter.Length());
        float reach = MathF.Min(radius, room * .45f);
        var from = corner + Vector2.Normalize(toBefore) * reach;
        var to = corner + Vector2.Normalize(toAfter) * reach;
        var arc = new Vector2[steps + 1];
        for (int step = 0; step <= steps; step++)
        {
            float share = step / (float)steps;
            float rest = 1 - share;
            arc[step] = rest * rest * from + 2 * share * rest * corner + share * share * to;
        }
        return arc;
    }

    public static List<Vector2> Star(int points, float outer, float inner)
    {
        var outline = new List<Vector2>();
        for (int i = 0; i < points * 2; i++)
        {
            float angle = MathF.PI / 2 + MathF.PI * i / points;
            float radius = i % 2 == 0 ? outer : inner;
            outline.Add(new(radius * MathF.Cos(angle), radius * MathF.Sin(angle)));
        }
        return outline;
    }

    public static List<Vector2> Polygon(int corners, float radius, float turn = 0)
    {
        var outline = new List<Vector2>();
        for (int i = 0; i < corners; i++)
        {
            float angle = turn + MathF.Tau * i / corners;
            outline.Add(new(radius * MathF.Cos(angle), radius * MathF.Sin(angle)));
        }
        return outline;
    }

    /// <summary>For each corner the way inwards that moves both of its edges by one unit.</summary>
    public static Vector2[] Inwards(IList<Vector2> outline)
    {
        var ways = new Vector2[outline.Count];
        for (int i = 0; i < outline.Count; i++)
        {
            var before = outline[(i + outline.Count - 1) % outline.Count];
            var after = outline[(i + 1) % outline.Count];
            var fromBefore = Vector2.Normalize(outline[i] - before);
            var toAfter = Vector2.Normalize(after - outline[i]);
            var one = new Vector2(-fromBefore.Y, fromBefore.X);
            var other = new Vector2(-toAfter.Y, toAfter.X);
            // Sharp corners would run away.
            ways[i] = (one + other) / MathF.Max(.35f, 1 + Vector2.Dot(one, other));
        }
        return ways;
    }

    /// <summary>
    /// A shape given by its right half from the lowest to the highest point; the left half is its
    /// mirror image.
    /// </summary>
    public static List<Vector2> Mirrored(float size, params ReadOnlySpan<Vector2> rightHalf)
    {
        var outline = new List<Vector2>();
        foreach (var point in rightHalf)
            outline.Add(point * size);
        for (int index = rightHalf.Length - 1; index >= 0; index--)
            if (rightHalf[index].X > 0)
                outline.Add(new Vector2(-rightHalf[index].X, rightHalf[index].Y) * size);
        return outline;
    }

    public static List<Vector2> Of(float size, params ReadOnlySpan<Vector2> points)
    {
        var outline = new List<Vector2>();
        foreach (var point in points)
            outline.Add(point * size);
        return outline;
    }

    /// <summary>Stands on the origin and points upwards.</summary>
    public static List<Vector2> Feather(float length) =>
        Mirrored(length, new(0, 0), new(.1f, .3f), new(.17f, .62f), new(.1f, .86f), new(0, 1));

    /// <summary>Broad above, narrow at its root.</summary>
    public static List<Vector2> Wing(float length) =>
        Mirrored(length, new(0, 0), new(.2f, .3f), new(.36f, .66f), new(.28f, .92f), new(0, 1));

    /// <summary>Like a finger, with a blunt end.</summary>
    public static List<Vector2> Rib(float length) =>
        Mirrored(length, new(0, 0), new(.09f, .3f), new(.19f, .82f), new(.12f, .96f), new(0, 1));

    /// <summary>A flash of lightning; it sees its own middle.</summary>
    public static List<Vector2> Bolt(float size) =>
        Of(
            size,
            new(.1f, .76f),
            new(-.52f, -.12f),
            new(-.08f, -.12f),
            new(-.24f, -.78f),
            new(.54f, .2f),
            new(.1f, .2f),
            new(.44f, .76f)
        );
}

/*
 * Cuts an outline into triangles by ear clipping. `Of` keeps the indices still left, lets
 * `BestCorner` choose one, notes the triangle it forms with its neighbours and removes it, until
 * three are left. The results are indices into the outline, normally two fewer than it has
 * corners; fewer than three points give an empty list.
 */
namespace Ashbrand.Content.Shaping;

/// <summary>
/// Fills an outline (counter-clockwise) with triangles by cutting off one corner after the other.
/// </summary>
public static class Triangulation
{
    public static List<(int A, int B, int C)> Of(IList<Vector2> outline)
    {
        var triangles = new List<(int, int, int)>();
        var left = Enumerable.Range(0, outline.Count).ToList();
        while (left.Count > 3)
        {
            int best = BestCorner(outline, left);
            // No corner can be cut, as with a clockwise outline; without this the loop would not
            // end.
            if (best < 0)
                break;
            triangles.Add(Around(left, best));
            left.RemoveAt(best);
        }
        if (left.Count >= 3)
            triangles.Add((left[0], left[1], left[2]));
        return triangles;
    }

    static (int A, int B, int C) Around(List<int> left, int index) =>
        (left[(index + left.Count - 1) % left.Count], left[index], left[(index + 1) % left.Count]);

    /// <summary>The corner whose triangle is the least pointed one, or -1.</summary>
    static int BestCorner(IList<Vector2> outline, List<int> left)
    {
        const float Straight = 1e-9f;
        int best = -1;
        float bestShape = -1;
        for (int i = 0; i < left.Count; i++)
        {
            var corner = Around(left, i);
            var (a, b, c) = (outline[corner.A], outline[corner.B], outline[corner.C]);
            float area = Cross(b - a, c - a);
            // A straight or doubled corner is cut at once. Its triangle has no area, but it is
            // still listed, so the point stays joined to its neighbours.
            if (MathF.Abs(area) < Straight)
                return i;
            // A negative area means that the outline bends inwards here, so the triangle would lie
            // outside.
            if (area < 0 || !IsEmpty(outline, left, corner))
                continue;
            float edges =
                Vector2.DistanceSquared(a, c)
                + Vector2.DistanceSquared(a, b)
                + Vector2.DistanceSquared(b, c);
            // The ratio does not depend on size: about .29 for equal sides, .25 for half a square,
            // near 0 for a sliver.
            if (area / edges > bestShape)
                (best, bestShape) = (i, area / edges);
        }
        return best;
    }

    static bool IsEmpty(IList<Vector2> outline, List<int> left, (int A, int B, int C) corner)
    {
        var (a, b, c) = (outline[corner.A], outline[corner.B], outline[corner.C]);
        foreach (int index in left)
        {
            if (index == corner.A || index == corner.B || index == corner.C)
                continue;
            var point = outline[index];
            // A point on an edge counts as inside too, so no cut runs through another corner.
            bool isInside =
                Cross(b - a, point - a) >= 0
                && Cross(c - b, point - b) >= 0
                && Cross(a - c, point - c) >= 0;
            if (isInside)
                return false;
        }
        return true;
    }

    static float Cross(Vector2 one, Vector2 other) => one.X * other.Y - one.Y * other.X;
}

/*
 * Turns a few points in space into a finer line that still runs through each of them, a
 * Catmull-Rom spline; `Sculptor` bends its tubes with it.
 */
namespace Ashbrand.Content.Shaping;

public static class Paths
{
    /// <summary>A curve through the points, with five edges between two of them.</summary>
    public static Vector3[] Smooth(params Vector3[] points)
    {
        const int Steps = 5;
        var curve = new List<Vector3>();
        for (int index = 0; index < points.Length - 1; index++)
        for (int step = 0; step < Steps; step++)
            curve.Add(Between(points, index, step / (float)Steps));
        // Each stretch leaves out its own end, because the next one starts there, so the last
        // point is added here: 4 points give 3 * 5 + 1 = 16. An empty array throws.
        curve.Add(points[^1]);
        return curve.ToArray();
    }

    static Vector3 Between(Vector3[] points, int index, float share)
    {
        // An end has no neighbour beyond it, so the end point stands in for it.
        var before = points[Math.Max(0, index - 1)];
        var from = points[index];
        var to = points[index + 1];
        var after = points[Math.Min(points.Length - 1, index + 2)];
        var bend = 2 * before - 5 * from + 4 * to - after;
        var swing = 3 * from - before - 3 * to + after;
        return .5f
            * (
                2 * from
                + (to - before) * share
                + bend * share * share
                + swing * share * share * share
            );
    }
}

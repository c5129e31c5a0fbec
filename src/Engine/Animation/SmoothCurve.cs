namespace Ashbrand.Engine;

/// <summary>
/// Finds the slopes that lead smoothly through keys: at rest where the values turn back, and never
/// past a key in between.
/// </summary>
static class SmoothCurve
{
    /// <summary>The keys must come in order of time.</summary>
    public static Curve Through(ReadOnlySpan<(float Time, float Value)> points, bool loops)
    {
        var curve = new Curve();
        int last = points.Length - 1;
        for (int i = 0; i <= last; i++)
        {
            bool isEnd = i == 0 || i == last;
            float before =
                i > 0 ? Slope(points, i - 1)
                : loops && last > 0 ? Slope(points, last - 1)
                : 0;
            float after =
                i < last ? Slope(points, i)
                : loops && last > 0 ? Slope(points, 0)
                : 0;
            // Without a loop both ends are at rest.
            float slope = isEnd && !loops ? 0 : Between(before, after);
            curve.Keys.Add(new(points[i].Time, points[i].Value, slope, slope));
        }
        return curve;
    }

    static float Slope(ReadOnlySpan<(float Time, float Value)> points, int first)
    {
        float seconds = points[first + 1].Time - points[first].Time;
        return seconds > 0 ? (points[first + 1].Value - points[first].Value) / seconds : 0;
    }

    /// <summary>
    /// The harmonic mean stays near the flatter side, which keeps the curve between its keys.
    /// </summary>
    static float Between(float before, float after) =>
        before * after <= 0 ? 0 : 2 * before * after / (before + after);
}

/*
 * Holds timed keys and blends between neighbours with a cubic that follows their slopes. `At`
 * finds the two keys around a time and hands them to `Between`. `Add` and `RemoveAt` set the
 * slopes around the changed place so that straight lines result, whereas `EaseInOut` keeps slopes
 * of 0.
 */
namespace Ashbrand.Engine;

/// <summary>Values over time, held at both ends.</summary>
public sealed class Curve
{
    /// <summary>Slopes are values in a second, before and after the key.</summary>
    public readonly record struct Key(float Time, float Value, float SlopeIn, float SlopeOut);

    /// <summary>In order of time.</summary>
    public List<Key> Keys = [];

    /// <summary>Straight lines between the points.</summary>
    public static Curve Of(params ReadOnlySpan<(float Time, float Value)> points)
    {
        var curve = new Curve();
        foreach (var (time, value) in points)
            curve.Add(time, value);
        return curve;
    }

    /// <summary>Starts and ends at rest.</summary>
    public static Curve EaseInOut(float t0, float a, float t1, float b) =>
        new() { Keys = [new(t0, a, 0, 0), new(t1, b, 0, 0)] };

    public float LastTime => Keys.Count == 0 ? 0 : Keys[^1].Time;

    public float At(float time)
    {
        if (Keys.Count == 0)
            return 0;
        // `next` becomes the first key later than `time`, so the pair given to `Between` always
        // has a length above 0.
        int next = 0;
        while (next < Keys.Count && Keys[next].Time <= time)
            next++;
        if (next == 0)
            return Keys[0].Value;
        if (next == Keys.Count)
            return Keys[^1].Value;
        return Between(Keys[next - 1], Keys[next], time);
    }

    static float Between(in Key a, in Key b, float time)
    {
        float length = b.Time - a.Time;
        float u = (time - a.Time) / length;
        float rest = 1 - u;
        // With both slopes equal to the straight one this is a plain line; with slopes of 0,
        // values 0 and 10 give 1.5625 at `u` = .25.
        return a.Value
            + (b.Value - a.Value) * u * u * (3 - 2 * u)
            + length * u * rest * (a.SlopeOut * rest - b.SlopeIn * u);
    }

    /// <summary>Straight lines lead to its neighbours. A key at the same time is replaced.</summary>
    public void Add(float time, float value)
    {
        int index = Keys.FindIndex(key => key.Time >= time);
        if (index < 0)
            index = Keys.Count;
        if (index < Keys.Count && Keys[index].Time == time)
            Keys[index] = new(time, value, 0, 0);
        else
            Keys.Insert(index, new(time, value, 0, 0));
        // The new key comes with slopes of 0; these calls set them on both sides, along with the
        // facing slopes of its neighbours.
        Straighten(index - 1);
        Straighten(index);
    }

    public void RemoveAt(int index)
    {
        Keys.RemoveAt(index);
        Straighten(index - 1);
    }

    void Straighten(int first)
    {
        // The first key has no line before it and the last none after, so callers needn't check.
        if (first < 0 || first + 1 >= Keys.Count)
            return;
        var (a, b) = (Keys[first], Keys[first + 1]);
        float slope = (b.Value - a.Value) / (b.Time - a.Time);
        Keys[first] = a with { SlopeOut = slope };
        Keys[first + 1] = b with { SlopeIn = slope };
    }
}

/*
 * Holds the keys of curves and gradients in open lists, which callers can change directly; a
 * curve's key also has a slope for either side.
 */
namespace Ashbrand.Engine;

/// Values over time, held at both ends.
public sealed class Curve
{
    public readonly record struct Key(float Time, float Value, float SlopeIn, float SlopeOut);

    public List<Key> Keys = [];

    /// Straight lines between the points.
    public static Curve Of(params ReadOnlySpan<(float Time, float Value)> points) =>
        throw new NotImplementedException();

    public static Curve EaseInOut(float t0, float a, float t1, float b) =>
        throw new NotImplementedException();

    /// <summary>
    /// Takes the last key in the list, not the greatest time, so keys must stand in order of time:
    /// with 0, 2, 1 it gives 1. Without keys it is 0.
    /// </summary>
    public float LastTime => Keys.Count == 0 ? 0 : Keys[^1].Time;

    public float At(float time) => throw new NotImplementedException();

    public void Add(float time, float value) => throw new NotImplementedException();
}

/// A colour for every share from 0 to 1.
public sealed class Gradient
{
    public List<(float Share, Colour Colour)> Keys = [];

    public static Gradient Of(params ReadOnlySpan<(float Share, Colour Colour)> keys) =>
        throw new NotImplementedException();

    public Colour At(float share) => throw new NotImplementedException();
}

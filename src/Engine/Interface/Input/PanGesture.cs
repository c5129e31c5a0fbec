/*
 * Begins once the summed movement of the fingers' middle is longer than `Threshold`.
 */
namespace Ashbrand.Engine;

/// <summary>Fingers that move along together.</summary>
public sealed class PanGesture : Gesture
{
    Vector2 total;

    internal override void Restart() => total = default;

    internal override bool Watch(in FingerPair before, in FingerPair now)
    {
        // Movement back cancels out: 15 right and 15 left leave 0.
        total += now.Middle - before.Middle;
        return total.Length() > Threshold;
    }

    internal override bool Follow(in FingerPair before, in FingerPair now) =>
        now.Middle != before.Middle;
}

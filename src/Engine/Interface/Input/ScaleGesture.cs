/*
 * Turns the distance between two fingers into a factor: Watch sums its changes until they pass
 * Threshold either way, and Follow compares the lengths of a single update.
 */
namespace Ashbrand.Engine;

/// <summary>Two fingers that part or meet.</summary>
public sealed class ScaleGesture : Gesture
{
    float total;

    public ScaleGesture() => LeastFingers = 2;

    /// <summary>Since the last update; above 1 the fingers part.</summary>
    public float Factor { get; private set; } = 1;

    internal override void Restart()
    {
        total = 0;
        Factor = 1;
    }

    internal override bool Watch(in FingerPair before, in FingerPair now)
    {
        total += now.Line.Length() - before.Line.Length();
        return MathF.Abs(total) > Threshold;
    }

    internal override bool Follow(in FingerPair before, in FingerPair now)
    {
        float distance = before.Line.Length();
        // Going from 100 to 110 units gives 1.1; a length of 0 can't be divided by and gives 1.
        Factor = distance > 0 ? now.Line.Length() / distance : 1;
        return Factor != 1;
    }
}

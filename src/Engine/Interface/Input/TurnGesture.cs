/*
 * Measures how far the line between two fingers turns: Watch adds up signed angles until they pass
 * Least degrees either way, and Follow reports the angle of a single update.
 */
namespace Ashbrand.Engine;

/// <summary>Two fingers that turn about each other.</summary>
public sealed class TurnGesture : Gesture
{
    const float Least = 8;
    float total;

    public TurnGesture() => LeastFingers = 2;

    /// <summary>Degrees since the last update, counterclockwise.</summary>
    public float DeltaAngle { get; private set; }

    internal override void Restart() => total = 0;

    internal override bool Watch(in FingerPair before, in FingerPair now)
    {
        // Trembling cancels itself out: 5 degrees one way and 4 back leave 1, well below 8.
        total += Angle(before, now);
        return MathF.Abs(total) > Least;
    }

    internal override bool Follow(in FingerPair before, in FingerPair now)
    {
        DeltaAngle = Angle(before, now);
        return DeltaAngle != 0;
    }

    static float Angle(in FingerPair before, in FingerPair now)
    {
        // Fingers on one point have no direction, and Atan2 would answer 0 as if they had.
        if (before.Line == default || now.Line == default)
            return 0;
        float from = MathF.Atan2(before.Line.Y, before.Line.X);
        float to = MathF.Atan2(now.Line.Y, now.Line.X);
        return Mix.Turn(from * 180 / MathF.PI, to * 180 / MathF.PI);
    }
}

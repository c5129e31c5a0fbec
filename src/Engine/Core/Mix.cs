namespace Ashbrand.Engine;

/// <summary>
/// Values between two others. The share is clamped to 0..1, which System.Numerics does not do.
/// </summary>
public static class Mix
{
    const float SmallestDirection = 0.00001f;

    public static float Of(float from, float to, float share) =>
        from + (to - from) * Math.Clamp(share, 0, 1);

    public static Vector2 Of(Vector2 from, Vector2 to, float share) =>
        Vector2.Lerp(from, to, Math.Clamp(share, 0, 1));

    public static Vector3 Of(Vector3 from, Vector3 to, float share) =>
        Vector3.Lerp(from, to, Math.Clamp(share, 0, 1));

    public static Colour Of(Colour from, Colour to, float share) => Colour.Mix(from, to, share);

    /// <summary>The shorter way, straight and normalised.</summary>
    public static Quaternion Of(Quaternion from, Quaternion to, float share) =>
        Quaternion.Lerp(from, to, Math.Clamp(share, 0, 1));

    /// <summary>The shorter way at an even pace.</summary>
    public static Quaternion Round(Quaternion from, Quaternion to, float share) =>
        Quaternion.Slerp(from, to, Math.Clamp(share, 0, 1));

    /// <summary>A direction of length 1, or zero where there is none.</summary>
    public static Vector3 Direction(Vector3 vector)
    {
        float length = vector.Length();
        return length > SmallestDirection ? vector / length : Vector3.Zero;
    }

    /// <summary>Degrees from one angle to another, the shorter way. Half a turn is 180, never -180.</summary>
    public static float Turn(float from, float to)
    {
        float turn = (to - from) % 360;
        return turn switch
        {
            > 180 => turn - 360,
            <= -180 => turn + 360,
            _ => turn,
        };
    }

    /// <summary>Goes towards the goal by at most `step`.</summary>
    public static float Towards(float value, float goal, float step) =>
        MathF.Abs(goal - value) <= step ? goal : value + MathF.Sign(goal - value) * step;
}

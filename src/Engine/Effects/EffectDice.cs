namespace Ashbrand.Engine;

/// <summary>
/// The chance of effects. It has seeds of its own, so that what is only seen never changes what the
/// game rolls.
/// </summary>
struct EffectDice(uint seed)
{
    uint state = seed * 747796405u + 2891336453u | 1;

    /// <summary>0 to 1.</summary>
    public float Share()
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        return (state >> 8) / 16777215f;
    }

    public float Pick(Between range) => range.At(Share());

    public int Below(int count) => Math.Min((int)(Share() * count), count - 1);

    /// <summary>Length 1, evenly over the whole ball.</summary>
    public Vector3 Direction() => Cone(180);

    /// <summary>Length 1, at most so many degrees away from +y.</summary>
    public Vector3 Cone(float degrees)
    {
        float lowest = MathF.Cos(Math.Clamp(degrees, 0, 180) * MathF.PI / 180);
        float height = lowest + (1 - lowest) * Share();
        float width = MathF.Sqrt(MathF.Max(0, 1 - height * height));
        var (sine, cosine) = MathF.SinCos(Share() * MathF.Tau);
        return new Vector3(width * cosine, height, width * sine);
    }
}

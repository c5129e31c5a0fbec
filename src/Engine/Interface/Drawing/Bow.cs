namespace Ashbrand.Engine;

/// <summary>A part of a ring. Start and sweep are in turns, clockwise from twelve o'clock.</summary>
public readonly record struct Bow(
    Vector2 Centre,
    float Radius,
    float Thickness,
    float Start,
    float Sweep
)
{
    /// <summary>The smallest upright box around the bow.</summary>
    public Rect Bounds()
    {
        const int Steps = 24;
        var lowest = new Vector2(float.MaxValue);
        var highest = new Vector2(float.MinValue);
        for (int i = 0; i <= Steps; i++)
        {
            var point = At(Start + Sweep * i / Steps);
            lowest = Vector2.Min(lowest, point);
            highest = Vector2.Max(highest, point);
        }
        var size = highest - lowest;
        return new Rect(lowest.X, lowest.Y, size.X, size.Y).Grow(Thickness / 2 + Radius * .01f + 2);
    }

    Vector2 At(float turn)
    {
        var (sine, cosine) = MathF.SinCos(turn * MathF.Tau);
        return Centre + new Vector2(sine, cosine) * Radius;
    }
}

namespace Ashbrand.Engine;

/// <summary>
/// Random steps from side to side. Randomness is how many degrees a step may stray from the way
/// straight back; 0 keeps them on one line.
/// </summary>
sealed class Shake(Vector3 strength, int swings, float randomness, bool isFading) : ISwaying
{
    int step;
    Vector3 direction;
    Vector3 from;
    Vector3 to;

    public Vector3 At(float u, Ease ease)
    {
        int last = Math.Max(swings, 1);
        float place = u * last;
        if (place < step - 1)
            step = 0;
        while (step <= place && step < last)
            TakeStep(last);
        return from + (to - from) * ease.At(place - (step - 1));
    }

    void TakeStep(int last)
    {
        if (step == 0)
            to = Vector3.Zero;
        from = to;
        step++;
        direction = step == 1 ? RandomDirection() : Back(direction);
        float size = isFading ? 1 - (step - 1f) / last : 1;
        to = step == last ? Vector3.Zero : direction * strength * size;
    }

    Vector3 Back(Vector3 way)
    {
        var axis = Mix.Direction(Vector3.Cross(way, RandomDirection()));
        float stray = Dice.Float(-randomness, randomness) * MathF.PI / 180;
        // Along a single axis there is no side to stray to, only a shorter step.
        return axis == Vector3.Zero
            ? -way * MathF.Max(MathF.Abs(MathF.Cos(stray)), .5f)
            : -Vector3.Transform(way, Quaternion.CreateFromAxisAngle(axis, stray));
    }

    /// <summary>Only along the axes that have a strength.</summary>
    Vector3 RandomDirection()
    {
        while (true)
        {
            var point = Dice.InBall();
            if (strength != Vector3.Zero)
                point *= new Vector3(Has(strength.X), Has(strength.Y), Has(strength.Z));
            var way = Mix.Direction(point);
            if (way != Vector3.Zero)
                return way;
        }
    }

    static float Has(float axis) => axis == 0 ? 0 : 1;
}

namespace Ashbrand.Game.Shell;

/// <summary>The remaps and arcs that tuning speaks in.</summary>
public static class Mathc
{
    /// <summary>From one range to another, beyond its ends too.</summary>
    public static double Map(double x, double inMin, double inMax, double outMin, double outMax) =>
        (x - inMin) * (outMax - outMin) / (inMax - inMin) + outMin;

    public static double ClampedMap(
        double x,
        double inMin,
        double inMax,
        double outMin,
        double outMax
    )
    {
        if (x < inMin)
            return outMin;
        return x > inMax ? outMax : Map(x, inMin, inMax, outMin, outMax);
    }

    public static float Step(float x, float edge) => x >= edge ? 1 : 0;

    public static float OutSine(float baseValue, float currentLevel) =>
        MathF.Sin(currentLevel * MathF.PI * .5f) + baseValue;

    public static float SquareRoot(float baseValue, float currentLevel) =>
        baseValue + currentLevel + MathF.Sqrt(MathF.Pow(currentLevel, 5));

    // The way from start to end with an arc of that height at half way. Beyond the ends the point
    // stays, but the arc goes on.

    public static Vector2 SmoothCurve(Vector2 start, Vector2 end, float height, float t) =>
        Mix.Of(start, end, t) + Vector2.UnitY * Arc(height, t);

    public static Vector3 SmoothCurveX(Vector3 start, Vector3 end, float height, float t) =>
        Mix.Of(start, end, t) + Vector3.UnitX * Arc(height, t);

    public static Vector3 SmoothCurveY(Vector3 start, Vector3 end, float height, float t) =>
        Mix.Of(start, end, t) + Vector3.UnitY * Arc(height, t);

    public static Vector3 SmoothCurveZ(Vector3 start, Vector3 end, float height, float t) =>
        Mix.Of(start, end, t) + Vector3.UnitZ * Arc(height, t);

    static float Arc(float height, float t) => 4 * height * (t - t * t);

    public static float CartesianFormula(float x, float divisionFactor, float multiplierFactor) =>
        MathF.Tan(x * x / divisionFactor) * multiplierFactor;
}

namespace Ashbrand.Game.Shell;

/// <summary>The remaps and arcs that tuning speaks in.</summary>
public static partial class Mathc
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

    public static float CartesianFormula(float x, float divisionFactor, float multiplierFactor) =>
        MathF.Tan(x * x / divisionFactor) * multiplierFactor;
}

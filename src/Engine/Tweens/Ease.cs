namespace Ashbrand.Engine;

/// <summary>How a change begins and ends; all end exactly on 1.</summary>
public enum Ease
{
    OutQuad,
    Linear,
    InQuad,
    InOutQuad,
    InCubic,
    OutCubic,
    InOutCubic,
    InQuart,
    OutQuart,
    InOutQuart,
    InExpo,
    OutExpo,
    InOutExpo,
    InCirc,
    OutCirc,
    InOutCirc,

    /// <summary>Back goes a little past the end.</summary>
    InBack,
    OutBack,
    InOutBack,
    InElastic,
    OutElastic,
    InOutElastic,

    /// <summary>A quick start and a long rest.</summary>
    OutFlash,
}

public static class Eases
{
    /// <summary>
    /// How far past its end a change with `Back` swings; in and out needs more to look the same.
    /// </summary>
    const float Overshoot = 1.70158f;
    const float DoubleOvershoot = Overshoot * 1.525f;

    /// <summary>One swing of `Elastic`, as a share of the whole time.</summary>
    const float Swing = .3f;
    const float DoubleSwing = Swing * 1.5f;

    public static float At(this Ease ease, float t)
    {
        if (t <= 0)
            return 0;
        if (t >= 1)
            return 1;
        return ease switch
        {
            Ease.Linear => t,
            Ease.InQuad => t * t,
            Ease.InOutQuad => Both(2, t),
            Ease.InCubic => t * t * t,
            Ease.OutCubic => 1 - Power(1 - t, 3),
            Ease.InOutCubic => Both(3, t),
            Ease.InQuart => Power(t, 4),
            Ease.OutQuart => 1 - Power(1 - t, 4),
            Ease.InOutQuart => Both(4, t),
            Ease.InExpo => Expo(t),
            Ease.OutExpo => 1 - Expo(1 - t),
            Ease.InOutExpo => t < .5f ? Expo(2 * t) / 2 : 1 - Expo(2 - 2 * t) / 2,
            Ease.InCirc => Circ(t),
            Ease.OutCirc => 1 - Circ(1 - t),
            Ease.InOutCirc => t < .5f ? Circ(2 * t) / 2 : 1 - Circ(2 - 2 * t) / 2,
            Ease.InBack => Back(t, Overshoot),
            Ease.OutBack => 1 - Back(1 - t, Overshoot),
            Ease.InOutBack => t < .5f
                ? Back(2 * t, DoubleOvershoot) / 2
                : 1 - Back(2 - 2 * t, DoubleOvershoot) / 2,
            Ease.InElastic => Elastic(t, Swing),
            Ease.OutElastic => 1 - Elastic(1 - t, Swing),
            Ease.InOutElastic => t < .5f
                ? Elastic(2 * t, DoubleSwing) / 2
                : 1 - Elastic(2 - 2 * t, DoubleSwing) / 2,
            Ease.OutFlash => 1 - Power(1 - t, 5),
            _ => t * (2 - t),
        };
    }

    static float Both(int power, float t) =>
        t < .5f ? Power(2 * t, power) / 2 : 1 - Power(2 - 2 * t, power) / 2;

    static float Power(float t, int power)
    {
        float product = t;
        for (int i = 1; i < power; i++)
            product *= t;
        return product;
    }

    static float Expo(float t) => MathF.Pow(2, 10 * (t - 1));

    static float Circ(float t) => 1 - MathF.Sqrt(1 - t * t);

    static float Back(float t, float overshoot) => t * t * ((overshoot + 1) * t - overshoot);

    static float Elastic(float t, float swing) =>
        -Expo(t) * MathF.Sin((t - 1 - swing / 4) * MathF.Tau / swing);
}

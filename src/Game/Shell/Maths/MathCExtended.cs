namespace Ashbrand.Game.Shell;

/// <summary>Smoothing and springs that come out the same at every frame rate.</summary>
public static partial class MathCExtended
{
    // ---- smoothing: `rate` is the share of the way that goes in a sixtieth of a second ----

    /// <summary>The share of the way that is left after `deltaTime`.</summary>
    public static float LerpRate(float rate, float deltaTime) =>
        MathF.Pow(1 - Math.Clamp(rate, 0, 1), 60 * deltaTime);

    public static float Lerp(float value, float target, float rate, float deltaTime) =>
        deltaTime == 0 ? value : Mix.Of(target, value, LerpRate(rate, deltaTime));

    // ---- springs ----

    public static float SpringVelocity(
        float currentValue,
        float targetValue,
        float velocity,
        float damping,
        float frequency,
        float deltaTime
    )
    {
        float turns = 2 * MathF.PI * frequency;
        return velocity
            + turns * turns * deltaTime * (targetValue - currentValue)
            - 2 * damping * turns * deltaTime * velocity;
    }

    public static void Spring(
        ref float currentValue,
        float targetValue,
        ref float velocity,
        float damping,
        float frequency,
        float speed,
        float deltaTime
    )
    {
        float wanted = SpringVelocity(
            currentValue,
            targetValue,
            velocity,
            damping,
            frequency,
            deltaTime
        );
        velocity = Lerp(velocity, wanted, speed, Clock.Delta);
        currentValue += velocity * deltaTime;
    }
}

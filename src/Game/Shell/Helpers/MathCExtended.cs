/*
 * Moves values towards targets over time, either by easing or by a damped spring. Each easing
 * overload turns its rate into the share of distance left and mixes from the target back to the
 * value. The spring first works out a wanted velocity, eases the stored velocity towards it, then
 * moves the value. Callers own the value and velocity and pass them by reference again for each
 * step.
 */
using System.Runtime.InteropServices;

namespace Ashbrand.Game.Shell;

/// <summary>
/// Smoothing, springs, rounding and angles (in degrees) that come out the same at every frame rate.
/// </summary>
public static partial class MathCExtended
{
    const float Tiny = 1e-5f;

    // ---- smoothing: `rate` is the share of the way that goes in a sixtieth of a second ----

    /// <summary>The share of the way that is left after `deltaTime`.</summary>
    public static float LerpRate(float rate, float deltaTime) =>
        MathF.Pow(1 - Math.Clamp(rate, 0, 1), 60 * deltaTime);

    /// <summary>
    /// With rate 0.5, value 0 and target 10, a step of 1/60 s leaves half the way and gives 5; a
    /// step of 1/30 s leaves a quarter and gives 7.5, the same as two short steps. A zero step
    /// returns the value untouched.
    /// </summary>
    public static float Lerp(float value, float target, float rate, float deltaTime) =>
        deltaTime == 0 ? value : Mix.Of(target, value, LerpRate(rate, deltaTime));

    public static Vector2 Lerp(Vector2 value, Vector2 target, float rate, float deltaTime) =>
        deltaTime == 0 ? value : Mix.Of(target, value, LerpRate(rate, deltaTime));

    public static Vector3 Lerp(Vector3 value, Vector3 target, float rate, float deltaTime) =>
        deltaTime == 0 ? value : Mix.Of(target, value, LerpRate(rate, deltaTime));

    public static Vector4 Lerp(Vector4 value, Vector4 target, float rate, float deltaTime) =>
        deltaTime == 0 ? value : Vector4.Lerp(target, value, LerpRate(rate, deltaTime));

    public static Colour Lerp(Colour value, Colour target, float rate, float deltaTime) =>
        deltaTime == 0 ? value : Mix.Of(target, value, LerpRate(rate, deltaTime));

    public static Quaternion Lerp(
        Quaternion value,
        Quaternion target,
        float rate,
        float deltaTime
    ) => deltaTime == 0 ? value : Mix.Of(target, value, LerpRate(rate, deltaTime));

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
        // Turns cycles per second into radians per second, so stiffness grows with the square of
        // the frequency.
        float turns = 2 * MathF.PI * frequency;
        // Pull towards the target minus a drag on the present velocity. From rest, with distance
        // 1, frequency 1 and a step of 0.01, the result is about 0.39.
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
        // A speed of 1 takes over the wanted velocity in full, while 0 keeps the old one.
        velocity = Lerp(velocity, wanted, speed, Clock.Delta);
        // Uses the velocity just updated, so this must come after the easing.
        currentValue += velocity * deltaTime;
    }

    /// <summary>For vectors of any length, part by part.</summary>
    public static void Spring<T>(
        ref T currentValue,
        T targetValue,
        ref T velocity,
        float damping,
        float frequency,
        float speed,
        float deltaTime
    )
        where T : unmanaged
    {
        // The spans look straight into the caller's variables, so writing to an element changes
        // the vector itself; no copying back is needed.
        var values = Parts(ref currentValue);
        var targets = Parts(ref targetValue);
        var paces = Parts(ref velocity);
        for (int i = 0; i < values.Length; i++)
            Spring(ref values[i], targets[i], ref paces[i], damping, frequency, speed, deltaTime);
    }

    /// <summary>
    /// Reads the memory of T as floats, so T must consist of floats only: a Vector3 gives three
    /// parts.
    /// </summary>
    static Span<float> Parts<T>(ref T vector)
        where T : unmanaged => MemoryMarshal.Cast<T, float>(new Span<T>(ref vector));
}

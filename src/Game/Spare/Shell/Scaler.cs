namespace Ashbrand.Game.Shell;

/// <summary>Lets something breathe: each axis repeats its own curve. Nobody calls it.</summary>
public sealed class Scaler : PacedMotion
{
    /// <summary>Its own entity when unset.</summary>
    public Entity? targetTransform;
    public Curve curveX = new();
    public Curve curveY = new();
    public Curve curveZ = new();

    Vector3 timers;

    protected override void Move(float seconds)
    {
        (targetTransform ?? Entity).LocalScale = new Vector3(
            curveX.At(timers.X),
            curveY.At(timers.Y),
            curveZ.At(timers.Z)
        );
        timers = new Vector3(
            Next(timers.X + seconds, curveX),
            Next(timers.Y + seconds, curveY),
            Next(timers.Z + seconds, curveZ)
        );
    }

    static float Next(float time, Curve curve) => time > curve.LastTime ? 0 : time;
}

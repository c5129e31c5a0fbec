namespace Ashbrand.Game.Presentation;

/// <summary>
/// Banks something while it moves sideways. It only watches, so it doesn't matter who moves it.
/// </summary>
public sealed class SwerveToRotate : Component
{
    /// <summary>Degrees while moving towards +x, and towards -x.</summary>
    public float rightAngle;
    public float leftAngle;
    public Entity? targetTransform;

    /// <summary>Share of the way in a second: into the bank, and back to level.</summary>
    public float rotateSpeed = 5;
    public float rotateToZeroSpeed = 5;

    /// <summary>Metres in a frame; a shorter way counts as standing.</summary>
    public float threshold = .01f;

    float oldPosX;

    protected override void OnCreated() => oldPosX = targetTransform?.Position.X ?? 0;

    protected override void OnFrame()
    {
        if (targetTransform is not { } target)
            return;
        float x = target.Position.X;
        float way = x - oldPosX;
        oldPosX = x;
        if (way == 0 || MathF.Abs(way) < threshold)
            Roll(target, 0, rotateToZeroSpeed);
        else
            Roll(target, way < 0 ? leftAngle : rightAngle, rotateSpeed);
    }

    static void Roll(Entity target, float angle, float speed) =>
        target.LocalRotation = Mix.Of(
            target.LocalRotation,
            Entity.RotationOf(target.LocalAngles with { Z = angle }),
            Clock.Delta * speed
        );

    public void SwitchAngles() => (rightAngle, leftAngle) = (leftAngle, rightAngle);
}

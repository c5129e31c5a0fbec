namespace Ashbrand.Game.Presentation;

/// Banks something while it moves sideways. It only watches, so it doesn't matter who moves it.
public sealed class SwerveToRotate : Component
{
    /// Degrees while moving towards +x, and towards -x.
    public float rightAngle;
    public float leftAngle;
    public Entity? targetTransform;

    /// Share of the way in a second: into the bank, and back to level.
    public float rotateSpeed = 5;
    public float rotateToZeroSpeed = 5;

    /// Metres in a frame; a shorter way counts as standing.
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

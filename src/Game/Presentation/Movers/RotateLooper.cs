using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// Turns and turns.
public sealed class RotateLooper : PacedMotion
{
    /// Of the target's own space.
    public Vector3 axis = Vector3.UnitY;

    /// Its own entity when unset.
    public Entity? targetTransform;

    /// Degrees in a second.
    public float rotateAngle = 120;

    protected override void Move(float seconds)
    {
        if (axis != Vector3.Zero)
            (targetTransform ?? Entity).Turn(Vector3.Normalize(axis), rotateAngle * seconds);
    }

    public void ReverseAxis() => axis = -axis;
}

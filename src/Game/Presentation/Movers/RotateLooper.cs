using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Presentation;

/// <summary>Turns something on and on.</summary>
public sealed partial class RotateLooper : PacedMotion
{
    /// <summary>Of the target's own space.</summary>
    public Vector3 axis = Vector3.UnitY;

    /// <summary>Its own entity when unset.</summary>
    public Entity? targetTransform;

    /// <summary>Degrees in a second.</summary>
    public float rotateAngle = 120;

    protected override void Move(float seconds)
    {
        if (axis != Vector3.Zero)
            (targetTransform ?? Entity).Turn(Vector3.Normalize(axis), rotateAngle * seconds);
    }
}

/*
 * Holds the target, position and limits of a sideways move; one number, xBound, gives both limits,
 * so 3 means -3 on the left and 3 on the right.
 */
namespace Ashbrand.Game.Presentation;

/// Steers an entity sideways with the finger.
public class HorizontalSwerveInputController : Component
{
    public float xBound;
    public Entity? targetTransform;

    public Entity? TargetTransform => targetTransform;
    public bool DisableInput { get; set; }
    public Vector3 CurrentPos { get; set; }
    public float LeftBoundOverride { get; set; }
    public float RightBoundOverride { get; set; }
    public float LeftBound => -xBound;
    public float RightBound => xBound;

    public void CloseSwerveAndGoToCenter() { }

    public void OpenSwerve() { }
}

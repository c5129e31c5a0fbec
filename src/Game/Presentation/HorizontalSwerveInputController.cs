namespace Ashbrand.Game.Presentation;

/// Steers an entity sideways with the finger.
public class HorizontalSwerveInputController : Component
{
    public float xBound;
    public Entity? targetTransform;

    public Entity? TargetTransform => targetTransform;
    public bool DisableInput { get; set; }
}

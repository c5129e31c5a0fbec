namespace Ashbrand.Game.Presentation;

/// What contacts tell: whether something may pass through, and which moment of the touch it is.
public enum ContactKind
{
    TriggerEnter,
    TriggerExit,
    TriggerStay,
    CollisionEnter,
    CollisionExit,
    CollisionStay,
}

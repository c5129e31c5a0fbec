namespace Ashbrand.Game.Presentation;

/// <summary>
/// What contacts tell: whether something may pass through, and which moment of the touch it is.
/// </summary>
public enum ContactKind
{
    TriggerEnter,
    TriggerExit,
    TriggerStay,
    CollisionEnter,
    CollisionExit,
    CollisionStay,
}

/*
 * Turns a target in two phases, each by its axis multiplied by its rotation value, so an axis of
 * length 2 doubles the turn.
 */
namespace Ashbrand.Game.Presentation;

/// <summary>Nobody calls it.</summary>
public sealed class AnimationRotator : TwoPhases
{
    public Vector3 axis1;
    public float rotationValue1;
    public Vector3 axis2;
    public float rotationValue2;

    protected override Tween First(Entity target) =>
        Tween.TurnLocal(target, axis1 * rotationValue1, duration1);

    protected override Tween Second(Entity target) =>
        Tween.TurnLocal(target, axis2 * rotationValue2, duration2);
}

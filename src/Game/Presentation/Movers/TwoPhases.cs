/*
 * Plays two tweens on one target in endless turns: the end of each calls Begin for the other one.
 * The base class holds the loop, the easing and the running tween, while subclasses supply the two
 * tweens and may use GoesOn and PhaseDone to end the loop. One subclass moves the target in local
 * space, the other scales it and can stop after a number of phases.
 */
namespace Ashbrand.Game.Presentation;

/// <summary>Does two things in turn while it is switched on, beginning with the first.</summary>
public abstract class TwoPhases : Component
{
    /// <summary>Its own entity when unset.</summary>
    public Entity? target;
    public float duration1 = 1;
    public float duration2 = 1;
    public Ease ease1 = Ease.Linear;
    public Ease ease2 = Ease.Linear;

    Tween? phase;

    protected abstract Tween First(Entity target);

    protected abstract Tween Second(Entity target);

    /// <summary>Whether another phase may begin.</summary>
    protected virtual bool GoesOn => true;

    protected virtual void PhaseDone() { }

    protected override void OnSwitchedOn() => Begin(isFirst: true);

    protected override void OnSwitchedOff() => phase.Stop();

    void Begin(bool isFirst)
    {
        target ??= Entity;
        // Asked before each phase, the first included, so a refusal leaves the target as the last
        // phase left it.
        if (!GoesOn)
            return;
        phase = (isFirst ? First(target).With(ease1) : Second(target).With(ease2)).WhenDone(() =>
        {
            // Must come before Begin, which asks GoesOn again and has to see this phase counted.
            PhaseDone();
            Begin(!isFirst);
        });
    }
}

public sealed class AnimationMover : TwoPhases
{
    public Vector3 localTarget1;
    public float delay1;
    public Vector3 localTarget2;
    public float delay2;

    protected override Tween First(Entity target) =>
        Tween.MoveLocal(target, localTarget1, duration1).After(delay1);

    protected override Tween Second(Entity target) =>
        Tween.MoveLocal(target, localTarget2, duration2).After(delay2);
}

public sealed class AnimationScaler : TwoPhases
{
    public Vector3 scaleValueAxis1 = Vector3.One;
    public float delay1;
    public Vector3 scaleValueAxis2 = Vector3.One;
    public float delay2;
    public bool isInfinite = true;

    /// <summary>How many phases it plays in its whole life when it is not.</summary>
    public int scaleCounter = 2;

    /// <summary>
    /// Never set back, so switching off and on doesn't grant new phases. With scaleCounter 3 it
    /// plays first, second, first and then rests.
    /// </summary>
    int counter;

    protected override bool GoesOn => isInfinite || counter < scaleCounter;

    protected override void PhaseDone() => counter++;

    protected override Tween First(Entity target) =>
        Tween.Scale(target, scaleValueAxis1, duration1).After(delay1);

    protected override Tween Second(Entity target) =>
        Tween.Scale(target, scaleValueAxis2, duration2).After(delay2);
}

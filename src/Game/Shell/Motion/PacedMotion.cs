namespace Ashbrand.Game.Shell;

/// <summary>
/// Moves something on the beat that content chose: with every frame, or with every step of the
/// contacts.
/// </summary>
public abstract class PacedMotion : Component
{
    public UpdateType updateType;

    protected override void OnFrame()
    {
        if (updateType == UpdateType.Normal)
            Move(Clock.Delta);
    }

    protected override void OnStep()
    {
        if (updateType == UpdateType.Fixed)
            Move(Clock.StepDelta);
    }

    protected abstract void Move(float seconds);
}

namespace Ashbrand.Game.Shell;

/// Spins something about one of its own axes.
public sealed class Rotator : PacedMotion
{
    public Vector3 axis = Vector3.UnitY;

    /// Its own entity when unset.
    public Entity? targetTransform;

    /// Degrees a second.
    public float rotateAngle = 120;

    /// Turns round whenever that many seconds have passed; 0 never does.
    public float reverseDuration;

    /// Where in that time it starts.
    public float initalDuration;

    /// Waits for `StartRotate`.
    public bool manuelStart;

    bool isStarted;
    Quaternion startRotation;
    float reverseTimer;

    public float RotateAngle
    {
        get => rotateAngle;
        set => rotateAngle = value;
    }

    Entity Target => targetTransform ?? Entity;

    protected override void OnSwitchedOn()
    {
        startRotation = Target.Rotation;
        reverseTimer = initalDuration;
        isStarted = !manuelStart;
    }

    protected override void Move(float seconds)
    {
        if (!isStarted)
            return;
        if (reverseDuration > 0)
        {
            reverseTimer += seconds;
            if (reverseTimer >= reverseDuration)
            {
                reverseTimer = 0;
                ReverseAxis();
            }
        }
        var direction = Mix.Direction(axis);
        if (direction != Vector3.Zero)
            Target.Turn(direction, rotateAngle * seconds);
    }

    /// With `reset` it first goes back to where it was when it was switched on.
    public void StartRotate(bool reset) => SetStarted(true, reset);

    public void StopRotate(bool reset) => SetStarted(false, reset);

    void SetStarted(bool isNowStarted, bool reset)
    {
        if (reset)
            Target.Rotation = startRotation;
        isStarted = isNowStarted;
    }

    public void ReverseAxis() => axis = -axis;
}

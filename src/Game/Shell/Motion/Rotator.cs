namespace Ashbrand.Game.Shell;

/// <summary>Spins something about one of its own axes.</summary>
public sealed class Rotator : PacedMotion
{
    public Vector3 axis = Vector3.UnitY;

    /// <summary>Its own entity when unset.</summary>
    public Entity? targetTransform;

    /// <summary>Degrees a second.</summary>
    public float rotateAngle = 120;

    /// <summary>Turns round whenever that many seconds have passed; 0 never does.</summary>
    public float reverseDuration;

    /// <summary>Where in that time it starts.</summary>
    public float initalDuration;

    /// <summary>Waits for `StartRotate`.</summary>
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

    /// <summary>With `reset` it first goes back to where it was when it was switched on.</summary>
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

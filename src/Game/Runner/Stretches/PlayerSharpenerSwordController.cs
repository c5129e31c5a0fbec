using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>
/// Lets the player hold the blade against the wheel: the road gets narrow and the sword leans with
/// the finger.
/// </summary>
public sealed class PlayerSharpenerSwordController : Component
{
    const float StretchBound = 1.4f;
    const float LeftBoundAfter = -1;
    const float RightBoundAfter = 2.5f;
    const float ReturnSeconds = .4f;

    /// <summary>Steers the player.</summary>
    public HorizontalSwerveInputController? swerveInputController;

    /// <summary>Leans the sword.</summary>
    public HorizontalSwerveInputController? inputController;
    public Entity? target;

    /// <summary>The share of the way closed in a second.</summary>
    public float rotationSpeed;
    public Vector3 rotateAxis;

    /// <summary>Degrees at the left bound and at the right bound.</summary>
    public Vector2 rotationRange;

    readonly BusListener bus = new();

    bool isActive;
    Vector3 restAngles;

    public float CurrentAngle { get; private set; }

    protected override void OnCreated()
    {
        restAngles = target?.LocalAngles ?? Vector3.Zero;
        bus.Hear<OnSharpenerTriggerEnterREvent>(_ => ActivateSharpenerMovement());
        bus.Hear<OnSharpenerTriggerExitREvent>(_ => DeActivateSharpenerMovement());
    }

    protected override void OnFrame()
    {
        if (!isActive)
            return;
        CurrentAngle = SwordTilt.Of(inputController, rotationRange);
        SwordTilt.Approach(
            target,
            restAngles + rotateAxis * CurrentAngle,
            Clock.Delta * rotationSpeed
        );
    }

    protected override void OnSwitchedOff() => bus.Leave();

    public void ActivateSharpenerMovement()
    {
        isActive = true;
        SetBounds(-StretchBound, StretchBound);
    }

    public void DeActivateSharpenerMovement()
    {
        isActive = false;
        SetBounds(LeftBoundAfter, RightBoundAfter);
        if (target.IsAlive())
            Tween.TurnLocal(target, restAngles, ReturnSeconds);
    }

    void SetBounds(float left, float right)
    {
        if (!swerveInputController.IsAlive())
            return;
        swerveInputController.LeftBoundOverride = left;
        swerveInputController.RightBoundOverride = right;
    }
}

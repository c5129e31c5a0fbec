using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

/// <summary>A part of a unit that must be made ready before it works.</summary>
public abstract class UnitComponent : Component
{
    public bool IsConstructed { get; protected set; }

    public abstract void Construct(UnitSettings unitSettings, UnitManager unitManager);
}

/// <summary>
/// Rolls a unit down the road: it speeds up by itself, is thrown back, hops and jumps, and falls where
/// the road has a hole. `UnitLocomotion.Hops` holds what lifts it.
/// </summary>
public sealed partial class UnitLocomotion : UnitComponent
{
    const string RoadLayer = "Road";

    /// <summary>From that high above the unit, and that far down, the road is looked for.</summary>
    const float LooksFrom = 3;
    const float LooksDown = 100;

    /// <summary>Metres down for each metre ahead.</summary>
    const float FallSlope = .5f;
    const float BoostedAcceleration = 3;

    /// <summary>`unitSpeed` counts instead of the speed of the settings.</summary>
    public bool overrideUnitSpeed;
    public float unitSpeed;

    /// <summary>What is moved, and from where the road below is looked for.</summary>
    public Entity? moveTransform;
    public Entity? checkTransform;

    /// <summary>The body that turns as it rolls.</summary>
    public Entity? rotationTransform;

    /// <summary>Seconds at the unit's own speed.</summary>
    public float jumpDuration = 2;
    public float dropDuration = 1;
    public UnitBumpEffectSettings? bumpSettings;

    UnitSettings? settings;
    float baseSpeed;
    float moveSpeed;
    float baseAcceleration;
    float acceleration;
    float turnSpeed;
    float currentSpeed;
    int boosts;
    Vector3 dropDirection;
    Action? backToPositiveSpeed;
    bool isThrownBack;
    bool canOverride;
    float overridingSpeed;
    uint roadLayers;

    public event Action? OnFalling;

    public bool IsFall { get; private set; }

    public override void Construct(UnitSettings unitSettings, UnitManager unitManager)
    {
        settings = unitSettings;
        baseSpeed = overrideUnitSpeed ? unitSpeed : unitSettings.UnitMoveSpeed;
        moveSpeed = currentSpeed = baseSpeed;
        acceleration = baseAcceleration = unitSettings.AccelerationSpeed;
        turnSpeed = unitSettings.UnitTurnSpeed;
        roadLayers = Layers.Mask(RoadLayer);
        IsConstructed = true;
    }

    protected override void OnSwitchedOff()
    {
        jump.Stop();
        drop.Stop();
        bump.Stop();
    }

    // ---- every frame ----

    /// <summary>One frame's way; answers where it is on the road, and how fast it went.</summary>
    public (float Distance, float Speed) MoveForward()
    {
        if (moveTransform == null)
            return default;
        float seconds = InGameTime.PlayerDeltaTime;
        ApproachSpeed(acceleration * seconds);
        float speed = canOverride ? overridingSpeed : currentSpeed;
        if (currentSpeed > 0 && isThrownBack)
        {
            isThrownBack = false;
            backToPositiveSpeed?.Invoke();
        }
        CheckFallArea();
        moveTransform.Move((Vector3.UnitZ + dropDirection) * (speed * seconds));
        RotateUnitByRadiusAndSpeed();
        return (moveTransform.Position.Z, speed);
    }

    /// <summary>A step that would lead past the goal is taken back, so the speed rests just below it.</summary>
    void ApproachSpeed(float step)
    {
        if (currentSpeed < moveSpeed)
            currentSpeed += step;
        if (currentSpeed > moveSpeed)
            currentSpeed -= step;
    }

    /// <summary>Who once falls goes on falling.</summary>
    public void CheckFallArea()
    {
        if (IsFall || checkTransform == null)
            return;
        var from = checkTransform.Position + Vector3.UnitY * LooksFrom;
        IsFall =
            Contacts.Ray(from, -Vector3.UnitY, LooksDown, roadLayers, out var hit)
            && VelmorObjectHelper.TryToGetObj<EmptyRoad>(hit.Entity.Id, out _);
        if (!IsFall)
            return;
        dropDirection = -Vector3.UnitY * FallSlope;
        OnFalling?.Invoke();
    }

    /// <summary>Rolls with its own speed, also while another one overrides it.</summary>
    public void RotateUnitByRadiusAndSpeed() =>
        rotationTransform?.Turn(
            Vector3.UnitX,
            currentSpeed / MathF.Tau * turnSpeed * InGameTime.PlayerDeltaTime
        );

    // ---- what changes the speed ----

    /// <summary>
    /// Real seconds. When the last of several boosts is over, the speed is again what it was before the
    /// first.
    /// </summary>
    public void SpeedBoost(float power, float time)
    {
        boosts++;
        moveSpeed += power;
        acceleration *= BoostedAcceleration;
        Tween.Delay(time, EndBoost);
    }

    void EndBoost()
    {
        if (--boosts == 0)
            (moveSpeed, acceleration) = (baseSpeed, baseAcceleration);
    }

    /// <summary>Throws it back; the call comes in the first frame in which it rolls ahead again.</summary>
    public void HitSomething(Action? backToPositiveSpeed) =>
        HitSomething(backToPositiveSpeed, settings?.NegativeSpeed ?? 0);

    public void HitSomething(Action? backToPositiveSpeed, float customNegativeSpeed)
    {
        this.backToPositiveSpeed = backToPositiveSpeed;
        currentSpeed = customNegativeSpeed;
        isThrownBack = true;
    }

    /// <summary>While it can, the unit goes at exactly that speed.</summary>
    public void OverrideSpeed(float newSpeed, bool canOverride)
    {
        overridingSpeed = newSpeed;
        this.canOverride = canOverride;
    }

    public void InitializeCostumeTransforms(Entity? rotTransform, Entity? gyroT) =>
        rotationTransform = rotTransform;
}

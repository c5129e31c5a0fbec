namespace Ashbrand.Game.Runner;

/// <summary>Keeps the cannon beside the player, and turns its turret.</summary>
public sealed class SwordHelperLocomation : Component
{
    const float FarthestAhead = 5;

    /// <summary>Units a second; more than the fastest run.</summary>
    public float followSpeed;
    public float zOffset = 1;

    /// <summary>
    /// The cannon comes back to a player who fell behind, and doesn't wait for him.
    /// </summary>
    public bool followCanBack;
    public Entity? rotateRoot;

    /// <summary>Degrees that the turret swings in a volley.</summary>
    public float rotateValue = -15;
    public float lookAtSpeed = 10;

    /// <summary>The lowest and the highest yaw of the turret, in degrees.</summary>
    public Vector2 rotationClamp = new(-15, 15);

    Entity? followTarget;
    Sequence? swing;
    float restYaw;
    Vector3 lookAtTarget;

    protected override void OnSwitchedOff() => swing.Stop();

    public void Initialize(Entity followTarget)
    {
        this.followTarget = followTarget;
        lookAtTarget = Entity.Position + Vector3.UnitZ;
        restYaw = rotateRoot?.LocalAngles.Y ?? 0;
    }

    public void SetLookAtTarget(Vector3 targetPos) => lookAtTarget = targetPos;

    /// <summary>Follows the player along the road; the lane stays.</summary>
    public void Move()
    {
        if (!followTarget.IsAlive())
            return;
        float own = Entity.Position.Z;
        float goal = followTarget.Position.Z + zOffset;
        if (own - goal > FarthestAhead)
            Entity.SetZ(goal);
        else if (own <= goal || followCanBack)
            Entity.SetZ(Mix.Towards(own, goal, followSpeed * Clock.Delta));
    }

    public void LookAt()
    {
        if (!rotateRoot.IsAlive())
            return;
        var direction = Mix.Direction(lookAtTarget - rotateRoot.Position) with { Y = 0 };
        if (direction == Vector3.Zero)
            return;
        var angles = Entity.AnglesOf(Entity.RotationTowards(direction, Vector3.UnitY));
        angles.Y = ClampAngle(angles.Y, rotationClamp.X, rotationClamp.Y);
        rotateRoot.Rotation = Mix.Round(
            rotateRoot.Rotation,
            Entity.RotationOf(angles),
            Clock.Delta * lookAtSpeed
        );
    }

    /// <summary>An angle outside the arc goes to its nearer end, maybe a whole turn away from it.</summary>
    public static float ClampAngle(float current, float min, float max)
    {
        float half = MathF.Abs((min - max + 180) % 360 - 180) / 2;
        float toMiddle = Mix.Turn(current, min + half);
        float excess = MathF.Abs(toMiddle) - half;
        return excess <= 0 ? current : current + MathF.CopySign(excess, toMiddle);
    }

    /// <summary>Seconds of the volley and of the way back.</summary>
    public void PlayShootRotation(float shootDuration, float reloadDuration)
    {
        swing.Stop();
        swing = Sequence
            .New()
            .With(PlayShootRotate(shootDuration))
            .Then(PlayReloadRotate(reloadDuration));
    }

    public Tween PlayShootRotate(float duration) => RotateToYaw(duration, restYaw + rotateValue);

    public Tween PlayReloadRotate(float duration) => RotateToYaw(duration, restYaw);

    /// <summary>Starts from where the turret is now, not from where it will be by then.</summary>
    Tween RotateToYaw(float duration, float yaw)
    {
        var angles = rotateRoot?.LocalAngles ?? Vector3.Zero;
        return RotateTween(duration, angles, angles with { Y = yaw });
    }

    public Tween RotateTween(float duration, Vector3 currentRotateEuler, Vector3 newRotateEuler)
    {
        var from = Entity.RotationOf(currentRotateEuler);
        var to = Entity.RotationOf(newRotateEuler);
        return Tween.Value(
            0,
            1,
            duration,
            share =>
            {
                if (rotateRoot.IsAlive())
                    rotateRoot.LocalRotation = Mix.Of(from, to, share);
            }
        );
    }
}

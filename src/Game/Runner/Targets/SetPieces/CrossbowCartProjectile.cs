using Ashbrand.Game.Presentation;

namespace Ashbrand.Game.Targets;

/// <summary>A bolt: it lies on its cart, and then flies until it hits a target.</summary>
public sealed class CrossbowCartProjectile : Component
{
    const float TurnSeconds = .3f;

    /// <summary>Degrees a second at a rotation speed of 1.</summary>
    const float Spin = 90;

    public Body? rb;
    public Collider? boxCollider;

    /// <summary>It touched a target while it lay on the cart.</summary>
    public Action? OnDormantProjectileHitSliceTarget;

    float forwardSpeed;
    float rotationSpeed;
    float destroyAfterSeconds;
    SfxData? hitSfx;
    Tween? turn;

    public float Damage { get; private set; }

    /// <summary>Until then it does no harm.</summary>
    public bool IsLaunched { get; private set; }

    public void Init(
        float forwardSpeed,
        float rotationSpeed,
        float damage,
        float destroyAfterSeconds,
        SfxData? hitSfx
    )
    {
        (this.forwardSpeed, this.rotationSpeed) = (forwardSpeed, rotationSpeed);
        (this.destroyAfterSeconds, this.hitSfx) = (destroyAfterSeconds, hitSfx);
        Damage = damage;
    }

    protected override void OnSwitchedOff() => turn.Stop();

    /// <summary>In degrees to the right of the road.</summary>
    public void Launch(float angle)
    {
        IsLaunched = true;
        Entity.SetParent(null);
        turn.Stop();
        turn = Tween
            .Turn(Entity, Entity.Angles with { Y = angle }, TurnSeconds)
            .With(Ease.OutQuart);
        Entity.RemoveAfter(destroyAfterSeconds);
    }

    protected override void OnFrame()
    {
        if (!IsLaunched)
            return;
        Entity.MoveInside(Vector3.UnitZ * (forwardSpeed * Clock.Delta));
        Entity.Turn(Vector3.UnitZ, rotationSpeed * Clock.Delta * Spin);
    }

    public void Hit()
    {
        turn.Stop();
        hitSfx?.PlaySfx();
        IsLaunched = false;
        Entity.Remove();
    }

    public void DormantHit() => OnDormantProjectileHitSliceTarget?.Invoke();

    /// <summary>Falls off the cart.</summary>
    public void Dismantle()
    {
        rb?.Release();
        if (boxCollider != null)
            (boxCollider.On, boxCollider.IsSensor) = (true, false);
        Entity.Layer = 0;
    }
}

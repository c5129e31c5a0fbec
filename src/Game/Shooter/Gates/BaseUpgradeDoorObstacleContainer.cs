using Ashbrand.Game.Presentation;

namespace Ashbrand.Game.Shooter;

/// <summary>What keeps a gate shut. The gate takes off its health; this shows how it gives way.</summary>
public abstract class BaseUpgradeDoorObstacleContainer : Component
{
    public float health;
    public SfxData? breakSfx;

    // The push that loose pieces get.
    public Entity? explosionCenter;
    public float explosionForce;
    public float explosionRange;
    public float explosionUp;

    /// <summary>As many as break off while it is shot.</summary>
    public List<Body> objectRigidbodyList = [];

    protected float StartHealth { get; private set; }

    /// <summary>Off after the player has crashed into the gate.</summary>
    protected bool IsActive { get; set; }

    public float Health
    {
        get => health;
        set => health = value;
    }

    /// <summary>0 when whole, 1 when nothing is left.</summary>
    protected float LostShare => StartHealth == 0 ? 1 : 1 - health / StartHealth;

    protected override void OnCreated()
    {
        IsActive = true;
        StartHealth = health;
    }

    /// <summary>After each bullet.</summary>
    public abstract void BulletHit();

    public abstract void DestroyObstacle();

    public void DisableBulletHit() => IsActive = false;

    protected void Push(Body piece) =>
        piece.Explode(
            (explosionCenter ?? Entity).Position,
            explosionForce,
            explosionRange,
            explosionUp,
            Engine.Push.Impulse
        );
}

using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>
/// Flies straight ahead until it hits something or is too far from its muzzle. What it hits decides
/// what happens there.
/// </summary>
public sealed partial class SwordBullet : Component, IPoolable<SwordBullet>
{
    public int damage = 3;

    /// <summary>Units a second.</summary>
    public float speed = 15;

    // Taken with the first return: a bullet can touch two things in one step.
    Action<SwordBullet>? returnToPool;
    SwordHelperManager? manager;
    Entity? muzzle;
    float range;
    bool isConstructed;

    /// <summary>Told when the bullet hits. The flag says whether that should be seen.</summary>
    public event Action<Entity, bool>? OnTrigger;

    protected override void OnFrame()
    {
        if (!isConstructed)
            return;
        if (manager is { IsInTheEvent: true } || !muzzle.IsAlive())
        {
            ReturnToPool();
            return;
        }
        if (GameStateHandler.Instance is { CurrentState: GameState.Paused })
            return;
        Entity.Move(Entity.Forward * (speed * Clock.Delta));
        if (Vector3.Distance(Entity.Position, muzzle.Position) > range)
            ReturnToPool();
    }

    public void Initialize(Action<SwordBullet> returnAction) => returnToPool = returnAction;

    public void Construct(float range, Entity muzzle)
    {
        manager = Singleton.Get<SwordHelperManager>();
        this.muzzle = muzzle;
        this.range = range;
        isConstructed = true;
    }

    public void Trigger(bool canFireParticle)
    {
        if (returnToPool == null)
            return;
        OnTrigger?.Invoke(Entity, canFireParticle);
        ReturnToPool();
    }

    public void ReturnToPool()
    {
        if (returnToPool is not { } giveBack)
            return;
        returnToPool = null;
        isConstructed = false;
        if (PoolParent.Instance is { } parent)
            Entity.SetParent(parent.Entity);
        giveBack(this);
    }
}

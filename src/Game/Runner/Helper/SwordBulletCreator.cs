using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>Fires the cannon's bullets, one by one or in volleys, and shows where they hit.</summary>
public sealed partial class SwordBulletCreator : Component
{
    const int BulletsAtStart = 10;

    /// <summary>Sparks of the hits, used in turn.</summary>
    public List<Particles> hitParticlePoolList = [];

    /// <summary>What the muzzle shows; all of them play at each shot.</summary>
    public List<Particles> fireParticleList = [];
    public float fireParticleMuzzleOffset = .25f;

    /// <summary>How far off the target its hit shows.</summary>
    public float hitPulletMuzzleOffset = .25f;

    /// <summary>The bullet of a cannon in a scene without a manager.</summary>
    public SwordBullet? bulletBlueprint;
    public Entity? muzzle;

    readonly Action<Entity, bool> triggerBullet;

    ObjectPool<SwordBullet>? bulletPool;
    Entity? usedMuzzle;
    bool isInitialized;

    // The running volley and the single shot are counted here, so that firing leaves no garbage.
    int volleyLeft;
    double nextOfVolley;
    float volleyInterval;
    float volleyRange;
    double singleShot = double.PositiveInfinity;
    float singleRange;

    public SwordBulletCreator() => triggerBullet = TriggerBullet;

    public void Initialize()
    {
        usedMuzzle = muzzle;
        if (isInitialized)
            return;
        if (Singleton.Get<SwordHelperManager>() is { } manager)
        {
            bulletPool = manager.CurrentBulletPool;
            manager.OnCallOnPush += CallOnPush;
            manager.OnChangeBulletType += ChangePool;
        }
        else if (bulletBlueprint != null)
            bulletPool = new ObjectPool<SwordBullet>(
                bulletBlueprint.Entity,
                CallOnPull,
                CallOnPush,
                BulletsAtStart,
                isDestroyable: true
            );
        // The sparks stay where the hit was.
        if (Singleton.Get<Level>() is { } level)
            foreach (var particle in hitParticlePoolList)
                particle.Entity.SetParent(level.Entity);
        isInitialized = true;
    }

    /// <summary>Late, so that the muzzle is where this frame shows it.</summary>
    protected override void OnLateFrame()
    {
        while (volleyLeft > 0 && Clock.IsDue(nextOfVolley))
        {
            volleyLeft--;
            nextOfVolley += volleyInterval;
            GetBullet(volleyRange);
        }
        if (!Clock.IsAwakeDue(singleShot))
            return;
        singleShot = double.PositiveInfinity;
        GetBullet(singleRange);
    }

    protected override void OnSwitchedOff()
    {
        volleyLeft = 0;
        singleShot = double.PositiveInfinity;
        if (Singleton.Get<SwordHelperManager>() is not { } manager)
            return;
        manager.OnCallOnPush -= CallOnPush;
        manager.OnChangeBulletType -= ChangePool;
    }

    /// <summary>
    /// A volley: the first bullet leaves at once, the others follow evenly within `duration` seconds.
    /// </summary>
    public void FireBullet(float range, int bulletCount, float duration)
    {
        if (bulletCount <= 0 || !isInitialized)
            return;
        volleyLeft = bulletCount - 1;
        volleyInterval = duration / bulletCount;
        volleyRange = range;
        nextOfVolley = Clock.ExactNow + volleyInterval;
        GetBullet(range);
    }

    /// <summary>Real seconds. It takes the place of one that still waits.</summary>
    public void FireOneBullet(float range, float delay)
    {
        if (!isInitialized)
            return;
        singleShot = Clock.ExactAwakeNow + delay;
        singleRange = range;
    }

    public void GetBullet(float range)
    {
        if (bulletPool == null || !usedMuzzle.IsAlive())
            return;
        var bullet = bulletPool.Pull();
        bullet.Entity.SetPlace(usedMuzzle.Position, Entity.RotationOf(0, usedMuzzle.Angles.Y, 0));
        bullet.OnTrigger += triggerBullet;
        bullet.Construct(range, usedMuzzle);
        FireShootParticle();
    }

    public void FireShootParticle()
    {
        if (!usedMuzzle.IsAlive())
            return;
        foreach (var particle in fireParticleList)
            Play(particle, usedMuzzle, fireParticleMuzzleOffset);
    }

    public void TriggerBullet(Entity obj, bool canFireParticle)
    {
        if (canFireParticle)
            FireHitParticle(obj);
    }

    public void FireHitParticle(Entity target)
    {
        if (hitParticlePoolList.Count == 0)
            return;
        var particle = hitParticlePoolList[0];
        hitParticlePoolList.RemoveAt(0);
        hitParticlePoolList.Add(particle);
        Play(particle, target, hitPulletMuzzleOffset);
    }

    static void Play(Particles particle, Entity at, float ahead)
    {
        particle.Stop();
        particle.Entity.Position = at.Position + at.Forward * ahead;
        particle.Play();
    }

    public void ChangePool(ObjectPool<SwordBullet> pool) => bulletPool = pool;

    public void CallOnPull(SwordBullet bullet) { }

    /// <summary>Forgets a bullet that comes back: the next cannon may shoot it.</summary>
    public void CallOnPush(SwordBullet bullet) => bullet.OnTrigger -= triggerBullet;
}

using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;

namespace Ashbrand.Game.Targets;

/// <summary>
/// The super ore behind its chain: the locks go with the first contact, the links in step with the
/// others, and the last one bursts it open. The forge offers it afterwards.
/// </summary>
public sealed class SuperOreController : Component
{
    public CollectableBase? collectableBase;
    public List<Body> chainPartList = [];
    public List<Body> lockPartList = [];
    public List<Body> orePartList = [];

    /// <summary>Shown when the ore bursts. It stands beside the pickup, which is gone by then.</summary>
    public Entity? ceilParent;

    /// <summary>The ore in one piece.</summary>
    public Renderer? unifiedParent;
    public SfxData? chainSfx;
    public SfxData? collectSound;

    public Entity? lockCenter;
    public float lockForce = 10;
    public float lockRange = 1;
    public float lockUpMod = 1;

    public Entity? oreCenter;
    public float oreForce = 10;
    public float oreRange = 1;
    public float oreUpMod = 1;

    /// <summary>Links go in order.</summary>
    int thrownLinks;

    protected override void OnCreated()
    {
        collectableBase?.onHitEvent.Add(Hit);
        collectableBase?.onDeathEvent.Add(Death);
    }

    protected override void OnRemoved() => StopListening();

    void StopListening()
    {
        collectableBase?.onHitEvent.Remove(Hit);
        collectableBase?.onDeathEvent.Remove(Death);
    }

    public void Hit()
    {
        chainSfx?.PlaySfx();
        foreach (var part in lockPartList)
            ThrowLock(part);
        lockPartList.Clear();
        int due = chainPartList.Count * collectableBase!.HitCount / collectableBase.hitCountToDeath;
        for (; thrownLinks < Math.Min(due, chainPartList.Count); thrownLinks++)
            ThrowLock(chainPartList[thrownLinks]);
    }

    public void Death()
    {
        collectSound?.PlaySfx();
        SessionStatic.SuperOreCollected = true;
        StopListening();
        ceilParent?.Shown = true;
        unifiedParent?.On = false;
        foreach (var part in orePartList)
            ThrowOre(part);
    }

    public void ThrowLock(Body? part) => Throw(part, lockCenter, lockForce, lockRange, lockUpMod);

    public void ThrowOre(Body? part) => Throw(part, oreCenter, oreForce, oreRange, oreUpMod);

    void Throw(Body? part, Entity? centre, float force, float range, float lift)
    {
        if (!part.IsAlive())
            return;
        part.Held = false;
        part.Entity.SetParent(null);
        part.Explode((centre ?? Entity).Position, force, range, lift, Push.Speed);
        part.Entity.Add<SuperOreThrowPart>().Initialize();
    }
}

/// <summary>A thrown piece; it lies on the road for a while.</summary>
public sealed class SuperOreThrowPart : Component
{
    const float Seconds = 5;

    Tween? removal;

    public void Initialize() => removal = Tween.Delay(Seconds, Entity.Remove);

    protected override void OnSwitchedOff() => removal.Stop();
}

/*
 * Bends a mesh as bullets wear its target down, then releases loose pieces once health reaches a
 * threshold. SliceTargetBase.WireParts calls Initialize, after which a bullet that takes health
 * runs UpdateSkinnedMesh. At the threshold that method unsubscribes and calls Launch on the
 * SliceTargetLauncher of the same entity, if there is one.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

/// <summary>A part of a target that bends and, below a certain health, breaks off.</summary>
public sealed class SliceTargetPart : Component
{
    const int FullWeight = 100;

    public SliceTargetSkinnedMeshContainer skinnedMeshContainer = new();

    /// <summary>The share of health, in percent, at which it breaks off.</summary>
    public float targetHealthPercent;

    /// <summary>A last bend, when it breaks off.</summary>
    public bool haveCompleteBlend;
    public SliceTargetSkinnedMeshContainer completeSkinnedMeshContainer = new();

    SliceTargetBase? target;
    Tween? bending;

    public void Initialize(SliceTargetBase sliceTarget)
    {
        target = sliceTarget;
        sliceTarget.OnBulletEnter.Add(UpdateSkinnedMesh);
    }

    void UpdateSkinnedMesh()
    {
        if (target == null)
            return;
        // With a start health of 20 and 50 percent it breaks at 10; at 15 left the share is 5 / 10
        // = .5, half the bend. At 0 percent only the killing bullet breaks it off.
        float breaksAt = target.StartHealth * targetHealthPercent / 100;
        bending.Stop();
        bending = skinnedMeshContainer.Blend(target.DamageShareDownTo(breaksAt), FullWeight);
        if (target.Health > breaksAt)
            return;
        if (haveCompleteBlend)
            completeSkinnedMeshContainer.Blend(1, FullWeight);
        // Without this, later bullets would launch the pieces again.
        target.OnBulletEnter.Remove(UpdateSkinnedMesh);
        Get<SliceTargetLauncher>()?.Launch();
    }

    protected override void OnSwitchedOff() => bending.Stop();
}

/// <summary>Lets loose pieces fly.</summary>
public sealed class SliceTargetLauncher : Component
{
    public Entity? centerOfExplosion;
    public float explosionForce;
    public float explosionRadius;
    public float upwardsModifier;
    public List<Body> rigidbodyList = [];

    /// <summary>Only loose pieces can be touched.</summary>
    public List<Collider> colliderList = [];

    protected override void OnCreated()
    {
        foreach (var collider in colliderList)
            collider.On = false;
    }

    public void Launch()
    {
        var level = Singleton.Get<Level>();
        foreach (var collider in colliderList)
        {
            // The level takes the piece over, so it outlasts the target's own removal.
            collider.Entity.SetParent(level?.Entity);
            collider.On = true;
        }
        var centre = (centerOfExplosion ?? Entity).Position;
        // A body whose collider is missing from colliderList is still pushed, but keeps its old
        // parent.
        foreach (var piece in rigidbodyList)
        {
            piece.Held = false;
            piece.Explode(centre, explosionForce, explosionRadius, upwardsModifier, Push.Speed);
        }
    }
}

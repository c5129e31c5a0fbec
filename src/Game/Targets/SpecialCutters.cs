namespace Ashbrand.Game.Targets;

// What targets ask of the things that some of their neighbours throw.

/// Jumps from target to target.
public abstract class BouncyThrowKnife : Component
{
    public abstract float Damage { get; }
}

public abstract class SliceTargetCatapultBomb : Component
{
    public abstract float CurrentDamage { get; }

    /// It touched something.
    public abstract void Detonate();
}

public abstract class CrossbowCartProjectile : Component
{
    public abstract float Damage { get; }

    /// Until then it lies on its cart and does no harm.
    public abstract bool IsLaunched { get; }

    public abstract void Hit();

    public abstract void DormantHit();
}

public abstract class TNTBomb : Component
{
    public abstract float CurrentDamage { get; }

    /// Only then does its blast count for ordinary targets.
    public abstract bool IsArmed { get; }
}

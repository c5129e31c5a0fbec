namespace Ashbrand.Game.Targets;

// What targets ask of the things that some of their neighbours throw.

/// <summary>Jumps from target to target.</summary>
public abstract class BouncyThrowKnife : Component
{
    public abstract float Damage { get; }
}

public abstract class CrossbowCartProjectile : Component
{
    public abstract float Damage { get; }

    /// <summary>Until then it lies on its cart and does no harm.</summary>
    public abstract bool IsLaunched { get; }

    public abstract void Hit();

    public abstract void DormantHit();
}

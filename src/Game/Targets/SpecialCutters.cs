namespace Ashbrand.Game.Targets;

// What targets ask of the things that some of their neighbours throw.

/// <summary>Jumps from target to target.</summary>
public abstract class BouncyThrowKnife : Component
{
    public abstract float Damage { get; }
}

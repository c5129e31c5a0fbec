namespace Ashbrand.Game.Targets;

/// <summary>The model of a boss.</summary>
public sealed class BossBase : Component
{
    public Animator? animator;

    public Animator? Animator => animator;
}

namespace Ashbrand.Game.Runner;

/// <summary>The kick of the cannon.</summary>
public sealed class SwordHelperAnimationController : Component
{
    public Animator? mAnimator;
    public string shootAnimationStateName = "";

    public void Initialize() => mAnimator?.On = true;

    /// <summary>The kick begins anew with each shot.</summary>
    public void PlayShootAnimation() => mAnimator?.Play(shootAnimationStateName);
}

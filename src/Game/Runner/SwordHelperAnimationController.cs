namespace Ashbrand.Game.Runner;

/// The kick of the cannon.
public sealed class SwordHelperAnimationController : Component
{
    public Animator? mAnimator;
    public string shootAnimationStateName = "";

    public void Initialize() => mAnimator?.On = true;

    /// From its beginning each time.
    public void PlayShootAnimation() => mAnimator?.Play(shootAnimationStateName);
}

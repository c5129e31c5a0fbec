using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Targets.Cuts;

/// The blade sticks in what it meets for a moment. It makes up for it right after, so that the strokes
/// keep their pace.
sealed class SwordHold
{
    const float HeldSeconds = .05f;
    const float HeldSpeed = .08f;
    const float CatchUpSeconds = .1f;
    const float CatchUpSpeed = 1 + (1 - HeldSpeed) * HeldSeconds / CatchUpSeconds;

    Animator? hand;
    double start;

    public void Begin()
    {
        if (hand != null || Singleton.Get<Player>()?.Hand?.handAnimator is not { } animator)
            return;
        hand = animator;
        start = Clock.ExactNow;
        hand.Speed = HeldSpeed;
    }

    public void Run()
    {
        if (hand == null)
            return;
        double age = Clock.ExactNow - start;
        hand.Speed =
            age < HeldSeconds ? HeldSpeed
            : age < HeldSeconds + CatchUpSeconds ? CatchUpSpeed
            : 1;
        if (hand.Speed == 1)
            hand = null;
    }
}

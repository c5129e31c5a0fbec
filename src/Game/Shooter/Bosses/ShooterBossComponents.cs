/*
 * Lets the parts of a boss follow its controller. While the template is made, `MagicButton` hands
 * each component its controller and calls `MagicButtonClicked`. On creation the components
 * subscribe to the controller's state changes and hits. After that, each change of state reaches
 * the animation, particle and movement components, which react independently of one another.
 */
using Ashbrand.Game.Presentation;

namespace Ashbrand.Game.Shooter;

/// <summary>Something of a boss that reacts to its state and to hits.</summary>
public abstract class ShooterBossComponentBase : Component
{
    public ShooterBossController? shooterBossController;

    /// <summary>
    /// The controller must be set before this runs: without one, nothing is subscribed and no error
    /// appears. An override must call the base.
    /// </summary>
    protected override void OnCreated()
    {
        shooterBossController?.OnStateChange.Add(BossStateChanged);
        shooterBossController?.OnHit.Add(Hit);
    }

    /// <summary>
    /// Only stores the reference; the subscription happens in `OnCreated`.
    /// </summary>
    public void SetBossController(ShooterBossController controller) =>
        shooterBossController = controller;

    public virtual void Hit() { }

    public virtual void BossStateChanged(ShooterBossState state) { }

    /// <summary>Once, when the template is made.</summary>
    public virtual void MagicButtonClicked(ShooterBossController target) { }
}

public sealed class ShooterBossAnimationController : ShooterBossComponentBase
{
    const float TakingAim = .5f;

    public Animator? mAnimator;

    // Names of its states.
    public string sleep = "";
    public string takeGun = "";
    public string happy = "";
    public string shoot = "";

    /// <summary>
    /// The pending start of the shooting animation, kept so that a second one can replace it.
    /// </summary>
    Tween? aiming;

    public override void BossStateChanged(ShooterBossState state)
    {
        if (state == ShooterBossState.Shooting)
        {
            aiming.Stop();
            aiming = Tween.Delay(TakingAim, () => PlayAnimation(shoot, 0));
            return;
        }
        // `Close` falls to the default and sleeps.
        PlayAnimation(
            state switch
            {
                ShooterBossState.PlayerAhead => takeGun,
                ShooterBossState.PlayerBehind => happy,
                _ => sleep,
            },
            0
        );
    }

    public void PlayAnimation(string animationStateName, float transitionDuration) =>
        mAnimator?.PlayOver(animationStateName, transitionDuration);
}

public sealed class ShooterBossParticleController : ShooterBossComponentBase
{
    public Particles? sleepParticle;
    public Particles? warningParticle;

    protected override void OnCreated()
    {
        base.OnCreated();
        // The controller begins as `Close` and raises only changes, so nothing would announce the
        // first sleep.
        sleepParticle?.Play();
    }

    public override void BossStateChanged(ShooterBossState state)
    {
        if (state == ShooterBossState.PlayerAhead)
        {
            sleepParticle?.Stop();
            warningParticle?.Play();
        }
        else if (state == ShooterBossState.Shooting)
            warningParticle?.Stop();
    }
}

/// <summary>Goes from side to side once it shoots, and never stops again.</summary>
public sealed class ShooterBossMovementController : ShooterBossComponentBase
{
    const string StartName = "Mover Start";
    const string EndName = "Mover End";
    const float TakingAim = .5f;

    public Entity? startPoint;
    public Entity? endPoint;
    public MoverNew? mover;

    public override void BossStateChanged(ShooterBossState state)
    {
        // The mover is looked up when the delay ends, not when it begins.
        if (state == ShooterBossState.Shooting)
            Tween.Delay(TakingAim, () => mover?.On = true).GameTime();
    }

    public override void MagicButtonClicked(ShooterBossController target)
    {
        startPoint = target.Entity.BelowNamed(StartName);
        endPoint = target.Entity.BelowNamed(EndName);
        if (startPoint is { } start && endPoint is { } end)
        {
            bool startsLeft = target.MoveDirection < 0;
            // A negative direction wants the start at X 0 or below, another above 0. With
            // direction -1, a start at 3 and an end at -3 trade places.
            if (startsLeft ? start.Position.X > 0 : start.Position.X <= 0)
                (start.Position, end.Position) = (end.Position, start.Position);
        }
        mover = target.Entity.Below<MoverNew>(hidden: true);
        if (mover == null)
            return;
        // `MoveSpeed` is used as a duration, so a larger number makes the boss slower.
        mover.Duration = target.MoveSpeed;
        // Stays off until `Shooting` turns it on.
        mover.On = false;
    }
}

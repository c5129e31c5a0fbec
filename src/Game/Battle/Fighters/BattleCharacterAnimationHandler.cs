namespace Ashbrand.Game.Battle;

/// <summary>Plays the motions of a fighter's model. All fades are shares of a motion's length.</summary>
public sealed partial class BattleCharacterAnimationHandler : Component
{
    public const string DefaultDamageAnimKey = "DefaultDamage";
    public const string IdleAnimKey = "Idle";
    public const string ExhaustedAnimKey = "Exhausted";

    /// <summary>Sets off the row of light slashes.</summary>
    public const string LightAttack1 = "LightAttack1";
    public const string BattleStun = "BattleStun";

    /// <summary>How far a single blow is, from 0 to 1.</summary>
    public const string MotionTimeKey = "MotionTime";
    public const string SpeedMult = "SpeedMult";
    const float StunFade = .3f;

    static readonly int motionTime = Animator.Id(MotionTimeKey);

    public Animator? mAnimator;

    /// <summary>The model begins another swing.</summary>
    public Listeners<int> OnNewAttackID { get; } = new();

    public float CurrentAnimationTimerMultiplier
    {
        get;
        set
        {
            field = value;
            mAnimator?.Set(SpeedMult, value);
        }
    } = 1;

    protected override void OnCreated() =>
        Below<BattleAnimationIDHandler>(hidden: true)?.OnNewAttackID.Add(FireOnNewAttackID);

    public void FireOnNewAttackID(int id) => OnNewAttackID.Raise(id);

    public void PlayAnimation(string animKey, float transitionTime)
    {
        mAnimator?.Play(animKey, transitionTime);
        SetMotionTime(0);
    }

    public void PlayIdleAnimation(float transitionDuration) =>
        PlayAnimation(IdleAnimKey, transitionDuration);

    public void PlayExhaustedAnimation(float transitionDuration) =>
        PlayAnimation(ExhaustedAnimKey, transitionDuration);

    public void PlayStunAnimation() => PlayAnimation(BattleStun, StunFade);

    public void PlayRandomAttackSequenceAnimation() => mAnimator?.Trigger(LightAttack1);

    public void SetMotionTime(float value) => mAnimator?.Set(motionTime, value);
}

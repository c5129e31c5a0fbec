/*
 * Runs a fighter's slashes, blows and skills on shared flags, so that starting one has to end or
 * respect the others. Attack and UseSkill check the flags, give the sword its damage through
 * SetSwing and start a countdown; EndAttack and EndSkill clear the flags and go back to idle. Rows
 * of slashes have no countdown: ExecuteAttackSequence starts, charges and stops them by
 * CanPlayAttackSequence. AdvanceCountdowns must be called regularly, or blows and skills don't
 * end.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Battle;

/// <summary>
/// A fighter strikes in three ways: rows of light slashes for as long as he wants them and has breath,
/// single blows, and skills.
/// </summary>
public abstract partial class BattleCharacter
{
    const int LightDamage = 2;
    const float BlowFade = .2f;
    const float IdleFade = .1f;
    const float TiredFade = .3f;

    readonly Countdown attackEnd;
    readonly Countdown skillEnd;

    /// <summary>How long the present blow takes.</summary>
    float attackSeconds;

    /// <summary>Slashes in a row at the moment.</summary>
    bool isSequenceAttacking;

    /// <summary>He stands there and could begin something.</summary>
    bool inIdleAnim;

    public bool Attacking { get; private set; }
    public bool UsingSkill { get; private set; }
    public bool CanAttack { get; protected set; }
    public bool CanUseSkill { get; private set; }

    /// <summary>He wants to slash: the player by tapping, the boss as he likes.</summary>
    public bool CanPlayAttackSequence { get; protected set; }
    public bool CanInterceptAttack { get; protected set; } = true;

    /// <summary>A tap came while a blow was on its way.</summary>
    public bool IsNewAttackRequested { get; protected set; }

    /// <summary>Seconds left of the present blow.</summary>
    public float CurrentAttackTimer => attackEnd.IsRunning ? attackEnd.Left : 0;

    /// <summary>Since the last wish to slash.</summary>
    protected float AttackSequenceTimer { get; set; }

    public float SkillDamageMultiplier { get; protected set; } = 10;
    public float NormalAttackDamageMultiplier { get; protected set; } = 3;

    void AdvanceCountdowns()
    {
        if (attackEnd.IsRunning)
        {
            attackEnd.Advance(Clock.Delta);
            // Checked again because the advance may just have ended the blow. The motion follows
            // the countdown: with .5 of 2 seconds left it stands at .75.
            if (attackEnd.IsRunning)
                animationHandler?.SetMotionTime(1 - attackEnd.Left / attackSeconds);
        }
        float seconds = Clock.AwakeDelta;
        recoveries.Advance(seconds);
        skillEnd.Advance(seconds);
        stunEnd.Advance(seconds);
        safetyEnd.Advance(seconds);
        interruptionEnd.Advance(seconds);
        revivalEnd.Advance(seconds);
    }

    public void PlayIdleAnimation(float transitionDuration)
    {
        // A skill keeps its own animation, so whoever ends a skill must clear UsingSkill before
        // calling this.
        if (UsingSkill)
            return;
        if (IsExhausted)
            animationHandler?.PlayExhaustedAnimation(transitionDuration);
        else
            animationHandler?.PlayIdleAnimation(transitionDuration);
        // Also true for the exhausted pose; ExecuteAttackSequence may begin a row from either.
        inIdleAnim = true;
    }

    /// <summary>
    /// Power is added before multiplying, and the cast cuts off the fraction: (5 + 6) * 1.5 = 16.5
    /// becomes 16.
    /// </summary>
    public int CalculateDamageAmount(int attackDamageAmount, float multiplierValue) =>
        (int)((attackDamageAmount + Power) * multiplierValue);

    /// <summary>
    /// A higher multiplier means a shorter time: 1.2 seconds at a multiplier of 2 take .6.
    /// </summary>
    public float CalculateAttackTime(float defaultAttackTime) =>
        defaultAttackTime / CurrentAnimationTimerMultiplier;

    void SetSwing(bool attacks, string contact, int damage, bool intercepts)
    {
        if (battleSword == null)
            return;
        battleSword.Attacking = attacks;
        battleSword.ContactAnimKey = contact;
        battleSword.CurrentDamageAmount = damage;
        battleSword.CanInterceptAttack = intercepts;
    }

    // ---- single blows ----

    public virtual void Attack()
    {
        // With dontWaitForAttackEnd a running blow is no obstacle; it is cut short below.
        bool isBusy = Attacking && !dontWaitForAttackEnd;
        if (isBusy || UsingSkill || IsDead || !CanAttack || isSequenceAttacking || IsStunned)
            return;
        if (BattleAttacks.Count == 0)
            return;
        var attack = BattleAttacks.VlRandomItem();
        // Only the attack drawn is tested. If it costs too much, nothing happens, even if a
        // cheaper one is in the list.
        if (!CheckStamina(attack.staminaCost))
            return;
        // The previous blow is finished before the new state is set, so that its ending can't
        // clear Attacking or the swing of this one.
        attackEnd.Finish();
        recoveries.StopLast();
        Attacking = true;
        SetSwing(
            true,
            attack.contactAnimKey,
            CalculateDamageAmount(attack.damageAmount, NormalAttackDamageMultiplier),
            CanInterceptAttack
        );
        animationHandler?.PlayAnimation(attack.attackAnimKey, BlowFade);
        inIdleAnim = false;
        // Kept in a field because AdvanceCountdowns divides by it to place the motion.
        attackSeconds = CalculateAttackTime(attack.totalAttackTime);
        DecreaseStamina(attack.staminaCost);
        attackEnd.Start(attackSeconds);
    }

    /// <summary>Who hears of the end may begin the next blow at once.</summary>
    void EndAttack()
    {
        animationHandler?.SetMotionTime(1);
        battleSword?.Attacking = false;
        Attacking = false;
        OnAttackEnd.Raise();
        // Attacking is true again if a listener has begun the next blow; the idle animation would
        // then cover it.
        if (!Attacking && !IsNewAttackRequested && !UsingSkill)
            PlayIdleAnimation(IdleFade);
    }

    // ---- rows of light slashes ----

    void StartSequenceHit()
    {
        isSequenceAttacking = Attacking = true;
        SetSwing(
            true,
            BattleCharacterAnimationHandler.DefaultDamageAnimKey,
            Power + LightDamage,
            intercepts: false
        );
        animationHandler?.PlayRandomAttackSequenceAnimation();
        inIdleAnim = false;
    }

    void StopSequence()
    {
        isSequenceAttacking = Attacking = false;
        battleSword?.Attacking = false;
    }

    /// <summary>
    /// Compares the wish to slash with what he is doing, and starts, charges or ends the row
    /// accordingly. The order matters: victory and death come first, then the start, then
    /// exhaustion, then the cost.
    /// </summary>
    void ExecuteAttackSequence(float seconds)
    {
        if ((HasWon || IsDead) && CanPlayAttackSequence)
        {
            // This also clears the wish, so the branch isn't taken again until somebody sets it
            // anew.
            StopForGood();
            return;
        }
        bool wants = CanPlayAttackSequence;
        if (wants && IsInitialized && !IsExhausted && !UsingSkill && !IsStunned)
            if (CanAttack && !Attacking)
                StartSequenceHit();
        // The wish is gone and so is his breath: he sinks into the exhausted pose with the longer
        // fade.
        if (!wants && IsExhausted && isSequenceAttacking)
        {
            StopSequence();
            PlayIdleAnimation(TiredFade);
            return;
        }
        // If the row has just begun above, inIdleAnim is already false, so it isn't begun twice in
        // one frame.
        if (wants && inIdleAnim)
            StartSequenceHit();
        // Breath is charged by time and not by slash: half a second costs half of BlowsCost as a
        // share of MaxStamina, at any frame rate.
        if (wants && Attacking)
            DecreaseStamina(MaxStamina * Breath.BlowsCost * seconds);
        else if (isSequenceAttacking && Attacking && !IsExhausted)
        {
            // The wish has ended while he still has breath, so he goes back to idle with the short
            // fade.
            StopSequence();
            PlayIdleAnimation(IdleFade);
        }
    }

    void StopForGood()
    {
        StopSequence();
        CanPlayAttackSequence = CanAttack = CanUseSkill = IsExhausted = false;
        battleSword?.UsingSkill = false;
        battleSword?.CanInterceptAttack = false;
    }

    /// <summary>
    /// Does nothing without a wish to slash, even if a row is still running; callers who need the
    /// row ended must call StopSequence too.
    /// </summary>
    public void DisableAttackSequence()
    {
        if (!CanPlayAttackSequence)
            return;
        CanPlayAttackSequence = false;
        AttackSequenceTimer = 0;
        StopSequence();
        battleSword?.CanInterceptAttack = false;
    }

    // ---- skills ----

    public virtual void UseSkill(BattleSkillDataSO skill)
    {
        // Elemental skills only add an effect to the sword. They leave before the checks below, so
        // they neither set UsingSkill nor interrupt a blow.
        if (skill.skillType == BattleSkillType.Elemental)
        {
            SetElementalSkillValues(skill);
            return;
        }
        if (UsingSkill || IsDead || !CanUseSkill || HasWon)
            return;
        StopCharacter();
        DisableAttackSequence();
        // Still needed after DisableAttackSequence, which returns early when the wish is already
        // gone.
        StopSequence();
        battleSword?.UsingSkill = false;
        CanPlayAttackSequence = false;
        skill.UseSkill();
        // Set before attackEnd is finished, because EndAttack goes back to idle only while
        // UsingSkill is false.
        UsingSkill = true;
        skillEnd.Finish();
        recoveries.FinishLast();
        stunEnd.Finish();
        attackEnd.Finish();
        inIdleAnim = false;
        // Comes last, so that the ending of an earlier blow can't undo the sword's new values.
        SetAttackSkillValues(skill);
    }

    /// <summary>Sets the sword on fire and the like.</summary>
    protected virtual void SetElementalSkillValues(BattleSkillDataSO skill)
    {
        if (ElementOf(skill.skillName) is { } effect)
            battleSword?.AddSkillEffect(effect);
    }

    protected virtual IBattleAttackEffect? ElementOf(string skillName) =>
        skillName switch
        {
            "FireSword" => new FireBattleAttackEffect(30, 15, 30, true),
            "IceSword" => new IceBattleAttackEffect(30, 10, 5, true),
            "LightningSword" => new LightningBattleAttackEffect(30, 5, 5, true),
            _ => null,
        };

    protected virtual void SetAttackSkillValues(BattleSkillDataSO skill)
    {
        if (skill.skillType == BattleSkillType.Attack)
        {
            // The sword is marked by UsingSkill and not by Attacking. Skills of other types skip
            // this block and only take their time.
            SetSwing(
                false,
                skill.contactAnimationKey,
                CalculateDamageAmount(skill.damageAmount, SkillDamageMultiplier),
                CanInterceptAttack
            );
            battleSword?.UsingSkill = true;
            animationHandler?.PlayAnimation(skill.skillAnimationKey, BlowFade);
        }
        skillEnd.Start(CalculateAttackTime(skill.totalSkillTime));
    }

    void EndSkill()
    {
        // Must be cleared first, since PlayIdleAnimation returns at once while it is true.
        UsingSkill = false;
        MoveCharacter();
        if (battleSword != null)
        {
            battleSword.CanInterceptAttack = battleSword.UsingSkill = false;
            // BattleAnimationIDHandler numbers swings from 1 upwards, so -1 belongs to none of
            // them.
            battleSword.CurrentAttackID = -1;
        }
        PlayIdleAnimation(IdleFade);
    }
}

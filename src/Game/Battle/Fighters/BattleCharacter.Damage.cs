namespace Ashbrand.Game.Battle;

/// <summary>What a fighter suffers, how he falls and how he comes back.</summary>
public abstract partial class BattleCharacter
{
    const float SafeSeconds = .2f;
    const float InterruptedSeconds = .5f;
    const float StunnedSeconds = 1.5f;
    const float RecoverySeconds = .5f;
    const float SafeSecondsAfterRevival = 2.5f;
    const float HurtFade = .3f;

    /// <summary>Room for more than a fight has.</summary>
    const int AttacksOfFight = 400;

    readonly Countdown stunEnd;
    readonly Countdown safetyEnd;
    readonly Countdown interruptionEnd;
    readonly Countdown revivalEnd;
    readonly Recoveries recoveries;
    readonly HashSet<int> takenAttacks = new(AttacksOfFight);

    /// <summary>Was hit a moment ago and can't be hit again yet.</summary>
    public bool TakingDamage { get; private set; }
    public bool CanTakeDamage { get; private set; }
    public bool CanPlayDamageAnimation { get; protected set; }
    public bool IsStunned { get; private set; }
    public bool IsDead { get; private set; }

    // ---- hits ----

    /// <summary>By the foe's sword.</summary>
    public void TakeDamage(
        string damageFromAttackAnimKey,
        int damageAmount,
        bool canInterceptAttack,
        bool usingSkill,
        int attackId
    )
    {
        if (TakingDamage || !CanBeHurtBy(attackId))
            return;
        if (canInterceptAttack && !UsingSkill && Attacking)
            Interrupt();
        PlayDamageAnimFromAttack(damageFromAttackAnimKey, canInterceptAttack, usingSkill);
        TakeDamage(damageAmount, attackId, useInvulnerableTime: true, giveMoney: true);
    }

    /// <summary>By an element on that sword.</summary>
    public void TakeDamage(int damageAmount, IBattleAttackEffect effect, int attackId)
    {
        if (!CanBeHurtBy(attackId))
            return;
        TakeDamage(damageAmount, attackId, useInvulnerableTime: true, giveMoney: true);
        if (!IsDead)
            debuffEffectHandler?.AddDebuffEffectStatus(effect);
    }

    public virtual void TakeDamage(
        int damageAmount,
        int attackId,
        bool useInvulnerableTime,
        bool giveMoney
    )
    {
        if (!CanBeHurtBy(attackId))
            return;
        if (attackId > 0)
            takenAttacks.Add(attackId);
        if (useInvulnerableTime)
        {
            TakingDamage = true;
            safetyEnd.Start(SafeSeconds);
        }
        DecreaseHealth(damageAmount);
    }

    protected bool CanBeHurtBy(int attackId) =>
        !IsDead && CanTakeDamage && !(attackId > 0 && takenAttacks.Contains(attackId));

    void Interrupt()
    {
        CanAttack = Attacking = false;
        attackEnd.Finish();
        interruptionEnd.Start(InterruptedSeconds);
    }

    void PlayDamageAnimFromAttack(string animKey, bool canInterceptAttack, bool usingSkill)
    {
        if (UsingSkill || !CanPlayDamageAnimation)
            return;
        recoveries.StopLast();
        if (usingSkill)
            Stun();
        else if (canInterceptAttack)
        {
            DisableAttackSequence();
            animationHandler?.PlayAnimation(animKey, HurtFade);
        }
    }

    void Stun()
    {
        DisableAttackSequence();
        IsStunned = true;
        StopCharacter();
        animationHandler?.PlayStunAnimation();
        stunEnd.Start(StunnedSeconds);
    }

    void EndStun()
    {
        IsStunned = false;
        if (IsDead || UsingSkill)
            return;
        MoveCharacter();
        PlayIdleAnimation(IdleFade);
    }

    /// <summary>A blow that is on its way still lands. Without a fade the body would jump.</summary>
    void Recover()
    {
        if (!attackEnd.IsRunning)
            PlayIdleAnimation(IdleFade);
    }

    // ---- health ----

    public void DecreaseHealth(int damageAmount)
    {
        CurrentHealth = Math.Max(0, CurrentHealth - damageAmount);
        if (CurrentHealth == 0)
            Die();
        else if (!UsingSkill)
            recoveries.Add();
        armorHandler?.BreakArmor();
        OnNewHealth.Raise(CurrentHealth);
    }

    public void GiveTakeDamageNumber(int damageValue)
    {
        if (damageNumberSpawnPos != null)
            damageTakenNumber?.Show(damageValue, damageNumberSpawnPos.Position);
    }

    protected virtual void Die()
    {
        IsDead = true;
        IsExhausted = IsStunned = false;
        CanPlayDamageAnimation = CanAttack = CanUseSkill = CanTakeDamage = false;
        debuffEffectHandler?.ClearDebuffs();
        PlayIdleAnimation(IdleFade);
        animationHandler?.PlayIdleAnimation(0);
        CanPlayAttackSequence = isSequenceAttacking = false;
        battleSword?.UsingSkill = false;
        battleSword?.Attacking = false;
        attackEnd.Finish();
        skillEnd.Finish();
        recoveries.Clear();
        battleModel?.DropBodyParts();
        StopCharacter();
        dieSfx?.PlaySfx();
        OnCharacterDied.Raise(this);
    }

    /// <summary>A second chance, with full health and breath and a moment of safety.</summary>
    public void Revive()
    {
        IsDead = false;
        CurrentReviveCount++;
        CurrentAnimationTimerMultiplier = 1;
        CurrentHealth = MaxHealth;
        CurrentStamina = MaxStamina;
        OnNewHealth.Raise(CurrentHealth);
        OnNewStamina.Raise(CurrentStamina);
        CanAttack = CanUseSkill = true;
        StopSequence();
        UsingSkill = CanPlayAttackSequence = IsStunned = false;
        battleSword?.UsingSkill = false;
        reviveParticle?.Play();
        reviveSfx?.PlaySfx();
        PlayIdleAnimation(IdleFade);
        battleModel?.ResetBodyParts();
        armorSlotManager?.ResetArmors();
        MoveCharacter();
        revivalEnd.Start(SafeSecondsAfterRevival);
    }
}

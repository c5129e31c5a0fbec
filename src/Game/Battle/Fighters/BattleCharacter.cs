using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Battle;

/// <summary>
/// One of the two who fight. This file holds what he is made of and how long his breath lasts; the others
/// hold how he strikes and what he suffers.
/// </summary>
public abstract partial class BattleCharacter : Component, IVelmorObject
{
    const float SequenceSeconds = .25f;
    const float SecondsBetweenPoints = 1;

    public BattleStats battleStats = new();
    public BattleArmorSlotManager? armorSlotManager;
    public BattleArmorSetCatalog? armorAttackCatalog;
    public BattleSword? battleSword;
    public BattleModel? battleModel;
    public BattleCharacterDebuffHandler? debuffEffectHandler;
    public BattleCharacterSkillHandler? skillHandler;
    public BattleCharacterAnimationHandler? animationHandler;
    public BattleCharacterArmorHandler? armorHandler;
    public BattleMover? battleMover;

    /// <summary>A blow may begin before the last one has ended.</summary>
    public bool dontWaitForAttackEnd;

    public Entity? indicatorRoot;
    public Particles? reviveParticle;
    public SfxData? reviveSfx;
    public SfxData? dieSfx;

    /// <summary>Rises from that point with what a hit has cost.</summary>
    public FloatingNumber? damageTakenNumber;
    public Entity? damageNumberSpawnPos;

    protected readonly List<int> skillUnlockTimers = [];
    float skillUnlockTimer;

    protected BattleCharacter()
    {
        attackEnd = new Countdown(EndAttack);
        skillEnd = new Countdown(EndSkill);
        stunEnd = new Countdown(EndStun);
        safetyEnd = new Countdown(() => TakingDamage = false);
        interruptionEnd = new Countdown(() => CanAttack |= !IsDead);
        revivalEnd = new Countdown(() => CanTakeDamage = true);
        recoveries = new Recoveries(RecoverySeconds, Recover);
    }

    public int InstanceID { get; set; }

    /// <summary>The tuning of a boss; the player has none.</summary>
    public BattleStatsDataSO? BattleStatsData { get; protected set; }

    // Copies that live as long as the fight.
    public List<BattleAttackDataSO> BattleAttacks { get; } = [];
    public List<BattleSkillDataSO> BattleSkills { get; } = [];

    public Entity? TargetEnemyTransform { get; set; }

    // Ore levels.
    public int Power { get; private set; }
    public int Health { get; private set; }
    public int Speed { get; private set; }
    public int Length { get; private set; }
    public int Width { get; private set; }

    /// <summary>"PLAYER" or "BOSS".</summary>
    public string HolderName { get; protected set; } = "";

    public bool CanRevive { get; protected set; }
    public int TotalReviveCount { get; protected set; }
    public int CurrentReviveCount { get; private set; }
    public bool IsInitialized { get; private set; }
    public bool HasWon { get; set; }

    public int MaxHealth { get; set; }
    public int CurrentHealth { get; set; }
    public float MaxStamina { get; private set; }
    public bool IsExhausted { get; private set; }

    public Listeners<float> OnNewHealth { get; } = new();
    public Listeners<float> OnNewStamina { get; } = new();
    public Listeners<BattleCharacter> OnCharacterDied { get; } = new();
    public Listeners OnAttackEnd { get; } = new();
    public Listeners OnBreakArmor { get; } = new();
    public Listeners<BattleArmorPiece> OnAddArmor { get; } = new();

    public float CurrentStamina
    {
        get;
        private set
        {
            field = value;
            IsExhausted = value < Breath.Exhausted * MaxStamina;
        }
    }

    /// <summary>1, or less for one who is frozen.</summary>
    public float CurrentAnimationTimerMultiplier
    {
        get;
        set
        {
            field = value;
            animationHandler?.CurrentAnimationTimerMultiplier = value;
            battleMover?.SpeedMultiplier = value;
        }
    } = 1;

    /// <summary>How long a tap keeps the sword slashing.</summary>
    public float AttackSequenceTimeLimit => SequenceSeconds / CurrentAnimationTimerMultiplier;

    protected static bool IsGamePaused =>
        GameStateHandler.Instance is { CurrentState: GameState.Paused };

    // ---- coming and going ----

    protected override void OnCreated()
    {
        InstanceID = Entity.Id;
        indicatorRoot?.Shown = false;
    }

    protected override void OnSwitchedOn() => VelmorObjectHelper.AddObj(this);

    protected override void OnSwitchedOff()
    {
        armorSlotManager?.DestroyAllArmors();
        foreach (var skill in BattleSkills)
            skill.ForgetListeners();
        BattleAttacks.Clear();
        BattleSkills.Clear();
        VelmorObjectHelper.RemoveObj(this);
        OnCharacterDied.Clear();
        OnNewHealth.Clear();
        OnNewStamina.Clear();
        OnBreakArmor.Clear();
        OnAddArmor.Clear();
        attackEnd.Stop();
        recoveries.Clear();
        stunEnd.Stop();
        skillEnd.Stop();
        foreach (var part in battleModel?.bodyParts ?? [])
            if (part.IsAlive())
                part.Entity.Remove();
    }

    public virtual void Init()
    {
        if (IsInitialized)
            return;
        armorHandler?.Init(this);
        armorHandler?.OnArmorBreak.Add(OnBreakArmor.Raise);
        Power = battleStats.power;
        Health = battleStats.health;
        Speed = battleStats.speed;
        Length = battleStats.length;
        Width = battleStats.width;
        CanTakeDamage = true;
        CopyAttacksAndSkills();
        SetSkillHandler();
        BuildSword();
        animationHandler?.OnNewAttackID.Add(id => battleSword?.CurrentAttackID = id);
        SetHealthStaminaValuesAndRelatedSliders();
        if (battleStats.StartWithFireSword)
            skillHandler?.UseSkill("FireSword");
        if (battleStats.StartWithIceSword)
            skillHandler?.UseSkill("IceSword");
        IsInitialized = true;
    }

    void CopyAttacksAndSkills()
    {
        foreach (var attack in battleStats.battleAttacks)
            BattleAttacks.Add(attack.Copy());
        for (int i = 0; i < battleStats.battleSkills.Count; i++)
        {
            var skill = battleStats.battleSkills[i].Copy();
            if (i < skillUnlockTimers.Count)
                skill.SkillUnlockAmount = skillUnlockTimers[i];
            BattleSkills.Add(skill);
        }
    }

    protected virtual void SetSkillHandler()
    {
        skillHandler?.Init(BattleSkills, fromBoss: false);
        skillHandler?.OnSkillUse.Add(UseSkill);
    }

    void BuildSword()
    {
        if (battleSword == null)
            return;
        battleSword.OnHit.Add(IncreaseSkillUnlocks);
        battleSword.OnNewHealth.Add(SetMaxHealth);
        battleSword.Init(Power, Health, Speed, Length, Width, fromPlayer: HolderName == "PLAYER");
    }

    public virtual void SetBattleStatsFromData(BattleStatsDataSO data) { }

    /// <summary>Part of the start of a fight.</summary>
    public void EnableFight() => CanAttack = CanUseSkill = true;

    public void StopCharacter() => battleMover?.CanMove = false;

    public void MoveCharacter() => battleMover?.CanMove = true;

    public void DestroyAllSkillButtons() => skillHandler?.DestroyAllSkillButtons();

    // ---- every frame ----

    protected sealed override void OnFrame()
    {
        Act(Clock.Delta);
        AdvanceCountdowns();
    }

    /// <summary>Subclasses decide first what to do.</summary>
    protected virtual void Act(float seconds)
    {
        if (IsInitialized && !Attacking && !UsingSkill)
            IncreaseStamina(MaxStamina * Breath.Recovery * seconds);
        EarnPoints(seconds);
        ExecuteAttackSequence(seconds);
    }

    void EarnPoints(float seconds)
    {
        if (IsGamePaused || !IsInitialized || IsDead || !CanUseSkill)
            return;
        skillUnlockTimer += seconds;
        if (skillUnlockTimer < SecondsBetweenPoints)
            return;
        skillUnlockTimer = 0;
        IncreaseSkillUnlocks();
    }

    /// <summary>Also with every hit.</summary>
    public void IncreaseSkillUnlocks()
    {
        if (IsDead)
            return;
        foreach (var skill in BattleSkills)
            skill.IncreaseUnlockCount(1);
    }

    // ---- health and breath ----

    public void SetMaxHealth(SwordPartDataBase durabilityPartBase) =>
        SetMaxHealth((int)durabilityPartBase.PartValue);

    public void SetMaxHealth(int maxHealth) => MaxHealth = CurrentHealth = maxHealth;

    public void SetHealthStaminaValuesAndRelatedSliders()
    {
        MaxStamina = Breath.Whole(Length, Width);
        CurrentStamina = MaxStamina;
    }

    public virtual bool CheckStamina(float neededAmount) => CurrentStamina - neededAmount >= 0;

    public virtual void DecreaseStamina(float decreaseAmount)
    {
        if (!IsDead)
            SetStamina(MathF.Max(0, CurrentStamina - decreaseAmount));
    }

    public virtual void IncreaseStamina(float increaseAmount)
    {
        if (!IsDead && CurrentStamina < MaxStamina)
            SetStamina(MathF.Min(MaxStamina, CurrentStamina + increaseAmount));
    }

    void SetStamina(float value)
    {
        CurrentStamina = value;
        OnNewStamina.Raise(value);
    }
}

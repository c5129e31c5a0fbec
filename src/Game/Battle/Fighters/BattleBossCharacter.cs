/*
 * Drives the boss without input. SetBattleStatsFromData fills his stats, attacks, skills and
 * armour; Init then reads the same data, so it must come second. Every frame Act advances the
 * pause, and unless he is paused, dead, victorious or not initialized, it decides on slashing,
 * single blows and skills through shared timers. The decisions only set CanPlayAttackSequence or
 * call Attack and UseSkill; the base class carries them out.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Battle;

/// <summary>
/// The fighter who decides for himself: he slashes for some seconds, rests for some, strikes single blows
/// while he is out of breath, and uses a skill when he has one. Each hit that he takes pays the player.
/// </summary>
public sealed class BattleBossCharacter : BattleCharacter
{
    /// <summary>
    /// Reach in AttackInTime is ArmLength plus ReachOfCloseness for each point of
    /// bossCloseInteractionValue: a value of 2 gives 3.1 + .4 = 3.5.
    /// </summary>
    const float ArmLength = 3.1f;
    const float ReachOfCloseness = .2f;
    const float SecondsBetweenTaps = .2f;
    const float FirstSeconds = 2;
    const int CoinsOfHit = 5;
    const int MostCoinValue = 5;

    /// <summary>What he wears takes his colours.</summary>
    public Material? bossArmorMaterial;

    /// <summary>Until the next single blow.</summary>
    public float waitAttackSec = 1;

    /// <summary>
    /// Raised by the OnHit of his own sword, and set back when the pause begins.
    /// </summary>
    int hitCount;
    /// <summary>
    /// Last roll of the dice for an early blow; the lower it is, the sooner StrikeInTime lets him
    /// strike before his time.
    /// </summary>
    int hitChance = 1;
    float attackTimer;
    float skillUseTimer;
    float tapTimer;

    // The seconds in which he slashes, and those in which he doesn't.
    bool isWindowOpen = true;
    float windowTimer;
    float windowSeconds = FirstSeconds;
    float restTimer;
    float restSeconds = FirstSeconds;

    /// <summary>
    /// Has nothing to do at its end; only IsRunning matters, which Act checks.
    /// </summary>
    readonly Countdown pause = new(() => { });

    BattleStatsDataSO Data => BattleStatsData!;

    // ---- from his data ----

    public override void SetBattleStatsFromData(BattleStatsDataSO data)
    {
        BattleStatsData = data;
        // With a game manager present the rolled numbers replace the five basic stats of the data;
        // names, swords, attacks and skills still come from the data.
        battleStats = Singleton.Get<GameManagerBase>() != null ? RolledStats() : StatsOf(data);
        battleStats.characterName = data.characterName;
        battleStats.StartWithFireSword = data.startWithFireSword;
        battleStats.StartWithIceSword = data.startWithIceSword;
        AddAttacks(data);
        AddSkills(data);
        AddArmor(data);
    }

    static BattleStats StatsOf(BattleStatsDataSO data) =>
        new(data.power, data.health, data.speed, data.length, data.width);

    /// <summary>The ones that the player has seen on the reels.</summary>
    static BattleStats RolledStats() =>
        new(
            StaticBossStatTransfer.Power,
            StaticBossStatTransfer.Health,
            StaticBossStatTransfer.Speed,
            StaticBossStatTransfer.Length,
            StaticBossStatTransfer.Width
        );

    void AddAttacks(BattleStatsDataSO data)
    {
        if (data.battleAttackCatalog is not { } catalog)
            return;
        if (data.attackAvailableList.Count == 0)
            Log.Error($"There is no boss attack {data.Name}");
        // Flags and catalogue are matched by index. A flag missing from a shorter list counts as
        // false, so that attack is left out.
        for (int i = 0; i < catalog.battleAttackList.Count; i++)
            if (data.attackAvailableList.ElementAtOrDefault(i))
                battleStats.battleAttacks.Add(catalog.battleAttackList[i]);
    }

    void AddSkills(BattleStatsDataSO data)
    {
        var skills = data.battleSkillDataCatalog?.battleSkillList ?? [];
        for (int i = 0; i < skills.Count; i++)
        {
            if (!data.skillAvailableList.ElementAtOrDefault(i))
                continue;
            battleStats.battleSkills.Add(skills[i]);
            // Timers are packed in step with the chosen skills: with flags true, false, true, the
            // third skill and the third timer both become the second entry. A short timer list
            // leaves only the last skills without one.
            if (i < data.skillUnlockTimers.Count)
                skillUnlockTimers.Add(data.skillUnlockTimers[i]);
        }
    }

    void AddArmor(BattleStatsDataSO data)
    {
        // The data gives only the number of pieces; the pieces themselves come from
        // StaticBossStatTransfer, and the smaller count keeps the index in range.
        int most = Math.Min(data.armors.Count, StaticBossStatTransfer.bossArmors.Count);
        for (int i = 0; i < most; i++)
            battleStats.armorPieces.Add(StaticBossStatTransfer.bossArmors[i]);
    }

    public override void Init()
    {
        if (IsInitialized)
            return;
        HolderName = "BOSS";
        CanPlayDamageAnimation = true;
        if (battleSword != null)
        {
            battleSword.HolderName = HolderName;
            battleSword.OnHit.Add(IncreaseHitCount);
        }
        CanRevive = Data.canRevive;
        TotalReviveCount = Data.reviveCount;
        // EndAttack clears Attacking before it raises this event, so each finished blow can lead
        // straight into the next.
        if (dontWaitForAttackEnd)
            OnAttackEnd.Add(Attack);
        base.Init();
        if (bossArmorMaterial != null)
            foreach (var piece in armorSlotManager?.CurrentArmors ?? [])
                piece.ChangeMaterial(bossArmorMaterial);
        // These replace the base defaults of 10 and 3. A remote factor of 1.5 and a data factor of
        // 2 make 3.
        SkillDamageMultiplier =
            BattleRemote.BossSkillAttackMultiplier * Data.skillAttackDamageMultiplier;
        NormalAttackDamageMultiplier =
            BattleRemote.BossNormalAttackMultiplier * Data.normalAttackDamageMultiplier;
    }

    protected override void SetSkillHandler()
    {
        skillHandler?.Init(BattleSkills, fromBoss: true);
        skillHandler?.OnSkillUse.Add(UseSkill);
    }

    // ---- every frame ----

    protected override void Act(float seconds)
    {
        // Must come before the check below, whose return would otherwise keep a running pause from
        // ever ending.
        pause.Advance(Clock.AwakeDelta);
        if (pause.IsRunning || IsDead || !IsInitialized || HasWon)
            return;
        // A pause begun here takes hold in the next frame; the rest of this frame still runs.
        CheckHitCountAndReset();
        AttackInTime(seconds);
        UseSkillInTime(seconds);
        base.Act(seconds);
    }

    public void IncreaseHitCount() => hitCount++;

    /// <summary>After a run of hits everything of him stops for a while.</summary>
    public void CheckHitCountAndReset()
    {
        // With an attackSequenceCount of 3 the fourth hit starts the pause.
        if (hitCount <= Data.attackSequenceCount)
            return;
        hitCount = 0;
        pause.Start(Data.waitTimeAfterAttackSequence);
    }

    public void AttackInTime(float timeDelta)
    {
        if (UsingSkill)
            return;
        float reach = ArmLength + ReachOfCloseness * Data.bossCloseInteractionValue;
        bool isNear =
            TargetEnemyTransform.IsAlive()
            && Vector3.Distance(TargetEnemyTransform.Position, Entity.Position) < reach;
        // KeepsSlashing stands first so that its timers go on even while he is stunned or too far
        // away.
        if (KeepsSlashing(timeDelta) && CanAttack && !IsStunned && isNear)
            Slash(timeDelta);
        // Single blows are for the time when he is exhausted but has some stamina again, and no
        // row of slashes is wanted.
        if (IsExhausted && !IsStunned && CurrentStamina > 0 && !CanPlayAttackSequence)
            StrikeInTime(timeDelta, isNear);
    }

    /// <summary>
    /// Switches between a slashing window and a rest, each 2 seconds at first and drawn anew when
    /// it ends. Time beyond the limit is dropped, not carried into the next phase.
    /// </summary>
    bool KeepsSlashing(float seconds)
    {
        if (!isWindowOpen)
        {
            restTimer += seconds;
            if (restTimer < restSeconds)
                return false;
            isWindowOpen = true;
            restTimer = 0;
            restSeconds = Dice.Float(1, 4);
            return true;
        }
        windowTimer += seconds;
        if (windowTimer < windowSeconds)
            return true;
        windowTimer = 0;
        windowSeconds = Dice.Float(2, 4);
        // Clearing the wish as well lets ExecuteAttackSequence end the row; otherwise it would go
        // on into the rest.
        isWindowOpen = CanPlayAttackSequence = false;
        return false;
    }

    /// <summary>As if he tapped.</summary>
    void Slash(float seconds)
    {
        tapTimer += seconds;
        AttackSequenceTimer += seconds;
        if (tapTimer > SecondsBetweenTaps)
        {
            tapTimer = 0;
            // Without stamina the timer isn't set back, so the wish would run out after
            // AttackSequenceTimeLimit.
            if (CurrentStamina > 0)
                AttackSequenceTimer = 0;
        }
        CanPlayAttackSequence = AttackSequenceTimer <= AttackSequenceTimeLimit && !IsGamePaused;
        // Out of breath, he closes the window early. windowTimer keeps its value, so the next
        // window has only the remainder: after 1.5 of 2 seconds, .5 is left.
        if (CanPlayAttackSequence && (CurrentStamina <= 0 || IsExhausted))
            CanPlayAttackSequence = isWindowOpen = false;
    }

    void StrikeInTime(float seconds, bool isNear)
    {
        attackTimer += seconds;
        bool strikesEarly = hitChance <= Data.bossCloseInteractionValue && isNear;
        if (attackTimer < waitAttackSec && !strikesEarly)
            return;
        hitChance = Dice.Int(1, 6);
        // The old wait is taken off before a new one is drawn. An early blow leaves a debt: struck
        // at .3 of a wait of 1, the timer stands at -.7 and the next regular blow comes that much
        // later.
        attackTimer -= waitAttackSec;
        waitAttackSec = Dice.Float(Data.minAttackTime, Data.maxAttackTime);
        Attack();
    }

    /// <summary>He never interrupts the player, and blows cost him dearly.</summary>
    public override void Attack()
    {
        // Set before the base call, which hands the flag on to the sword.
        CanInterceptAttack = false;
        base.Attack();
        if (CanAttack)
            DecreaseStamina(MaxStamina * Breath.BossBlowCost);
    }

    public void UseSkillInTime(float timeDelta)
    {
        if (UsingSkill || BattleSkills.Count == 0 || IsGamePaused)
            return;
        skillUseTimer += timeDelta;
        if (skillUseTimer < Data.skillTimeLimit)
            return;
        // The time is spent even if the chance fails or no skill is ready. The excess is kept: 5.1
        // seconds against a limit of 5 leaves .1.
        skillUseTimer -= Data.skillTimeLimit;
        if (Dice.Float(0, 100) <= Data.skillUseChancePercent && RandomReadySkill() is { } skill)
            UseSkill(skill);
    }

    /// <summary>
    /// Gives each unlocked skill its turn by counting them first and then walking to the chosen
    /// one. If three are unlocked and chosen is 1, the first brings it to 0 and the second is
    /// returned. Locked skills don't count, and with none unlocked the result is null.
    /// </summary>
    BattleSkillDataSO? RandomReadySkill()
    {
        int ready = 0;
        foreach (var skill in BattleSkills)
            if (skill.Unlocked)
                ready++;
        int chosen = Dice.Int(0, ready);
        foreach (var skill in BattleSkills)
            if (skill.Unlocked && chosen-- == 0)
                return skill;
        return null;
    }

    public override void UseSkill(BattleSkillDataSO skill)
    {
        CanInterceptAttack = false;
        base.UseSkill(skill);
    }

    /// <summary>
    /// His own numbers in place of the base ones. For any other name the result is null, and
    /// SetElementalSkillValues adds no effect.
    /// </summary>
    protected override IBattleAttackEffect? ElementOf(string skillName) =>
        skillName switch
        {
            "FireSword" => new FireBattleAttackEffect(5, 10, 1, false),
            "IceSword" => new IceBattleAttackEffect(5, 6, 5, false),
            "LightningSword" => new LightningBattleAttackEffect(5, 5, 5, false),
            _ => null,
        };

    // ---- coins ----

    public override void TakeDamage(
        int damageAmount,
        int attackId,
        bool useInvulnerableTime,
        bool giveMoney
    )
    {
        // Asked before the base call, so that the answer is about his state before this blow and
        // not after it.
        bool isHurt = CanBeHurtBy(attackId);
        base.TakeDamage(damageAmount, attackId, useInvulnerableTime, giveMoney);
        if (giveMoney && isHurt)
            GiveMoney();
    }

    public void GiveMoney()
    {
        int level = Records.Battle.BossLevelIndex;
        // Grows with the level up to a limit: index 0 gives 5, index 2 gives 15, and from index 4
        // on it stays at 25.
        int value = CoinsOfHit * Math.Min(level + 1, MostCoinValue);
        CoinSpawner.Instance?.SpawnCoins(Entity.Position, CoinsOfHit, value);
    }
}

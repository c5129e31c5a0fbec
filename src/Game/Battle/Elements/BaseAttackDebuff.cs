/*
 * Attaches an elemental effect to a fighter and times it step by step. Init binds the victim and
 * the limits, and until then the timed effects do nothing in OnStep. UseCount means burns for fire
 * and seconds for ice and lightning. When the time is up FireOnEndDebuff tells the listeners of
 * OnEndDebuff; it doesn't remove the component, so a spent effect that stays in place ends again
 * on every step.
 */
using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Battle;

/// <summary>What an element does to its victim until it wears off.</summary>
public abstract class BaseAttackDebuff : Component
{
    /// <summary>
    /// Null until Init has run, so the ending of fire or ice must not be called before that.
    /// </summary>
    public BattleCharacter BattleCharacter { get; private set; } = null!;
    public int DamageValue { get; private set; }
    public int UseCount { get; protected set; }
    public bool IsInfinite { get; private set; }
    public bool IsInitialized { get; private set; }
    public abstract BattleAttackEffectType EffectType { get; }

    public event Action<BaseAttackDebuff>? OnEndDebuff;

    public virtual void Init(
        BattleCharacter battleCharacter,
        int damageValue,
        int useCount,
        bool isInfinite
    )
    {
        // The first call wins: later ones change neither victim, damage nor count.
        if (IsInitialized)
            return;
        BattleCharacter = battleCharacter;
        DamageValue = damageValue;
        UseCount = useCount;
        IsInfinite = isInfinite;
        IsInitialized = true;
    }

    public virtual void EffectCharacter(BattleCharacter battleCharacter) { }

    public virtual void FireOnEndDebuff() => OnEndDebuff?.Invoke(this);
}

/// <summary>Burns again and again.</summary>
public sealed class FireAttackDebuff : BaseAttackDebuff
{
    const float SecondsBetweenBurns = .5f;
    static readonly Colour glow = new(1, .38f, .2f, .69f);

    float timer;

    public override BattleAttackEffectType EffectType => BattleAttackEffectType.Fire;

    public override void Init(
        BattleCharacter battleCharacter,
        int damageValue,
        int useCount,
        bool isInfinite
    )
    {
        battleCharacter.battleModel?.ChangeColor(glow);
        base.Init(battleCharacter, damageValue, useCount, isInfinite);
    }

    protected override void OnStep()
    {
        if (!IsInitialized)
            return;
        // Tested before IsInfinite matters, so even an endless fire needs a UseCount above 0.
        if (UseCount <= 0)
            FireOnEndDebuff();
        else if (GameStateHandler.Instance is { CurrentState: not GameState.Paused })
            Burn();
    }

    void Burn()
    {
        timer += Clock.StepDelta;
        // With a UseCount of 3 it burns just after each of three half-seconds and ends on the step
        // after the third. The timer stands still while the game is paused.
        if (timer <= SecondsBetweenBurns)
            return;
        timer = 0;
        if (!IsInfinite)
            UseCount--;
        EffectCharacter(BattleCharacter);
    }

    public override void EffectCharacter(BattleCharacter battleCharacter) =>
        battleCharacter.TakeDamage(
            DamageValue,
            attackId: -1,
            useInvulnerableTime: false,
            giveMoney: false
        );

    public override void FireOnEndDebuff()
    {
        // Listeners are told first, while the victim still glows.
        base.FireOnEndDebuff();
        BattleCharacter.battleModel?.ResetColor();
    }
}

/// <summary>Makes everything slow, for as many seconds as it has uses.</summary>
public sealed class IceAttackDebuff : BaseAttackDebuff
{
    const float Slowness = .2f;
    static readonly Colour frost = new(0, 1, 1, .36f);

    float timer;

    public override BattleAttackEffectType EffectType => BattleAttackEffectType.Ice;

    public override void Init(
        BattleCharacter battleCharacter,
        int damageValue,
        int useCount,
        bool isInfinite
    )
    {
        battleCharacter.battleModel?.ChangeColor(frost);
        base.Init(battleCharacter, damageValue, useCount, isInfinite);
        // Slowness is set once here and holds until the end, so OnStep only has to measure time.
        EffectCharacter(battleCharacter);
    }

    public override void EffectCharacter(BattleCharacter battleCharacter) =>
        battleCharacter.CurrentAnimationTimerMultiplier = Slowness;

    protected override void OnStep()
    {
        if (!IsInitialized || IsInfinite)
            return;
        // UseCount is never lowered here; it is the limit in seconds that the timer climbs to.
        if (timer >= UseCount)
            FireOnEndDebuff();
        else
            timer += Clock.StepDelta;
    }

    public override void FireOnEndDebuff()
    {
        // Goes back to 1, not to a remembered value, and before the listeners hear of the end, so
        // they find the victim at normal speed.
        BattleCharacter.CurrentAnimationTimerMultiplier = 1;
        BattleCharacter.battleModel?.ResetColor();
        base.FireOnEndDebuff();
    }
}

/// <summary>Is only seen, for as many seconds as it has uses.</summary>
public sealed class LightningAttackDebuff : BaseAttackDebuff
{
    const float SecondsBetweenShocks = 1;

    float timer;

    public override BattleAttackEffectType EffectType => BattleAttackEffectType.Lightning;

    protected override void OnStep()
    {
        if (!IsInitialized)
            return;
        if (UseCount <= 0)
        {
            FireOnEndDebuff();
            return;
        }
        timer += Clock.StepDelta;
        if (timer < SecondsBetweenShocks)
            return;
        timer = 0;
        UseCount--;
        // Reaches the empty base method, so a shock does no damage. With a UseCount of 3 this runs
        // after about 1, 2 and 3 seconds, and the next step ends it.
        EffectCharacter(BattleCharacter);
    }
}

/// <summary>Lasts until somebody clears it.</summary>
public sealed class BloodAttackDebuff : BaseAttackDebuff
{
    /// <summary>
    /// Has no OnStep and so never ends by itself; UseCount is stored but not counted down.
    /// </summary>
    public override BattleAttackEffectType EffectType => BattleAttackEffectType.Blood;
}

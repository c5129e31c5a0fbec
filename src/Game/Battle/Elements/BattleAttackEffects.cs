/*
 * Carries the elemental damage of a sword from contact to contact until its uses run out.
 * BaseBattleAttackEffect holds the values and the countdown; the fire, ice and lightning classes
 * add nothing but their element. DoDamage passes the effect itself to the victim's TakeDamage, so
 * the receiver can read the element and the debuff values from it.
 */
namespace Ashbrand.Game.Battle;

public enum BattleAttackEffectType
{
    Normal = 0,
    Fire = 1,
    Ice = 2,
    Lightning = 3,
    Blood = 4,
}

/// <summary>What a sword does besides cutting, with each contact.</summary>
public interface IBattleAttackEffect
{
    /// <summary>It is used up.</summary>
    event Action<IBattleAttackEffect>? OnEndEffect;

    int DamageValue { get; }

    /// <summary>How strong what it leaves on the victim is.</summary>
    int DebuffValue { get; }

    /// <summary>Contacts left.</summary>
    int UseCount { get; }
    bool IsInfinite { get; }
    BattleAttackEffectType BattleAttackEffectType { get; }

    void DoDamage(BattleCharacter battleCharacter);
}

public abstract class BaseBattleAttackEffect(
    BattleAttackEffectType type,
    int damageValue,
    int useCount,
    int debuffValue,
    bool isInfinite
) : IBattleAttackEffect
{
    public event Action<IBattleAttackEffect>? OnEndEffect;

    public int DamageValue => damageValue;
    public int DebuffValue => debuffValue;
    public int UseCount { get; private set; } = useCount;
    public bool IsInfinite => isInfinite;
    public BattleAttackEffectType BattleAttackEffectType => type;

    public virtual void DoDamage(BattleCharacter battleCharacter)
    {
        // Holds for infinite effects too: they don't count down, but one made with a useCount of 0
        // does no damage. With a useCount of 2 the first contact leaves 1, the second leaves 0 and
        // raises OnEndEffect, and a third stops here, so the end is told once.
        if (UseCount <= 0)
            return;
        battleCharacter.TakeDamage(DamageValue, this, attackId: -1);
        if (IsInfinite)
            return;
        // Falls only after TakeDamage, so during the hit UseCount still includes this contact.
        UseCount--;
        if (UseCount <= 0)
            OnEndEffect?.Invoke(this);
    }
}

public sealed class FireBattleAttackEffect(
    int damageValue,
    int useCount,
    int debuffValue,
    bool isInfinite
)
    : BaseBattleAttackEffect(
        BattleAttackEffectType.Fire,
        damageValue,
        useCount,
        debuffValue,
        isInfinite
    );

public sealed class IceBattleAttackEffect(
    int damageValue,
    int useCount,
    int debuffValue,
    bool isInfinite
)
    : BaseBattleAttackEffect(
        BattleAttackEffectType.Ice,
        damageValue,
        useCount,
        debuffValue,
        isInfinite
    );

public sealed class LightningBattleAttackEffect(
    int damageValue,
    int useCount,
    int debuffValue,
    bool isInfinite
)
    : BaseBattleAttackEffect(
        BattleAttackEffectType.Lightning,
        damageValue,
        useCount,
        debuffValue,
        isInfinite
    );

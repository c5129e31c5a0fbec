namespace Ashbrand.Game.Battle;

/// <summary>Nobody calls it.</summary>
public sealed class BloodBattleAttackEffect(int damageValue, int useCount, int debuffValue)
    : BaseBattleAttackEffect(
        BattleAttackEffectType.Blood,
        damageValue,
        useCount,
        debuffValue,
        isInfinite: false
    );

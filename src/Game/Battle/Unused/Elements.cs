/*
 * Finds out by type whether a fighter's `active` debuffs include one.
 */
namespace Ashbrand.Game.Battle;

public sealed partial class BattleCharacterDebuffHandler
{
    public bool Has(BattleAttackEffectType type) =>
        active.Exists(debuff => debuff.EffectType == type);
}

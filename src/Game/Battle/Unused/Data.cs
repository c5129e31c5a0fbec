/*
 * Looks up skills by exact name, null when none fits, and lets callers count attacks and add
 * armour pieces to a fighter's stats.
 */
using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Battle;

public sealed partial class BattleSkillDataCatalog
{
    public BattleSkillDataSO? GetSkill(string skillName) =>
        battleSkillList.Find(skill => skill.skillName == skillName);
}

public sealed partial class BattleStats
{
    public int BattleAttackCount => battleAttacks.Count;

    /// <summary>
    /// Earlier pieces stay in the list.
    /// </summary>
    public void SetArmorPieces(ArmorPieceData[] armors) => armorPieces.AddRange(armors);

    /// <summary>Whether it is missing.</summary>
    public bool CheckCharacterName() => string.IsNullOrWhiteSpace(characterName);
}

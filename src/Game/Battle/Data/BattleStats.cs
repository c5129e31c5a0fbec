/*
 * Holds plain writable values without any checks, so whoever fills them must keep them in range;
 * the lists start empty, not null.
 */
using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Battle;

/// <summary>What a fighter brings into one fight. The numbers are ore levels.</summary>
public sealed partial class BattleStats
{
    public string characterName = "";
    public int power;
    public int health;
    public int speed;
    public int length;
    public int width;
    public List<BattleAttackDataSO> battleAttacks = [];
    public List<BattleSkillDataSO> battleSkills = [];
    public List<ArmorPieceData> armorPieces = [];
    public bool StartWithFireSword;
    public bool StartWithIceSword;

    public BattleStats() { }

    /// <summary>
    /// Sets only the five numbers. Name, attacks, skills, armour and both sword flags keep their
    /// defaults until set separately.
    /// </summary>
    public BattleStats(int power, int health, int speed, int length, int width)
    {
        this.power = power;
        this.health = health;
        this.speed = speed;
        this.length = length;
        this.width = width;
    }
}

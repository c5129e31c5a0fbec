using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Battle;

/// How far the player is in the boss fights. The order of the fields is that of the file.
public sealed class BattleSaveData : BaseSaveData
{
    /// What the player's fighter wears, one piece a slot.
    public List<ArmorPieceData>? PlayerArmors;
    public List<BattleSkillNameStatus>? PlayerSkills;

    /// Places in the catalogues of bosses and of rewards.
    public int BossIndex;
    public int RewardedArmorIndex;

    /// One below the rewarded one as long as every armour was taken.
    public int DeclinedArmorIndex = -1;

    /// Leagues completed.
    public int LeagueLevel;

    /// Fights won; a league has three.
    public int BossLevelIndex;

    /// The catalogue is through: the last boss comes again under other names.
    public bool IsRandomBoss;
    public int CurrentBossDataListCount;

    /// A boss to fight again, or -1.
    public int LastRandomLostBossIndex = -1;
    public string LastRandomLossBossName = "";
    public int RandomBossNameIndex;

    /// Place on the league board.
    public int BossLeaderLevel;

    /// The last diamond earned, or -1.
    public int BattleDiamondIndex = -1;
}

public sealed class BattleSkillNameStatus
{
    public string skillName = "";
    public bool isOpened;
}

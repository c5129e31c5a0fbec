using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Battle;

/// <summary>How far the player is in the boss fights. The order of the fields is that of the file.</summary>
public sealed class BattleSaveData : BaseSaveData
{
    /// <summary>What the player's fighter wears, one piece a slot.</summary>
    public List<ArmorPieceData>? PlayerArmors;
    public List<BattleSkillNameStatus>? PlayerSkills;

    /// <summary>Places in the catalogues of bosses and of rewards.</summary>
    public int BossIndex;
    public int RewardedArmorIndex;

    /// <summary>One below the rewarded one as long as every armour was taken.</summary>
    public int DeclinedArmorIndex = -1;

    /// <summary>Leagues completed.</summary>
    public int LeagueLevel;

    /// <summary>Fights won; a league has three.</summary>
    public int BossLevelIndex;

    /// <summary>The catalogue is through: the last boss comes again under other names.</summary>
    public bool IsRandomBoss;
    public int CurrentBossDataListCount;

    /// <summary>A boss to fight again, or -1.</summary>
    public int LastRandomLostBossIndex = -1;
    public string LastRandomLossBossName = "";
    public int RandomBossNameIndex;

    /// <summary>Place on the league board.</summary>
    public int BossLeaderLevel;

    /// <summary>The last diamond earned, or -1.</summary>
    public int BattleDiamondIndex = -1;
}

public sealed class BattleSkillNameStatus
{
    public string skillName = "";
    public bool isOpened;
}

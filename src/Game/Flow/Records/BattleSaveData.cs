using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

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

    /// <summary>Files can be edited, and these numbers are places in lists.</summary>
    public void DropNonsense()
    {
        BossIndex = Math.Max(BossIndex, 0);
        RewardedArmorIndex = Math.Max(RewardedArmorIndex, 0);
        DeclinedArmorIndex = Math.Max(DeclinedArmorIndex, -1);
        LeagueLevel = Math.Max(LeagueLevel, 0);
        BossLevelIndex = Math.Max(BossLevelIndex, 0);
        LastRandomLostBossIndex = Math.Max(LastRandomLostBossIndex, -1);
        LastRandomLossBossName ??= "";
        RandomBossNameIndex = Math.Max(RandomBossNameIndex, 0);
        BattleDiamondIndex = Math.Max(BattleDiamondIndex, -1);
        PlayerArmors?.RemoveAll(piece =>
            piece is null
            || piece.slotType == ArmorSlotType.None
            || !Enum.IsDefined(piece.slotType)
            || piece.setType == ArmorSetType.None
            || !Enum.IsDefined(piece.setType)
        );
    }
}

public sealed class BattleSkillNameStatus
{
    public string skillName = "";
    public bool isOpened;
}

using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Battle;

/// <summary>One boss: how strong he is, what he can do and how he fights.</summary>
public sealed class BattleStatsDataSO : DataAsset
{
    public string characterName = "";
    public BattleSkillDataCatalog? battleSkillDataCatalog;
    public BattleAttackDataCatalog? battleAttackCatalog;

    /// <summary>Which slots are covered; the sets turn by chance.</summary>
    public List<ArmorPieceData> armors = [];

    // Ore levels around which his sword is rolled.
    public int power;
    public int health;
    public int speed;
    public int length;
    public int width;

    public bool canRevive;
    public int reviveCount = 1;

    public float normalAttackDamageMultiplier = 3;
    public float skillAttackDamageMultiplier = 10;

    /// <summary>Every so many seconds he thinks of a skill, and takes one with this chance.</summary>
    public float skillTimeLimit = 1;
    public float skillUseChancePercent = 50;

    /// <summary>Between two blows while he is out of breath, in seconds.</summary>
    public float minAttackTime = .5f;
    public float maxAttackTime = 3;

    /// <summary>After more hits than that he pauses for so many seconds.</summary>
    public int attackSequenceCount = 3;
    public float waitTimeAfterAttackSequence = 2;

    /// <summary>Lengthens his reach, and lets him strike before his time.</summary>
    public int bossCloseInteractionValue;

    public bool startWithFireSword;
    public bool startWithIceSword;

    // Place by place what he has of his catalogues.
    public List<bool> attackAvailableList = [];
    public List<bool> skillAvailableList = [];

    /// <summary>What the skill at the same place of the catalogue takes until it can be used.</summary>
    public List<int> skillUnlockTimers = [];
}

/// <summary>Names for the bosses after the last one.</summary>
public sealed class BattleBossNameCatalog : DataAsset
{
    public List<string> bossNames = [];
}

/// <summary>The bosses in the order in which they are met.</summary>
public sealed class BattleBossStatsCatalog : DataAsset
{
    public BattleBossNameCatalog? randomBossNameCatalog;
    public List<BattleStatsDataSO> battleStatsDataList = [];
}

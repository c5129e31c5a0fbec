namespace Ashbrand.Game.Flow;

/// <summary>The quests of one day.</summary>
public sealed class QuestData
{
    public string date = "";
    public bool bigRewardComplete;
    public List<QuestInfo> questInfoList = [];
}

public sealed class QuestInfo
{
    public int questId;
    public bool questCondition;
    public int questTargetValue;
    public int questCurrentValue;
    public bool questCollected;
}

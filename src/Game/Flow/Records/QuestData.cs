namespace Ashbrand.Game.Flow;

/// <summary>The quests of one day.</summary>
public sealed class QuestData
{
    public string date = "";
    public bool bigRewardComplete;
    public List<QuestInfo> questInfoList = [];

    public int DoneCount => questInfoList.Count(quest => quest.questCondition);

    /// <summary>One may be left out.</summary>
    public int NeededCount => questInfoList.Count - 1;

    public bool IsBigRewardWaiting =>
        !bigRewardComplete && questInfoList.Count > 0 && DoneCount >= NeededCount;
}

public sealed class QuestInfo
{
    public int questId;
    public bool questCondition;
    public int questTargetValue;
    public int questCurrentValue;
    public bool questCollected;

    /// <summary>Reached, and still to be collected.</summary>
    public bool IsWaiting => questCondition && !questCollected;
}

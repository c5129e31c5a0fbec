using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Progression;

public enum QuestRewardType
{
    Money = 0,
    ForgeLevel = 1,
    Ore = 2,
}

public sealed class QuestReward
{
    public QuestRewardType rewardType;

    /// <summary>The money, the forge levels, or the level of the ores.</summary>
    public float rewardValue;

    /// <summary>How many ores.</summary>
    public int rewardAmount = 1;
}

/// <summary>
/// A quest: what it counts, how far, and what it pays. A copy of it counts for one day and writes into that
/// day's record.
/// </summary>
public sealed partial class QuestContainer : DataAsset
{
    /// <summary>Shown on the card, and reported.</summary>
    public string questName = "";
    public QuestType questType;

    /// <summary>At least 1.</summary>
    public int questTargetValue = 1;

    /// <summary>Counts merges instead of adding up their levels.</summary>
    public bool isMergeQuest;

    /// <summary>The lowest ore that a merge must bring forth.</summary>
    public int mergeTargetLevel;
    public int questCurrentValue;
    public List<QuestReward> questRewardList = [];

    readonly BusListener bus = new();

    public static bool EnableDaily => ProgressionRemote.EnableDailyQuest;
    public static int EnableDailyQuestMode => ProgressionRemote.DailyQuestMode;
    public static int DailyQuestStartDay => ProgressionRemote.DailyQuestStartDay;
    public static int DailyQuestStartLevel => ProgressionRemote.DailyQuestStartLevel;
    public static int DailyQuestLandLevel => ProgressionRemote.DailyQuestLandLevel;

    public QuestInfo? Info { get; private set; }

    /// <summary>Once: goes on where the record stands, and counts until the target is reached.</summary>
    public void Initialize(QuestInfo info)
    {
        if (Info != null)
            return;
        Info = info;
        questCurrentValue = info.questCurrentValue;
        if (!info.questCondition)
            bus.Hear<QuestEvent>(Count);
    }

    public void Dispose() => bus.Leave();

    void Count(QuestEvent message)
    {
        if (message.QuestType != questType || !EnableDaily || !IsOpen || Info is not { } info)
            return;
        if (isMergeQuest && message.QuestValue < mergeTargetLevel)
            return;
        // A message may carry more money than a whole number holds.
        double more = isMergeQuest ? 1 : Math.Truncate((double)message.QuestValue);
        if (double.IsNaN(more))
            return;
        info.questCurrentValue = (int)Math.Clamp(questCurrentValue + more, 0, questTargetValue);
        questCurrentValue = info.questCurrentValue;
        if (questCurrentValue < questTargetValue)
            return;
        info.questCondition = true;
        Dispose();
    }

    /// <summary>Whoever can open the panel can do its quests, whichever track he plays.</summary>
    public static bool IsOpen =>
        EnableDailyQuestMode switch
        {
            0 => SessionStatic.GetTotalPlayedSwordModeTotalSectorLevel() >= DailyQuestStartLevel,
            1 => QuestDays.Since(Records.DailyQuest.firstOpenTime) >= DailyQuestStartDay,
            _ => false,
        };
}

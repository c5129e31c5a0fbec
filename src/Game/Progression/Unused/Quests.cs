/*
 * Gives read access to what a quest holds and to the amount label of a reward card; each getter
 * reads its field afresh at every call.
 */
using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Progression;

public sealed partial class QuestContainer
{
    public string QuestName => questName;
    public QuestType QuestType => questType;
    public int QuestTargetValue => questTargetValue;
    public int QuestCurrentValue => questCurrentValue;
    public IReadOnlyList<QuestReward> QuestRewardList => questRewardList;
}

public sealed partial class QuestRewardCard
{
    public Label? RewardAmount => rewardAmount;
}

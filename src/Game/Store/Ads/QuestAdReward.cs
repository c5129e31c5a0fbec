using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>Fulfils the daily quest that asks for an advertisement.</summary>
public sealed class QuestAdReward()
    : AdReward(
        "RW_QuestRewarded",
        "RW_QuestRewarded",
        RewardedAdCategoryTypes.Other,
        RewardedAdSourceTypes.Other
    )
{
    protected override void Grant() =>
        ReactiveMessageHelper.Publish(new QuestEvent(QuestType.QuestRewarded, 1));
}

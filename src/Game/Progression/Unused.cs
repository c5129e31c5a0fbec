/*
 * Adds small public members to partial classes of the progression code. Most are getters that read
 * a field at each call and so follow its later changes; a few set a field, move a slider or look
 * for an upgrade offer.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Progression;

// What the classes of this room can do and nobody asks of them.

public sealed partial class LevelRoadMapPointContainer
{
    public float ZPos => zPos;
}

public sealed partial class LevelRoadmapSlider
{
    /// <summary>
    /// Picks the overload that takes a number, so it does not call itself.
    /// </summary>
    public void SetSlider() => SetSlider(fromToPoint.Y);
}

public sealed partial class QuestContainer
{
    public string QuestName => questName;

    public QuestType QuestType => questType;

    public int QuestTargetValue => questTargetValue;

    public int QuestCurrentValue => questCurrentValue;

    /// <summary>
    /// Hands out the list itself under a read-only type, not a copy.
    /// </summary>
    public IReadOnlyList<QuestReward> QuestRewardList => questRewardList;
}

public sealed partial class QuestRewardCard
{
    public Label? RewardAmount => rewardAmount;
}

public sealed partial class RoadmapItem3D
{
    public int MilestoneLevel => milestoneLevel;

    public Entity? ItemRoot => itemRoot;

    public string Id => id;

    public WorldText? MilestoneText => milestoneText;

    public void SetID(string name) => id = name;

    /// <summary>
    /// Only stores the number; the call does not rewrite MilestoneText.
    /// </summary>
    public void SetMilestoneLevel(int level) => milestoneLevel = level;
}

public sealed partial class StartUpgradeManager
{
    /// <summary>For a kind that the player has chosen.</summary>
    public bool CheckSwordItemUpgradeById(
        out PopupOffer? shownOffer,
        string id,
        string saveName,
        string source,
        Action? onPresentClosed
    )
    {
        // Set first, because the chain below can stop before OfferStar assigns it.
        shownOffer = null;
        return Singleton.Get<SliceTargetManager>() is { } targets
            && targets.TryGetSliceTargetOfferData(out var kind, id)
            && OfferStar(out shownOffer, kind, saveName, source, onPresentClosed);
    }
}

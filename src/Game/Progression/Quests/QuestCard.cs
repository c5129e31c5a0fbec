/*
 * Shows one quest of the day on a card and pays it when its button is pressed. The count and
 * target come from questContainer, the reached and collected marks from questInfo, so ShowProgress
 * and Collect do nothing until both are set. Collect passes the two to QuestPayment, plays a burst
 * for each reward paid, then switches the card to its collected look.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Progression;

/// <summary>What one reward of a quest is, in a small picture.</summary>
public sealed partial class QuestRewardCard : Component
{
    public Picture? rewardImage;
    public Label? rewardAmount;

    /// <summary>How many of them, when there are several.</summary>
    public Label? rewardCount;
}

/// <summary>Shows one quest of the day and pays it when the player asks.</summary>
public sealed class QuestCard : Component
{
    const int PiecesOfBurst = 8;

    public Label? questText;
    public Picture? progressBarImage;
    public Label? progressText;
    public Button? getButton;

    /// <summary>Holds the cards of the rewards.</summary>
    public Entity? rewardScrollContentTransform;

    /// <summary>Shown once the rewards are collected.</summary>
    public Entity? collectPanel;
    public Button? rewardedButton;
    public SfxData? collectSfx;
    public Burst? forgeBurst;
    public Burst? moneyBurst;
    public Burst? oreBurst;

    public QuestInfo? questInfo;
    public QuestContainer? questContainer;

    public bool IsWaiting => questInfo is { IsWaiting: true };

    protected override void OnCreated()
    {
        getButton?.Clicked.Add(Collect);
        rewardedButton?.Clicked.Add(RewardedClick);
    }

    public void Collect()
    {
        if (!IsWaiting || questContainer is not { } quest)
            return;
        collectSfx?.PlaySfx();
        getButton?.Usable = false;
        // Returns just the rewards that were paid, so one whose manager is missing gets no burst.
        foreach (var reward in QuestPayment.Collect(questInfo!, quest))
            Show(reward.rewardType);
        // Must follow the payment, which sets the questCollected mark that this reads.
        CheckIsCollected();
    }

    void Show(QuestRewardType type)
    {
        var burst = type switch
        {
            QuestRewardType.Money => moneyBurst,
            QuestRewardType.ForgeLevel => forgeBurst,
            _ => oreBurst,
        };
        // The burst needs an Area for its centre; without one the reward is still paid, only
        // unseen.
        if (burst?.Get<Area>() is { } area)
            burst.Play(area.Rect.Centre, PiecesOfBurst);
    }

    public void RewardedClick()
    {
        // Without an ads manager the event goes out at once, and an open quest of type
        // QuestRewarded counts it as 1.
        if (AdsManager.Instance is { } ads)
            ads.PlayRewardedAd(new QuestAdReward());
        else
            ReactiveMessageHelper.Publish(new QuestEvent(QuestType.QuestRewarded, 1));
    }

    public void CheckIsCollected()
    {
        if (questInfo is not { questCollected: true })
            return;
        collectPanel?.Shown = true;
        getButton?.Entity.Shown = false;
    }

    public void OpenRewardedButton() => rewardedButton?.Entity.Shown = true;

    public void CloseRewardedButton() => rewardedButton?.Entity.Shown = false;

    /// <summary>The count, the bar and what can be pressed.</summary>
    public void ShowProgress()
    {
        if (questContainer is not { } quest || questInfo is not { } info)
            return;
        int target = quest.questTargetValue;
        int current = quest.questCurrentValue;
        progressText?.Text = $"{current}/{target}";
        // The cast avoids whole-number division: 3 of 4 fills 0.75. A target of 0 shows a full bar
        // instead of dividing by it.
        progressBarImage?.Fill = target > 0 ? Math.Clamp((float)current / target, 0, 1) : 1;
        getButton?.Usable = current >= target && !info.questCollected;
        // A reached quest has stopped listening, so another advertisement would add nothing to it.
        if (info.questCondition)
            CloseRewardedButton();
    }
}

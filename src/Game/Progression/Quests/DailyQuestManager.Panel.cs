/*
 * Builds and refreshes the panel of daily quests, and pauses the game while it is open. SetUI
 * finds today's record, fills a card for each quest, places the big reward's model and ends with
 * SyncUI, which only refreshes progress, buttons and badge and can be called at any time. Opening
 * remembers the game state and closing restores it, with isOpen telling whether there is one to
 * restore. The day's record, today, is shared with the rest of the class; while it is null, SetUI
 * and SyncUI leave the panel as it is.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;

namespace Ashbrand.Game.Progression;

/// <summary>The panel with the quests of the day and their big reward, and the button that opens it.</summary>
public sealed partial class DailyQuestManager
{
    public Entity? questPanel;
    public Entity? contentTransform;
    public QuestCard? questCardBlueprint;
    public QuestRewardCard? moneyRewardCardBlueprint;
    public QuestRewardCard? forgeLevelRewardCardBlueprint;
    public QuestRewardCard? oreRewardCardBlueprint;
    public Label? countdownText;
    public Label? completedQuestCountText;
    public Picture? completedQuestFill;
    public Label? implantNameText;

    /// <summary>For all other big rewards.</summary>
    public Label? bigRewardNameText;
    public Button? closeButton;
    public Button? bigRewardGetButton;

    /// <summary>Shown once the big reward is claimed.</summary>
    public Entity? bigRewardCollectPanel;

    /// <summary>Shows the big reward's model.</summary>
    public Entity? camHolder;

    /// <summary>The model's holders, by the reward's `parentIndex`.</summary>
    public List<Entity> bigRewardModelTransformList = [];

    /// <summary>Where rewards fly to.</summary>
    public Area? attractionTransform;

    // The button that opens it.
    public Button? openButton;
    public Label? countdownButtonText;

    /// <summary>Something waits to be collected.</summary>
    public Entity? notification;

    /// <summary>
    /// Cards are kept and filled again by their place, not made anew.
    /// </summary>
    public List<QuestCard> questCardList = [];

    /// <summary>
    /// Belongs to the panel, which removes it before showing another; it must therefore never be an
    /// asset's own template.
    /// </summary>
    Entity? bigRewardModel;
    int shownSeconds;
    /// <summary>
    /// Only means something while isOpen is true.
    /// </summary>
    GameState oldState = GameState.Init;
    bool isOpen;

    void HearButtons()
    {
        closeButton?.Clicked.Add(SyncAndClose);
        openButton?.Clicked.Add(SyncAndOpen);
        bigRewardGetButton?.Clicked.Add(GetBigReward);
    }

    // ---- the countdown ----

    /// <summary>The store covers the button.</summary>
    bool IsCountdownSeen =>
        questPanel is { ShownInTree: true }
        || openButton is { Entity.ShownInTree: true }
            && GameStateHandler.Instance?.CurrentState != GameState.Store;

    /// <summary>
    /// Hours are the clock part only, so it suits less than a day: 3,661 seconds read 01:01:01,
    /// while 86,400 would read 00:00:00.
    /// </summary>
    void ShowCountdown(int seconds)
    {
        shownSeconds = seconds;
        string text = $"{TimeSpan.FromSeconds(seconds):hh':'mm':'ss}";
        countdownText?.Text = text;
        countdownButtonText?.Text = text;
    }

    // ---- what it shows ----

    public void SetUI()
    {
        today = Saved.questData.Find(day => day.date == QuestDays.Today);
        if (today == null)
            return;
        for (int i = 0; i < today.questInfoList.Count; i++)
            Show(today.questInfoList[i], CardAt(i));
        ShowBigReward();
        SyncUI();
    }

    /// <summary>
    /// Places come in order from 0, so a new card always lands at the end of the list. Without a
    /// blueprint there is no card, and the quest goes on without one.
    /// </summary>
    QuestCard? CardAt(int place)
    {
        if (place < questCardList.Count)
        {
            questCardList[place].Entity.Shown = true;
            return questCardList[place];
        }
        if (questCardBlueprint?.Copy(contentTransform) is not { } card)
            return null;
        questCardList.Add(card);
        return card;
    }

    void Show(QuestInfo info, QuestCard? card)
    {
        var quest = questCatalog!.GetContainer(info.questId);
        quest.Initialize(info);
        // Before the check for a card, so a quest is set up and listed even if it cannot be shown.
        questContainerList.Add(quest);
        if (card == null)
            return;
        card.questInfo = info;
        card.questContainer = quest;
        card.questText?.Text = quest.questName;
        card.forgeBurst?.Goal = attractionTransform;
        card.moneyBurst?.Goal = attractionTransform;
        card.oreBurst?.Goal = attractionTransform;
        foreach (var reward in quest.questRewardList)
            AddReward(card, reward);
        if (quest.questType == QuestType.QuestRewarded && !info.questCollected)
            card.OpenRewardedButton();
        else
            card.CloseRewardedButton();
        card.CheckIsCollected();
    }

    void AddReward(QuestCard card, QuestReward reward)
    {
        // Everything but money and forge levels gets the ore card.
        var template = reward.rewardType switch
        {
            QuestRewardType.Money => moneyRewardCardBlueprint,
            QuestRewardType.ForgeLevel => forgeLevelRewardCardBlueprint,
            _ => oreRewardCardBlueprint,
        };
        var shown = template?.Copy(card.rewardScrollContentTransform);
        shown?.rewardAmount?.Text = Numbers.Text(reward.rewardValue);
        // An amount of 3 shows x3; 1 or 0 shows nothing.
        shown?.rewardCount?.Text = reward.rewardAmount > 1 ? $"x{reward.rewardAmount}" : "";
        // Replaces the plain number written above, since an ore's value is its level.
        if (reward.rewardType == QuestRewardType.Ore)
            ShowOre(shown, (int)reward.rewardValue);
    }

    /// <summary>On the board it rises to what can be bought.</summary>
    static void ShowOre(QuestRewardCard? card, int level)
    {
        // With a minimum of 5, an ore of level 3 shows as Lv.5 with the picture of level 5. A
        // missing picture leaves the blueprint's.
        level = Math.Max(level, Records.Ore.ActiveMinimumOreLevel);
        card?.rewardAmount?.Text = $"Lv.{level}";
        if (Catalog.Load<ModelImage>($"Icons/Ores/{level}") is { } picture)
            card?.rewardImage?.Image = picture;
    }

    void ShowBigReward()
    {
        bigRewardModel?.Remove();
        bigRewardModel = null;
        if (set?.bigReward is not { } reward || today == null)
            return;
        int place = reward.GetParentIndex();
        bigRewardNameText?.Text = place == 0 ? "" : reward.GetName().ToUpperInvariant();
        if (bigRewardModelTransformList.ElementAtOrDefault(place) is not { } holder)
            return;
        // Must come before implantNameText is set: for spikes this call also picks the level that
        // GetName reads. The flag keeps the same spikes on show after the claim: at level 3 it
        // shows 4, and once claimed the saved level is 4 and is shown as it is.
        var model = reward.GetRewardMdl(today.bigRewardComplete);
        if (place == 0)
        {
            // A sword that was made for this panel.
            model?.SetParent(holder);
            bigRewardModel = model;
            implantNameText?.Text = $"{reward.GetName()}\nSPIKES";
        }
        else
        {
            // This model is the asset's own, so a copy is shown and later removed.
            bigRewardModel = model?.Copy(holder);
            bigRewardModel?.MoveToShowroom();
            implantNameText?.Text = "";
        }
        if (bigRewardModel is not { } shown)
            return;
        // The sword was made far off to the side and has to be brought to its holder. Other models
        // keep their own rotation and scale.
        shown.LocalPosition = Vector3.Zero;
        if (place == 0)
        {
            shown.LocalRotation = Quaternion.Identity;
            shown.LocalScale = Vector3.One;
        }
    }

    /// <summary>Brings the cards, the count and the badge up to date.</summary>
    public void SyncUI()
    {
        if (today == null)
            return;
        foreach (var card in questCardList)
            card.ShowProgress();
        var (done, needed) = (today.DoneCount, today.NeededCount);
        completedQuestCountText?.Text = $"{done}/{needed}";
        // 3 of 4 fill .75, and 5 of 4 stop at 1. With nothing needed the bar is full, which also
        // avoids dividing by zero.
        completedQuestFill?.Fill = needed > 0 ? Math.Min((float)done / needed, 1) : 1;
        bigRewardGetButton?.Entity.Shown = !today.bigRewardComplete;
        bigRewardGetButton?.Usable = today.IsBigRewardWaiting;
        bigRewardCollectPanel?.Shown = today.bigRewardComplete;
        // Reads the button's Usable, so it has to come after the line that sets it.
        notification?.Shown =
            questCardList.Exists(card => card.IsWaiting) || bigRewardGetButton is { Usable: true };
    }

    void SyncAndOpen()
    {
        SyncUI();
        OpenQuestPanel();
    }

    /// <summary>
    /// Synced on closing, too, as the badge sits on the button that shows again.
    /// </summary>
    void SyncAndClose()
    {
        SyncUI();
        CloseQuestPanel();
    }

    public void OpenQuestPanel()
    {
        questPanel?.Shown = true;
        closeButton?.Entity.Shown = true;
        camHolder?.Shown = true;
        openButton?.Entity.Shown = false;
        if (GameStateHandler.Instance is not { } state)
            return;
        // Opened twice in a row, it would otherwise remember Paused, and closing would leave the
        // game paused.
        if (!isOpen)
            oldState = state.CurrentState;
        isOpen = true;
        state.ChangeGameState(GameState.Paused);
    }

    public void CloseQuestPanel()
    {
        HidePanel();
        ShowOpenButton(true);
    }

    /// <summary>Another window may rule the state by now, unless this one had changed it.</summary>
    void HidePanel()
    {
        questPanel?.Shown = false;
        closeButton?.Entity.Shown = false;
        camHolder?.Shown = false;
        if (isOpen)
            GameStateHandler.Instance?.ChangeGameState(oldState);
        isOpen = false;
    }

    /// <summary>
    /// Unlike CloseQuestPanel, this takes the open button away as well.
    /// </summary>
    void HideAll()
    {
        HidePanel();
        openButton?.Entity.Shown = false;
    }

    /// <summary>
    /// False hides it at once; true shows it only if the other conditions hold, too.
    /// </summary>
    void ShowOpenButton(bool isFree) =>
        openButton?.Entity.Shown =
            isFree && !closeDailyButton && game != null && QuestContainer.IsOpen;

    public void GetBigReward()
    {
        // Stops when there is no record for today or the reward is already claimed, so a second
        // click pays nothing more.
        if (today is not { bigRewardComplete: false } || set?.bigReward is not { } reward)
            return;
        QuestPayment.Collect(today, reward);
        // Swaps the button for the collected panel and clears the badge if nothing else waits.
        SyncUI();
    }
}

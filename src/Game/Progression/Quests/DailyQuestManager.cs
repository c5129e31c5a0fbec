using Ashbrand.Game.Battle;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Progression;

/// <summary>
/// One set of quests for each day of the calendar: makes it, shows it in a panel, pays the big reward, and
/// makes the next one at midnight.
/// </summary>
public sealed class DailyQuestManager : ManagerBase
{
    /// <summary>After midnight, when everybody has seen the countdown end.</summary>
    const float NextDayDelay = 2;

    /// <summary>The arena hides its interface when it has been built.</summary>
    const int FramesOfArena = 5;

    // What the days are made of.
    public QuestCatalog? questCatalog;
    public DailyQuestContainer? dailyQuestContainer;
    public RandomQuestGenerator? questGeneratorCatalog;

    /// <summary>The last quest of every day asks for an advertisement.</summary>
    public QuestContainer? rewardedQuestContainer;

    // The panel.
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

    /// <summary>The scene counts, but shows no panel.</summary>
    public bool closeDailyButton;

    public List<QuestContainer> questContainerList = [];
    public List<QuestCard> questCardList = [];

    readonly BusListener bus = new();
    GameManager? game;
    QuestData? today;
    DailyQuestContainerData? set;
    Entity? bigRewardModel;
    DateTime nextDay;
    int shownSeconds;
    GameState oldState = GameState.Init;
    bool isOpen;
    bool isCounting;
    bool hasLevelStarted;

    DailyQuestSaveData Saved => game!.DailyQuestSaveData;

    static bool IsGateOpen(DailyQuestSaveData saved) =>
        QuestContainer.EnableDailyQuestMode switch
        {
            0 => SessionStatic.GetTotalPlayedSwordModeTotalSectorLevel()
                >= QuestContainer.DailyQuestStartLevel,
            1 => QuestDays.Since(saved.firstOpenTime) >= QuestContainer.DailyQuestStartDay,
            _ => false,
        };

    public override void Construct() => MakeSingleton<DailyQuestManager>();

    public override void EndInitialization() => Init();

    public void Init()
    {
        game = Singleton.Get<GameManager>();
        HidePanel();
        if (!QuestContainer.EnableDaily || game == null)
        {
            openButton?.Entity.Shown = false;
            return;
        }
        if (!QuestDays.TryRead(Saved.firstOpenTime, out _))
            Saved.firstOpenTime = QuestDays.Now;
        nextDay = Clock.Local.Date.AddDays(1);
        OpenDay();
        SetUI();
        ShowOpenButton(true);
        HearButtons();
        HearGame();
        if (closeDailyButton)
            HideAll();
        isCounting = true;
    }

    // ---- the day ----

    void OpenDay()
    {
        int index = Saved.questData.FindIndex(day => day.date == QuestDays.Today);
        if (index < 0)
        {
            CreateQuest();
            return;
        }
        set = dailyQuestContainer?.GetTargetQuests(index) ?? SetFrom(Saved.questData[index]);
    }

    /// <summary>The record keeps no big reward of days that chance has made.</summary>
    DailyQuestContainerData SetFrom(QuestData day) =>
        new()
        {
            bigReward = questGeneratorCatalog?.DrawReward(),
            questList =
            [
                .. day.questInfoList.Select(info => questCatalog!.GetContainer(info.questId)),
            ],
        };

    public void CreateQuest()
    {
        set =
            dailyQuestContainer?.GetTargetQuests(Saved.questData.Count)
            ?? questGeneratorCatalog!.Draw();
        var quests = rewardedQuestContainer is { } rewarded
            ? set.questList.Append(rewarded)
            : set.questList;
        Saved.questData.Add(
            new QuestData
            {
                date = QuestDays.Today,
                questInfoList =
                [
                    .. quests.Select(quest => new QuestInfo
                    {
                        questId = questCatalog!.GetId(quest),
                        questTargetValue = quest.questTargetValue,
                    }),
                ],
            }
        );
        game!.SaveDailyQuest();
    }

    /// <summary>Frames go on while the open panel halts the game's time.</summary>
    protected override void OnFrame()
    {
        if (!isCounting || hasLevelStarted)
            return;
        var rest = nextDay - Clock.Local;
        int seconds = Math.Max((int)rest.TotalSeconds, 0);
        if (seconds != shownSeconds && IsCountdownSeen)
            ShowCountdown(seconds);
        if (seconds > 0)
            return;
        DeActivate();
        Later(NextDayDelay, Init);
    }

    /// <summary>The store covers the button.</summary>
    bool IsCountdownSeen =>
        questPanel is { ShownInTree: true }
        || openButton is { Entity.ShownInTree: true }
            && GameStateHandler.Instance?.CurrentState != GameState.Store;

    void ShowCountdown(int seconds)
    {
        shownSeconds = seconds;
        string text = $"{TimeSpan.FromSeconds(seconds):hh':'mm':'ss}";
        countdownText?.Text = text;
        countdownButtonText?.Text = text;
    }

    // ---- the panel ----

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
        var template = reward.rewardType switch
        {
            QuestRewardType.Money => moneyRewardCardBlueprint,
            QuestRewardType.ForgeLevel => forgeLevelRewardCardBlueprint,
            _ => oreRewardCardBlueprint,
        };
        var shown = template?.Copy(card.rewardScrollContentTransform);
        shown?.rewardAmount?.Text = Numbers.Text(reward.rewardValue);
        shown?.rewardCount?.Text = reward.rewardAmount > 1 ? $"x{reward.rewardAmount}" : "";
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
            bigRewardModel = model?.Copy(holder);
            bigRewardModel?.MoveToShowroom();
            implantNameText?.Text = "";
        }
        if (bigRewardModel is not { } shown)
            return;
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
        int done = today.questInfoList.Count(quest => quest.questCondition);
        int needed = today.questInfoList.Count - 1;
        completedQuestCountText?.Text = $"{done}/{needed}";
        completedQuestFill?.Fill = needed > 0 ? Math.Min((float)done / needed, 1) : 1;
        bigRewardGetButton?.Entity.Shown = !today.bigRewardComplete;
        bigRewardGetButton?.Usable = done >= needed && !today.bigRewardComplete;
        bigRewardCollectPanel?.Shown = today.bigRewardComplete;
        notification?.Shown =
            questCardList.Exists(card => card.IsWaiting) || bigRewardGetButton is { Usable: true };
    }

    void SyncAndOpen()
    {
        SyncUI();
        OpenQuestPanel();
    }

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

    void HideAll()
    {
        HidePanel();
        openButton?.Entity.Shown = false;
    }

    void ShowOpenButton(bool isFree) =>
        openButton?.Entity.Shown = isFree && !closeDailyButton && game != null && IsGateOpen(Saved);

    public void GetBigReward()
    {
        if (today is not { bigRewardComplete: false } || set?.bigReward is not { } reward)
            return;
        today.bigRewardComplete = true;
        reward.GiveReward();
        game!.SaveDailyQuest();
        SyncUI();
        PublisherEvents.VelmorEvent("daily_quest_big_prize_claimed");
    }

    // ---- who is heard ----

    void HearButtons()
    {
        closeButton?.Clicked.Add(SyncAndClose);
        openButton?.Clicked.Add(SyncAndOpen);
        bigRewardGetButton?.Clicked.Add(GetBigReward);
    }

    void HearGame()
    {
        bus.Hear<OnFirstTouchREvent>(_ =>
        {
            hasLevelStarted = true;
            ShowOpenButton(false);
        });
        bus.Hear<RoadmapOpenedREvent>(_ => ShowOpenButton(false));
        bus.Hear<RoadmapClosedREvent>(_ => ShowOpenButton(true));
        bus.Hear<LevelRoadmapREvent>(message => ShowOpenButton(!message.IsOpen));
        bus.Hear<OnReleaseButtonClickedREvent>(_ => ShowOpenButton(false));
        bus.Hear<LevelRoadmapOpenSpinOfferREvent>(_ => ShowOpenButton(false));
        bus.HearLate<OnBattleAreaStartedREvent>(FramesOfArena, _ => HideAll());
        bus.Hear<OnHighScoreEndedREvent>(_ =>
            ReactiveMessageHelper.Publish(new QuestEvent(QuestType.LevelComplete, 1))
        );
        bus.Hear<OnSectorSpawnedREvent>(_ => Land());
        bus.Hear<QuestEvent>(message =>
        {
            if (message.QuestType is QuestType.QuestRewarded or QuestType.Login)
                SyncUI();
        });
        GameStateHandler.Instance?.OnGameStateChanged += GameStateChanged;
    }

    /// <summary>Once in a player's life the panel opens by itself.</summary>
    void Land()
    {
        if (Saved.land)
            return;
        int level = QuestContainer.DailyQuestLandLevel;
        bool isThere = QuestContainer.EnableDailyQuestMode switch
        {
            0 => game!.CoreSaveData.TotalSectorLevel + 1 == level,
            1 => QuestDays.Since(Saved.firstOpenTime) >= level,
            _ => false,
        };
        if (!isThere)
            return;
        Saved.land = true;
        SyncAndOpen();
    }

    public void GameStateChanged(GameState state)
    {
        if (state == GameState.InGame)
            ShowOpenButton(false);
    }

    // ---- the end of the day, or of the scene ----

    public void DeActivate()
    {
        isCounting = false;
        ForgetQuests();
        foreach (var card in questCardList)
            card.Entity.Remove();
        questCardList.Clear();
        HideAll();
        closeButton?.Clicked.Remove(SyncAndClose);
        openButton?.Clicked.Remove(SyncAndOpen);
        bigRewardGetButton?.Clicked.Remove(GetBigReward);
        GameStateHandler.Instance?.OnGameStateChanged -= GameStateChanged;
        bus.Leave();
    }

    void ForgetQuests()
    {
        foreach (var quest in questContainerList)
            quest.Dispose();
        questContainerList.Clear();
    }

    protected override void OnSwitchedOff()
    {
        ForgetQuests();
        GameStateHandler.Instance?.OnGameStateChanged -= GameStateChanged;
        game?.SaveDailyQuest();
    }
}

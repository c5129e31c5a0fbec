using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Progression;

/// <summary>
/// One set of quests for each day of the calendar: makes it, shows it in a panel, pays the big reward, and
/// makes the next one at midnight. The other file holds the panel.
/// </summary>
public sealed partial class DailyQuestManager : ManagerBase
{
    /// <summary>After midnight, when everybody has seen the countdown end.</summary>
    const float NextDayDelay = 2;

    /// <summary>Who sets his clock back finds the quests of so many days as he left them.</summary>
    const int DaysKept = 30;

    /// <summary>A new scene is still covered when it makes the day.</summary>
    const float PaidNoticeDelay = 1.2f;

    /// <summary>The arena hides its interface when it has been built.</summary>
    const int FramesOfArena = 5;

    // What the days are made of.
    public QuestCatalog? questCatalog;
    public DailyQuestContainer? dailyQuestContainer;
    public RandomQuestGenerator? questGeneratorCatalog;

    /// <summary>The last quest of every day asks for an advertisement.</summary>
    public QuestContainer? rewardedQuestContainer;

    /// <summary>The scene counts, but shows no panel.</summary>
    public bool closeDailyButton;

    public List<QuestContainer> questContainerList = [];

    readonly BusListener bus = new();
    GameManagerBase? game;
    QuestData? today;
    DailyQuestContainerData? set;
    DateTime date;
    bool isCounting;
    bool hasLevelStarted;

    DailyQuestSaveData Saved => Records.DailyQuest;

    public override void Construct() => MakeSingleton<DailyQuestManager>();

    public override void EndInitialization() => Init();

    public void Init()
    {
        game = Singleton.Get<GameManagerBase>();
        HidePanel();
        if (!QuestContainer.EnableDaily || game == null)
        {
            openButton?.Entity.Shown = false;
            return;
        }
        // A clock that was ahead then would keep the quests closed until that day.
        if (!QuestDays.TryRead(Saved.firstOpenTime, out var first) || first > Clock.Local)
            Saved.firstOpenTime = QuestDays.Now;
        date = Clock.Local.Date;
        OpenDay();
        SetUI();
        // After midnight a run may have begun meanwhile.
        ShowOpenButton(GameStateHandler.Instance is not { CurrentState: GameState.InGame });
        HearButtons();
        HearGame();
        if (closeDailyButton)
            HideAll();
        isCounting = true;
    }

    // ---- the day ----

    void OpenDay()
    {
        PayOtherDays();
        int index = Saved.questData.FindIndex(day => day.date == QuestDays.Today);
        if (index >= 0)
            set = SetOf(index);
        else
            CreateQuest();
    }

    DailyQuestContainerData SetOf(int index) =>
        dailyQuestContainer?.GetTargetQuests(index) ?? SetFrom(Saved.questData[index]);

    /// <summary>
    /// What was reached and not collected is still earned, whichever way the clock went from that day on.
    /// </summary>
    void PayOtherDays()
    {
        var paid = new List<QuestReward>();
        for (int index = 0; index < Saved.questData.Count; index++)
            if (Saved.questData[index].date != QuestDays.Today)
                Pay(index, paid);
        if (paid.Count > 0)
            Tween.Delay(
                PaidNoticeDelay,
                () => ReactiveMessageHelper.Publish(new LastDayPaidREvent(paid))
            );
    }

    void Pay(int index, List<QuestReward> paid)
    {
        var day = Saved.questData[index];
        foreach (var info in day.questInfoList.Where(info => info.IsWaiting))
            paid.AddRange(QuestPayment.Collect(info, questCatalog!.GetContainer(info.questId)));
        if (!day.IsBigRewardWaiting || SetOf(index).bigReward is not { } reward)
            return;
        QuestPayment.Collect(day, reward);
        if (reward.Worth is { } worth)
            paid.Add(worth);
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

    /// <summary>All have paid by now. The first ones stay, since their number says which quests are next.</summary>
    void ForgetOldDays()
    {
        for (int index = Saved.questData.Count - DaysKept; index-- > 0; )
            if (dailyQuestContainer?.GetTargetQuests(index) == null)
                Saved.questData.RemoveAt(index);
    }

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
        ForgetOldDays();
        Records.DailyQuest.Save();
    }

    /// <summary>Frames go on while the open panel halts the game's time.</summary>
    protected override void OnFrame()
    {
        if (!isCounting || hasLevelStarted)
            return;
        var now = Clock.Local;
        // The player may set his clock to any other day.
        int seconds = now.Date == date ? (int)(date.AddDays(1) - now).TotalSeconds : 0;
        if (seconds != shownSeconds && IsCountdownSeen)
            ShowCountdown(seconds);
        if (seconds > 0)
            return;
        DeActivate();
        Later(NextDayDelay, Init);
    }

    // ---- who is heard ----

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
            0 => Records.Core.TotalSectorLevel + 1 == level,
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
        Records.DailyQuest.Save();
    }
}

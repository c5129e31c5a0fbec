using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Progression;

/// <summary>
/// What a level opens with: one boost that can be taken for the run, and offers that come one after the
/// other until the first touch. The other files hold the offers.
/// </summary>
public sealed partial class StartUpgradeManager : StartUpgradeManagerBase
{
    /// <summary>Popups wait until the player has seen where he is.</summary>
    const float PopupDelay = .5f;

    readonly BusListener bus = new();

    bool isGameStarted;
    bool isMapOpen;
    PopupOffer? lastShownPop;
    Tween? popShowTween;

    /// <summary>Which boost the next offer of one presents.</summary>
    int presentIndex;

    static bool IsTutorialComplete => Records.Core.IsTutorialComplete;

    /// <summary>Nobody needs help in his first fight.</summary>
    static bool IsFirstFight =>
        GameModeHelper.IsCurrentGameMode(GameModesType.Battle)
        && Records.Battle.BossLevelIndex is 0;

    public override void Construct()
    {
        MakeSingleton<StartUpgradeManager>();
        MakeSingleton<StartUpgradeManagerBase>();
        HearRoadmaps();
        bus.Hear<OnMergeAreaOpenedREvent>(_ =>
        {
            Hide();
            ResetActiveLevelUpgrades();
        });
        bus.Hear<OnBattleAreaStartedREvent>(_ => OpenGamePanels());
        bus.HearLate<OnFirstTouchREvent>(1, _ => BeginRun());
        bus.Hear<PlayerSwordBrokenREvent>(_ => Hide());
        bus.Hear<OnShooterBonusStartedREvent>(_ => Hide());
        bus.HearLate<OnSwordRunnerOpenedREvent>(1, _ => OpenGamePanels());
        bus.HearLate<OnShooterRunnerOpenedREvent>(
            1,
            _ =>
            {
                OpenGamePanels();
                // After a fall the next run begins in the same scene: with its boost, without new offers.
                isGameStarted = false;
                ShowAfterTutorial();
                PickSingleUpgradeToOpen();
            }
        );
        bus.Hear<HorizontalOnHighScoreEndedREvent>(_ => SessionStatic.FirstOfferIndex++);
        bus.Hear<OnShooterBonusEndREvent>(_ => SessionStatic.FirstOfferIndex++);
        bus.Hear<OnSectorSpawnedREvent>(message =>
        {
            if (message.Sector.sectorType == SectorTypes.Bonus)
                SessionStatic.FirstOfferIndex = (int)StartUpgradeType.Income;
            PickSingleUpgradeToOpen();
        });
    }

    void HearRoadmaps()
    {
        bus.Hear<RoadmapOpenedREvent>(_ => SetMap(isOpen: true));
        bus.Hear<RoadmapClosedREvent>(_ => SetMap(isOpen: false));
        bus.Hear<LevelRoadmapREvent>(message => SetMap(message.IsOpen));
    }

    void SetMap(bool isOpen)
    {
        isMapOpen = isOpen;
        if (isOpen)
            Hide();
        else
            Show();
    }

    public override void EndInitialization()
    {
        ResetActiveLevelUpgrades();
        presentIndex = Math.Abs(Records.Offer.LastShownPresentOffer % 3);
        ShowAfterTutorial();
        foreach (var button in buttonControllers.Values)
            button.Entity.Shown = false;
    }

    void ShowAfterTutorial()
    {
        if (IsTutorialComplete && !IsFirstFight)
            Show();
        else
            Hide();
    }

    // ---- the boosts ----

    public override void Show()
    {
        bool isAllowed = !isGameStarted || ProgressionRemote.ShowStartUpgradeButtonInGame;
        buttonsRoot?.Shown = isAllowed;
    }

    public void ResetActiveLevelUpgrades()
    {
        foreach (var button in buttonControllers.Values)
            button.Initialize();
    }

    /// <summary>They take turns from run to run.</summary>
    public void PickSingleUpgradeToOpen()
    {
        if (buttonControllers.Count == 0)
            return;
        int type = SessionStatic.FirstOfferIndex % buttonControllers.Count;
        buttonControllers.GetValueOrDefault((StartUpgradeType)type)?.Entity.Shown = true;
    }

    /// <summary>
    /// A boost that was taken before serves the new sword, too. A fight offers all, a run one.
    /// </summary>
    public void OpenGamePanels()
    {
        ShowAfterTutorial();
        foreach (var button in buttonControllers.Values)
            if (button.IsActivated)
                button.ActivateBoost();
            else if (GameModeHelper.IsCurrentGameMode(GameModesType.Battle))
                button.Entity.Shown = true;
        CheckOffersAgain();
    }

    void BeginRun()
    {
        isGameStarted = true;
        if (!ProgressionRemote.ShowStartUpgradeButtonInGame)
            Hide();
        popShowTween.Stop();
        CloseLastOffer();
    }
}

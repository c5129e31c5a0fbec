using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Runner;

/// <summary>
/// Turns the number of a level into a sector of the road, and the end of a sector into the next
/// level. The other file says how hard a level is.
/// </summary>
public sealed partial class SectorManager : SectorManagerBase
{
    const float SecondsOfPassedSector = 5;

    /// <summary>The new level is reported once the new sector stands.</summary>
    const float SecondsToLevelStarted = 1;

    /// <summary>Always the one sector, for trying it out.</summary>
    public bool spawnSpecificSector;
    public SectorBase? specificSectorTemplate;
    public Entity? sectorSpawnRoot;

    // Resource paths in the order of the levels. The random ones come again and again.
    public List<string> tutorialSectorResourcePathList = [];
    public List<string> sectorTemplateResourcePathList = [];
    public List<string> randomSectorTemplateResourcePathList = [];

    /// <summary>Told with the number of the new level, counted from 0.</summary>
    public Listeners<int> OnChangeLevel = new();

    readonly BusListener bus = new();
    SectorBase? passedSector;

    /// <summary>To the boss of this sector, before this run.</summary>
    int lostRuns;

    /// <summary>The level of this sector counts already, however the run goes on.</summary>
    public bool IsLevelWon { get; private set; }

    /// <summary>Doors passed since the last finale.</summary>
    public int CurrentPlayedLevelCount { get; private set; }

    // The counters of the track being played; the record has the same.
    public int CurrentSectorLevel { get; private set; }
    public int TotalSectorLevel { get; private set; }
    public int CurrentBonusSectorLevel { get; private set; }

    /// <summary>The type of the sector that the player is about to enter.</summary>
    public SectorTypes CurrentSectorType { get; private set; }
    public SectorBase? CurrentSector { get; private set; }

    public override bool IsBonusSector => CurrentSector is { sectorType: SectorTypes.Bonus };
    public override bool IsBossSector => CurrentSector is { sectorType: SectorTypes.Boss };

    public override string SectorName =>
        CurrentSector?.Entity.Name ?? $"{GetSpawnSector(CurrentRoad)?.Entity.Name} (Clone)";

    /// <summary>What the sides of the road wear now.</summary>
    public Material? LastDoorMaterial { get; set; }

    public int AxeModeStartSector => RunnerRemote.AxeStartSector;

    static bool ShowsAdAtDoor =>
        RunnerRemote.ShowInterOnDoorTriggered && RunnerRemote.EnableInterOnDoorTrigger;
    static CoreSaveData Core => Records.Core;

    int DesignedLevels =>
        tutorialSectorResourcePathList.Count + sectorTemplateResourcePathList.Count;

    /// <summary>The axe's track begins further along the lists.</summary>
    int LevelOffset => SessionStatic.IsAxeProgressActive ? AxeModeStartSector : 0;

    /// <summary>Where the present level stands in the lists.</summary>
    public int CurrentRoad => TotalSectorLevel + LevelOffset;

    public override void Construct()
    {
        MakeSingleton<SectorManager>();
        MakeSingleton<SectorManagerBase>();
        bus.Hear<OnHighScoreEndedREvent>(_ => CurrentPlayedLevelCount = 0);
        bus.Hear<OnSectorDoorBuiltREvent>(message => CurrentSectorType = message.SectorType);
        bus.Hear<OnSwordRunnerOpenedREvent>(_ => OnChangeLevel.Raise(Core.ActiveLevelNumber));
        bus.Hear<OnSectorDoorTriggeredREvent>(PassDoor);
        bus.Hear<PlayerRevivedREvent>(_ => TakeLostRunBack());
        HearOfVictory();
    }

    /// <summary>
    /// From then on only the finale follows. The level counts at once, whatever ends the run or the game there;
    /// a boss and his level are saved in one step.
    /// </summary>
    void HearOfVictory()
    {
        bus.Hear<OnBossDeathREvent>(_ =>
        {
            ForgetLostRuns();
            WinLevel();
        });
        bus.Hear<ChunkHighScoreEnterREvent>(_ => WinLevel());
        bus.Hear<HorizontalChunkHighScoreEnterREvent>(_ => WinLevel());
        bus.Hear<OnNewSwordHighScoreEnterREvent>(_ => WinLevel());
    }

    protected override void OnFirstFrame() => Run(BeginRoad());

    IEnumerator<Wait?> BeginRoad()
    {
        if (Core.CatchUpTotalSectorLevel())
            Records.Core.Save();
        CurrentSectorLevel = Core.ActiveSectorLevel;
        CurrentBonusSectorLevel = Core.ActiveBonusSectorLevel;
        TotalSectorLevel = Core.ActiveTotalSectorLevel;
        Core.IsPlayingRandomLevels = TotalSectorLevel >= DesignedLevels;
        CheckLevelHardness();
        // The player is in his place by then.
        yield return null;
        CurrentSector = SpawnSector();
    }

    // ---- runs that were lost to a boss ----

    /// <summary>At once: who closes the game over a broken sword has lost as well.</summary>
    public void CountLostRun()
    {
        if (IsBossSector)
            SaveLostRuns(lostRuns + 1);
    }

    void TakeLostRunBack()
    {
        if (IsBossSector)
            SaveLostRuns(lostRuns);
    }

    void ForgetLostRuns() => SaveLostRuns(lostRuns = 0);

    static void SaveLostRuns(int count)
    {
        Core.LastBossRetryCount = count;
        Records.Core.Save();
    }

    // ---- the sector of a level ----

    /// <summary>A template. The lists follow each other; the last one repeats for ever.</summary>
    public SectorBase? GetSpawnSector(int targetLevel)
    {
        if (spawnSpecificSector && specificSectorTemplate != null)
            return specificSectorTemplate;
        int level = Math.Max(targetLevel, 0);
        return LoadSector(PathOf(level))
            ?? FirstThatLoads(
                sectorTemplateResourcePathList,
                Math.Max(level - tutorialSectorResourcePathList.Count, 0)
            )
            ?? FirstThatLoads(tutorialSectorResourcePathList, level);
    }

    string? PathOf(int level)
    {
        int tutorials = tutorialSectorResourcePathList.Count;
        if (level < tutorials)
            return tutorialSectorResourcePathList[level];
        if (level < DesignedLevels)
            return sectorTemplateResourcePathList[level - tutorials];
        int repeated = randomSectorTemplateResourcePathList.Count;
        return repeated == 0
            ? null
            : randomSectorTemplateResourcePathList[(level - DesignedLevels) % repeated];
    }

    /// <summary>
    /// The next one of the list when a sector is missing: any road is better than none.
    /// </summary>
    static SectorBase? FirstThatLoads(List<string> paths, int first)
    {
        for (int i = 0; i < paths.Count; i++)
            if (LoadSector(paths[(first + i) % paths.Count]) is { } sector)
                return sector;
        return null;
    }

    static SectorBase? LoadSector(string? path)
    {
        if (path == null)
            return null;
        var sector = Catalog.Load<Entity>(path)?.Get<SectorBase>();
        if (sector == null)
            Log.Error($"There is no sector at {path}.");
        return sector;
    }

    /// <summary>The sector of the present level. The last one goes once the player has left it.</summary>
    public SectorBase? SpawnSector()
    {
        if (passedSector.IsAlive())
            passedSector.Entity.RemoveAfter(SecondsOfPassedSector);
        var template = GetSpawnSector(CurrentRoad);
        return template == null ? null : SpawnSector(template, sectorSpawnRoot);
    }

    public SectorBase SpawnSector(SectorBase template, Entity? parent)
    {
        lostRuns = Core.LastBossRetryCount;
        IsLevelWon = false;
        var sector = template.Copy(parent);
        if (passedSector == null)
            sector.BuildBehindCover();
        else
            sector.BuildSector();
        sector.SetSectorDoor(TypeOf(CurrentRoad + 1));
        passedSector = sector;
        ReactiveMessageHelper.Publish(new OnSectorSpawnedREvent(sector));
        ReactiveMessageHelper.Publish(new SectorEnteredREvent(sector.sectorType));
        return sector;
    }

    SectorTypes TypeOf(int level) => GetSpawnSector(level)?.sectorType ?? SectorTypes.Level;

    // ---- from level to level ----

    void PassDoor(OnSectorDoorTriggeredREvent door)
    {
        CurrentSectorType = door.SectorType;
        Core.NoobTryCount = 0;
        Records.Core.Save();
        CurrentPlayedLevelCount++;
        Singleton.Get<CosmeticOfferManager>()?.IncreaseCosmeticLevel();
        bool reportsStartLater = RunnerRemote.EnableDoorTriggerLevelStartedEvent;
        // At once: who closes the game in the door has won the level.
        if (!door.Door.IgnoreLevelUp && !IsLevelWon)
            LevelUpSector(CurrentSectorType, triggerLevelStartedEvent: !reportsStartLater);
        Tween.Delay(door.DelayDuration, () => EnterNextSector(reportsStartLater));
    }

    void EnterNextSector(bool reportsStartLater)
    {
        if (ShowsAdAtDoor && reportsStartLater)
            CheckDoorTriggerChoice();
        else if (ShowsAdAtDoor)
            PlayOfferInterAd();
        if (reportsStartLater)
            Tween.Delay(SecondsToLevelStarted, ReportLevelStarted);
        CurrentSector = SpawnSector();
    }

    static void ReportLevelStarted() => PublisherEvents.LevelStarted(Core.ActiveLevelNumber + 1);

    /// <summary>Counts the level of this sector, and does so once.</summary>
    public void WinLevel()
    {
        if (IsLevelWon)
            return;
        IsLevelWon = true;
        if (IsBonusSector)
            Core.ActiveBonusSectorLevel++;
        LevelUpSector(SectorTypes.Level, FlowRemote.EnableLevelStartedQuendalEventOnFailed);
    }

    /// <summary>Counts the level as won and goes on to a sector of that type.</summary>
    public void LevelUpSector(SectorTypes targetType, bool triggerLevelStartedEvent)
    {
        var core = Core;
        if (core.CatchUpTotalSectorLevel())
            TotalSectorLevel = core.ActiveTotalSectorLevel;
        PublisherEvents.LevelCompleted(core.ActiveLevelNumber + 1);
        core.ActiveTotalSectorLevel = ++TotalSectorLevel;
        core.ActiveLevelNumber++;
        if (triggerLevelStartedEvent)
            ReportLevelStarted();
        core.IsPlayingRandomLevels = TotalSectorLevel >= DesignedLevels;
        switch (targetType)
        {
            case SectorTypes.Level:
                core.ActiveSectorLevel = ++CurrentSectorLevel;
                break;
            case SectorTypes.Bonus:
                core.ActiveBonusSectorLevel = ++CurrentBonusSectorLevel;
                break;
            case SectorTypes.Boss:
                break;
            default:
                throw new ArgumentOutOfRangeException(nameof(targetType), targetType, null);
        }
        Records.Core.Save();
    }

    // ---- what comes between two sectors ----

    /// <summary>
    /// Offers to raise a kind of target, else an advertisement. The run waits for the answer.
    /// </summary>
    public void CheckDoorTriggerChoice()
    {
        PopupOffer? popup = null;
        if (RunnerRemote.EnableDoorTriggerChoice)
            Singleton
                .Get<StartUpgradeManagerBase>()
                ?.CheckSwordItemUpgrade(
                    out popup,
                    RunnerRemote.SwordItemUpgradeDoorChoiceSettings,
                    "SliceTargetUpgradeOffer",
                    "Door",
                    GoOn
                );
        if (popup == null)
        {
            PlayOfferInterAd();
            return;
        }
        Singleton.Get<InfiniteMainTarget>()?.StopMove();
        Singleton.Get<SwordHelperManager>()?.DeActivateHelper();
        popup.AddCloseButtonAction(() =>
        {
            GoOn();
            PlayOfferInterAd();
        });
    }

    static void GoOn()
    {
        Singleton.Get<SwordHelperManager>()?.ActivateHelper();
        Singleton.Get<InfiniteMainTarget>()?.StartMove();
    }

    public void PlayOfferInterAd() => PublisherEvents.CheckOfferInterAd();
}

using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

/// <summary>
/// What the player earned: nine records, each with its file. Whoever changes a record in place asks
/// for it to be saved. Every room knows the game by this; how the game goes on is up to `GameManager`.
/// </summary>
public abstract class GameManagerBase : ManagerBase
{
    /// <summary>The same two that the score manager has.</summary>
    public FloatVariable gameScore = new();
    public FloatVariable permanentScore = new();

    LocalDiskSaveManager? core;
    LocalDiskSaveManager? upgrade;
    LocalDiskSaveManager? store;
    LocalDiskSaveManager? zone;
    LocalDiskSaveManager? remote;
    LocalDiskSaveManager? ore;
    LocalDiskSaveManager? battle;
    LocalDiskSaveManager? offer;
    LocalDiskSaveManager? dailyQuest;

    public CoreSaveData CoreSaveData { get; private set; } = new();
    public UpgradeSaveData UpgradeSaveData { get; private set; } = new();
    public StoreSaveData StoreSaveData { get; private set; } = new();
    public ZoneSaveData ZoneSaveData { get; private set; } = new();
    public RemoteSaveData RemoteSaveData { get; private set; } = new();
    public OreSaveData OreSaveData { get; private set; } = new();
    public BattleSaveData BattleSaveData { get; private set; } = new();
    public OfferSaveData OfferSaveData { get; private set; } = new();
    public DailyQuestSaveData DailyQuestSaveData { get; private set; } = new();

    public Listeners OnLevelWinStarted { get; } = new();
    public Listeners OnLevelWinEnded { get; } = new();
    public Listeners OnLevelFailStarted { get; } = new();
    public Listeners OnLevelFailEnded { get; } = new();
    public Listeners OnLevelComplete { get; } = new();

    /// <summary>The first door of the scene has announced itself.</summary>
    public bool IsFirstSectorSet { get; set; }

    /// <summary>Rises with the advertisements that the player has watched.</summary>
    public int OfferLevel { get; protected set; }

    public abstract void ExecuteWinCaseSaveActions();

    public void CalculateScoreForSave()
    {
        CoreSaveData.ActiveScore = gameScore.Value;
        CoreSaveData.ActivePermanentScore = permanentScore.Value;
    }

    public void LoadCoreSaveData()
    {
        CoreSaveData = Load<CoreSaveData>(out core, SavePathHelper.CorePath);
        CoreSaveData.DropNonsense();
        // Both tracks at once: the weapon may change before the next scene, and what the variables
        // hold by then is written back.
        gameScore.value = CoreSaveData.Score;
        gameScore.valueAxe = CoreSaveData.ScoreAxe;
        permanentScore.value = CoreSaveData.PermanentScore;
        permanentScore.valueAxe = CoreSaveData.PermanentScoreAxe;
    }

    public void LoadUpgradeSaveData() =>
        UpgradeSaveData = Load<UpgradeSaveData>(out upgrade, SavePathHelper.UpgradePath);

    public void LoadStoreSaveData() =>
        StoreSaveData = Load<StoreSaveData>(out store, SavePathHelper.StorePath);

    public void LoadZoneSaveData() =>
        ZoneSaveData = Load<ZoneSaveData>(out zone, SavePathHelper.ZonePath);

    public void LoadRemoteSaveData() =>
        RemoteSaveData = Load<RemoteSaveData>(out remote, SavePathHelper.RemotePath);

    public void LoadOreSaveData()
    {
        OreSaveData = Load<OreSaveData>(out ore, SavePathHelper.OrePath);
        OreSaveData.DropNonsense();
    }

    public void LoadBattleSaveData()
    {
        BattleSaveData = Load<BattleSaveData>(out battle, SavePathHelper.BattlePath);
        BattleSaveData.DropNonsense();
    }

    public void LoadOfferSaveData() =>
        OfferSaveData = Load<OfferSaveData>(out offer, SavePathHelper.OfferPath);

    public void LoadDailySaveData() =>
        DailyQuestSaveData = Load<DailyQuestSaveData>(
            out dailyQuest,
            SavePathHelper.DailyQuestPath
        );

    public void LoadAllData()
    {
        LoadCoreSaveData();
        LoadUpgradeSaveData();
        LoadStoreSaveData();
        LoadZoneSaveData();
        LoadRemoteSaveData();
        LoadOreSaveData();
        LoadBattleSaveData();
        LoadOfferSaveData();
        LoadDailySaveData();
    }

    static T Load<T>(out LocalDiskSaveManager file, string path)
        where T : BaseSaveData, new()
    {
        file = new LocalDiskSaveManager(path);
        return file.Load<T>() ?? new T();
    }

    public void SaveCore() => core?.Save(CoreSaveData);

    public void SaveUpgrade() => upgrade?.Save(UpgradeSaveData);

    public void SaveStore() => store?.Save(StoreSaveData);

    public void SaveZone() => zone?.Save(ZoneSaveData);

    public void SaveRemote() => remote?.Save(RemoteSaveData);

    public void SaveOre() => ore?.Save(OreSaveData);

    public void SaveBattle() => battle?.Save(BattleSaveData);

    public void SaveOffer() => offer?.Save(OfferSaveData);

    public void SaveDailyQuest() => dailyQuest?.Save(DailyQuestSaveData);

    public void SaveAllData()
    {
        SaveCore();
        SaveUpgrade();
        SaveStore();
        SaveZone();
        SaveRemote();
        SaveOre();
        SaveBattle();
        SaveOffer();
        SaveDailyQuest();
    }

    /// <summary>Writes defaults over five files. The records in memory stay.</summary>
    public void ResetAllSave()
    {
        Reset(new CoreSaveData(), SavePathHelper.CorePath);
        Reset(new UpgradeSaveData(), SavePathHelper.UpgradePath);
        Reset(new StoreSaveData(), SavePathHelper.StorePath);
        Reset(new ZoneSaveData(), SavePathHelper.ZonePath);
        Reset(new RemoteSaveData(), SavePathHelper.RemotePath);
    }

    static void Reset<T>(T record, string path)
        where T : BaseSaveData
    {
        Log.Info($"{typeof(T).Name} is reset.");
        new LocalDiskSaveManager(path).Save(record);
    }
}

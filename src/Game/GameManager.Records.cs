using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game;

/// <summary>Loads and saves what the player earned.</summary>
public sealed partial class GameManager
{
    public CoreSaveData CoreSaveData => Records.Core;
    public UpgradeSaveData UpgradeSaveData => Records.Upgrade;
    public StoreSaveData StoreSaveData => Records.Store;
    public ZoneSaveData ZoneSaveData => Records.Zone;
    public RemoteSaveData RemoteSaveData => Records.Remote;
    public OreSaveData OreSaveData => Records.Ore;
    public BattleSaveData BattleSaveData => Records.Battle;
    public OfferSaveData OfferSaveData => Records.Offer;
    public DailyQuestSaveData DailyQuestSaveData => Records.DailyQuest;

    public void LoadCoreSaveData()
    {
        Records.Core = BaseSaveData.Load<CoreSaveData>(SavePathHelper.CorePath);
        CoreSaveData.DropNonsense();
        // Both tracks at once: the weapon may change before the next scene, and what the variables
        // hold by then is written back.
        gameScore.value = CoreSaveData.Score;
        gameScore.valueAxe = CoreSaveData.ScoreAxe;
        permanentScore.value = CoreSaveData.PermanentScore;
        permanentScore.valueAxe = CoreSaveData.PermanentScoreAxe;
    }

    public void LoadUpgradeSaveData() =>
        Records.Upgrade = BaseSaveData.Load<UpgradeSaveData>(SavePathHelper.UpgradePath);

    public void LoadStoreSaveData() =>
        Records.Store = BaseSaveData.Load<StoreSaveData>(SavePathHelper.StorePath);

    public void LoadZoneSaveData() =>
        Records.Zone = BaseSaveData.Load<ZoneSaveData>(SavePathHelper.ZonePath);

    public void LoadRemoteSaveData() =>
        Records.Remote = BaseSaveData.Load<RemoteSaveData>(SavePathHelper.RemotePath);

    public void LoadOreSaveData()
    {
        Records.Ore = BaseSaveData.Load<OreSaveData>(SavePathHelper.OrePath);
        OreSaveData.DropNonsense();
    }

    public void LoadBattleSaveData()
    {
        Records.Battle = BaseSaveData.Load<BattleSaveData>(SavePathHelper.BattlePath);
        BattleSaveData.DropNonsense();
    }

    public void LoadOfferSaveData() =>
        Records.Offer = BaseSaveData.Load<OfferSaveData>(SavePathHelper.OfferPath);

    public void LoadDailySaveData() =>
        Records.DailyQuest = BaseSaveData.Load<DailyQuestSaveData>(SavePathHelper.DailyQuestPath);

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

    public void SaveCore() => Records.Core.Save();

    public void SaveUpgrade() => Records.Upgrade.Save();

    public void SaveStore() => Records.Store.Save();

    public void SaveZone() => Records.Zone.Save();

    public void SaveRemote() => Records.Remote.Save();

    public void SaveOre() => Records.Ore.Save();

    public void SaveBattle() => Records.Battle.Save();

    public void SaveOffer() => Records.Offer.Save();

    public void SaveDailyQuest() => Records.DailyQuest.Save();

    public void SaveAllData() => Records.SaveAll();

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

/*
 * Prices levels and reaches the saved records for the game manager. Most members pass straight
 * through to Records, while ResetAllSave goes past it and writes new records to their paths.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game;

public sealed partial class GameManager
{
    /// <summary>
    /// Stands in as the last price when the list is empty; the growth is applied on top, so the
    /// first answer is 100 * 1.25 = 125.
    /// </summary>
    const float FirstPriceBeyondList = 100;
    const float PriceGrowthBeyondList = 1.25f;

    /// <summary>By level number.</summary>
    public List<float> levelPriceList = [];

    public float GetLevelPrice()
    {
        int level = CoreSaveData.ActiveLevelNumber;
        // The level counts from 0 here: three prices serve levels 0 to 2, and level 3 takes the
        // grown price.
        if (level < levelPriceList.Count)
            return levelPriceList[level];
        if (levelPriceList.Count == 0)
            CoreSaveData.ActiveLastLevelPrice = FirstPriceBeyondList;
        return CoreSaveData.ActiveLastLevelPrice * PriceGrowthBeyondList;
    }

    public StoreSaveData StoreSaveData => Records.Store;
    public ZoneSaveData ZoneSaveData => Records.Zone;
    public RemoteSaveData RemoteSaveData => Records.Remote;
    public OfferSaveData OfferSaveData => Records.Offer;
    public DailyQuestSaveData DailyQuestSaveData => Records.DailyQuest;

    public void SaveUpgrade() => Records.Upgrade.Save();

    public void SaveStore() => Records.Store.Save();

    public void SaveZone() => Records.Zone.Save();

    public void SaveRemote() => Records.Remote.Save();

    public void SaveBattle() => Records.Battle.Save();

    public void SaveOffer() => Records.Offer.Save();

    public void SaveDailyQuest() => Records.DailyQuest.Save();

    /// <summary>Writes defaults over five files. The records in memory stay.</summary>
    public void ResetAllSave()
    {
        Reset(new CoreSaveData(), SavePathHelper.CorePath);
        Reset(new UpgradeSaveData(), SavePathHelper.UpgradePath);
        Reset(new StoreSaveData(), SavePathHelper.StorePath);
        Reset(new ZoneSaveData(), SavePathHelper.ZonePath);
        Reset(new RemoteSaveData(), SavePathHelper.RemotePath);
    }

    /// <summary>
    /// Logs first, so the line appears even if the save then throws.
    /// </summary>
    static void Reset<T>(T record, string path)
        where T : BaseSaveData
    {
        Log.Info($"{typeof(T).Name} is reset.");
        new LocalDiskSaveManager(path).Save(record);
    }
}

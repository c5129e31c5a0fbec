/*
 * Loads each save record from its own path into the shared Records and writes them back from
 * there. The score lives twice: loading the core record copies it into the score variables, and
 * CalculateScoreForSave later copies it back. Construct calls LoadAllData before it saves or picks
 * a mode, since both work on the records put in place here.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game;

/// <summary>Loads and saves what the player earned.</summary>
public sealed partial class GameManager
{
    /// <summary>
    /// These look into Records at each access, so after a load they give the new record, while a
    /// reference kept from before still points to the old one.
    /// </summary>
    public CoreSaveData CoreSaveData => Records.Core;
    public UpgradeSaveData UpgradeSaveData => Records.Upgrade;
    public OreSaveData OreSaveData => Records.Ore;
    public BattleSaveData BattleSaveData => Records.Battle;

    public void LoadCoreSaveData()
    {
        // The record must be assigned first, because CoreSaveData below reads it from Records.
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

    /// <summary>
    /// Writes the record as it stands; the win and loss cases call CalculateScoreForSave first to
    /// bring the score into it.
    /// </summary>
    public void SaveCore() => Records.Core.Save();

    public void SaveOre() => Records.Ore.Save();

    public void SaveAllData() => Records.SaveAll();
}

/*
 * Adds further members to four partial classes: prices, records and saves for the game manager,
 * buttons to show for the game mode manager, access to the manager container, and a trailing bar
 * for the sword stats. They rest on fields and methods of the other parts of each class, such as
 * Show and levelPriceList.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game;

// What the classes of this room can do and nobody asks of them.

public sealed partial class GameManager
{
    /// <summary>
    /// Levels within the list take their price from it. Beyond it, the last price is raised by a
    /// quarter but not stored, so asking again gives the same result.
    /// </summary>
    public float GetLevelPrice()
    {
        int level = CoreSaveData.ActiveLevelNumber;
        if (level < levelPriceList.Count)
            return levelPriceList[level];
        // With no list there is no last price to grow from, so it starts at 100 and the result is
        // 125.
        if (levelPriceList.Count == 0)
            CoreSaveData.ActiveLastLevelPrice = FirstPriceBeyondList;
        return CoreSaveData.ActiveLastLevelPrice * PriceGrowthBeyondList;
    }

    public StoreSaveData StoreSaveData => Records.Store;

    public ZoneSaveData ZoneSaveData => Records.Zone;

    public RemoteSaveData RemoteSaveData => Records.Remote;

    public OfferSaveData OfferSaveData => Records.Offer;

    public DailyQuestSaveData DailyQuestSaveData => Records.DailyQuest;

    public void SaveStore() => Records.Store.Save();

    public void SaveZone() => Records.Zone.Save();

    public void SaveRemote() => Records.Remote.Save();

    public void SaveOre() => Records.Ore.Save();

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
    /// T comes from the argument's declared type and names the record in the log, which is written
    /// before the save.
    /// </summary>
    static void Reset<T>(T record, string path)
        where T : BaseSaveData
    {
        Log.Info($"{typeof(T).Name} is reset.");
        new LocalDiskSaveManager(path).Save(record);
    }
}

public sealed partial class GameModeManager
{
    public void OpenMergeAreaButton() => Show(openMergeAreaButton, true);

    public void OpenBattleButton() => Show(battleButton, true);

    public void OpenShopButton() => Show(shopButton, true);

    public void OpenPreviousGameModeButton() => Show(previousGameModeButton, true);
}

public sealed partial class ManagerConstructor
{
    public ManagerContainer? ManagerContainer => managerContainer;
}

public sealed partial class SwordStatsUIController
{
    /// <summary>
    /// Called in every step, it lets a second bar follow the first one once the time is up.
    /// </summary>
    public static void FadeFiller(Picture fillImage, Picture fadeImage, ref float timer)
    {
        // A timer below 0 means that the tween has begun, so later steps leave it alone. From .05
        // with steps of .02 it goes to .03, .01 and -.01, and the third step starts the tween.
        if (timer < 0)
            return;
        timer -= Clock.StepDelta;
        if (timer <= 0)
            Tween
                .Value(fadeImage.Fill, fillImage.Fill, .2f, fill => fadeImage.Fill = fill)
                .With(Ease.InExpo)
                .On(TweenPhase.Step);
    }
}

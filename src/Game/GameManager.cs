using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Shooter;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game;

/// <summary>
/// Leads the game from level to level: it starts the scene that the save asks for, reloads levels,
/// and says what a won or lost level leaves behind.
/// </summary>
public sealed partial class GameManager : GameManagerBase
{
    const int DailySkipTokens = 5;

    /// <summary>The sword's ores first, then the axe's.</summary>
    public List<NewCostList> costLists = [];

    /// <summary>What the player may own; without it nothing is restored.</summary>
    public IAPProductCatalog? productCatalog;

    readonly BusListener bus = new();

    public Listeners OnGameInitialized { get; } = new();

    /// <summary>
    /// Of both weapons: a list takes its prices once for the whole process, and the game begins with the sword.
    /// </summary>
    static string ButtonEconomyRemote =>
        SwordRemote.PurchaseOreButtonEconomy.Value
        + GeneralHelper.ItemSeparator
        + SwordRemote.PurchaseOreButtonEconomyAxe.Value;

    bool IsShooter => GameModeHelper.TargetOf(CoreSaveData) == GameModesType.Shooter;

    /// <summary>The levels of the runner that the game returns to.</summary>
    public LevelManagerBase? Levels =>
        IsShooter ? Singleton.Get<LevelManagerForShooter>() : Singleton.Get<LevelManager>();

    public override void Construct()
    {
        MakeSingleton<GameManager>();
        MakeSingleton<GameManagerBase>();
        SetValuesFromRemote();
        LoadAllData();
        SaveAllData();
        Files.BeforeCommit.Add(SaveAllData);
        OfferStatic.SetOfferShownDict();
        CheckGameMode();
        CheckSwordMode();
        OfferStatic.DetermineRewardedBasedOfferMode();
        OfferLevel = OfferStatic.GetRewardedBaseOfferLevel();
    }

    public override void OnManagerStart()
    {
        TellGrants();
        if (!IAPProductManagerConnector.HasStore)
            CheckDailyRewarded();
        else if (IAPProductManagerConnector.IsReady)
            RestoreProducts();
        else
        {
            bus.Hear<IAPManagerInitREvent>(_ => RestoreProducts());
            IAPProductManagerConnector.Open(Products);
        }
    }

    IReadOnlyList<IAPProductBase> Products => productCatalog?.iapProductBaseList ?? [];

    static void TellGrants()
    {
        ReactiveMessageHelper.Publish(new DoubleOreUpdateREvent());
        ReactiveMessageHelper.Publish(new SkipRewardedEarnedREvent());
    }

    /// <summary>The daily grant may belong to a product, so it comes last.</summary>
    void RestoreProducts()
    {
        IAPProductManagerConnector.CheckOwnership(Products);
        TellGrants();
        CheckDailyRewarded();
    }

    /// <summary>Who has left the window may switch off the machine before he comes back.</summary>
    protected override void OnFocus(bool hasFocus)
    {
        if (!hasFocus)
            SaveAllData();
    }

    protected override void OnQuit()
    {
        CalculateScoreForSave();
        SaveAllData();
    }

    protected override void OnSwitchedOff()
    {
        OfferStatic.SaveOfferShowDict();
        CalculateScoreForSave();
        SaveAllData();
        Files.BeforeCommit.Remove(SaveAllData);
        OnGameInitialized.Clear();
    }

    public void FireInitializeGame() => OnGameInitialized.Raise();

    // ---- the steps of the start ----

    /// <summary>"id#prices/id#prices" replaces the prices of the lists that it names.</summary>
    public void SetValuesFromRemote()
    {
        foreach (string entry in ButtonEconomyRemote.Split(GeneralHelper.ItemSeparator))
        {
            var parts = entry.Split('#');
            if (parts.Length > 1)
                costLists.Find(list => list.id == parts[0])?.Init(parts[1]);
        }
        for (int i = 0; i < costLists.Count; i++)
        {
            if (i > 0 && !SessionStatic.EnableAxeProgress)
                break;
            costLists[i].Init("");
        }
    }

    /// <summary>Goes to the scene of the saved runner, unless the melt or a battle is on.</summary>
    public void CheckGameMode()
    {
        if (GameModeHelper.CurrentGameMode is GameModesType.Battle or GameModesType.Melt)
            return;
        GameModeHelper.ChangeGameMode(GameModeHelper.TargetOf(CoreSaveData));
        if (Scenes.Active == GameModeHelper.SwordSceneName && IsShooter)
            Scenes.Load(GameModeHelper.ShooterSceneName);
        else if (Scenes.Active == GameModeHelper.ShooterSceneName && !IsShooter)
            Scenes.Load(GameModeHelper.SwordSceneName);
    }

    /// <summary>The weapon that was played last.</summary>
    public void CheckSwordMode()
    {
        if (IsShooter)
            SwordModeHelper.ChangeSwordMode(SwordModeTypes.Shooter);
        SwordModeHelper.ChangeSwordMode(OreSaveData.LastPlayedSwordModeIndex);
    }

    /// <summary>Once a day for those who own the grant.</summary>
    public void CheckDailyRewarded()
    {
        if (UpgradeSaveData.SkipRewardedDaily && UpgradeSaveData.TakeDailySkipRewarded(Clock.Local))
            SkipTokens.Earn(DailySkipTokens);
    }

    // ---- what a finished level leaves behind ----

    public void CalculateScoreForSave()
    {
        CoreSaveData.ActiveScore = gameScore.Value;
        CoreSaveData.ActivePermanentScore = permanentScore.Value;
    }

    public override void ExecuteWinCaseSaveActions()
    {
        if (Levels != null)
        {
            CalculateLevelIndexForSave();
            CalculateScoreForSave();
            CalculateLevelNumberForSave();
        }
        SaveCore();
    }

    /// <summary>The level stays the same, the money is kept.</summary>
    public void ExecuteFailCaseSaveActions()
    {
        if (Levels != null)
            CalculateScoreForSave();
        SaveCore();
    }

    /// <summary>The next designed level; after the last one random levels for good.</summary>
    public void CalculateLevelIndexForSave()
    {
        if (Levels is not { } levels)
            return;
        ref bool isRandom = ref levels.SavedIsRandom(CoreSaveData);
        ref int next = ref levels.SavedLevelIndex(CoreSaveData);
        if (!isRandom && levels.LevelList.Count == levels.CurrentLevelIndex + 1)
        {
            isRandom = levels.IsRandom = true;
            levels.SetCurrentLevelIndex(-1);
        }
        if (isRandom)
        {
            levels.SetRandomLevelIndex();
            // A single level without random ones has no other to go to.
            next = Math.Max(levels.CurrentLevelIndex, 0);
        }
        else
            next = levels.CurrentLevelIndex + 1;
    }

    public void CalculateLevelNumberForSave()
    {
        if (IsShooter)
            CoreSaveData.LevelNumberForShooter++;
        else
            CoreSaveData.ActiveLevelNumber++;
    }
}

using Ashbrand.Game.Flow;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Store;

/// <summary>No advertisements between runs any more. Who has that already gets something else.</summary>
public sealed class IAPActionNoAds : IAPProductActionBase
{
    public List<IAPProductActionBase> secondaryActionList = [];

    protected override void Apply(GameManager game)
    {
        if (!IsAppliedBefore())
        {
            IAPProductManagerConnector.RemoveAds();
            return;
        }
        foreach (var action in secondaryActionList)
            action.ApplyProduct();
    }

    protected override void ReApply(GameManager game) => IAPProductManagerConnector.RemoveAds();

    public override bool IsAppliedBefore() => IAPProductManagerConnector.HasNoAds;
}

/// <summary>Two ores for the price of one.</summary>
public sealed class IAPActionDoubleOre : IAPProductActionBase
{
    protected override string FailureEvent => "IAPActionDoubleOre cant apply";

    protected override void Apply(GameManager game) => Set(game, true);

    protected override void ReApply(GameManager game) => Set(game, true);

    public override void RevertProduct()
    {
        if (Game is { } game)
            Set(game, false);
    }

    static void Set(GameManager game, bool isActive)
    {
        if (game.OreSaveData.IsDoubleOreActive == isActive)
            return;
        game.OreSaveData.IsDoubleOreActive = isActive;
        game.SaveOre();
        ReactiveMessageHelper.Publish(new DoubleOreUpdateREvent());
    }
}

/// <summary>Ores on the board, or for the next visit there.</summary>
public sealed class IAPActionEarnOre : IAPProductActionBase
{
    public int oreLevel = 1;
    public bool isSuperOre;
    public int count = 1;

    protected override string FailureEvent => "IAPActionEarnOre cant apply";

    protected override void Apply(GameManager game)
    {
        for (int i = 0; i < count; i++)
            if (isSuperOre)
                GiveSuperOre(game);
            else
                GiveOre(game);
    }

    static bool IsAtForge => GameModeHelper.IsCurrentGameMode(GameModesType.Melt);

    void GiveOre(GameManager game)
    {
        if (IsAtForge && Singleton.Get<OreController>() is { } board)
        {
            board.SpawnOre(oreLevel);
            return;
        }
        game.OreSaveData.ActiveTotalEarnedOreSlotsByLevelList.Add(oreLevel);
        game.SaveOre();
    }

    static void GiveSuperOre(GameManager game)
    {
        if (IsAtForge && Singleton.Get<MergeController>() is { } board)
        {
            board.TakeSuperOre();
            return;
        }
        if (game.OreSaveData.ClaimedSuperOreCount >= SessionStatic.MaxSuperOreCount)
            return;
        game.OreSaveData.ClaimedSuperOreCount++;
        game.SaveOre();
    }
}

/// <summary>Tokens that stand for a watched advertisement: some, some every day, or without end.</summary>
public sealed class IAPActionEarnSkipRewarded : IAPProductActionBase
{
    public int count = 1;
    public bool limitless;
    public bool daily;

    protected override string FailureEvent => "IAPActionEarnSkipRewarded cant";

    protected override void Apply(GameManager game)
    {
        var upgrade = game.UpgradeSaveData;
        if (limitless)
            upgrade.LimitlessSkipRewarded = true;
        else
            upgrade.SkipRewardedCount += count;
        if (daily && !limitless)
        {
            upgrade.SkipRewardedDaily = true;
            upgrade.LastDailySkipRewardedDay = Clock.Local.Day;
        }
        Tell(game);
    }

    protected override void ReApply(GameManager game)
    {
        var upgrade = game.UpgradeSaveData;
        if (limitless)
        {
            PublisherEvents.VelmorEvent("CheckLimitlessEarnedFromIAP");
            TurnOn(game, ref upgrade.LimitlessSkipRewarded);
        }
        else if (daily)
            TurnOn(game, ref upgrade.SkipRewardedDaily);
    }

    static void TurnOn(GameManager game, ref bool grant)
    {
        if (grant)
            return;
        grant = true;
        Tell(game);
    }

    public override void RevertProduct()
    {
        if (!daily || Game is not { } game)
            return;
        game.UpgradeSaveData.SkipRewardedDaily = false;
        Tell(game);
    }

    static void Tell(GameManager game)
    {
        game.SaveUpgrade();
        ReactiveMessageHelper.Publish(new SkipRewardedEarnedREvent());
    }

    public override bool IsAppliedBefore() =>
        Game is { UpgradeSaveData.LimitlessSkipRewarded: true };
}

public enum UpgradeType
{
    Helper = 0,
}

/// <summary>Levels of the helper.</summary>
public sealed class IAPActionEarnUpgrade : IAPProductActionBase
{
    const int BoughtLevel = 3;

    /// <summary>What a save that lost its helper gets back.</summary>
    const int RestoredUpgrades = 6;

    public int count = 1;
    public UpgradeType upgradeType;

    protected override string FailureEvent => "IAPActionEarnUpgrade cant";

    protected override void Apply(GameManager game) => Upgrade(game, count);

    protected override void ReApply(GameManager game)
    {
        if (game.UpgradeSaveData.SwordHelperLevel <= 0)
            Upgrade(game, RestoredUpgrades);
    }

    static void Upgrade(GameManager game, int times)
    {
        var helper = GameModeHelper.IsCurrentGameMode(GameModesType.Sword)
            ? Singleton.Get<SwordHelperManager>()
            : null;
        for (int i = 0; i < times; i++)
            if (helper != null)
                helper.UpgradeHelper();
            else
                game.UpgradeSaveData.SwordHelperLevel++;
        game.SaveUpgrade();
    }

    public override bool IsAppliedBefore() => Game?.UpgradeSaveData.SwordHelperLevel >= BoughtLevel;
}

public sealed class IAPProductActionEarnMoney : IAPProductActionBase
{
    public int moneyAmount = 100;

    protected override string FailureEvent => "IAPProductActionEarnMoney cant";

    protected override void Apply(GameManager game)
    {
        if (Singleton.Get<ScoreManager>() is not { } scores)
            return;
        scores.IncreaseScore(moneyAmount);
        game.CalculateScoreForSave();
        game.SaveCore();
    }
}

using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>No advertisements between runs any more. Who has that already gets something else.</summary>
public sealed class IAPActionNoAds : IAPProductActionBase
{
    public List<IAPProductActionBase> secondaryActionList = [];

    protected override void Apply(GameManagerBase game)
    {
        if (!IsAppliedBefore())
        {
            IAPProductManagerConnector.RemoveAds();
            return;
        }
        foreach (var action in secondaryActionList)
            action.ApplyProduct();
    }

    protected override void ReApply(GameManagerBase game) => IAPProductManagerConnector.RemoveAds();

    public override bool IsAppliedBefore() => IAPProductManagerConnector.HasNoAds;
}

/// <summary>Two ores for the price of one.</summary>
public sealed class IAPActionDoubleOre : IAPProductActionBase
{
    protected override string FailureEvent => "IAPActionDoubleOre cant apply";

    protected override void Apply(GameManagerBase game) => Set(game, true);

    protected override void ReApply(GameManagerBase game) => Set(game, true);

    public override void RevertProduct()
    {
        if (Game is { } game)
            Set(game, false);
    }

    static void Set(GameManagerBase game, bool isActive)
    {
        if (game.OreSaveData.IsDoubleOreActive == isActive)
            return;
        game.OreSaveData.IsDoubleOreActive = isActive;
        game.SaveOre();
        ReactiveMessageHelper.Publish(new DoubleOreUpdateREvent());
    }
}

/// <summary>Tokens that stand for a watched advertisement: some, some every day, or without end.</summary>
public sealed class IAPActionEarnSkipRewarded : IAPProductActionBase
{
    public int count = 1;
    public bool limitless;
    public bool daily;

    protected override string FailureEvent => "IAPActionEarnSkipRewarded cant";

    protected override void Apply(GameManagerBase game)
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

    protected override void ReApply(GameManagerBase game)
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

    static void TurnOn(GameManagerBase game, ref bool grant)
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

    static void Tell(GameManagerBase game)
    {
        game.SaveUpgrade();
        ReactiveMessageHelper.Publish(new SkipRewardedEarnedREvent());
    }

    public override bool IsAppliedBefore() =>
        Game is { UpgradeSaveData.LimitlessSkipRewarded: true };
}

public sealed class IAPProductActionEarnMoney : IAPProductActionBase
{
    public int moneyAmount = 100;

    protected override string FailureEvent => "IAPProductActionEarnMoney cant";

    protected override void Apply(GameManagerBase game)
    {
        if (Singleton.Get<ScoreManager>() is not { } scores)
            return;
        scores.IncreaseScore(moneyAmount);
        game.CalculateScoreForSave();
        game.SaveCore();
    }
}

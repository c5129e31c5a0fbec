/*
 * Implements the gifts that products hand out: no advertisements, double ore, skip tokens and
 * money. IAPProductBase.Purchase reaches Apply through ApplyProduct, while the ownership check
 * reaches ReApply for owned products and RevertProduct for subscriptions no longer owned. Because
 * that check can run repeatedly, ReApply restores only lasting switches and never adds amounts.
 * Grants kept in Records are saved by the action that changes them.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>No advertisements between runs any more. Who has that already gets something else.</summary>
public sealed class IAPActionNoAds : IAPProductActionBase
{
    public List<IAPProductActionBase> secondaryActionList = [];

    protected override void Apply()
    {
        // Must be asked before RemoveAds, which itself makes HasNoAds true. The secondary gifts
        // are for those who had no advertisements beforehand.
        if (!IsAppliedBefore())
        {
            IAPProductManagerConnector.RemoveAds();
            return;
        }
        foreach (var action in secondaryActionList)
            action.ApplyProduct();
    }

    protected override void ReApply() => IAPProductManagerConnector.RemoveAds();

    public override bool IsAppliedBefore() => IAPProductManagerConnector.HasNoAds;
}

/// <summary>Two ores for the price of one.</summary>
public sealed class IAPActionDoubleOre : IAPProductActionBase
{
    protected override string FailureEvent => "IAPActionDoubleOre cant apply";

    protected override void Apply() => Set(true);

    protected override void ReApply() => Set(true);

    public override void RevertProduct()
    {
        Set(false);
    }

    static void Set(bool isActive)
    {
        // An ownership check that finds nothing new neither saves nor publishes.
        if (Records.Ore.IsDoubleOreActive == isActive)
            return;
        Records.Ore.IsDoubleOreActive = isActive;
        Records.Ore.Save();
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

    protected override void Apply()
    {
        var upgrade = Records.Upgrade;
        // With count 5 and neither flag set, 2 tokens become 7. Limitless leaves the count alone
        // and outranks daily.
        if (limitless)
            upgrade.LimitlessSkipRewarded = true;
        else
            upgrade.SkipRewardedCount += count;
        if (daily && !limitless)
        {
            upgrade.SkipRewardedDaily = true;
            upgrade.TakeDailySkipRewarded(Clock.Local);
        }
        SkipTokens.SaveAndTell();
    }

    protected override void ReApply()
    {
        var upgrade = Records.Upgrade;
        // The count is left out on purpose of repetition: adding it here would give the tokens
        // again at each ownership check.
        if (limitless)
        {
            PublisherEvents.VelmorEvent("CheckLimitlessEarnedFromIAP");
            TurnOn(ref upgrade.LimitlessSkipRewarded);
        }
        else if (daily)
            TurnOn(ref upgrade.SkipRewardedDaily);
    }

    static void TurnOn(ref bool grant)
    {
        if (grant)
            return;
        grant = true;
        SkipTokens.SaveAndTell();
    }

    public override void RevertProduct()
    {
        // Only the daily grant ends with a subscription; counted tokens and the limitless grant
        // stay.
        if (!daily)
            return;
        Records.Upgrade.SkipRewardedDaily = false;
        SkipTokens.SaveAndTell();
    }

    public override bool IsAppliedBefore() => Records.Upgrade.LimitlessSkipRewarded;
}

/// <summary>
/// Adds to the score and saves it. It has no ReApply of its own, so an ownership check doesn't pay
/// the money again.
/// </summary>
public sealed class IAPProductActionEarnMoney : IAPProductActionBase
{
    public int moneyAmount = 100;

    protected override string FailureEvent => "IAPProductActionEarnMoney cant";

    protected override void Apply()
    {
        if (Singleton.Get<ScoreManager>() is not { } scores)
            return;
        scores.IncreaseScore(moneyAmount);
        Records.Core.Save();
    }
}

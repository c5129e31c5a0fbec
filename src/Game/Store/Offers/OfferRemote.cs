using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>What the publisher may set of offers that depend on watched advertisements.</summary>
public static class OfferRemote
{
    /// <summary>Whether rewards count that were taken with a token.</summary>
    public static readonly RemoteBool EnableSkipItCountForTotalRewardedCount = new(
        "v22_enable_skip_it_count_for_total_rewarded_count",
        true
    );

    /// <summary>One of the `RewardedBasedOfferModeTypes`.</summary>
    public static readonly RemoteInt RewardedBaseOfferMode = new("v22_rewarded_base_offer_mode", 0);

    /// <summary>
    /// Watched advertisements for each step. Targets stay harder for good, so who soon has enough of advertisements
    /// never meets one.
    /// </summary>
    public static readonly RemoteLevels RewardedBaseOfferRewardCounts = new(
        "v22_rewarded_base_offer_reward_counts",
        "10,20,30,40"
    )
    {
        Shipped = "25,50",
    };
    public static readonly RemoteInt RewardedBasedOfferMaxExtraOreCount = new(
        "v22_rewarded_based_offer_max_extra_ore_count",
        3
    );

    // ---- what comes on top of an offer: from which step on, and how much at each step ----

    public static readonly RemoteInt ForgeExtrasStartLevel = new(
        "v22_rewarded_based_offer_forge_level_reward_start_offer_level",
        1
    );
    public static readonly RemoteLevels ForgeExtras = new(
        "v22_rewarded_based_offer_forge_level_settings",
        "3,5,7,10"
    );
    public static readonly RemoteInt MoneyExtrasStartLevel = new(
        "v22_rewarded_based_offer_money_reward_start_offer_level",
        2
    );
    public static readonly RemoteLevels MoneyExtras = new(
        "v22_rewarded_based_offer_money_settings",
        "1000,2500,5000,10000"
    );
}

/// <summary>When an offer comes: after a level of the player, with so many levels between two.</summary>
public readonly record struct OfferRule(bool IsOn, int FirstLevel, int Interval)
{
    const int Missing = 4;

    public static OfferRule Read(NumberRow row) =>
        new(row.Flag(0, true), row.Int(1, Missing), row.Int(2, Missing));

    /// <summary>Never, unless the text says all three.</summary>
    public static OfferRule ReadWhole(NumberRow row)
    {
        const int None = int.MaxValue;
        int first = row.Int(1, None);
        int interval = row.Int(2, None);
        return new(row.Flag(0, false) && first != None && interval != None, first, interval);
    }
}

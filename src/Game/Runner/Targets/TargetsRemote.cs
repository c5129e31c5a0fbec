using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>What the publisher may set of targets.</summary>
static class TargetsRemote
{
    public static readonly RemoteBool IsHealthFillerEnabled = new(
        "v12_is_health_filler_enabled",
        true
    );

    /// <summary>Share of its limit that the strength of a target may have on top.</summary>
    public static readonly RemoteFloat RandomLevelAdditionalMaxStrPercent = new(
        "v4_random_level_additional_max_str_percent",
        0
    );

    /// <summary>
    /// Who takes many rewards meets stronger targets, so that he still has to steer: with each step of `OfferRemote`
    /// they cost the sword more, and posts most of all.
    /// </summary>
    public static readonly RemoteBool EnableRewardedBasedSliceTargetHardness = new(
        "v22_enable_rewarded_based_slice_target_hardness",
        false
    )
    {
        Shipped = true,
    };

    /// <summary>Percents of strength and health for each level of rewards.</summary>
    public static readonly RemoteText RewardedBasedSliceTargetHardnessSettings = new(
        "v22_rewarded_based_slice_target_hardness_settings",
        "10#10"
    )
    {
        // None takes more blows: that costs who steers his money, and hardly stops a thumb that lies still.
        Shipped = "10#0",
    };

    /// <summary>Ores that drop from targets between two starts of the game.</summary>
    public static readonly RemoteInt MaxChanceOreCount = new("v11_max_chance_ore_count", 3);
}

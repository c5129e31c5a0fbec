using Ashbrand.Game.Shell;

namespace Ashbrand.Game;

/// <summary>What the publisher may set of what comes between the end of a run and the forge.</summary>
public static class RunEndRemote
{
    public static readonly RemoteBool EnableSkinPresentPopup = new(
        "v7_enable_skin_present_popup",
        true
    );
    public static readonly RemoteInt RewardedBasedOfferSkinOfferLabelRate = new(
        "v22_rewarded_based_offer_skin_offer_label_rate",
        10
    );

    // ---- going on after a broken sword, in percent of what it had ----

    public static readonly RemoteInt ReviveShowStartLevel = new("v4_revive_show_start_level", 3);

    public static readonly RemoteInt MaxReviveCount = new("v2_max_revive_count", 3)
    {
        // With three even a hand that never steers would win two of three runs.
        Shipped = 1,
    };

    public static readonly RemoteInt ReviveHealthPercent = new("v2_revive_health_percent", 100)
    {
        // Enough for the last stretch, if nobody runs into another post.
        Shipped = 8,
    };
    public static readonly RemoteInt ReviveStartPowerPercent = new(
        "v3_revive_start_power_percent",
        25
    );
    public static readonly RemoteInt ReviveIncreasePowerPercentPerRevive = new(
        "v3_revive_increase_power_percent_per_revive",
        25
    );

    // ---- advertisements at the end of a run ----

    public static readonly RemoteBool PlayInterAfterReviveOffer = new(
        "v3_play_inter_after_revive_offer",
        true
    );
    public static readonly RemoteBool PlayInterAdOnSwordBroken = new(
        "v3_play_inter_ad_on_sword_broken",
        false
    );
    public static readonly RemoteBool PlayInterAdOnShooterBonusEnd = new(
        "st0_play_inter_ad_on_shooter_bonus_end",
        false
    );
    public static readonly RemoteBool PlayInterAdOnHighscoreFinished = new(
        "v3_play_inter_ad_on_highscore_finished",
        true
    );
    public static readonly RemoteBool PlayInterAdOnSpinOpened = new(
        "v3_play_inter_ad_on_spin_opened",
        true
    );
    public static readonly RemoteBool PlayInterAdOnSpinClosed = new(
        "v3_play_inter_ad_on_spin_closed",
        false
    );
}

using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Sword;

/// <summary>What the publisher may set of the sword, its ores and the forge.</summary>
public static class SwordRemote
{
    /// <summary>Ores up to this level leave the gun plain.</summary>
    public static readonly RemoteInt OreIgnoreLevel = new("st0_shooter_ore_ignore_level", 11)
    {
        // Those of the first metal. Who unlocks the gun has ores of 9 or 10, and sees each better one on it.
        Shipped = 6,
    };

    // ---- the price of ores; the texts are read by `NewCostList` ----

    public static readonly RemoteText PurchaseOreButtonEconomy = new(
        "v3_purchase_ore_button_economy",
        ""
    );
    public static readonly RemoteText PurchaseOreButtonEconomyAxe = new(
        "v16_purchase_ore_button_economy_axe",
        ""
    );

    public static readonly RemoteInt OreButtonPriceMaxValue = new(
        "v1_ore_button_price_max_value",
        2500
    )
    {
        // With the default, visits of the second week buy up to twice as many ores for a hardly better sword.
        Shipped = 10000,
    };

    // ---- the level of ores that are bought or given ----

    public static readonly RemoteInt MaxPurchaseOreLevel = new("v1_max_purchase_ore_level", 18)
    {
        // Better ones are for sale up to level 594.
        Shipped = 28,
    };

    /// <summary>So many sectors raise it by one.</summary>
    public static readonly RemoteInt PurchaseOreLevelUpCount = new(
        "v1_purchase_ore_level_up_count",
        6
    )
    {
        // Who plays for forty minutes a day has the best sword after a month, and a better one each day until then.
        Shipped = 22,
    };

    /// <summary>Best ore for an advertisement, until coins buy better ones.</summary>
    public static readonly RemoteInt RewardedOrePurchasedMaxLevel = new(
        "v2_rewarded_ore_purchased_max_level",
        25
    )
    {
        // Were it always near the player's best one, the sword of who takes it at each visit would be complete
        // on the fourth day. With this one it takes a month, and the thumb still matters on the first evening.
        Shipped = 7,
    };

    /// <summary>Seconds.</summary>
    public static readonly RemoteInt RewardedOreChangeRate = new("v2_rewarded_ore_change_rate", 30);

    // ---- offers at the board ----

    public static readonly RemoteBool EnableMagnetOffer = new("v7_enable_magnet_offer", true);
    public static readonly RemoteInt MagnetShowOreCount = new("v7_magnet_show_ore_count", 6);

    public static readonly RemoteRow<OfferRule> IapOreMergeOfferSettings = new(
        "v21_iap_ore_merge_offer_settings",
        "1,5,5",
        OfferRule.Read
    )
    {
        Shipped = "1,16,10",
    };

    /// <summary>Who merges such an ore is offered another one.</summary>
    public static readonly RemoteInt OreOfferStartLevel = new("v2_ore_offer_start_level", 4);
    public static readonly RemoteInt BuyOreReminderOfferStartLevel = new(
        "v13_buy_ore_reminder_offer_start_level",
        3
    );
    public static readonly RemoteInt BuyOreReminderOfferMaxLevel = new(
        "v13_buy_ore_reminder_offer_max_level",
        10
    );
    public static readonly RemoteBool EnableSuperOreButton = new(
        "v14_enable_super_ore_button",
        false
    );
    public static readonly RemoteInt SuperOreButtonShowLevel = new(
        "v14_super_ore_button_show_level",
        0
    );

    // ---- the melt ----

    public static readonly RemoteBool EnableSkipMeltButton = new(
        "v13_enable_skip_melt_button",
        true
    );
    public static readonly RemoteInt SkipButtonShowLevel = new("v13_skip_button_show_level", 10);
    public static readonly RemoteBool InterOnMeltButtonClicked = new(
        "v6_inter_on_melt_button_clicked",
        false
    );

    // ---- the choice of a weapon, by level of the player ----

    public static readonly RemoteInt SwordModeButtonsShowLevel = new(
        "v15_sword_mode_buttons_show_level",
        4
    );
    public static readonly RemoteInt AxeUnlockForgeLevel = new("v15_axe_unlock_forge_level", 100);
    public static readonly RemoteInt ShooterUnlockForgeLevel = new(
        "v9_shooter_unlock_forge_level",
        150
    );

    // ---- the sword on the road ----

    public static readonly RemoteBool EnableSwordImplants = new("v14_enable_sword_implants", true);

    /// <summary>Levels of the parts that the axe has on top of its own.</summary>
    public static readonly RemoteInt AxeAdditionalSwordPowerLevel = new(
        "v16_axe_additional_sword_power_level",
        8
    );
    public static readonly RemoteInt AxeAdditionalSwordHealthLevel = new(
        "v16_axe_additional_sword_health_level",
        7
    )
    {
        // With more of it an axe came to the end of most roads without a thumb.
        Shipped = 2,
    };

    /// <summary>Until then a sword that is behind loses less.</summary>
    public static readonly RemoteInt ConserveEarlyHealthFinishLevel = new(
        "v13_conserve_early_health_finish_level",
        10
    );

    /// <summary>The upper half of the bar goes fast, the lower one slowly.</summary>
    public static readonly RemoteBool EnableIncreasedSwordHit = new(
        "v13_enable_increased_sword_hit",
        true
    );
    public static readonly RemoteInt IncreaseSwordHitStartLevel = new(
        "v13_increase_sword_hit_start_level",
        0
    );
}

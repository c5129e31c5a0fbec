using Ashbrand.Game.Shell;

namespace Ashbrand.Content;

/// <summary>
/// Tuning values that this game is delivered with. The publisher's answer goes over them; where neither
/// says anything, the code's own default holds.
/// </summary>
public static class ShippedValues
{
    /// <summary>Levels that open with an invitation to a fight: 9, 12, 15 and so on to 1,500.</summary>
    static readonly string battleLevels = string.Join(
        ',',
        Enumerable.Range(3, 498).Select(step => step * 3)
    );

    public static readonly IReadOnlyDictionary<string, string> All = new Dictionary<string, string>
    {
        // Walls 4, 4, 8, 12 and so on; past the 62nd they grow faster with each podium.
        ["st0_alternative_bonus_start_count"] = "4",
        ["st0_alternative_bonus_wall_increase_amount"] = "1",
        ["st0_alternative_bonus_wall_increase_period_count"] = "60",
        ["st0_alternative_bonus_money_per_wall_amount"] = "200",
        // Better ores are for sale up to level 150.
        ["v1_max_purchase_ore_level"] = "26",
        ["v1_ore_button_price_max_value"] = "10000",
        // What elements and spikes promise is felt.
        ["v12_enable_cosmetic_powers"] = "true",
        // The ore for an advertisement. Were it always as good as the player's best one, each visit would
        // make the sword a level better, and soon no post could break it. `OreShop` lets it rise with the sword.
        ["v2_rewarded_ore_purchased_max_level"] = "8",
        // Runs for each free look, which is taken where it is shown.
        ["v2_cosmetic_offer_frequency"] = "6",
        ["v7_enable_skin_present_popup"] = "false",
        ["v8_battle_present_show_level_order"] = battleLevels,
        // Who merges such an ore is offered another one.
        ["v2_ore_offer_start_level"] = "8",
        // Never: boosts have a button at every start.
        ["v7_mini_offer_present_show_level"] = "100000",
        ["v9_noads_present_offer_show_level"] = "16",
        // Last level without the offer, and levels between two. They take turns: a sword of fire, of
        // ice and so on for one run; a better part; an ore for money.
        ["v10_elemental_sword_offer_settings"] = "1,5,4",
        ["v11_sword_item_upgrade_start_offer_settings"] = "1,7,4",
        ["v21_iap_ore_merge_offer_settings"] = "1,16,10",
        // First level, steps between two offers, and how they go on.
        ["v11_sword_helper_ammo_offer_settings"] = "1,15,3",
        ["v21_iap_offer_settings_new"] = "1,19,20",
        ["v21_iap_offer_levels"] = "20",
        ["v21_iap_subscription_offer_settings_new"] = "1,29,20",
        ["v21_iap_subscription_offer_levels"] = "30",
        ["v21_super_ore_iap_offer_settings"] = "1,24,20",
        ["v21_super_ore_iap_levels"] = "25",
        // Who takes all help still has to steer: with his fourth advertisement, his eighth and so on targets
        // cost the sword more, and posts most of all. None takes more blows: that costs who steers his money,
        // and hardly stops a thumb that lies still. A revive brings him over the last stretch.
        ["v22_enable_rewarded_based_slice_target_hardness"] = "true",
        ["v22_rewarded_based_slice_target_hardness_settings"] = "10#0",
        ["v22_rewarded_base_offer_reward_counts"] = "4,8,12,16",
        ["v2_max_revive_count"] = "1",
        ["v2_revive_health_percent"] = "10",
    };

    public static void Register() => RemoteConfig.GetInstance().Ship(new(All));
}

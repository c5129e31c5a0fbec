/*
 * Holds the exact texts under which tuning values are looked up, so that a reader needn't spell
 * them out. A key handed to `PublisherExtension`, directly or through a record such as
 * `RemoteInt`, is searched in `RemoteConfig` letter for letter, case included. A text that doesn't
 * match what the publisher sends raises no error: the reader just gets its default. That answer is
 * then kept for the process, so two readers of one key and type share whichever default was asked
 * for first. The SDK's own keys, such as "ad_free_days", stand where they are read instead.
 */
namespace Ashbrand.Game.Shell;

/// <summary>
/// Names of the tuning values that the publisher may set from afar; who reads one says what it is
/// without him. A key begins with the version that brought it.
/// </summary>
public static class RemoteKeys
{
    /// <summary>
    /// Read as a flag, only "true" and "false" count, in either case of letters; "1" or "yes" is no
    /// bool to the parser and gives the default.
    /// </summary>
    public const string EnableAdsDebug = "mt_enable_ads_debug";
    public const string EnableFacebookEvents = "mt_enable_facebook_events";
    public const string RateUsShowLevel = "mt_rate_us_show_level";
    /// <summary>
    /// An entry of its own: a configuration that sets only the key above leaves this one at its
    /// default.
    /// </summary>
    public const string RateUsShowLevel2 = "mt_rate_us_show_level_2";

    public const string ActivateShooterFunnel = "st0_activate_shooter_funnel";
    public const string PlayInterAdOnShooterBonusEnd = "st0_play_inter_ad_on_shooter_bonus_end";

    public const string EnableComManager = "v0_enable_com_manager";
    public const string EnableInterAdOnLevelCompleted = "v0_enable_inter_ad_on_level_completed";
    public const string EnableVelmorTransactionEvent = "v0_enable_velmor_transaction_event";
    public const string StartAllInterAdsLevelNumber = "v0_start_all_inter_ads_level_number";

    public const string MaxPurchaseOreLevel = "v1_max_purchase_ore_level";
    public const string OreButtonPriceMaxValue = "v1_ore_button_price_max_value";
    public const string PurchaseOreLevelUpCount = "v1_purchase_ore_level_up_count";

    public const string EnableInterOnDoorTrigger = "v2_enable_inter_on_door_trigger";
    /// <summary>
    /// Read as a whole number, "3" gives 3, but "3.5" can't be parsed and gives the default instead
    /// of being rounded.
    /// </summary>
    public const string MaxReviveCount = "v2_max_revive_count";
    public const string OreOfferStartLevel = "v2_ore_offer_start_level";
    /// <summary>
    /// Read through `RemoteFloat`, a value can be held within bounds: with 0 and 100 as the limits,
    /// "250" gives 100. Without limits it passes as it was sent.
    /// </summary>
    public const string ReviveHealthPercent = "v2_revive_health_percent";
    public const string RewardedOreChangeRate = "v2_rewarded_ore_change_rate";
    public const string RewardedOrePurchasedMaxLevel = "v2_rewarded_ore_purchased_max_level";
    /// <summary>
    /// Looked up apart from "v2_enable_inter_on_door_trigger", however alike the two read; setting
    /// one doesn't set the other.
    /// </summary>
    public const string ShowInterOnDoorTriggered = "v2_show_inter_on_door_triggered";

    public const string PlayInterAdOnHighscoreFinished = "v3_play_inter_ad_on_highscore_finished";
    public const string PlayInterAdOnSpinClosed = "v3_play_inter_ad_on_spin_closed";
    public const string PlayInterAdOnSpinOpened = "v3_play_inter_ad_on_spin_opened";
    public const string PlayInterAdOnSwordBroken = "v3_play_inter_ad_on_sword_broken";
    public const string PlayInterAfterReviveOffer = "v3_play_inter_after_revive_offer";
    /// <summary>
    /// Not tied to "v16_purchase_ore_button_economy_axe" further down: neither lookup falls back on
    /// the other, so a change meant for both has to be sent under both keys.
    /// </summary>
    public const string PurchaseOreButtonEconomy = "v3_purchase_ore_button_economy";
    public const string ReviveIncreasePowerPercentPerRevive =
        "v3_revive_increase_power_percent_per_revive";
    public const string ReviveStartPowerPercent = "v3_revive_start_power_percent";
    public const string ShowStartUpgradeButtonInGame = "v3_show_start_upgrade_button_in_game";

    public const string RandomLevelAdditionalMaxStrPercent =
        "v4_random_level_additional_max_str_percent";
    public const string ReviveShowStartLevel = "v4_revive_show_start_level";

    public const string EnableLevelStartedQuendalEventOnFailed =
        "v5_enable_level_started_quendal_event_on_failed";

    public const string InterOnMeltButtonClicked = "v6_inter_on_melt_button_clicked";

    public const string BattleButtonShowStartLevel = "v7_battle_button_show_start_level";
    public const string EnableBattleButton = "v7_enable_battle_button";
    public const string EnableMagnetOffer = "v7_enable_magnet_offer";
    public const string EnableMergeAreaButton = "v7_enable_merge_area_button";
    public const string EnableSkinPresentPopup = "v7_enable_skin_present_popup";
    public const string MagnetShowOreCount = "v7_magnet_show_ore_count";
    public const string OpenMergeButtonShowStartLevel = "v7_open_merge_button_show_start_level";

    public const string EnableDoorTriggerLevelStartedEvent =
        "v8_enable_door_trigger_level_started_event";

    public const string ShooterUnlockForgeLevel = "v9_shooter_unlock_forge_level";

    public const string EnableSwordLevelBased = "v10_enable_sword_level_based";
    public const string SwordRunBasedHighscoreSettings = "v10_sword_run_based_highscore_settings";
    /// <summary>
    /// The prefix is part of the text that is looked up, not a version that the code compares.
    /// Moving a key to another prefix makes it a new key, and values sent under the old one no
    /// longer arrive.
    /// </summary>
    public const string SwordSectorLevelBasedHighscoreSettings =
        "v10_sword_sector_level_based_highscore_settings";

    public const string EnableDoorTriggerChoice = "v11_enable_door_trigger_choice";
    public const string MaxChanceOreCount = "v11_max_chance_ore_count";
    public const string SectorLevelEndHighscoreSettings = "v11_sector_level_end_highscore_settings";
    public const string SkyboxChangeLevelCount = "v11_skybox_change_level_count";
    public const string SwordHelperIsOpen = "v11_sword_helper_is_open";
    public const string SwordItemUpgradeDoorChoiceSettings =
        "v11_sword_item_upgrade_door_choice_settings";

    public const string EnableCosmeticPowers = "v12_enable_cosmetic_powers";
    public const string IsHealthFillerEnabled = "v12_is_health_filler_enabled";
    /// <summary>
    /// If such a text is read through `RemoteRow`, its entries count by place: in "1,5" the third
    /// is missing and `Read` supplies it. New entries therefore belong at the end, or the later
    /// ones shift.
    /// </summary>
    public const string TutorialSettings = "v12_tutorial_settings";

    public const string BuyOreReminderOfferMaxLevel = "v13_buy_ore_reminder_offer_max_level";
    public const string BuyOreReminderOfferStartLevel = "v13_buy_ore_reminder_offer_start_level";
    public const string ConserveEarlyHealthFinishLevel = "v13_conserve_early_health_finish_level";
    public const string EnableIncreasedSwordHit = "v13_enable_increased_sword_hit";
    public const string EnableSkipMeltButton = "v13_enable_skip_melt_button";
    public const string HighscoreBoostLevels = "v13_highscore_boost_levels";
    public const string IncreaseSwordHitStartLevel = "v13_increase_sword_hit_start_level";
    public const string SkipButtonShowLevel = "v13_skip_button_show_level";

    public const string EnableSuperOreButton = "v14_enable_super_ore_button";
    public const string EnableSwordImplants = "v14_enable_sword_implants";
    public const string SuperOreButtonShowLevel = "v14_super_ore_button_show_level";
    /// <summary>
    /// Read through `RemoteLevels`, "10,x,30" gives 10 and 30, and the last level is 30; "10,20,x"
    /// still gives 10 and 20, but has no last level.
    /// </summary>
    public const string SuperOreShowLevels = "v14_super_ore_show_levels";

    public const string AxeUnlockForgeLevel = "v15_axe_unlock_forge_level";
    public const string SwordModeButtonsShowLevel = "v15_sword_mode_buttons_show_level";

    public const string AxeAdditionalSwordHealthLevel = "v16_axe_additional_sword_health_level";
    public const string AxeAdditionalSwordPowerLevel = "v16_axe_additional_sword_power_level";
    public const string AxeStartSector = "v16_axe_start_sector";
    public const string EnableAxeProgress = "v16_enable_axe_progress";
    public const string PurchaseOreButtonEconomyAxe = "v16_purchase_ore_button_economy_axe";

    public const string EnableShopButton = "v17_enable_shop_button";
    public const string ShowButtonShowLevel = "v17_show_button_show_level";

    public const string LevelHardnessRateSettings = "v18_level_hardness_rate_settings";
    public const string LevelHardnessSelectedLevels = "v18_level_hardness_selected_levels";
    public const string LevelHardnessSettings = "v18_level_hardness_settings";

    /// <summary>
    /// Gaps in the numbering, as between v18 and v21, mean nothing to the lookup.
    /// </summary>
    public const string IapOreMergeOfferSettings = "v21_iap_ore_merge_offer_settings";

    public const string EnableRewardedBasedSliceTargetHardness =
        "v22_enable_rewarded_based_slice_target_hardness";
    public const string EnableSkipItCountForTotalRewardedCount =
        "v22_enable_skip_it_count_for_total_rewarded_count";
    /// <summary>
    /// Spelled `rewarded_base` here and in the next key, but `rewarded_based` in those after it.
    /// Making them alike in the code alone would cut the renamed ones off from the values sent for
    /// them.
    /// </summary>
    public const string RewardedBaseOfferMode = "v22_rewarded_base_offer_mode";
    public const string RewardedBaseOfferRewardCounts = "v22_rewarded_base_offer_reward_counts";
    public const string RewardedBasedOfferForgeLevelRewardStartOfferLevel =
        "v22_rewarded_based_offer_forge_level_reward_start_offer_level";
    public const string RewardedBasedOfferMaxExtraOreCount =
        "v22_rewarded_based_offer_max_extra_ore_count";
    public const string RewardedBasedOfferSkinOfferLabelRate =
        "v22_rewarded_based_offer_skin_offer_label_rate";
    /// <summary>
    /// A configuration that leaves this key out keeps the value of an earlier one; only an explicit
    /// null takes it back. Once read through `PublisherExtension`, neither shows before the caches
    /// are cleared.
    /// </summary>
    public const string RewardedBasedSliceTargetHardnessSettings =
        "v22_rewarded_based_slice_target_hardness_settings";
}

/*
 * Lists the remote settings for boosts, the tutorial, quests, roadmaps and offers, each as a
 * static field with its key and a default. Single switches and numbers stand alone; rows are
 * comma-separated text that a reader function turns into a value, and level lists are text as
 * well. Some carry a second value in Shipped. Nothing is decided here: other classes read the
 * fields, as StartUpgradeManager does for its boosts and helper offers. The key ties a field to
 * its remote value, so it must not change with the field's name.
 */
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Progression;

/// <summary>What the publisher may set of boosts and the tutorial.</summary>
static class ProgressionRemote
{
    /// <summary>
    /// While false, the boosts go away at the first touch, and StartUpgradeManager.Show keeps them
    /// hidden until the next run resets isGameStarted.
    /// </summary>
    public static readonly RemoteBool ShowStartUpgradeButtonInGame = new(
        "v3_show_start_upgrade_button_in_game",
        false
    );

    /// <summary>Whether the tutorial keeps the board locked.</summary>
    public static readonly RemoteRow<bool> TutorialSettings = new(
        "v12_tutorial_settings",
        "1",
        row => row.Flag(0, true)
    );

    // ---- daily quests ----

    public static readonly RemoteBool EnableDailyQuest = new("v14_enable_daily_quest", true);

    /// <summary>0: they open with a level, 1: after some days.</summary>
    public static readonly RemoteInt DailyQuestMode = new("v14_enable_daily_quest_mode", 0);
    /// <summary>
    /// Goes with mode 0; the day below goes with mode 1.
    /// </summary>
    public static readonly RemoteInt DailyQuestStartLevel = new("v14_daily_quest_start_level", 11);
    public static readonly RemoteInt DailyQuestStartDay = new("v14_daily_quest_start_day", 1);

    /// <summary>Where the panel opens by itself, once.</summary>
    public static readonly RemoteInt DailyQuestLandLevel = new("v14_daily_quest_land_level", 11);

    // ---- roadmaps ----

    public static readonly RemoteBool EnableRoadmap = new("v12_enable_roadmap", true);

    /// <summary>Of the forge.</summary>
    public static readonly RemoteInt RoadmapStartLevel = new("v12_roadmap_start_level", 6);
    /// <summary>
    /// The level roadmap has its own switch and start, apart from the forge's: level 3 here, 6
    /// there.
    /// </summary>
    public static readonly RemoteBool EnableLevelRoadmap = new("v14_enable_level_roadmap", true);
    public static readonly RemoteInt LevelRoadmapStartLevel = new(
        "v14_level_roadmap_start_level",
        3
    );
    public static readonly RemoteInt LevelRoadmapShowPerLevel = new(
        "v14_level_roadmap_show_per_level",
        3
    );

    // ---- offers at a level's start ----

    public static readonly RemoteBool EnableMiniOfferPresents = new(
        "v7_enable_mini_offer_presents",
        true
    );

    /// <summary>From the level after it on.</summary>
    public static readonly RemoteInt MiniOfferPresentShowLevel = new(
        "v7_mini_offer_present_show_level",
        5
    );

    public static readonly RemoteInt NoAdsShowLevel = new("v9_noads_present_offer_show_level", 4)
    {
        Shipped = 16,
    };
    /// <summary>
    /// Worded the other way round from the Enable switches: true takes something away.
    /// </summary>
    public static readonly RemoteBool DisableIapForAndroid = new(
        "mt_disable_iap_for_android",
        false
    );
    public static readonly RemoteBool EnableBattlePresent = new("v8_enable_battle_present", true);

    /// <summary>
    /// The default runs from 10 to 64 in steps of 3. Shipped holds multiples of 3, so the two lists
    /// have no level in common. The second argument of Range is a count, not an end: 3 + 498 - 1 =
    /// 500, times 3 is 1,500. To end at level N, the count is N / 3 - 2.
    /// </summary>
    public static readonly RemoteLevels BattlePresentLevels = new(
        "v8_battle_present_show_level_order",
        "10,13,16,19,22,25,28,31,34,37,40,43,46,49,52,55,58,61,64"
    )
    {
        // 9, 12, 15 and so on to 1,500.
        Shipped = string.Join(',', Enumerable.Range(3, 498).Select(step => step * 3)),
    };
    /// <summary>
    /// CheckSwordHelperOffer asks this rule before it looks for a helper to show.
    /// </summary>
    public static readonly RemoteRow<OfferRule> HelperSettings = new(
        "v11_sword_helper_offer_settings",
        "1,12,6",
        OfferRule.Read
    );

    /// <summary>
    /// Only matters once the player has a helper, as CheckSwordHelperAmmoOffer tests that first.
    /// </summary>
    public static readonly RemoteRow<OfferRule> HelperAmmoSettings = new(
        "v11_sword_helper_ammo_offer_settings",
        "1,13,3",
        OfferRule.Read
    )
    {
        Shipped = "1,15,3",
    };

    /// <summary>
    /// CheckSwordItemUpgrade does not read this by itself; it takes its rule from the caller.
    /// </summary>
    public static readonly RemoteRow<OfferRule> StarOfferSettings = new(
        "v11_sword_item_upgrade_start_offer_settings",
        "1,4,3",
        OfferRule.Read
    )
    {
        Shipped = "1,7,4",
    };

    /// <summary>How much more they promise to who watches many advertisements, in percent.</summary>
    public static readonly RemoteInt OfferLabelRate = new(
        "v22_rewarded_based_offer_label_rate",
        50
    );

    // ---- offers for money: after a level, at these levels, and then every so many ----

    public static readonly RemoteRow<OfferRule> BundleSettings = new(
        "v21_iap_offer_settings_new",
        "1,10,4",
        OfferRule.ReadWhole
    )
    {
        Shipped = "1,19,20",
    };

    /// <summary>
    /// The default levels of the three offers for money are kept apart: 10 and 20 here, 12, 22 and
    /// so on for the club, 11, 21 and so on for super ore. The Shipped ones are, too: 20, 30 and
    /// 25. A level put into two lists would make two offers due together.
    /// </summary>
    public static readonly RemoteLevels BundleLevels = new("v21_iap_offer_levels", "10,20")
    {
        Shipped = "20",
    };

    public static readonly RemoteRow<OfferRule> ClubSettings = new(
        "v21_iap_subscription_offer_settings_new",
        "1,10,4",
        OfferRule.ReadWhole
    )
    {
        Shipped = "1,29,20",
    };

    public static readonly RemoteLevels ClubLevels = new(
        "v21_iap_subscription_offer_levels",
        "12,22,32,42,52,62"
    )
    {
        Shipped = "30",
    };

    public static readonly RemoteRow<OfferRule> SuperOreSettings = new(
        "v21_super_ore_iap_offer_settings",
        "1,11,4",
        OfferRule.ReadWhole
    )
    {
        Shipped = "1,24,20",
    };

    public static readonly RemoteLevels SuperOreLevels = new(
        "v21_super_ore_iap_levels",
        "11,21,31,41,51,61"
    )
    {
        Shipped = "25",
    };

    // ---- offers at the forge ----

    public static readonly RemoteRow<bool> OreLevelUpSettings = new(
        "v10_ore_level_up_offer_settings",
        "1,3",
        row => row.Flag(0, true)
    );

    /// <summary>The next element of the sword: fire, ice and so on.</summary>
    public static readonly RemoteRow<OfferRule> ElementSettings = new(
        "v10_elemental_sword_offer_settings",
        "1,4,3",
        row => new(row.Flag(0, true), row.Int(1, 6), row.Int(2, 4))
    )
    {
        // Goes through the same reader as the default: column 0 is the flag, then 5 and 4 come
        // from columns 1 and 2.
        Shipped = "1,5,4",
    };
    /// <summary>
    /// Separate from OfferLabelRate, and twice its default.
    /// </summary>
    public static readonly RemoteInt ElementRate = new(
        "v22_rewarded_based_offer_elemental_rate",
        100
    );
}

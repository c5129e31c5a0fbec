using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Progression;

/// <summary>What the publisher may set of boosts and the tutorial.</summary>
static class ProgressionRemote
{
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
    public static readonly RemoteInt DailyQuestStartLevel = new("v14_daily_quest_start_level", 11);
    public static readonly RemoteInt DailyQuestStartDay = new("v14_daily_quest_start_day", 1);

    /// <summary>Where the panel opens by itself, once.</summary>
    public static readonly RemoteInt DailyQuestLandLevel = new("v14_daily_quest_land_level", 11);

    // ---- roadmaps ----

    public static readonly RemoteBool EnableRoadmap = new("v12_enable_roadmap", true);

    /// <summary>Of the forge.</summary>
    public static readonly RemoteInt RoadmapStartLevel = new("v12_roadmap_start_level", 6);
    public static readonly RemoteBool EnableLevelRoadmap = new("v14_enable_level_roadmap", true);
    public static readonly RemoteInt LevelRoadmapStartLevel = new(
        "v14_level_roadmap_start_level",
        3
    );
    public static readonly RemoteInt LevelRoadmapShowPerLevel = new(
        "v14_level_roadmap_show_per_level",
        3
    );
}

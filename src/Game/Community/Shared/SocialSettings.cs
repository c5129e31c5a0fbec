/*
 * Names the values that the social features read from the remote configuration, each with the
 * fallback that goes along with its key. Nothing is stored here: a property asks `RemoteConfig`
 * anew whenever it is read, so two reads within one operation may differ.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>
/// What the publisher may set from afar. Unlike the rules of play, these values may change while the process
/// runs. Times are seconds.
/// </summary>
static class SocialSettings
{
    /// <summary>
    /// `Social.StartChat` looks at this first; when it is true, `ChatEnabled` isn't consulted.
    /// </summary>
    public static bool TeamChatEnabled => Remote.GetBool("quendal_team_chat_enabled", false);

    /// <summary>For the player's own channel alone.</summary>
    public static bool ChatEnabled => Remote.GetBool("quendal_chat_enabled", false);

    public static bool ReportDevEnabled => Remote.GetBool("quendal_report_dev_enabled", false);
    public static bool ReportWebviewEnabled =>
        Remote.GetBool("quendal_report_webview_enabled", false);

    public static int PlayerTimeout => Remote.GetInt("social_player_timeout", 5);
    public static int BoardCachingInterval =>
        Remote.GetInt("social_lb_caching_interval_seconds", 30);

    /// <summary>
    /// Read for each request in `TeamApi.MakeRequestAsync`, so a change counts from the next
    /// request on.
    /// </summary>
    public static int TeamTimeout => Remote.GetInt("team_base_timeout", 30);
    public static int TeamHealthTimeout => Remote.GetInt("team_health_check_timeout", 5);
    public static int InboxTimeout => Remote.GetInt("inbox_base_timeout", 30);

    public static int TournamentTimeout => Remote.GetInt("tournament_base_timeout", 30);
    public static int AddScoreTimeout => Remote.GetInt("tournament_add_score_timeout", 5);
    public static int AddScoresTimeout => Remote.GetInt("tournament_add_scores_timeout", 5);
    public static int TournamentHealthTimeout =>
        Remote.GetInt("tournament_health_check_timeout", 5);
    public static float TournamentUpdateInterval =>
        Remote.GetFloat("tournament_update_interval", 30);
    public static float TournamentEndingSoonInterval =>
        Remote.GetFloat("tournament_ending_soon_update_interval", 5);

    /// <summary>
    /// Fetched on each read and not kept in a field, so no replaced instance is held on to.
    /// </summary>
    static RemoteConfig Remote => RemoteConfig.GetInstance();
}

/*
 * Builds the address of each social operation from a few hosts and fixed paths. Endpoints picks
 * the table for the configured environment, and request classes reach it through the Table
 * property of GenericResponseOps. An EndpointTable reads its hosts once, in the constructor, and
 * the remaining addresses are put together from them when asked for. Paths hang from one another,
 * so changing a parent such as TeamEp moves everything built on it.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>
/// Where every operation of the social services lives, by name. The two tables differ only in their hosts.
/// </summary>
public static class Endpoints
{
    /// <summary>
    /// Each access makes a new table and so looks the hosts up again. A table that is kept holds on
    /// to the hosts it was made with.
    /// </summary>
    public static EndpointTable SocialConst => new("");
    public static EndpointTable SocialConstDev => new("_DEV");

    /// <summary>Asked anew for every call: the host may change the environment.</summary>
    internal static EndpointTable Current =>
        Social.Instance.SocialConfig.quendalEnvironment == QuendalEnvironment.Production
            ? SocialConst
            : SocialConstDev;
}

public sealed class EndpointTable
{
    /// <summary>
    /// The suffix is appended to each host name that is looked up: "_DEV" asks for API_DEV,
    /// CHAT_DEV and LIVE_DEV, and an empty suffix for API, CHAT and LIVE.
    /// </summary>
    internal EndpointTable(string suffix)
    {
        // This has to be set before Api, which is built from it. In the other order Api would
        // begin with nothing and hold only the path.
        HealthCheckEp = PublisherSettings.SocialHost($"API{suffix}");
        Api = $"{HealthCheckEp}/proxy/api/v1";
        // Chat has a host and a path of its own, so a change to Api doesn't reach it.
        ChatEp = $"{PublisherSettings.SocialHost($"CHAT{suffix}")}/chat_server/api/v1";
        ReportURL = $"{PublisherSettings.SocialHost($"LIVE{suffix}")}/social";
    }

    /// <summary>The bare host: it answers anybody while it is well.</summary>
    public string HealthCheckEp { get; }
    public string Api { get; }
    public string ChatEp { get; }
    public string ReportURL { get; }

    public string PlayerApi => $"{Api}/player";
    /// <summary>
    /// Loading the profile uses the bare player path, while saving adds /save to it.
    /// </summary>
    public string PlayerEp => PlayerApi;
    public string PlayerUp => $"{PlayerApi}/save";
    /// <summary>
    /// The doubled braces leave a literal {socialId} in the address. The caller has to replace it
    /// with an escaped id before sending.
    /// </summary>
    public string GetPlayerWithSocialIDEp => $"{PlayerApi}/{{socialId}}/detail";

    public string LeaderboardEp => $"{Api}/leaderboard";
    /// <summary>
    /// As with the player detail, {id} stays in the text as a placeholder for the caller to fill.
    /// </summary>
    public string PlayerScoreEp => $"{LeaderboardEp}/{{id}}/score";
    public string BoardEp => $"{LeaderboardEp}/get_board_ext";
    public string EventGroupEp => $"{LeaderboardEp}/get_group";
    public string UserEp => $"{LeaderboardEp}/get_user";

    public string TournamentEp => $"{Api}/tournament";
    public string TournamentsAll => $"{TournamentEp}/all";
    public string TournamentsMine => $"{TournamentEp}/mine";
    public string TournamentsResult => $"{TournamentEp}/result";
    public string TournamentAddScoreEp => $"{TournamentEp}/score";
    public string TournamentAddScoresEp => $"{TournamentEp}/scores";
    public string TournamentInit => $"{TournamentEp}/init";
    public string TournamentGetBoardEp => $"{TournamentEp}/get_board";
    public string TournamentJoinEp => $"{TournamentEp}/join";
    /// <summary>
    /// This one is built on the result path, not on TournamentEp directly: it ends in
    /// /tournament/result/claim.
    /// </summary>
    public string TournamentClaimEp => $"{TournamentsResult}/claim";
    public string TournamentRefreshEp => $"{TournamentEp}/refresh";
    public string TournamentGetStatesEp => $"{TournamentEp}/states";
    public string TournamentAddMatchEp => $"{TournamentEp}/add_match";
    public string TournamentListMatchesEp => $"{TournamentEp}/list_matches";

    public string HonorWallEp => $"{Api}/honorwall";
    public string HonorWallGrantEp => $"{HonorWallEp}/grant";

    public string TeamEp => $"{Api}/team";
    public string GetTeamsEp => $"{TeamEp}/suggest";
    public string SearchTeamsEp => $"{TeamEp}/search";
    public string GetTeamDetailEp => $"{TeamEp}/detail";
    public string JoinTeamEp => $"{TeamEp}/join";
    public string CreateTeamEp => $"{TeamEp}/create";
    public string UpdateTeamEp => $"{TeamEp}/update";
    public string LeaveTeamEp => $"{TeamEp}/leave";
    public string PromoteTeamMemberEp => $"{TeamEp}/promote_member";
    public string DemoteTeamMemberEp => $"{TeamEp}/demote_member";
    public string KickTeamMemberEp => $"{TeamEp}/kick_member";
    public string AcceptJoinEp => $"{TeamEp}/accept";
    public string RejectJoinEp => $"{TeamEp}/reject";
    public string JoinRequestsEp => $"{TeamEp}/join_requests";
    public string PlayerJoinRequestsEp => $"{TeamEp}/player_join_requests";
    public string IncrementStatEp => $"{TeamEp}/stat/increment";
    public string UpdateTeamStatEp => $"{TeamEp}/update_stat";
    /// <summary>
    /// The player's stat addresses, this one and PlayerTopStatEp, lie under /player although they
    /// stand among the team's. A change to TeamEp leaves them alone.
    /// </summary>
    public string UpdatePlayerStatEp => $"{PlayerApi}/update_stat";
    public string TeamTopStatEp => $"{TeamEp}/top_stat";
    public string PlayerTopStatEp => $"{PlayerApi}/top_stat";

    public string GetInboxEp => $"{Api}/inbox/get";
    public string InboxReadEp => $"{Api}/inbox/mark_as_read";

    public string TeamCoopEventEp => $"{Api}/team_coop_event";
    public string TeamCoopEventIncrementEp => $"{TeamCoopEventEp}/increment";
    public string TeamCoopEventSetClaimedEp => $"{TeamCoopEventEp}/set_claimed";
    public string TeamCoopEventCheckRewardsEp => $"{TeamCoopEventEp}/check_rewards";

    public string TeamWarEp => $"{Api}/team_war";
    public string TeamWarStateEp => $"{TeamWarEp}/state";
    public string TeamWarRankingEp => $"{TeamWarEp}/ranking";
    public string TeamWarPhaseRankingEp => $"{TeamWarEp}/phase_ranking";
    public string TeamWarAddScoreEp => $"{TeamWarEp}/add_score";
}

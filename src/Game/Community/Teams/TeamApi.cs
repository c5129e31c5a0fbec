/*
 * Turns each team operation into one request: a method picks the endpoint from `Table`, packs its
 * arguments into a request object and names what to report on failure. `MakeRequestAsync` adds the
 * timeout and the two ways to build an exception, then leaves the exchange to the inherited `Ask`.
 * Operations whose answer doesn't matter mostly go through `Tell`, which awaits the same request
 * and drops the result. The health check stands apart: it reads the reply itself and gives a bool
 * instead of throwing. Arguments are passed on unchecked, so limits and ids are the caller's
 * concern.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>
/// The requests of the team features, one for each operation. They fail with a `TeamOperationException`; an
/// empty answer is none.
/// </summary>
sealed class TeamApi : GenericResponseOps
{
    /// <summary>
    /// One shared instance is enough, because this class adds no fields of its own that a request
    /// could change.
    /// </summary>
    public static TeamApi Instance { get; } = new();

    /// <summary>
    /// The two factories give exceptions of different content. The one that gets a text sets the
    /// message alone, so `ErrorCode` and `HttpStatus` stay 0 and `Body` stays null; the one that
    /// gets a reply fills them all. Code that catches the exception must therefore not take a
    /// status of 0 for an answer of the service.
    /// </summary>
    static Task<T?> MakeRequestAsync<T>(string whatFailed, string url, SocialBaseData data)
        where T : class, new() =>
        Ask<T>(
            "TeamApi",
            whatFailed,
            url,
            data,
            SocialSettings.TeamTimeout,
            error => new TeamOperationException(error),
            reply =>
            {
                // This can't throw on a bad body. An empty body gives code 0 and "Error code is
                // null", one that can't be parsed gives -1 and the parser's message, and one
                // without `msg` gives an empty message here. `Body` holds at most the first 16 *
                // 1024 = 16384 bytes, decoded, so it may end in the middle of the text.
                var error = SocialUtils.GetTournamentErrorResponse(reply);
                return new TeamOperationException(
                    error.Message ?? "",
                    error.ErrorCode,
                    reply.Status,
                    SocialUtils.TextOf(reply)
                );
            }
        );

    /// <summary>For operations that have nothing to tell but must not have failed.</summary>
    static Task Tell(string whatFailed, string url, SocialBaseData data) =>
        MakeRequestAsync<TeamResponse>(whatFailed, url, data);

    // ---- teams ----

    /// <summary>Without a term the service suggests teams for the player's level.</summary>
    public Task<TeamsListResponse?> ListTeamsAsync(string? searchTerm) =>
        string.IsNullOrEmpty(searchTerm)
            ? MakeRequestAsync<TeamsListResponse>(
                "Error listing teams",
                Table.GetTeamsEp,
                new SuggestTeamsRequest(MetaDataUtils.GetInstance().GetCurrentLevel())
            )
            : MakeRequestAsync<TeamsListResponse>(
                "Error listing teams",
                Table.SearchTeamsEp,
                new SearchTeamsRequest(searchTerm)
            );

    /// <summary>
    /// Answers with the player's record, not with a team, although the failure text speaks of the
    /// team.
    /// </summary>
    public Task<Player?> GetPlayerAsync() =>
        MakeRequestAsync<Player>("Error getting my team", Table.PlayerEp, new PlayerRequest());

    public Task<TeamResponse?> GetTeamAsync(string? teamId) =>
        MakeRequestAsync<TeamResponse>(
            $"Error getting team {teamId}",
            Table.GetTeamDetailEp,
            new TeamRequest(teamId)
        );

    public Task<TeamResponse?> CreateTeamAsync(TeamInfoRequest request) =>
        MakeRequestAsync<TeamResponse>("Error creating team", Table.CreateTeamEp, request);

    /// <summary>
    /// Takes the same request type as `CreateTeamAsync`, so only the endpoint tells creating from
    /// updating.
    /// </summary>
    public Task<TeamResponse?> UpdateTeamAsync(TeamInfoRequest request) =>
        MakeRequestAsync<TeamResponse>("Error", Table.UpdateTeamEp, request);

    /// <summary>
    /// The joined team comes back with the answer, which spares a second read; it is null when the
    /// answer was empty.
    /// </summary>
    public Task<TeamResponse?> JoinTeamAsync(string? teamId) =>
        MakeRequestAsync<TeamResponse>(
            $"Error joining team {teamId}",
            Table.JoinTeamEp,
            new TeamRequest(teamId)
        );

    /// <summary>
    /// Sends no team id, unlike joining: the caller can't choose which team is left.
    /// </summary>
    public Task LeaveTeamAsync() => Tell("Error leaving", Table.LeaveTeamEp, new SocialBaseData());

    // ---- members ----

    public Task PromoteMemberAsync(string? targetSocialId) =>
        Tell("Error", Table.PromoteTeamMemberEp, new TargetRequest(targetSocialId));

    public Task DemoteMemberAsync(string? targetSocialId) =>
        Tell("Error demoting member", Table.DemoteTeamMemberEp, new TargetRequest(targetSocialId));

    /// <summary>
    /// The target is a social id, and no team is named with it.
    /// </summary>
    public Task KickMemberAsync(string? targetSocialId) =>
        Tell("Error kicking member", Table.KickTeamMemberEp, new TargetRequest(targetSocialId));

    /// <summary>
    /// Null stands for an empty answer and isn't the same as a response that lists nobody; the
    /// caller has to handle both.
    /// </summary>
    public Task<JoinRequestsResponse?> GetJoinRequestsAsync() =>
        MakeRequestAsync<JoinRequestsResponse>(
            "Error getting join requests",
            Table.JoinRequestsEp,
            new SocialBaseData()
        );

    /// <summary>
    /// The opposite view of `GetJoinRequestsAsync`: what the player has asked for, not who has
    /// asked the team. Hence the response type of its own.
    /// </summary>
    public Task<PlayerJoinRequestsResponse?> GetPlayerJoinRequestsAsync() =>
        MakeRequestAsync<PlayerJoinRequestsResponse>(
            "Error getting player join requests",
            Table.PlayerJoinRequestsEp,
            new SocialBaseData()
        );

    public Task AcceptJoinRequestAsync(string? targetSocialId) =>
        Tell("Error accepting join request", Table.AcceptJoinEp, new TargetRequest(targetSocialId));

    public Task RejectJoinRequestAsync(string? targetSocialId) =>
        Tell("Error rejecting join request", Table.RejectJoinEp, new TargetRequest(targetSocialId));

    // ---- stats ----

    public Task IncrementStat(int incrementValue, string statId) =>
        Tell(
            "Error incrementing objective",
            Table.IncrementStatEp,
            new IncrementStatRequest(incrementValue, statId)
        );

    /// <summary>
    /// `op` travels with `val`, and nothing is calculated here. `UpdatePlayerStat` sends the same
    /// request type, so the endpoint alone decides whether the team's or the player's value
    /// changes.
    /// </summary>
    public Task UpdateTeamStat(string statMetaId, StatOp op, long val) =>
        Tell(
            "Error updating team stat",
            Table.UpdateTeamStatEp,
            new UpdateStatRequest(statMetaId, op, val)
        );

    public Task UpdatePlayerStat(string statMetaId, StatOp op, long val) =>
        Tell(
            "Error updating player stat",
            Table.UpdatePlayerStatEp,
            new UpdateStatRequest(statMetaId, op, val)
        );

    /// <summary>
    /// Differs from `GetPlayerTopStatAsync` in endpoint and response type; the request is the same.
    /// </summary>
    public Task<TeamTopStatResponse?> GetTeamTopStatAsync(string statMetaId, int limit) =>
        MakeRequestAsync<TeamTopStatResponse>(
            "Error getting team top stat",
            Table.TeamTopStatEp,
            new TopStatRequest(statMetaId, limit)
        );

    public Task<PlayerTopStatResponse?> GetPlayerTopStatAsync(string statMetaId, int limit) =>
        MakeRequestAsync<PlayerTopStatResponse>(
            "Error getting player top stat",
            Table.PlayerTopStatEp,
            new TopStatRequest(statMetaId, limit)
        );

    // ---- co-op events ----

    public Task<TeamCoopEventResponse?> GetTeamCoopEventAsync(int coopEventId) =>
        MakeRequestAsync<TeamCoopEventResponse>(
            $"Error getting coop event {coopEventId}",
            Table.TeamCoopEventEp,
            new TeamCoopEventRequest(coopEventId)
        );

    public Task IncrementTeamCoopEventAsync(int coopEventId, int score) =>
        Tell(
            $"Error incrementing Coop Event{coopEventId} by {score}",
            Table.TeamCoopEventIncrementEp,
            new TeamCoopEventIncrementRequest(coopEventId, score)
        );

    /// <summary>
    /// All three numbers are of type int, so the compiler won't notice when two are swapped; the
    /// order is event, reward, schedule.
    /// </summary>
    public Task SetTeamCoopEventClaimedAsync(int coopEventId, int rewardId, int scheduleId) =>
        Tell(
            $"Error setting Coop Event{coopEventId} reward {rewardId} claimed",
            Table.TeamCoopEventSetClaimedEp,
            new TeamCoopEventSetClaimedRequest(coopEventId, rewardId, scheduleId)
        );

    /// <summary>
    /// Asks without an event id, so the caller learns from the answer which event is meant.
    /// </summary>
    public Task<TeamCoopEventResponse?> CheckTeamCoopEventRewardsAsync() =>
        MakeRequestAsync<TeamCoopEventResponse>(
            "Error checking rewards Coop Event",
            Table.TeamCoopEventCheckRewardsEp,
            new SocialBaseData()
        );

    // ---- wars ----

    public Task<TeamWarStateResponse?> GetWarStateAsync(string teamWarId) =>
        MakeRequestAsync<TeamWarStateResponse>(
            $"Error getting war state {teamWarId}",
            Table.TeamWarStateEp,
            new TeamWarRequest(teamWarId)
        );

    public Task<TeamWarRankingResponse?> GetWarRankingAsync(string teamWarId, string? teamId) =>
        MakeRequestAsync<TeamWarRankingResponse>(
            $"Error getting war ranking {teamWarId}",
            Table.TeamWarRankingEp,
            new TeamWarRankingRequest(teamWarId, teamId)
        );

    /// <summary>
    /// Shares its response type with `GetWarRankingAsync`, so both rankings can be handled alike;
    /// only `phase` narrows this one.
    /// </summary>
    public Task<TeamWarRankingResponse?> GetWarPhaseRankingAsync(
        string teamWarId,
        int phase,
        string? teamId
    ) =>
        MakeRequestAsync<TeamWarRankingResponse>(
            $"Error getting war phase ranking {teamWarId} phase {phase}",
            Table.TeamWarPhaseRankingEp,
            new TeamWarPhaseRankingRequest(teamWarId, phase, teamId)
        );

    /// <summary>
    /// Reads the answer as a war state, which is why it doesn't use `Tell`, but the plain `Task`
    /// hides that state from callers; who needs it asks `GetWarStateAsync`. A failure for war "w1",
    /// score 50 and phase 2 is reported as "Error adding war score w1 +50 (phase 2)".
    /// </summary>
    public Task AddWarScoreAsync(string teamWarId, long score, int phase) =>
        MakeRequestAsync<TeamWarStateResponse>(
            $"Error adding war score {teamWarId} +{score} (phase {phase})",
            Table.TeamWarAddScoreEp,
            new TeamWarAddScoreRequest(teamWarId, score, phase)
        );

    /// <summary>Never fails.</summary>
    public async Task<bool> IsServerHealthyAsync()
    {
        const string Tag = "TEAM";
        // Bypasses `MakeRequestAsync`, so a bad outcome arrives as a value and not as a
        // `TeamOperationException`. The timeout is its own, with a fallback of 5 seconds against
        // 30 for other requests.
        var reply = await GetHealth(SocialSettings.TeamHealthTimeout).Task;
        if (reply.Outcome == HttpOutcome.Ok)
            QuendalLog.Log(Tag, $"Server is healthy: {reply.Text}");
        else
            QuendalLog.LogError(Tag, $"Health check exception: {ErrorOf(reply)}");
        // Every outcome but `Ok` counts as unhealthy, whatever its cause.
        return reply.Outcome == HttpOutcome.Ok;
    }
}

using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>
/// The requests of the team features, one for each operation. They fail with a `TeamOperationException`; an
/// empty answer is none.
/// </summary>
public sealed class TeamApi : GenericResponseOps
{
    public static TeamApi Instance { get; } = new();

    Task<T?> MakeRequestAsync<T>(string url, SocialBaseData data)
        where T : class, new() =>
        Ask<T>(
            url,
            data,
            SocialSettings.TeamTimeout,
            error => new TeamOperationException(error),
            reply =>
            {
                var error = SocialUtils.GetTournamentErrorResponse(reply);
                return new TeamOperationException(
                    error.Message ?? "",
                    error.ErrorCode,
                    reply.Status,
                    reply.Text
                );
            }
        );

    /// <summary>For operations that have nothing to tell but must not have failed.</summary>
    Task Tell(string url, SocialBaseData data) => MakeRequestAsync<TeamResponse>(url, data);

    // ---- teams ----

    /// <summary>Without a term the service suggests teams for the player's level.</summary>
    public Task<TeamsListResponse?> ListTeamsAsync(string? searchTerm) =>
        string.IsNullOrEmpty(searchTerm)
            ? MakeRequestAsync<TeamsListResponse>(
                Table.GetTeamsEp,
                new SuggestTeamsRequest(MetaDataUtils.GetInstance().GetCurrentLevel())
            )
            : MakeRequestAsync<TeamsListResponse>(
                Table.SearchTeamsEp,
                new SearchTeamsRequest(searchTerm)
            );

    public Task<Player?> GetPlayerAsync() =>
        MakeRequestAsync<Player>(Table.PlayerEp, new PlayerRequest());

    public Task<TeamResponse?> GetTeamAsync(string? teamId) =>
        MakeRequestAsync<TeamResponse>(Table.GetTeamDetailEp, new TeamRequest(teamId));

    public Task<TeamResponse?> CreateTeamAsync(TeamInfoRequest request) =>
        MakeRequestAsync<TeamResponse>(Table.CreateTeamEp, request);

    public Task<TeamResponse?> UpdateTeamAsync(TeamInfoRequest request) =>
        MakeRequestAsync<TeamResponse>(Table.UpdateTeamEp, request);

    public Task<TeamResponse?> JoinTeamAsync(string? teamId) =>
        MakeRequestAsync<TeamResponse>(Table.JoinTeamEp, new TeamRequest(teamId));

    public Task LeaveTeamAsync() => Tell(Table.LeaveTeamEp, new SocialBaseData());

    // ---- members ----

    public Task PromoteMemberAsync(string? targetSocialId) =>
        Tell(Table.PromoteTeamMemberEp, new TargetRequest(targetSocialId));

    public Task DemoteMemberAsync(string? targetSocialId) =>
        Tell(Table.DemoteTeamMemberEp, new TargetRequest(targetSocialId));

    public Task KickMemberAsync(string? targetSocialId) =>
        Tell(Table.KickTeamMemberEp, new TargetRequest(targetSocialId));

    public Task<JoinRequestsResponse?> GetJoinRequestsAsync() =>
        MakeRequestAsync<JoinRequestsResponse>(Table.JoinRequestsEp, new SocialBaseData());

    public Task<PlayerJoinRequestsResponse?> GetPlayerJoinRequestsAsync() =>
        MakeRequestAsync<PlayerJoinRequestsResponse>(
            Table.PlayerJoinRequestsEp,
            new SocialBaseData()
        );

    public Task AcceptJoinRequestAsync(string? targetSocialId) =>
        Tell(Table.AcceptJoinEp, new TargetRequest(targetSocialId));

    public Task RejectJoinRequestAsync(string? targetSocialId) =>
        Tell(Table.RejectJoinEp, new TargetRequest(targetSocialId));

    // ---- stats ----

    public Task IncrementStat(int incrementValue, string statId) =>
        Tell(Table.IncrementStatEp, new IncrementStatRequest(incrementValue, statId));

    public Task UpdateTeamStat(string statMetaId, StatOp op, long val) =>
        Tell(Table.UpdateTeamStatEp, new UpdateStatRequest(statMetaId, op, val));

    public Task UpdatePlayerStat(string statMetaId, StatOp op, long val) =>
        Tell(Table.UpdatePlayerStatEp, new UpdateStatRequest(statMetaId, op, val));

    public Task<TeamTopStatResponse?> GetTeamTopStatAsync(string statMetaId, int limit) =>
        MakeRequestAsync<TeamTopStatResponse>(
            Table.TeamTopStatEp,
            new TopStatRequest(statMetaId, limit)
        );

    public Task<PlayerTopStatResponse?> GetPlayerTopStatAsync(string statMetaId, int limit) =>
        MakeRequestAsync<PlayerTopStatResponse>(
            Table.PlayerTopStatEp,
            new TopStatRequest(statMetaId, limit)
        );

    // ---- co-op events ----

    public Task<TeamCoopEventResponse?> GetTeamCoopEventAsync(int coopEventId) =>
        MakeRequestAsync<TeamCoopEventResponse>(
            Table.TeamCoopEventEp,
            new TeamCoopEventRequest(coopEventId)
        );

    public Task IncrementTeamCoopEventAsync(int coopEventId, int score) =>
        Tell(Table.TeamCoopEventIncrementEp, new TeamCoopEventIncrementRequest(coopEventId, score));

    public Task SetTeamCoopEventClaimedAsync(int coopEventId, int rewardId, int scheduleId) =>
        Tell(
            Table.TeamCoopEventSetClaimedEp,
            new TeamCoopEventSetClaimedRequest(coopEventId, rewardId, scheduleId)
        );

    public Task<TeamCoopEventResponse?> CheckTeamCoopEventRewardsAsync() =>
        MakeRequestAsync<TeamCoopEventResponse>(
            Table.TeamCoopEventCheckRewardsEp,
            new SocialBaseData()
        );

    // ---- wars ----

    public Task<TeamWarStateResponse?> GetWarStateAsync(string teamWarId) =>
        MakeRequestAsync<TeamWarStateResponse>(Table.TeamWarStateEp, new TeamWarRequest(teamWarId));

    public Task<TeamWarRankingResponse?> GetWarRankingAsync(string teamWarId, string? teamId) =>
        MakeRequestAsync<TeamWarRankingResponse>(
            Table.TeamWarRankingEp,
            new TeamWarRankingRequest(teamWarId, teamId)
        );

    public Task<TeamWarRankingResponse?> GetWarPhaseRankingAsync(
        string teamWarId,
        int phase,
        string? teamId
    ) =>
        MakeRequestAsync<TeamWarRankingResponse>(
            Table.TeamWarPhaseRankingEp,
            new TeamWarPhaseRankingRequest(teamWarId, phase, teamId)
        );

    public Task AddWarScoreAsync(string teamWarId, long score, int phase) =>
        MakeRequestAsync<TeamWarStateResponse>(
            Table.TeamWarAddScoreEp,
            new TeamWarAddScoreRequest(teamWarId, score, phase)
        );

    /// <summary>Never fails.</summary>
    public async Task<bool> IsServerHealthyAsync()
    {
        const string Tag = "TEAM";
        var reply = await GetHealth(SocialSettings.TeamHealthTimeout).Task;
        if (reply.Outcome == HttpOutcome.Ok)
            QuendalLog.Log(Tag, $"Server is healthy: {reply.Text}");
        else
            QuendalLog.LogError(Tag, $"Health check exception: {ErrorOf(reply)}");
        return reply.Outcome == HttpOutcome.Ok;
    }
}

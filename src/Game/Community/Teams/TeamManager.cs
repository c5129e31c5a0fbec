/*
 * Gives a host the team features on top of `TeamService` and decides what a failure looks like to
 * it. Most reads go through `Or` or `OrEmpty`, which log an exception and return a substitute; the
 * changes to events and wars go through `OrFail`, which logs and throws again. `CreateTeam` has
 * its own handling, because its log entry includes what the service answered. The class keeps no
 * state: listeners are registered directly with `TeamService`, and each call stands for itself.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>
/// The team features as a host uses them. Reading never fails: without an answer there is an empty one. What is
/// done to a team stands on `Team` and `TeamMember`.
/// </summary>
public static class TeamManager
{
    const string Tag = "TeamManager";

    /// <summary>The player is in a team now; raised also when a request was accepted.</summary>
    public static event Action? OnTeamJoined
    {
        // Handed through, so no list of listeners exists here; to unsubscribe, a host must pass an
        // equal delegate, which a newly written lambda isn't.
        add => TeamService.OnTeamJoined += value;
        remove => TeamService.OnTeamJoined -= value;
    }

    public static event Action? OnPlayerKicked
    {
        add => TeamService.OnPlayerKicked += value;
        remove => TeamService.OnPlayerKicked -= value;
    }

    public static event Action<JoinAcceptMessage>? OnMemberJoined
    {
        add => TeamService.OnMemberJoined += value;
        remove => TeamService.OnMemberJoined -= value;
    }

    public static event Action<MemberLeftMessage>? OnMemberLeft
    {
        add => TeamService.OnMemberLeft += value;
        remove => TeamService.OnMemberLeft -= value;
    }

    public static event Action<MemberRoleUpdatedMessage>? OnMemberRoleUpdated
    {
        add => TeamService.OnMemberRoleUpdated += value;
        remove => TeamService.OnMemberRoleUpdated -= value;
    }

    // ---- teams ----

    /// <summary>Teams that fit the player's level.</summary>
    public static Task<List<Team>> SuggestedTeams() => Search("");

    /// <summary>
    /// The list is built inside the lambda, so an exception while converting a team is caught as
    /// well. One entry that can't be converted therefore empties the whole result: of ten teams
    /// with one bad entry, the host gets none. The log speaks of suggested teams for any term.
    /// </summary>
    public static Task<List<Team>> Search(string term) =>
        OrEmpty<List<Team>>(
            async () =>
                [.. (await TeamService.GetTeamsAsync(term)).Select(TeamService.FromTeamResponse)],
            "Error getting suggested teams"
        );

    /// <summary>Fails when the service refuses; the exception says why.</summary>
    public static async Task<Team> CreateTeam(
        string name,
        int badge,
        string description,
        TeamType type,
        int requiredLevel,
        int capacity
    )
    {
        // Both handlers log and throw again. The one for `TeamOperationException` must come first,
        // as the general one would catch it too and the compiler rejects the reverse order; only
        // the first can log status, code and body.
        try
        {
            var answer = await TeamService.CreateTeamAsync(
                name,
                capacity,
                requiredLevel,
                type,
                badge,
                description
            );
            // A missing answer becomes a `FormatException`, which the second handler logs. A host
            // that catches only `TeamOperationException` won't catch this case.
            return TeamService.FromTeamResponse(
                answer ?? throw new FormatException("The answer names no team.")
            );
        }
        catch (TeamOperationException refusal)
        {
            QuendalLog.LogError(
                Tag,
                $"Error creating team: http={refusal.HttpStatus} code={refusal.ErrorCode} "
                    + $"msg=\"{refusal.Message}\" body=\"{refusal.Body}\""
            );
            // A bare `throw` keeps the stack trace and the exception's type, so the host can still
            // read `ErrorCode` and `HttpStatus`.
            throw;
        }
        catch (Exception failure)
        {
            QuendalLog.LogError(Tag, $"Error creating team: {failure.Message}");
            throw;
        }
    }

    /// <summary>A team without an id when it can't be read.</summary>
    public static Task<Team> GetTeam(string teamId) =>
        OrEmpty(
            async () =>
                TeamService.FromTeamResponse(
                    await TeamService.GetTeamAsync(teamId)
                        ?? throw new FormatException("The answer names no team.")
                ),
            "Error getting team"
        );

    /// <summary>Empty without a team.</summary>
    public static Task<string> GetMyTeamId() => TeamService.GetMyTeamIdAsync();

    /// <summary>The teams that the player has asked.</summary>
    public static Task<List<string>> GetMyJoinRequests() =>
        OrEmpty(TeamService.GetPlayerJoinRequestsAsync, "Error getting my join requests ");

    /// <summary>Whether the service can be reached.</summary>
    public static Task<bool> IsUserOnline() => TeamService.IsServerHealthyAsync();

    // ---- boards ----

    public static Task<TeamTopStatResponse> GetTeamTopStat(string statMetaId, int limit) =>
        OrEmpty(
            () => TeamService.GetTeamTopStatAsync(statMetaId, limit),
            $"Error getting team top stat for {statMetaId}"
        );

    /// <summary>
    /// After a failure this is a new, empty response and not null, so an empty board may also mean
    /// that the request failed; only the log tells the two apart.
    /// </summary>
    public static Task<PlayerTopStatResponse> GetPlayerTopStat(string statMetaId, int limit) =>
        OrEmpty(
            () => TeamService.GetPlayerTopStatAsync(statMetaId, limit),
            $"Error getting player top stat for {statMetaId}"
        );

    // ---- co-op events ----

    public static Task<TeamCoopEventResponse?> GetTeamCoopEvent(int coopEventId) =>
        Or(
            () => TeamService.GetTeamCoopEventAsync(coopEventId),
            $"Error getting Coop Event {coopEventId}",
            new TeamCoopEventResponse()
        );

    /// <summary>
    /// Failures are thrown on, unlike those of the reads, because a score that silently got lost
    /// would look counted. The host has to await the task to learn of it.
    /// </summary>
    public static Task IncrementTeamCoopEvent(int coopEventId, int score) =>
        OrFail(
            () => TeamService.IncrementTeamCoopEventAsync(coopEventId, score),
            $"Error incrementing Coop Event {coopEventId} by {score}"
        );

    /// <summary>
    /// If this throws, the host has no confirmation that the claim was recorded.
    /// </summary>
    public static Task SetTeamCoopEventClaimed(int coopEventId, int rewardId, int scheduleId) =>
        OrFail(
            () => TeamService.SetTeamCoopEventClaimedAsync(coopEventId, rewardId, scheduleId),
            $"Error setting Coop Event {coopEventId} reward {rewardId} claimed"
        );

    /// <summary>The event that has rewards to claim; without any it has no id.</summary>
    public static Task<TeamCoopEventResponse?> CheckTeamCoopEventRewards() =>
        Or(
            TeamService.CheckTeamCoopEventRewardsAsync,
            "Error checking rewards Coop Event",
            new TeamCoopEventResponse()
        );

    // ---- wars ----

    public static Task<WarState?> GetWarState(string teamWarId) =>
        Or(() => TeamService.GetWarStateAsync(teamWarId), "Error getting team war state", null);

    /// <summary>Without a team it is about the own one.</summary>
    public static Task<WarRanking?> GetWarRanking(string teamWarId, string? teamId) =>
        Or(
            () => TeamService.GetWarRankingAsync(teamWarId, teamId),
            "Error getting team war ranking",
            null
        );

    /// <summary>
    /// Null after a failure, where `GetTeamCoopEvent` gives an empty object: a host must check for
    /// null before it reads the ranking.
    /// </summary>
    public static Task<WarRanking?> GetWarPhaseRanking(
        string teamWarId,
        int phase,
        string? teamId
    ) =>
        Or(
            () => TeamService.GetWarPhaseRankingAsync(teamWarId, phase, teamId),
            "Error getting team war phase ranking",
            null
        );

    /// <summary>
    /// The score isn't kept for later, so after an exception it is up to the host whether to send
    /// it again.
    /// </summary>
    public static Task AddWarScore(string teamWarId, long score, int phase) =>
        OrFail(
            () => TeamService.AddWarScoreAsync(teamWarId, score, phase),
            "Error adding team war score"
        );

    // ---- failures ----

    static async Task<T> Or<T>(Func<Task<T>> operation, string whatFailed, T otherwise)
    {
        // The operation comes as a function and is started inside the `try`, so an exception
        // thrown before its first await is caught as well.
        try
        {
            // The `await` is needed: returning the bare task would leave the `try` before the task
            // could fail. A null result is no failure and is passed on as it is; `otherwise` is
            // used after an exception only.
            return await operation();
        }
        catch (Exception failure)
        {
            QuendalLog.LogError(Tag, $"{whatFailed}: {failure.Message}");
            return otherwise;
        }
    }

    /// <summary>
    /// A fresh `T` is made for each call, so a host may change the result without touching another
    /// call's. For `GetTeam` this is a `Team` with a null `id` and the preset `capacity` of 50; for
    /// `Search` it is a list without entries.
    /// </summary>
    static Task<T> OrEmpty<T>(Func<Task<T>> operation, string whatFailed)
        where T : new() => Or(operation, whatFailed, new T());

    /// <summary>
    /// For operations without a result, where no substitute could tell the host that something went
    /// wrong.
    /// </summary>
    static async Task OrFail(Func<Task> operation, string whatFailed)
    {
        try
        {
            await operation();
        }
        catch (Exception failure)
        {
            QuendalLog.LogError(Tag, $"{whatFailed}: {failure.Message}");
            // Thrown again unchanged, so the host gets the same exception that was logged.
            throw;
        }
    }
}

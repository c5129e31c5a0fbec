/*
 * Wraps the calls of TeamApi for the rest of the game, tells listeners what happens to the
 * player's team, and turns answers into Team objects. An operation passes its API call to Try or
 * TryOrRefuse, which await it, log a failure and throw a TeamOperationException with a fixed
 * message; GetMyTeamIdAsync handles failures itself, and IsServerHealthyAsync passes straight
 * through. Joining and leaving also raise events, but only once the request has succeeded. The
 * only state is the subscribers of the static events, which Clear drops on reset.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>
/// What happens to teams, as events, and one operation for each request. Whatever goes wrong is logged once and
/// reaches the caller as a `TeamOperationException`.
/// </summary>
static class TeamService
{
    const string Tag = "TeamService";

    /// <summary>
    /// Looked up at each use, so no instance is kept here that could grow stale.
    /// </summary>
    static TeamApi Api => TeamApi.Instance;

    /// <summary>The player is in a team now.</summary>
    public static event Action? OnTeamJoined;
    /// <summary>
    /// Raised only through TriggerPlayerKicked. KickMemberAsync, which acts on another player,
    /// doesn't raise it here.
    /// </summary>
    public static event Action? OnPlayerKicked;

    /// <summary>The player is in no team any more: whatever belongs to it has to go.</summary>
    public static event Action? OnDispose;
    public static event Action<JoinAcceptMessage>? OnMemberJoined;
    public static event Action<MemberLeftMessage>? OnMemberLeft;
    public static event Action<MemberRoleUpdatedMessage>? OnMemberRoleUpdated;

    /// <summary>
    /// Only this class can invoke its own events, so code elsewhere announces through the Trigger
    /// methods. They have no guard: an exception from a listener reaches whoever triggers, and the
    /// listeners after it aren't called.
    /// </summary>
    public static void TriggerTeamJoined() => OnTeamJoined?.Invoke();

    public static void TriggerPlayerKicked() => OnPlayerKicked?.Invoke();

    public static void TriggerDispose() => OnDispose?.Invoke();

    /// <summary>
    /// A missing message is dropped here, so listeners may rely on getting one; the two methods
    /// below do the same.
    /// </summary>
    public static void TriggerMemberJoined(JoinAcceptMessage? message)
    {
        if (message != null)
            OnMemberJoined?.Invoke(message);
    }

    public static void TriggerMemberLeft(MemberLeftMessage? message)
    {
        if (message != null)
            OnMemberLeft?.Invoke(message);
    }

    public static void TriggerMemberRoleUpdated(MemberRoleUpdatedMessage? message)
    {
        if (message != null)
            OnMemberRoleUpdated?.Invoke(message);
    }

    // ---- teams ----

    public static Task<Player?> GetPlayerAsync() =>
        Try(Api.GetPlayerAsync, "Error getting my team", "Failed to retrieve team information");

    /// <summary>Empty without a team and without an answer.</summary>
    public static async Task<string> GetMyTeamIdAsync()
    {
        // Doesn't use Try, because a failure has to become an empty id instead of an exception.
        // The caller can't tell "no team" from "request failed" by the result; GetPlayerAsync
        // throws in the second case.
        try
        {
            return (await Api.GetPlayerAsync())?.team?.TeamId ?? "";
        }
        catch (Exception failure)
        {
            QuendalLog.LogError(Tag, $"Error getting my team ID: {failure.Message}");
            return "";
        }
    }

    /// <summary>
    /// A missing list counts as no teams found, unlike the join requests below, where it is a
    /// failure.
    /// </summary>
    public static Task<TeamsListResponse> GetTeamsAsync(string? searchTerm) =>
        Try(
            async () => await Api.ListTeamsAsync(searchTerm) ?? [],
            "Error getting teams",
            "Failed to retrieve teams list"
        );

    /// <summary>
    /// A missing answer comes back as null and is not a failure, so callers have to check for it.
    /// </summary>
    public static Task<TeamResponse?> GetTeamAsync(string? teamId) =>
        Try(
            () => Api.GetTeamAsync(teamId),
            $"Error getting team {teamId}",
            $"Failed to retrieve team {teamId}"
        );

    /// <summary>
    /// Mind the order when passing arguments by position: badge comes before description here but
    /// after it in UpdateTeamAsync, and capacity and requiredLevel are neighbouring ints that the
    /// compiler can't tell apart.
    /// </summary>
    public static Task<TeamResponse?> CreateTeamAsync(
        string name,
        int capacity,
        int requiredLevel,
        TeamType teamType,
        int badge,
        string description
    ) =>
        TryOrRefuse(
            () =>
                Api.CreateTeamAsync(
                    Info(name, capacity, requiredLevel, (int)teamType, description, badge)
                ),
            "Error creating team",
            "Failed to create team"
        );

    /// <summary>
    /// Takes the type as a number, where CreateTeamAsync takes the enum and casts it; 0 is OPEN and
    /// 1 is CLOSED.
    /// </summary>
    public static Task<TeamResponse?> UpdateTeamAsync(
        string name,
        int capacity,
        int requiredLevel,
        int teamType,
        string description,
        int badge
    ) =>
        TryOrRefuse(
            () =>
                Api.UpdateTeamAsync(
                    Info(name, capacity, requiredLevel, teamType, description, badge)
                ),
            "Error updating team",
            "Failed to update team"
        );

    /// <summary>
    /// Builds the one body that founding and changing share, assigning by name so that the
    /// differing parameter orders of the two callers end here.
    /// </summary>
    static TeamInfoRequest Info(
        string name,
        int capacity,
        int requiredLevel,
        int teamType,
        string description,
        int badge
    ) =>
        new()
        {
            Name = name,
            Capacity = capacity,
            RequiredLevel = requiredLevel,
            TeamType = teamType,
            Description = description,
            Badge = badge,
        };

    /// <summary>An open team has a new member then; a closed one has a request.</summary>
    public static Task<TeamResponse> JoinTeamAsync(string? teamId) =>
        Try(
            async () =>
            {
                // The type of the team decides what happens next, so a missing answer is a
                // failure. Thrown inside the operation, the FormatException is logged by Try and
                // becomes the inner exception of what the caller gets.
                var team =
                    await Api.JoinTeamAsync(teamId)
                    ?? throw new FormatException("The answer names no team.");
                // With an OPEN team the player is a member at once and listeners hear of it; with
                // a CLOSED one only a request exists, so nothing is raised. The guard keeps a
                // failing listener from turning a successful join into a failed one.
                if (team.TeamType == TeamType.OPEN)
                    Loop.Guard(TriggerTeamJoined, nameof(OnTeamJoined));
                return team;
            },
            $"Error joining team {teamId}",
            $"Failed to join team {teamId}"
        );

    public static Task LeaveTeamAsync() =>
        Try(
            async () =>
            {
                // Has to come before the event: if the request fails, the exception skips
                // OnDispose, and what belongs to the team stays, since the player is still in it.
                await Api.LeaveTeamAsync();
                Loop.Guard(TriggerDispose, nameof(OnDispose));
            },
            "Error leaving team",
            "Failed to leave team"
        );

    // ---- members ----

    public static Task PromoteMemberAsync(string? targetSocialId) =>
        Try(
            () => Api.PromoteMemberAsync(targetSocialId),
            "Error promoting member",
            "Failed to promote team member"
        );

    public static Task DemoteMemberAsync(string? targetSocialId) =>
        Try(
            () => Api.DemoteMemberAsync(targetSocialId),
            "Error demoting member",
            "Failed to demote team member"
        );

    public static Task KickMemberAsync(string? targetSocialId) =>
        Try(
            () => Api.KickMemberAsync(targetSocialId),
            "Error kicking member",
            "Failed to kick team member"
        );

    /// <summary>
    /// Converts inside the operation, so an entry that TeamMember can't take fails the whole call,
    /// with the same log line and exception as a failed request.
    /// </summary>
    public static Task<List<TeamMember>> GetJoinRequestsAsync() =>
        Try(
            async () => ToMembers(await Api.GetJoinRequestsAsync() ?? throw NoList()),
            "Error getting join requests",
            "Failed to get team join requests"
        );

    /// <summary>The teams that the player has asked.</summary>
    public static Task<List<string>> GetPlayerJoinRequestsAsync() =>
        Try<List<string>>(
            async () =>
                [
                    .. (await Api.GetPlayerJoinRequestsAsync() ?? throw NoList()).Select(request =>
                        request.TeamId ?? ""
                    ),
                ],
            "Error getting player join requests",
            "Failed to get team join requests"
        );

    /// <summary>
    /// Returns the exception instead of throwing it, so that callers can write it after "?? throw"
    /// within their expression.
    /// </summary>
    static FormatException NoList() => new("The answer has no list.");

    public static Task AcceptJoinRequestAsync(string? targetSocialId) =>
        Try(
            () => Api.AcceptJoinRequestAsync(targetSocialId),
            "Error accepting join request",
            "Failed to accept join request"
        );

    public static Task RejectJoinRequestAsync(string? targetSocialId) =>
        Try(
            () => Api.RejectJoinRequestAsync(targetSocialId),
            "Error rejecting join request",
            "Failed to reject join request"
        );

    // ---- stats ----

    public static Task IncrementStatAsync(int incrementValue, string statId) =>
        TryOrRefuse(
            () => Api.IncrementStat(incrementValue, statId),
            "Error incrementing objective",
            "Failed to increment objective"
        );

    /// <summary>
    /// Goes through TryOrRefuse, like the other stat changes and the founding and changing of a
    /// team, so a refusal arrives with its own reasons rather than the fixed message.
    /// </summary>
    public static Task UpdateTeamStatAsync(string statMetaId, StatOp op, long val) =>
        TryOrRefuse(
            () => Api.UpdateTeamStat(statMetaId, op, val),
            "Error updating team stat",
            "Failed to update team stat"
        );

    public static Task UpdatePlayerStatAsync(string statMetaId, StatOp op, long val) =>
        TryOrRefuse(
            () => Api.UpdatePlayerStat(statMetaId, op, val),
            "Error updating player stat",
            "Failed to update player stat"
        );

    /// <summary>
    /// A missing answer becomes an empty list, so the result is never null; the same holds for the
    /// players' list below.
    /// </summary>
    public static Task<TeamTopStatResponse> GetTeamTopStatAsync(string statMetaId, int limit) =>
        Try(
            async () => await Api.GetTeamTopStatAsync(statMetaId, limit) ?? [],
            $"Error getting team top stat for {statMetaId}",
            "Failed to retrieve team top stat"
        );

    public static Task<PlayerTopStatResponse> GetPlayerTopStatAsync(string statMetaId, int limit) =>
        Try(
            async () => await Api.GetPlayerTopStatAsync(statMetaId, limit) ?? [],
            $"Error getting player top stat for {statMetaId}",
            "Failed to retrieve player top stat"
        );

    /// <summary>Never fails.</summary>
    public static Task<bool> IsServerHealthyAsync() => Api.IsServerHealthyAsync();

    // ---- co-op events ----

    public static Task<TeamCoopEventResponse?> GetTeamCoopEventAsync(int coopEventId) =>
        Try(
            () => Api.GetTeamCoopEventAsync(coopEventId),
            $"Error getting Coop Event{coopEventId}",
            "Failed to get team coop_event"
        );

    public static Task IncrementTeamCoopEventAsync(int coopEventId, int score) =>
        Try(
            () => Api.IncrementTeamCoopEventAsync(coopEventId, score),
            $"Error incrementing Coop Event{coopEventId}",
            "Failed to increment team coop_event"
        );

    /// <summary>
    /// Needs three numbers: the event, the reward within it and the run. The run is the ScheduleId
    /// of the TeamCoopEventResponse, not its Id.
    /// </summary>
    public static Task SetTeamCoopEventClaimedAsync(
        int coopEventId,
        int rewardId,
        int scheduleId
    ) =>
        Try(
            () => Api.SetTeamCoopEventClaimedAsync(coopEventId, rewardId, scheduleId),
            $"Error claiming Coop Event{coopEventId} reward {rewardId}",
            "Failed to claim team Coop Eventreward"
        );

    public static Task<TeamCoopEventResponse?> CheckTeamCoopEventRewardsAsync() =>
        Try(
            Api.CheckTeamCoopEventRewardsAsync,
            "Error checking rewards Coop Event",
            "Failed to check team coop_event rewards"
        );

    // ---- wars ----

    public static Task<WarState?> GetWarStateAsync(string teamWarId) =>
        Try(
            async () => (await Api.GetWarStateAsync(teamWarId))?.State,
            "Error getting team war state",
            "Failed to get team war state"
        );

    /// <summary>
    /// Null can mean that the answer was missing or that it held no ranking; neither counts as a
    /// failure. A null teamId asks about the own team.
    /// </summary>
    public static Task<WarRanking?> GetWarRankingAsync(string teamWarId, string? teamId) =>
        Try(
            async () => (await Api.GetWarRankingAsync(teamWarId, teamId))?.Ranking,
            "Error getting team war ranking",
            "Failed to get team war ranking"
        );

    public static Task<WarRanking?> GetWarPhaseRankingAsync(
        string teamWarId,
        int phase,
        string? teamId
    ) =>
        Try(
            async () => (await Api.GetWarPhaseRankingAsync(teamWarId, phase, teamId))?.Ranking,
            "Error getting team war phase ranking",
            "Failed to get team war phase ranking"
        );

    /// <summary>
    /// The score comes before the phase, while GetWarPhaseRankingAsync takes the phase second. With
    /// small literals a mix-up still compiles: (id, 2, 500) sends a score of 2 for phase 500.
    /// </summary>
    public static Task AddWarScoreAsync(string teamWarId, long score, int phase) =>
        Try(
            () => Api.AddWarScoreAsync(teamWarId, score, phase),
            "Error adding team war score",
            "Failed to add team war score"
        );

    // ---- from answers to teams ----

    public static Team FromTeamResponse(TeamResponse response)
    {
        // Id, online count, country and team stat are set only here. UpdateFromResponse, which
        // fills in the rest, leaves these four as they are on an existing team.
        var team = new Team
        {
            id = response.TeamId,
            count = response.OnlineCount,
            country = response.Country,
            TeamStat = response.TeamStat,
        };
        UpdateFromResponse(response, team);
        return team;
    }

    /// <summary>Changes nothing when a member can't be shown.</summary>
    public static void UpdateFromResponse(TeamResponse response, Team team)
    {
        // Converted before the first assignment, because an entry may throw; later on, the team
        // would be left half updated. An answer without members counts as an empty list and
        // empties the team's.
        var members = ToMembers(response.TeamMembers ?? []);
        team.name = response.Name;
        team.capacity = response.Capacity;
        team.size = response.Size;
        team.description = response.Description;
        team.requiredLevel = response.RequiredLevel;
        team.type = response.TeamType;
        team.badgeId = response.Badge;
        // Keeps the list that the team already has, so whoever holds a reference to it sees the
        // new members. It is emptied before it is filled: with 3 old and 4 new members it ends up
        // with 4, not 7.
        team.members ??= [];
        team.members.Clear();
        team.members.AddRange(members);
    }

    /// <summary>
    /// Builds the list at once instead of leaving a lazy query behind, so a failing entry throws
    /// here and not later, when somebody reads the result.
    /// </summary>
    static List<TeamMember> ToMembers(IEnumerable<TeamMemberResponse> entries) =>
        [.. entries.Select(TeamMember.FromServerModel)];

    // ---- failures ----

    static async Task<T> Try<T>(Func<Task<T>> operation, string whatFailed, string message)
    {
        try
        {
            // The await has to stay inside the try block: handing back the bare task would let a
            // later failure pass the catch unseen.
            return await operation();
        }
        catch (Exception failure)
        {
            // Catches everything, a refusal and a cancellation included. The log and the inner
            // exception carry the details, while the caller's message is the fixed one.
            QuendalLog.LogError(Tag, $"{whatFailed}: {failure.Message}");
            throw new TeamOperationException(message, failure);
        }
    }

    /// <summary>
    /// For operations without a result: WithResult gives them a dummy one, so that logging and
    /// wrapping exist only once.
    /// </summary>
    static Task Try(Func<Task> operation, string whatFailed, string message) =>
        Try(WithResult(operation), whatFailed, message);

    /// <summary>What the service refuses reaches the caller with the service's own reasons.</summary>
    static async Task<T> TryOrRefuse<T>(Func<Task<T>> operation, string whatFailed, string message)
    {
        try
        {
            return await operation();
        }
        catch (Exception failure) when (failure is not TeamOperationException)
        {
            // The filter above lets a TeamOperationException from the operation pass untouched and
            // without a log entry here. Any other exception, such as a FormatException, is logged
            // and wrapped as in Try.
            QuendalLog.LogError(Tag, $"{whatFailed}: {failure.Message}");
            throw new TeamOperationException(message, failure);
        }
    }

    static Task TryOrRefuse(Func<Task> operation, string whatFailed, string message) =>
        TryOrRefuse(WithResult(operation), whatFailed, message);

    /// <summary>
    /// The true carries no meaning. Callers get the Task&lt;bool&gt; as a plain Task and never see
    /// it.
    /// </summary>
    static Func<Task<bool>> WithResult(Func<Task> operation) =>
        async () =>
        {
            await operation();
            return true;
        };

    /// <summary>
    /// Static events would otherwise keep their subscribers, and the objects behind them, across a
    /// reset. A new event has to be added here too.
    /// </summary>
    [OnReset]
    static void Clear()
    {
        // These three share the type Action and can be cleared in one chain; the others each have
        // a delegate type of their own.
        OnTeamJoined = OnPlayerKicked = OnDispose = null;
        OnMemberJoined = null;
        OnMemberLeft = null;
        OnMemberRoleUpdated = null;
    }
}

using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>
/// A team as it was when it was read. Joining and updating bring it up to date; after everything else the
/// caller reads it again. What is done to members always concerns the player's own team.
/// </summary>
public sealed class Team
{
    const string Tag = "Team";

    public string? id;
    public string? name;
    public int capacity = 50;
    public int size;
    public string? description;
    public int teamScore;
    public int requiredLevel;
    public TeamType type;
    public int badgeId;

    /// <summary>Those who asked to join as well; none when the team couldn't be read.</summary>
    public List<TeamMember>? members;

    /// <summary>How many are online.</summary>
    public int count;
    public string? country;
    public TeamStat? TeamStat;

    /// <summary>Without those who only asked.</summary>
    public List<TeamMember> GetTeamMembers() => [.. (members ?? []).Where(one => one.IsInTeam)];

    public bool IsMember()
    {
        string? own = Social.Instance.GetPlayer().socialId;
        return GetTeamMembers().Exists(member => member.id == own);
    }

    /// <summary>One of the current objectives.</summary>
    public Objective? GetStat(string? statMetaId) =>
        string.IsNullOrEmpty(statMetaId)
            ? null
            : TeamStat?.CurrentObjectives?.FirstOrDefault(one => one?.Id == statMetaId);

    public long GetStatValue(string? statMetaId) => GetStat(statMetaId)?.Value ?? 0;

    public Task JoinAsync() =>
        Try(async () => Refresh(await TeamService.JoinTeamAsync(id)), "Failed to join team");

    public Task LeaveAsync() => Try(TeamService.LeaveTeamAsync, "Failed to leave team");

    /// <summary>The only operation here whose refusal reaches the caller.</summary>
    public async Task UpdateTeamInfoAsync(
        string name,
        int requiredLevel,
        TeamType teamType,
        string description,
        int badgeId,
        int capacity
    ) =>
        Refresh(
            await TeamService.UpdateTeamAsync(
                name,
                capacity,
                requiredLevel,
                (int)teamType,
                description,
                badgeId
            )
        );

    /// <summary>The service has done its part: an answer that can't be shown is no failure.</summary>
    void Refresh(TeamResponse? answer)
    {
        if (answer != null)
            Loop.Guard(() => TeamService.UpdateFromResponse(answer, this), Tag);
    }

    public Task KickMemberAsync(TeamMember member) =>
        Try(() => TeamService.KickMemberAsync(member.id), "Failed to kick member");

    public async Task<List<TeamMember>> GetJoinRequestsAsync()
    {
        List<TeamMember> requests = [];
        await Try(
            async () => requests = await TeamService.GetJoinRequestsAsync(),
            "Failed to get join requests"
        );
        return requests;
    }

    public Task AcceptJoinRequestAsync(string requestingSocialId) =>
        Try(
            () => TeamService.AcceptJoinRequestAsync(requestingSocialId),
            "Failed to accept join request"
        );

    public Task RejectJoinRequestAsync(string requestingSocialId) =>
        Try(
            () => TeamService.RejectJoinRequestAsync(requestingSocialId),
            "Failed to reject join request"
        );

    public Task IncrementStatAsync(int incrementValue, string statId) =>
        Try(
            () => TeamService.IncrementStatAsync(incrementValue, statId),
            "Error incrementing objective"
        );

    public Task UpdateStatAsync(string statMetaId, StatOp op, long val) =>
        Try(() => TeamService.UpdateTeamStatAsync(statMetaId, op, val), "Error updating team stat");

    /// <summary>A refusal is only logged.</summary>
    static async Task Try(Func<Task> operation, string whatFailed)
    {
        try
        {
            await operation();
        }
        catch (TeamOperationException failure)
        {
            QuendalLog.LogError(Tag, $"{whatFailed}: {failure.Message}");
        }
    }
}

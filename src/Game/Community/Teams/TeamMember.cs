using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>Somebody in a team, who wants to join it, or who wrote in its chat.</summary>
public sealed class TeamMember
{
    const string Tag = "TeamMember";

    /// <summary>The social id.</summary>
    public string? id;
    public string? name;
    public int score;
    public int helps;
    public TeamMemberRole role;
    public int badge;
    public string? profilePicture;
    public int status;
    public long level;
    public bool isOnline;
    public long lastSeen;
    public List<MemberStat>? stats;

    internal bool IsInTeam =>
        role is TeamMemberRole.MEMBER or TeamMemberRole.COLEADER or TeamMemberRole.LEADER;

    internal bool DecidesOnRequests => role is TeamMemberRole.COLEADER or TeamMemberRole.LEADER;

    /// <summary>Throws a `FormatException` when the entry has no profile.</summary>
    public static TeamMember FromServerModel(TeamMemberResponse? serverModel)
    {
        if (serverModel?.PlayerInfo is not { } profile)
            throw new FormatException("A member came without a profile.");
        return new TeamMember
        {
            id = serverModel.SocialId,
            name = profile.PlayerName,
            score = serverModel.Score,
            helps = serverModel.Helps,
            role = serverModel.Role,
            badge = profile.Badge,
            profilePicture = profile.ProfilePicture,
            status = profile.Status,
            level = profile.Level,
            isOnline = profile.IsOnline,
            lastSeen = profile.LastSeen,
            stats = [.. serverModel.Stats ?? []],
        };
    }

    public Player GetProfile() =>
        new()
        {
            playerName = name,
            socialId = id,
            badge = badge,
            profilePicture = profilePicture,
            status = status,
            level = level,
        };

    public MemberStat? GetStat(string? statMetaId) => MemberStat.Find(stats, statMetaId);

    public long GetStatValue(string? statMetaId) => GetStat(statMetaId)?.Value ?? 0;

    /// <summary>
    /// False when the service refuses. The role here stays the old one until the team is read again.
    /// </summary>
    public Task<bool> PromoteMemberAsync() => Change(TeamService.PromoteMemberAsync(id), "promote");

    /// <summary>Like `PromoteMemberAsync`, the other way.</summary>
    public Task<bool> DemoteMemberAsync() => Change(TeamService.DemoteMemberAsync(id), "demote");

    static async Task<bool> Change(Task request, string what)
    {
        try
        {
            await request;
            return true;
        }
        catch (TeamOperationException failure)
        {
            QuendalLog.LogError(Tag, $"Failed to {what} member: {failure.Message}");
            return false;
        }
    }
}

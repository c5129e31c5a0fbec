/*
 * Holds the answers about teams, their members, stats, co-op events and wars as plain data; only
 * MemberStat.Find and the computed members of WarState add logic. TeamService hands most of these
 * on as they come and copies a TeamResponse into a Team. System.Text.Json passes over public
 * fields unless its options include them, so whoever reads these types needs that option. What an
 * answer leaves out stays null, 0 or false, and readers have to expect that.
 */
using System.Globalization;
using System.Text.Json.Serialization;

namespace Ashbrand.Game.Community;

/// <summary>
/// The order gives the numbers 0 to 3, and a member whose answer names no role counts as REQUESTED,
/// the default.
/// </summary>
public enum TeamMemberRole
{
    /// <summary>Has asked to join.</summary>
    REQUESTED,
    MEMBER,
    COLEADER,
    LEADER,
}

/// <summary>
/// The order matters beyond this type: TeamService.CreateTeamAsync casts the value to int for the
/// request, so OPEN travels as 0 and CLOSED as 1. An answer without a type reads as OPEN, which
/// makes TeamService.JoinTeamAsync announce a joined team.
/// </summary>
public enum TeamType
{
    OPEN,

    /// <summary>Its leaders decide who joins.</summary>
    CLOSED,
}

public sealed class TeamResponse
{
    public int Badge;
    public int Capacity;
    public string? Description;
    public string? Name;
    public int RequiredLevel;
    public int ServerId;
    public int Size;
    public string? TeamId;

    /// <summary>Those who asked to join as well.</summary>
    public TeamMemberResponse[]? TeamMembers;
    public TeamType TeamType;
    public int OnlineCount;
    public string? Country;
    public TeamStat? TeamStat;
}

public sealed class TeamMemberResponse
{
    public int Helps;
    public PlayerInfo? PlayerInfo;
    public TeamMemberRole Role;
    public int Score;

    [JsonPropertyName("score_2")]
    public int Score2;
    public string? SocialId;

    /// <summary>Among the own requests: the team that was asked.</summary>
    public string? TeamId;
    public int Status;
    public MemberStat[]? Stats;
}

/// <summary>What everybody may know of a player.</summary>
public sealed class PlayerInfo
{
    public string? PlayerName;
    public string? ProfilePicture;
    public int Status;
    public int Badge;
    public string? Country;
    public long Level;
    public bool IsOnline;
    public long LastSeen;
}

public sealed class MemberStat
{
    public string? Name;
    public string? StatMetaId;
    public long ScheduleId;
    public long Value;

    /// <summary>
    /// A null or empty id finds nothing, so it can't match an entry that has no id itself. Null
    /// entries are skipped, the comparison is exact, and of several entries with the same id the
    /// first one wins. Null stats also give null.
    /// </summary>
    internal static MemberStat? Find(IEnumerable<MemberStat?>? stats, string? statMetaId) =>
        string.IsNullOrEmpty(statMetaId)
            ? null
            : stats?.FirstOrDefault(stat => stat?.StatMetaId == statMetaId);
}

/// <summary>What a team works on together.</summary>
public sealed class TeamStat
{
    [JsonPropertyName("previous_stats")]
    public Objective?[]? PreviousObjectives;

    [JsonPropertyName("current_stats")]
    public Objective?[]? CurrentObjectives;
}

public sealed class Objective
{
    public string? Id;
    public string? Name;
    public string? Description;
    public long Value;
    public long Goal;
    public long EndDate;
}

/// <summary>
/// Being a list itself, it maps to a bare JSON array instead of an object with a list inside; the
/// other list answers below work the same way.
/// </summary>
public sealed class TeamsListResponse : List<TeamResponse>;

public sealed class JoinRequestsResponse : List<TeamMemberResponse>;

public sealed class PlayerJoinRequestsResponse : List<TeamMemberResponse>;

public sealed class TeamTopStatResponse : List<TeamTopStatEntry>;

public sealed class PlayerTopStatResponse : List<PlayerTopStatEntry>;

public abstract class TopStatEntry
{
    public string? Name;
    public string? StatMetaId;
    public long ScheduleId;
    public string? Dimension;
    public long Value;
}

public sealed class TeamTopStatEntry : TopStatEntry
{
    public TeamResponse? Team;
}

public sealed class PlayerTopStatEntry : TopStatEntry
{
    public Player? Player;
}

// ---- events that a team masters together ----

public sealed class TeamCoopEventResponse
{
    public int Id;
    public string? Name;
    public string? Description;
    public long TotalScore;
    public long EndDate;
    public TeamCoopEventMember[]? Members;
    public TeamCoopEventReward[]? Rewards;

    /// <summary>Which run of the event it is; a claim names it.</summary>
    public int ScheduleId;
}

public sealed class TeamCoopEventMember
{
    public string? SocialId;
    public int Score;
    public PlayerInfo? PlayerInfo;
}

public sealed class TeamCoopEventReward
{
    public int RewardId;
    public long Goal;
    public bool Claimed;
}

// ---- wars between two teams ----

public sealed class TeamWarStateResponse
{
    public WarState? State;
}

public sealed class WarState
{
    /// <summary>
    /// Kept as text, so an unreadable date doesn't fail the whole answer; EndDateUtc parses it on
    /// demand.
    /// </summary>
    public string? EndDate;

    [JsonPropertyName("phase_1_start_date")]
    public string? Phase1StartDate;
    public string? MyTeamId;
    public string? EnemyTeamId;
    public WarPhase[]? Phases;
    public string? Outcome;

    /// <summary>
    /// Parsed again at each read. A text without an offset is taken as UTC, and one with an offset
    /// is converted: 12:00 at +02:00 becomes 10:00. A missing date gives year 1, which compares as
    /// long past.
    /// </summary>
    [JsonIgnore]
    public DateTime EndDateUtc => ParseUtc(EndDate);

    [JsonIgnore]
    public DateTime StartDateUtc => ParseUtc(Phase1StartDate);

    /// <summary>
    /// A missing or empty outcome counts as still running, just like the exact word "unfinished";
    /// any other text ends the war, whatever the dates say.
    /// </summary>
    [JsonIgnore]
    public bool IsFinished => !string.IsNullOrEmpty(Outcome) && Outcome != "unfinished";

    /// <summary>The first of all days when it is no date.</summary>
    public static DateTime ParseUtc(string? text) =>
        DateTime.TryParse(
            text,
            CultureInfo.InvariantCulture,
            DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal,
            out var moment
        )
            ? moment
            : default;
}

public sealed class WarPhase
{
    public int Phase;
    public string? PhaseEndsAt;
    public WarTeamPhase? Mine;
    public WarTeamPhase? Enemy;
}

public sealed class WarTeamPhase
{
    public string? TeamId;
    public long PhaseScore;

    /// <summary>The best player of the phase.</summary>
    public string? MvpSocialId;
}

public sealed class TeamWarRankingResponse
{
    public WarRanking? Ranking;
}

public sealed class WarRanking
{
    public WarRankingEntry[]? Board;
}

public sealed class WarRankingEntry
{
    public string? SocialId;
    public long Score;
}

using System.Text.Json.Serialization;

namespace Ashbrand.Game.Community;

public enum TournamentState
{
    Pending,

    /// <summary>Open for joining and for scores.</summary>
    Running,

    /// <summary>Over; its reward can be claimed.</summary>
    Completed,
}

/// <summary>One run of a tournament. Times are Unix seconds.</summary>
public sealed record TournamentData
{
    [JsonPropertyName("id")]
    public int tournamentID;

    [JsonPropertyName("schedule_id")]
    public int scheduleID;

    [JsonPropertyName("start_date")]
    public long startDateUnix;

    [JsonPropertyName("end_date")]
    public long endDateUnix;

    /// <summary>None when no list has said it yet.</summary>
    [JsonPropertyName("state")]
    public TournamentState? tournamentState;

    [JsonIgnore]
    public TournamentRun Run => new(tournamentID, scheduleID);
}

/// <summary>Names one run: the tournament, and which of its schedules.</summary>
public readonly record struct TournamentRun(int TournamentId, int ScheduleId);

// An answer without its list is none: lists have no content to begin with.

public sealed class TournamentsResponse
{
    /// <summary>Unix seconds; none when a later answer has told the time.</summary>
    public long? serverTime;
    public List<TournamentData>? tournaments;
}

/// <summary>A run that the player has joined.</summary>
public sealed class TournamentAndScheduleId
{
    public int tournamentId;
    public int scheduleId;

    /// <summary>Another name under which the service may send the tournament; never written.</summary>
    [JsonPropertyName("id")]
    public int Id
    {
        set => tournamentId = value;
    }

    [JsonIgnore]
    public TournamentRun Run => new(tournamentId, scheduleId);
}

public sealed class MyTournamentsResponse
{
    [JsonPropertyName("tournaments")]
    public List<TournamentAndScheduleId>? myTournamentIds;
}

public sealed class MyTournamentResultsResponse
{
    [JsonPropertyName("tournaments")]
    public List<TournamentData>? myTournamentResults;
}

public sealed class TournamentBoardResponse
{
    public List<BoardPlayer>? boardPlayers;
}

public sealed class TournamentJoinResponse
{
    public List<BoardPlayer>? boardPlayers;
}

/// <summary>For one score or several. Either may be left out.</summary>
public sealed class TournamentAddScoreResponse
{
    public int? addedScore;

    /// <summary>Some services say "no" with a status that says "yes".</summary>
    public long? errorCode;
}

public sealed class TournamentFinishResponse;

public sealed class TournamentMatchItem
{
    public int GameId;
    public int ServerId;
    public int TournamentId;
    public int ScheduleId;
    public string? Metadata;
    public List<TournamentScoreUpdateWithInfo>? ScoreUpdates;
    public string? CreatedAt;
}

public sealed class TournamentScoreUpdateWithInfo
{
    public int Score;
    public string? SocialId;
    public TournamentPlayerInfo? PlayerInfo;
}

public sealed class TournamentPlayerInfo
{
    public string? PlayerName;
    public string? ProfilePicture;
    public int Status;
    public int Badge;
    public string? Country;
    public int Level;
}

using System.Text.Json.Serialization;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

// Operations and records that the tournament service knows and nobody asks for.

/// <summary>Nobody calls it.</summary>
public sealed class TournamentRefreshRequest(int tournamentId, int scheduleId)
    : TournamentRequest(tournamentId, scheduleId);

/// <summary>Nobody calls it.</summary>
public sealed class TournamentStatesRequest
{
    public List<TournamentAndScheduleId>? tournamentScheduleIds;
}

/// <summary>Nobody calls it.</summary>
public sealed class TournamentStatesResponse
{
    public List<StateInfo>? tournamentStates;
}

public sealed class StateInfo
{
    public int tournamentId;
    public int scheduleId;

    [JsonPropertyName("start_date")]
    public long startDateUnix;

    [JsonPropertyName("end_date")]
    public long endDateUnix;

    [JsonPropertyName("state")]
    public TournamentState tournamentState;
}

/// <summary>Nobody calls it.</summary>
public sealed class TournamentListMatchesResponse
{
    public List<TournamentMatchItem>? Matches;
}

/// <summary>Nobody calls it.</summary>
public sealed class TournamentResponse : LeaderboardResponse;

/// <summary>A score with everything that tells it from another. Nobody calls it.</summary>
public readonly record struct CachedScoreEntry(
    int Score,
    int TournamentId,
    int ScheduleId,
    long Date,
    bool Online
);

public sealed class TournamentInitResponse
{
    public TournamentData[]? tournaments;
    public TournamentData[]? playerTournaments;
}

/// <summary>Nobody calls it.</summary>
public sealed class TournamentManagerOps : SocialOps
{
    public IEnumerator<Wait?> GetTournamentInitialConfig(
        Action<GenericResponse<TournamentInitResponse>>? onResponse,
        Action<string>? onError
    ) => Post(Table.TournamentInit, new GeneralTournamentRequest(), 0, onResponse, null, onError);
}

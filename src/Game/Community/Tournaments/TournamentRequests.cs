using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>For operations about all tournaments; unlike other social requests it has no id of its own.</summary>
public sealed class GeneralTournamentRequest : BaseData
{
    public GeneralTournamentRequest() => FillBaseData(SocialBaseData.CurrentSession);
}

/// <summary>About one run of a tournament: the schedule tells its runs apart.</summary>
public class TournamentRequest(int tournamentId, int scheduleId) : SocialBaseData
{
    public readonly int tournamentId = tournamentId;
    public readonly int scheduleId = scheduleId;
}

sealed class TournamentJoinRequest(int tournamentId, int scheduleId, int segmentId)
    : TournamentRequest(tournamentId, scheduleId)
{
    public readonly int segmentId = segmentId;
}

sealed class TournamentAddScoreRequest(int tournamentId, int scheduleId, int score)
    : TournamentRequest(tournamentId, scheduleId)
{
    public readonly int score = score;
    public readonly bool online = true;
}

sealed class TournamentAddScoresRequest(
    int tournamentId,
    int scheduleId,
    List<PlayerScore> playerScores
) : TournamentRequest(tournamentId, scheduleId)
{
    public readonly List<PlayerScore> playerScores = playerScores;
}

sealed class TournamentAddMatchRequest(
    int tournamentId,
    int scheduleId,
    List<ScoreUpdate>? scoreUpdates
) : TournamentRequest(tournamentId, scheduleId)
{
    public readonly List<ScoreUpdate> scoreUpdates = scoreUpdates ?? [];
}

/// <summary>A score from the queue, with the Unix seconds at which it was made.</summary>
readonly record struct PlayerScore(int Score, long Date, bool Online);

/// <summary>What one player scored in a match.</summary>
public sealed record ScoreUpdate(string SocialId, int Score);

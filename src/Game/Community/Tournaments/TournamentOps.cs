using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>The requests about tournaments.</summary>
sealed class TournamentOps : GenericResponseOps
{
    const string Tag = "TOURNAMENT";
    const int MostPatience = 4;

    public IEnumerator<Wait?> GetTournaments(
        Action<GenericResponse<TournamentsResponse>> onResponse,
        Action<string>? onError
    ) => MakeRequest(Table.TournamentsAll, new GeneralTournamentRequest(), onResponse, onError);

    public IEnumerator<Wait?> GetMyTournaments(
        Action<GenericResponse<MyTournamentsResponse>> onResponse,
        Action<string>? onError
    ) => MakeRequest(Table.TournamentsMine, new GeneralTournamentRequest(), onResponse, onError);

    public IEnumerator<Wait?> GetMyTournamentResults(
        Action<GenericResponse<MyTournamentResultsResponse>> onResponse,
        Action<string>? onError
    ) => MakeRequest(Table.TournamentsResult, new GeneralTournamentRequest(), onResponse, onError);

    public IEnumerator<Wait?> GetBoard(
        TournamentRun run,
        Action<GenericResponse<TournamentBoardResponse>> onResponse,
        Action<string>? onError
    ) =>
        MakeRequest(
            Table.TournamentGetBoardEp,
            new TournamentRequest(run.TournamentId, run.ScheduleId),
            onResponse,
            onError
        );

    public IEnumerator<Wait?> JoinTournament(
        TournamentRun run,
        int segmentId,
        Action<GenericResponse<TournamentJoinResponse>> onResponse,
        Action<string>? onError
    ) =>
        MakeRequest(
            Table.TournamentJoinEp,
            new TournamentJoinRequest(run.TournamentId, run.ScheduleId, segmentId),
            onResponse,
            onError
        );

    public IEnumerator<Wait?> ClaimTournament(
        TournamentRun run,
        Action<GenericResponse<TournamentFinishResponse>> onResponse,
        Action<string>? onError
    ) =>
        MakeRequest(
            Table.TournamentClaimEp,
            new TournamentRequest(run.TournamentId, run.ScheduleId),
            onResponse,
            onError
        );

    public IEnumerator<Wait?> AddMatch(
        TournamentRun run,
        List<ScoreUpdate>? scoreUpdates,
        Action<GenericResponse<object>> onResponse,
        Action<string>? onError
    ) =>
        MakeRequest(
            Table.TournamentAddMatchEp,
            new TournamentAddMatchRequest(run.TournamentId, run.ScheduleId, scoreUpdates),
            onResponse,
            onError
        );

    public IEnumerator<Wait?> ListMatches(
        TournamentRun run,
        Action<GenericResponse<List<TournamentMatchItem>>> onResponse,
        Action<string>? onError
    ) =>
        MakeRequest(
            Table.TournamentListMatchesEp,
            new TournamentRequest(run.TournamentId, run.ScheduleId),
            onResponse,
            onError
        );

    /// <summary>The caller looks at a refusal itself: it may say that the run has ended.</summary>
    public IEnumerator<Wait?> AddScore(
        TournamentRun run,
        int score,
        Action<GenericResponse<TournamentAddScoreResponse>> onResponse,
        Action<string> onError,
        Action<HttpReply> onFailedResponse
    ) =>
        Post(
            Table.TournamentAddScoreEp,
            new TournamentAddScoreRequest(run.TournamentId, run.ScheduleId, score),
            SocialSettings.AddScoreTimeout,
            onResponse,
            onFailedResponse,
            onError
        );

    /// <summary>
    /// Each try waits twice as long for its answer: a service that is only slow is heard in the end.
    /// </summary>
    public IEnumerator<Wait?> AddScores(
        TournamentRun run,
        List<PlayerScore> scores,
        int tries,
        Action<GenericResponse<TournamentAddScoreResponse>> onResponse,
        Action<string> onError,
        Action<HttpReply> onFailedResponse
    ) =>
        Post(
            Table.TournamentAddScoresEp,
            new TournamentAddScoresRequest(run.TournamentId, run.ScheduleId, scores),
            SocialSettings.AddScoresTimeout << Math.Min(tries, MostPatience),
            onResponse,
            onFailedResponse,
            onError
        );

    public IEnumerator<Wait?> CheckServerHealth(Action<bool> onResult)
    {
        var reply = GetHealth(SocialSettings.TournamentHealthTimeout);
        while (!reply.IsDone)
            yield return null;
        bool isHealthy = reply.Outcome == HttpOutcome.Ok;
        if (isHealthy)
            QuendalLog.Log(Tag, $"Server is healthy: {reply.Text}");
        else
            QuendalLog.LogError(Tag, $"Server health check failed: {ErrorOf(reply)}");
        onResult(isHealthy);
    }

    IEnumerator<Wait?> MakeRequest<T>(
        string url,
        BaseData data,
        Action<GenericResponse<T>> onResponse,
        Action<string>? onError
    )
        where T : class, new() =>
        Post<T>(
            url,
            data,
            SocialSettings.TournamentTimeout,
            // The whole response, so that a 201 keeps its record too.
            response => HandleResponse(response, _ => onResponse(response), onError),
            request =>
                HandleErrorResponse(
                    request,
                    (code, message) => onError?.Invoke($"Error {code}: {message}")
                ),
            onError
        );
}

/*
 * Builds the requests about tournaments as coroutines, which do their work only while somebody
 * runs them. Plain questions go through MakeRequest, which hands on either the whole response or
 * an error text. Scores go through PostScores instead, which turns each outcome into a
 * ScoreAnswer, because the sender must know whether to delete, drop or keep what is queued. Within
 * sets a limit around score requests and boards, counted from the first step of the coroutine.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>What became of scores that were sent.</summary>
enum ScoreFate
{
    /// <summary>
    /// Also the fate when a good reply has no data or the error code 0. The sender then takes the
    /// scores out of their queue and, if no added figure came, counts the sum of what it sent.
    /// </summary>
    Counted,

    /// <summary>The run is over.</summary>
    Ended,

    /// <summary>Nobody said that they were taken.</summary>
    Waits,
}

/// <summary>What the service added if it said so, and why scores wait.</summary>
readonly record struct ScoreAnswer(ScoreFate Fate, int? Added = null, string Error = "");

/// <summary>The requests about tournaments.</summary>
sealed class TournamentOps : GenericResponseOps
{
    const string Tag = "TOURNAMENT";
    /// <summary>
    /// Caps the doubling in AddScores, where the configured seconds are shifted left by the number
    /// of tries: times 1, 2, 4, 8 and at most 16. With 10 seconds configured, three tries give 80
    /// and four or more give 160, while none gives 10, which LongestAnswer lifts to 60.
    /// </summary>
    const int MostPatience = 4;
    /// <summary>
    /// Both ends of the range belong to it. Ended makes the sender delete the whole queue of the
    /// run, so widening the range throws more scores away.
    /// </summary>
    const int FirstEndedCode = 4002;
    const int LastEndedCode = 4005;

    /// <summary>
    /// Seconds for an answer about scores. Who gives up earlier sends again what was counted.
    /// </summary>
    public const int LongestAnswer = 60;

    /// <summary>Seconds that are left for another try when a run is about to end.</summary>
    const int LastTry = 15;
    const int ShortestAnswer = 5;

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

    /// <summary>
    /// The limit comes on top of the request's own timeout, and whichever is shorter ends the wait.
    /// Lateness is reported through onError like any failure. A sync with 300 seconds left in the
    /// run passes 30 here; an infinite limit leaves only the timeout.
    /// </summary>
    public IEnumerator<Wait?> GetBoard(
        TournamentRun run,
        float seconds,
        Action<GenericResponse<TournamentBoardResponse>> onResponse,
        Action<string> onError
    ) =>
        Within(
            seconds,
            MakeRequest(
                Table.TournamentGetBoardEp,
                new TournamentRequest(run.TournamentId, run.ScheduleId),
                onResponse,
                onError
            ),
            () => onError("No answer came.")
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

    public IEnumerator<Wait?> AddScore(
        TournamentRun run,
        int score,
        long secondsLeft,
        Action<ScoreAnswer> onAnswer
    )
    {
        // The setting can only lengthen this wait. The repository tells the player of success
        // after that same setting, while this request goes on listening.
        int longest = Math.Max(SocialSettings.AddScoreTimeout, LongestAnswer);
        // With 40 seconds left the answer gets 25, and with 200 left it gets the longest time, not
        // 185. With 18 left only 3 would remain, less than ShortestAnswer, so the longest time is
        // used and no second try is planned.
        long early = secondsLeft - LastTry;
        return PostScores(
            Table.TournamentAddScoreEp,
            new TournamentAddScoreRequest(run.TournamentId, run.ScheduleId, score),
            // A run whose end nobody knows has no time left, either.
            early < ShortestAnswer
                ? longest
                : (int)Math.Min(early, longest),
            onAnswer
        );
    }

    /// <summary>
    /// Each try allows twice as long for its answer: a service that is only slow is heard in the end.
    /// </summary>
    public IEnumerator<Wait?> AddScores(
        TournamentRun run,
        List<OfflineScore> scores,
        int tries,
        Action<ScoreAnswer> onAnswer
    ) =>
        PostScores(
            Table.TournamentAddScoresEp,
            new TournamentAddScoresRequest(
                run.TournamentId,
                run.ScheduleId,
                [.. scores.Select(score => new PlayerScore(score.Score, score.Timestamp, false))]
            ),
            Math.Max(
                SocialSettings.AddScoresTimeout << Math.Min(tries, MostPatience),
                LongestAnswer
            ),
            onAnswer
        );

    /// <summary>
    /// Each way out ends in one kind of ScoreAnswer, and the sender relies on hearing one: it then
    /// clears the scores from those underway, and a second Counted would add to the total twice.
    /// Silence and failures without a known end code become Waits, which keeps the scores queued.
    /// </summary>
    static IEnumerator<Wait?> PostScores(
        string url,
        BaseData data,
        int seconds,
        Action<ScoreAnswer> onAnswer
    ) =>
        Within(
            seconds,
            Post<TournamentAddScoreResponse>(
                url,
                data,
                seconds,
                response => onAnswer(Read(response.data)),
                reply =>
                    onAnswer(
                        HasEnded(reply)
                            ? new(ScoreFate.Ended)
                            : new(ScoreFate.Waits, Error: $"HTTP status {reply.Status}")
                    ),
                error => onAnswer(new(ScoreFate.Waits, Error: error))
            ),
            () => onAnswer(new(ScoreFate.Waits, Error: "No answer came."))
        );

    /// <summary>An answer that says nothing is a good one. Only an error that it names isn't.</summary>
    static ScoreAnswer Read(TournamentAddScoreResponse? answer) =>
        answer?.errorCode is null or 0
            ? new(ScoreFate.Counted, answer?.addedScore)
            : new(ScoreFate.Waits, Error: $"Error {answer.errorCode}");

    /// <summary>
    /// The code may stand in the HTTP status itself or in the error that the body carries, so
    /// either is enough.
    /// </summary>
    static bool HasEnded(HttpReply reply) =>
        reply.Status is >= FirstEndedCode and <= LastEndedCode
        || SocialUtils.GetTournamentErrorResponse(reply).ErrorCode
            is >= FirstEndedCode
                and <= LastEndedCode;

    /// <summary>
    /// Gives a request up after so much time in which we could hear: what came while the game stood still is
    /// heard afterwards.
    /// </summary>
    static IEnumerator<Wait?> Within(float seconds, IEnumerator<Wait?> request, Action onLate)
    {
        // This runs at the first MoveNext, not when the coroutine is created, so time spent before
        // it is started doesn't count.
        double end = Clock.ExactRealNow + seconds;
        while (request.MoveNext())
        {
            // Looked at only after the request has made its step, so that an answer already there
            // is handled before lateness is. If that step finishes the request, the loop ends and
            // onLate isn't called.
            if (Clock.IsRealDue(end))
            {
                onLate();
                yield break;
            }
            // The request's own waits are passed on unchanged, so a long one can carry it past the
            // limit before the next look.
            yield return request.Current;
        }
    }

    public IEnumerator<Wait?> CheckServerHealth(Action<bool> onResult)
    {
        var reply = GetHealth(SocialSettings.TournamentHealthTimeout);
        while (!reply.IsDone)
            yield return null;
        // Any other outcome counts as offline, and the caller hears false, not an error.
        bool isHealthy = reply.Outcome == HttpOutcome.Ok;
        if (isHealthy)
            QuendalLog.Log(Tag, $"Server is healthy: {reply.Text}");
        else
            QuendalLog.LogError(Tag, $"Server health check failed: {ErrorOf(reply)}");
        onResult(isHealthy);
    }

    /// <summary>
    /// Failures take three ways to onError: an error inside a good response, an error reply,
    /// written as code and message, and a text from Post itself. A caller that passes null for
    /// onError hears of none of them.
    /// </summary>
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

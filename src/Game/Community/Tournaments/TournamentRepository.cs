using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>
/// Tournaments with or without a network: reads fall back to the last good answer, and a score that can't be
/// delivered waits until it can.
/// </summary>
public sealed class TournamentRepository
{
    const string Tag = "TOURNAMENT";
    const int FirstEndedCode = 4002;
    const int LastEndedCode = 4005;

    /// <summary>Scores on their way one by one; they are in their queue too, but not for a second sending.</summary>
    static readonly List<(TournamentRun Run, OfflineScore Score)> underway = [];

    /// <summary>Runs whose queue is on its way.</summary>
    static readonly HashSet<TournamentRun> delivering = [];

    readonly TournamentOps ops = new();

    static TournamentDataStore Store => TournamentDataStore.Instance;

    // ---- reads: they always answer ----

    public void GetTournaments(Action<TournamentsResponse>? onResponse) =>
        Read(
            ops.GetTournaments,
            Store.SetTournaments,
            () =>
                new TournamentsResponse
                {
                    tournaments = Store.GetTournaments()?.tournaments ?? [],
                    serverTime = new DateTimeOffset(Clock.Utc).ToUnixTimeSeconds(),
                },
            onResponse
        );

    public void GetMyTournaments(Action<MyTournamentsResponse>? onResponse) =>
        Read(
            ops.GetMyTournaments,
            Store.SetMyTournamentsResponse,
            () =>
                new() { myTournamentIds = Store.GetMyTournamentsResponse()?.myTournamentIds ?? [] },
            onResponse
        );

    public void GetMyTournamentResults(Action<MyTournamentResultsResponse>? onResponse) =>
        Read(
            ops.GetMyTournamentResults,
            Store.SetMyTournamentResults,
            () =>
                new()
                {
                    myTournamentResults = Store.GetMyTournamentResults()?.myTournamentResults ?? [],
                },
            onResponse
        );

    public void GetBoard(TournamentRun run, Action<TournamentBoardResponse>? onResponse) =>
        Read(
            (answer, error) => ops.GetBoard(run, answer, error),
            board => Store.SetTournamentBoardResponse(run, board),
            () =>
                new() { boardPlayers = Store.GetTournamentBoardResponse(run)?.boardPlayers ?? [] },
            onResponse
        );

    static void Read<T>(
        Func<Action<GenericResponse<T>>, Action<string>, IEnumerator<Wait?>> request,
        Action<T> keep,
        Func<T> remember,
        Action<T>? onResponse
    )
        where T : class, new() =>
        GenericResponseOps.Start(
            request(
                response =>
                {
                    if (response.data != null)
                        keep(response.data);
                    onResponse?.Invoke(response.data ?? remember());
                },
                _ => onResponse?.Invoke(remember())
            )
        );

    // ---- what needs the service ----

    public void JoinTournament(
        TournamentRun run,
        int segmentId,
        Action<TournamentJoinResponse?>? onResponse,
        Action<string>? onError
    ) =>
        GenericResponseOps.Start(
            ops.JoinTournament(
                run,
                segmentId,
                response =>
                {
                    Store.NoteJoined(run);
                    onResponse?.Invoke(response.data);
                },
                onError
            )
        );

    public void ClaimTournament(TournamentRun run, Action? onResponse, Action<string>? onError) =>
        GenericResponseOps.Start(ops.ClaimTournament(run, _ => onResponse?.Invoke(), onError));

    public void AddMatch(
        TournamentRun run,
        List<ScoreUpdate>? updates,
        Action? onSuccess,
        Action<string>? onError
    ) => GenericResponseOps.Start(ops.AddMatch(run, updates, _ => onSuccess?.Invoke(), onError));

    public void ListMatches(
        TournamentRun run,
        Action<List<TournamentMatchItem>>? onResponse,
        Action<string>? onError
    ) =>
        GenericResponseOps.Start(
            ops.ListMatches(run, response => onResponse?.Invoke(response.data ?? []), onError)
        );

    // ---- scores ----

    /// <summary>
    /// Fails only when the run has ended. Else the score counts: with what the service says, or later.
    /// </summary>
    public void AddScore(
        TournamentRun run,
        int score,
        Action<int>? onSuccess,
        Action<string>? onError
    )
    {
        // Kept before it is sent: the process may be killed before the answer comes.
        var kept = Store.SaveOfflineScore(run, score);
        var entry = (run, kept);
        var request = ops.AddScore(
            run,
            score,
            response =>
            {
                underway.Remove(entry);
                if (response.data != null)
                    Store.DeleteOfflineScores(run, [kept]);
                onSuccess?.Invoke(response.data?.addedScore ?? score);
            },
            _ => Postpone(),
            reply =>
            {
                if (!HasEnded(reply))
                {
                    Postpone();
                    return;
                }
                underway.Remove(entry);
                Store.DeleteOfflineScores(run);
                onError?.Invoke("Tournament has ended");
            }
        );
        underway.Add(entry);
        GenericResponseOps.Start(request);

        void Postpone()
        {
            underway.Remove(entry);
            onSuccess?.Invoke(score);
        }
    }

    /// <summary>Delivers what waits for a run, once at a time.</summary>
    public void SyncOfflineScores(TournamentRun run)
    {
        if (delivering.Contains(run))
            return;
        var scores = Store.GetOfflineScores(run);
        foreach (var (_, score) in underway.Where(entry => entry.Run == run))
            scores.Remove(score);
        if (scores.Count == 0)
            return;
        var request = ops.AddScores(
            run,
            [.. scores.Select(score => new PlayerScore(score.Score, score.Timestamp, false))],
            _ =>
            {
                delivering.Remove(run);
                Store.DeleteOfflineScores(run, scores);
            },
            error =>
            {
                delivering.Remove(run);
                QuendalLog.LogError(
                    Tag,
                    $"Failed to sync scores for Tournament {run.TournamentId}: {error}"
                );
            },
            reply =>
            {
                delivering.Remove(run);
                if (HasEnded(reply))
                    Store.DeleteOfflineScores(run);
            }
        );
        delivering.Add(run);
        GenericResponseOps.Start(request);
    }

    static bool HasEnded(HttpReply reply) =>
        reply.Status is >= FirstEndedCode and <= LastEndedCode
        || SocialUtils.GetTournamentErrorResponse(reply).ErrorCode
            is >= FirstEndedCode
                and <= LastEndedCode;

    [OnReset]
    static void Clear()
    {
        underway.Clear();
        delivering.Clear();
    }
}

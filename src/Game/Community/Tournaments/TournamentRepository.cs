using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>
/// Tournaments with or without a network: reads fall back to the last good answer, and a score that can't be
/// delivered waits until it can.
/// </summary>
sealed class TournamentRepository
{
    const string Tag = "TOURNAMENT";
    const int FirstEndedCode = 4002;
    const int LastEndedCode = 4005;

    /// <summary>Seconds after a delivery without a clear answer; each further time twice as many.</summary>
    const float FirstRetryWait = 60;

    /// <summary>So many seconds before its end a run gets what waits even if it isn't time yet.</summary>
    const float LastCall = 90;

    const int Week = 7 * 24 * 60 * 60;

    /// <summary>Scores on their way one by one; they are in their queue too, but not for a second sending.</summary>
    static readonly List<(TournamentRun Run, OfflineScore Score)> underway = [];

    /// <summary>Runs whose queue is on its way.</summary>
    static readonly HashSet<TournamentRun> delivering = [];

    /// <summary>
    /// Runs whose queue left without a clear answer: how often, and when last, in uptime. The service may have
    /// counted it all the same and can't tell a repeated score, so it gets it ever later.
    /// </summary>
    static readonly Dictionary<TournamentRun, (int Tries, float Last)> retries = [];

    static readonly AnswerOrder listOrder = new();
    static readonly AnswerOrder joinOrder = new();
    static readonly AnswerOrder resultOrder = new();

    readonly TournamentOps ops = new();

    static TournamentDataStore Store => TournamentDataStore.Instance;

    // ---- reads: they always answer ----

    /// <summary>What the service lists also says which of the scores that wait still have somewhere to go.</summary>
    public void GetTournaments(Action<TournamentsResponse>? onResponse) =>
        Read(
            ops.GetTournaments,
            listOrder,
            answer => answer.tournaments,
            answer =>
            {
                Store.SetTournaments(answer);
                SyncOfflineScores(answer);
            },
            () =>
                new TournamentsResponse
                {
                    tournaments = Store.GetTournaments()?.tournaments ?? [],
                    serverTime = TournamentDataStore.UnixSeconds,
                },
            onResponse
        );

    public void GetMyTournaments(Action<MyTournamentsResponse>? onResponse) =>
        Read(
            ops.GetMyTournaments,
            joinOrder,
            answer => answer.myTournamentIds,
            Store.SetMyTournamentsResponse,
            () =>
                new() { myTournamentIds = Store.GetMyTournamentsResponse()?.myTournamentIds ?? [] },
            onResponse
        );

    public void GetMyTournamentResults(Action<MyTournamentResultsResponse>? onResponse) =>
        Read(
            ops.GetMyTournamentResults,
            resultOrder,
            answer => answer.myTournamentResults,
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
            new AnswerOrder(),
            answer => answer.boardPlayers,
            board => Store.SetTournamentBoardResponse(run, board),
            () =>
                new() { boardPlayers = Store.GetTournamentBoardResponse(run)?.boardPlayers ?? [] },
            onResponse
        );

    /// <summary>What has no list, or was overtaken by the answer to a later question, says nothing.</summary>
    static void Read<T>(
        Func<Action<GenericResponse<T>>, Action<string>, IEnumerator<Wait?>> request,
        AnswerOrder order,
        Func<T, object?> listOf,
        Action<T> keep,
        Func<T> remember,
        Action<T>? onResponse
    )
        where T : class, new()
    {
        int question = order.Ask();
        GenericResponseOps.Start(
            request(
                response =>
                {
                    if (
                        response.data is not { } answer
                        || listOf(answer) == null
                        || !order.IsNews(question)
                    )
                    {
                        onResponse?.Invoke(remember());
                        return;
                    }
                    keep(answer);
                    onResponse?.Invoke(answer);
                },
                _ => onResponse?.Invoke(remember())
            )
        );
    }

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
                    joinOrder.Overtake();
                    onResponse?.Invoke(response.data);
                },
                onError
            )
        );

    public void ClaimTournament(TournamentRun run, Action? onResponse, Action<string>? onError) =>
        GenericResponseOps.Start(
            ops.ClaimTournament(
                run,
                _ =>
                {
                    Store.NoteClaimed(run);
                    resultOrder.Overtake();
                    onResponse?.Invoke();
                },
                onError
            )
        );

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
                if (response.data?.addedScore != null)
                {
                    Store.DeleteOfflineScores(run, [kept]);
                    // It answers in time again.
                    retries.Remove(run);
                }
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

    void SyncOfflineScores(TournamentsResponse news)
    {
        foreach (var run in Store.GetAllOfflineScoreTournaments())
            switch (news.tournaments?.Find(data => data.Run == run))
            {
                case { tournamentState: TournamentState.Running } data:
                    if (IsDue(run, data.endDateUnix - news.serverTime))
                        SyncOfflineScores(run);
                    break;
                case null when !IsForgotten(run):
                    break;
                default:
                    // Scores of runs that are over have nowhere to go.
                    Store.DeleteOfflineScores(run);
                    break;
            }
    }

    /// <summary>One list may leave out a run by mistake, not those of a whole week.</summary>
    static bool IsForgotten(TournamentRun run) =>
        Store
            .GetOfflineScores(run)
            .TrueForAll(score => TournamentDataStore.UnixSeconds - score.Timestamp > Week);

    static bool IsDue(TournamentRun run, long secondsLeft)
    {
        if (!retries.TryGetValue(run, out var retry))
            return true;
        float waited = Clock.Uptime - retry.Last;
        return waited >= FirstRetryWait * MathF.Pow(2, retry.Tries - 1)
            || waited >= FirstRetryWait && secondsLeft <= LastCall;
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
        int tries = retries.GetValueOrDefault(run).Tries;
        var request = ops.AddScores(
            run,
            [.. scores.Select(score => new PlayerScore(score.Score, score.Timestamp, false))],
            tries,
            response =>
            {
                if (response.data?.addedScore == null)
                {
                    Postpone("The answer counts nothing.");
                    return;
                }
                delivering.Remove(run);
                retries.Remove(run);
                Store.DeleteOfflineScores(run, scores);
            },
            Postpone,
            reply =>
            {
                if (!HasEnded(reply))
                {
                    Postpone($"HTTP status {reply.Status}");
                    return;
                }
                delivering.Remove(run);
                Store.DeleteOfflineScores(run);
            }
        );
        delivering.Add(run);
        GenericResponseOps.Start(request);

        void Postpone(string error)
        {
            delivering.Remove(run);
            retries[run] = (tries + 1, Clock.Uptime);
            QuendalLog.LogError(
                Tag,
                $"Failed to sync scores for Tournament {run.TournamentId}: {error}"
            );
        }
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
        retries.Clear();
    }
}

using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>
/// Tournaments with or without a network: reads fall back to the last good answer, and a score that can't be
/// delivered waits until it can.
/// </summary>
sealed partial class TournamentRepository
{
    static readonly AnswerOrder listOrder = new();
    static readonly AnswerOrder joinOrder = new();
    static readonly AnswerOrder resultOrder = new();

    readonly TournamentOps ops = new();

    static TournamentDataStore Store => TournamentDataStore.Instance;

    // ---- reads: they always answer ----

    /// <summary>
    /// What is listed also says which of the scores that wait still have somewhere to go. Without an answer the
    /// last list does: scores may be taken where lists can't be had.
    /// </summary>
    public void GetTournaments(Action<TournamentsResponse>? onResponse) =>
        Read<TournamentsResponse>(
            ops.GetTournaments,
            listOrder,
            answer => answer.tournaments,
            answer =>
            {
                KeepStates(answer.tournaments!);
                Store.SetTournaments(answer);
                EndLongWaits();
            },
            isOvertaken =>
            {
                isCutOff |= !isOvertaken;
                return new()
                {
                    tournaments = Store.GetTournaments()?.tournaments ?? [],
                    // The clock of this machine may be wrong, and a later answer told the time.
                    serverTime = isOvertaken ? null : TournamentDataStore.UnixSeconds,
                };
            },
            answer =>
            {
                SyncOfflineScores(answer);
                onResponse?.Invoke(answer);
            }
        );

    public void GetMyTournaments(Action<MyTournamentsResponse>? onResponse) =>
        Read(
            ops.GetMyTournaments,
            joinOrder,
            answer => answer.myTournamentIds,
            Store.SetMyTournamentsResponse,
            _ =>
                new() { myTournamentIds = Store.GetMyTournamentsResponse()?.myTournamentIds ?? [] },
            onResponse
        );

    public void GetMyTournamentResults(Action<MyTournamentResultsResponse>? onResponse) =>
        Read(
            ops.GetMyTournamentResults,
            resultOrder,
            answer => answer.myTournamentResults,
            answer =>
            {
                Store.SetMyTournamentResults(answer);
                DropCompleted(answer.myTournamentResults);
            },
            _ =>
                new()
                {
                    myTournamentResults = Store.GetMyTournamentResults()?.myTournamentResults ?? [],
                },
            onResponse
        );

    /// <summary>An entry without a state leaves the run as it was.</summary>
    static void KeepStates(List<TournamentData> listed)
    {
        var known = Store.GetTournaments()?.tournaments;
        foreach (var data in listed)
            data.tournamentState ??= known?.Find(old => old.Run == data.Run)?.tournamentState;
    }

    /// <summary>
    /// What has no list, or was overtaken by the answer to a later question, says nothing. What is remembered
    /// may depend on the latter.
    /// </summary>
    static void Read<T>(
        Func<Action<GenericResponse<T>>, Action<string>, IEnumerator<Wait?>> request,
        AnswerOrder order,
        Func<T, object?> listOf,
        Action<T> keep,
        Func<bool, T> remember,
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
                        AnswerFromMemory();
                        return;
                    }
                    keep(answer);
                    onResponse?.Invoke(answer);
                },
                _ => AnswerFromMemory()
            )
        );

        void AnswerFromMemory() => onResponse?.Invoke(remember(order.IsOvertaken(question)));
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
}

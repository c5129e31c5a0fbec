using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>
/// Asks for the tournaments again and again, more often when one is about to end, and brings the objects that
/// the game holds up to date.
/// </summary>
public sealed class TournamentManagerService
{
    readonly TournamentRepository repository = new();
    readonly TournamentOps ops = new();

    /// <summary>Seconds between two questions.</summary>
    readonly float checkInterval;
    readonly float endingSoonInterval;

    List<Tournament> tournaments = [];
    List<TournamentResult> results = [];
    bool isInitialized;

    /// <summary>Unix seconds, and when we heard them.</summary>
    long serverTime;
    float lastServerTimeUpdateTime;

    public event Action? OnTournamentsUpdated;

    public TournamentManagerService()
    {
        checkInterval = SocialSettings.TournamentUpdateInterval;
        endingSoonInterval = SocialSettings.TournamentEndingSoonInterval;
        TournamentResult.OnTournamentClaimed += (_, _) => HandleTournamentClaimed();
        Tournament.OnTournamentJoined += HandleTournamentJoined;
    }

    public void Init(Action? onComplete) =>
        FetchTournamentData(
            isInitialFetch: true,
            () =>
            {
                isInitialized = true;
                GenericResponseOps.Start(UpdateTournaments());
                onComplete?.Invoke();
            }
        );

    IEnumerator<Wait?> UpdateTournaments()
    {
        while (true)
        {
            FetchTournamentData(isInitialFetch: false, null);
            yield return Wait.RealSeconds(GetUpdateInterval());
        }
    }

    float GetUpdateInterval() =>
        tournaments.Exists(run => IsEndingSoon(run.EndTime - serverTime))
            ? endingSoonInterval
            : checkInterval;

    bool IsEndingSoon(long secondsLeft) => secondsLeft >= 1 && secondsLeft <= checkInterval;

    // ---- what the game asks ----

    public List<Tournament>? GetTournaments() => IsReady() ? tournaments : null;

    public Tournament? GetTournamentById(int tournamentId) =>
        IsReady() ? tournaments.Find(run => run.TournamentId == tournamentId) : null;

    /// <summary>The latest run of it.</summary>
    public TournamentResult? GetTournamentResultById(int tournamentId) =>
        IsReady()
            ? results
                .Where(result => result.TournamentId == tournamentId)
                .MaxBy(result => result.TournamentData.scheduleID)
            : null;

    bool IsReady()
    {
        if (!isInitialized)
            QuendalLog.LogError("SocialTournament", "TournamentManager is not initialized.");
        return isInitialized;
    }

    public long GetServerTime() => serverTime + (long)(Clock.Uptime - lastServerTimeUpdateTime);

    void SetServerTime(long time)
    {
        serverTime = time;
        lastServerTimeUpdateTime = Clock.Uptime;
    }

    public void IsOnline(Action<bool> onResult) =>
        GenericResponseOps.Start(ops.CheckServerHealth(onResult));

    // ---- news from the service ----

    void FetchTournamentData(bool isInitialFetch, Action? onComplete) =>
        repository.GetTournaments(answer =>
        {
            List<TournamentData> listed = [.. Present(answer.tournaments)];
            SyncOfflineScores();
            if (!HasChanged(listed))
            {
                SetServerTime(answer.serverTime);
                onComplete?.Invoke();
                return;
            }
            repository.GetMyTournaments(mine =>
                repository.GetMyTournamentResults(finished =>
                {
                    UpdateTournamentState(listed, answer.serverTime);
                    if (ProcessJoinedTournaments(mine))
                        foreach (var run in tournaments.Where(run => run.HasJoined))
                            run.GetBoard(null);
                    RebuildResults(finished);
                    if (!isInitialFetch)
                        OnTournamentsUpdated?.Invoke();
                    onComplete?.Invoke();
                })
            );
        });

    static IEnumerable<T> Present<T>(IEnumerable<T?>? list)
        where T : class => (list ?? []).OfType<T>();

    bool HasChanged(List<TournamentData> listed) =>
        tournaments.Exists(run => !listed.Exists(data => data.tournamentID == run.TournamentId))
        || listed.Exists(data => Current(data)?.TournamentData != data);

    Tournament? Current(TournamentData data) =>
        tournaments.Find(run => run.TournamentId == data.tournamentID);

    /// <summary>Objects that the game holds stay the same ones.</summary>
    void UpdateTournamentState(List<TournamentData> listed, long time)
    {
        foreach (var run in tournaments)
            if (!listed.Exists(data => data.tournamentID == run.TournamentId))
                run.TournamentData.tournamentState = TournamentState.Completed;
        tournaments = [.. listed.Select(Renew)];
        SetServerTime(time);
    }

    Tournament Renew(TournamentData data)
    {
        if (Current(data) is not { } run)
            return new Tournament(data);
        run.HasJoined &= run.Run == data.Run;
        run.TournamentData = data;
        return run;
    }

    /// <summary>An empty list says nothing: it may be all that is remembered.</summary>
    bool ProcessJoinedTournaments(MyTournamentsResponse mine)
    {
        HashSet<TournamentRun> joined =
        [
            .. Present(mine.myTournamentIds).Select(entry => entry.Run),
        ];
        if (joined.Count == 0)
            return false;
        // Nobody leaves a run: an answer that doesn't know a join is older than it.
        foreach (var run in tournaments)
            run.HasJoined |= joined.Contains(run.Run);
        return true;
    }

    void RebuildResults(MyTournamentResultsResponse finished) =>
        results = [.. Present(finished.myTournamentResults).Select(RenewResult)];

    TournamentResult RenewResult(TournamentData data)
    {
        if (results.Find(result => result.TournamentData.Run == data.Run) is not { } known)
            return new TournamentResult(data);
        known.TournamentData = data;
        return known;
    }

    /// <summary>Scores of runs that are over have nowhere to go.</summary>
    void SyncOfflineScores()
    {
        var store = TournamentDataStore.Instance;
        var known = Present(store.GetTournaments()?.tournaments).ToList();
        foreach (var run in store.GetAllOfflineScoreTournaments())
            if (known.Find(data => data.Run == run)?.tournamentState == TournamentState.Running)
                repository.SyncOfflineScores(run);
            else
                store.DeleteOfflineScores(run);
    }

    void HandleTournamentJoined() =>
        repository.GetMyTournaments(mine =>
        {
            if (ProcessJoinedTournaments(mine))
                tournaments.Find(run => run.HasJoined)?.GetBoard(null);
            OnTournamentsUpdated?.Invoke();
        });

    void HandleTournamentClaimed() =>
        repository.GetMyTournamentResults(finished =>
        {
            RebuildResults(finished);
            OnTournamentsUpdated?.Invoke();
        });
}

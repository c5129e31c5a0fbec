using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>
/// Asks for the tournaments again and again, more often when one is about to end, and brings the objects that
/// the game holds up to date.
/// </summary>
sealed class TournamentManagerService
{
    readonly TournamentRepository repository = new();
    readonly TournamentOps ops = new();

    /// <summary>Seconds between two questions.</summary>
    readonly float checkInterval;
    readonly float endingSoonInterval;

    List<Tournament> tournaments = [];

    /// <summary>They count as over, until a list names their run again.</summary>
    List<Tournament> unlisted = [];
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

    /// <summary>Short in the last seconds of a run, and no wait reaches far into them.</summary>
    float GetUpdateInterval() =>
        tournaments
            .Select(run => run.EndTime - GetServerTime())
            .Where(secondsLeft => secondsLeft >= 1)
            .Select(secondsLeft => Math.Max(secondsLeft - checkInterval, endingSoonInterval))
            .Append(checkInterval)
            .Min();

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
            if (answer.serverTime is { } time)
                SetServerTime(time);
            if (!HasChanged(Listed(answer)))
            {
                onComplete?.Invoke();
                return;
            }
            repository.GetMyTournaments(mine =>
                repository.GetMyTournamentResults(finished =>
                {
                    // A later question may have been answered meanwhile.
                    UpdateTournamentState(Listed(TournamentDataStore.Instance.GetTournaments()));
                    if (ProcessJoinedTournaments(mine))
                        foreach (var run in tournaments.Where(run => run.HasJoined))
                            run.GetBoard(null);
                    RebuildResults(finished);
                    if (!isInitialFetch)
                        TellUpdate();
                    onComplete?.Invoke();
                })
            );
        });

    /// <summary>Each run once.</summary>
    static List<TournamentData> Listed(TournamentsResponse? answer) =>
        [.. (answer?.tournaments ?? []).DistinctBy(data => data.Run)];

    /// <summary>Whoever fails to listen doesn't keep others from their answer.</summary>
    void TellUpdate() =>
        Loop.Guard(() => OnTournamentsUpdated?.Invoke(), nameof(OnTournamentsUpdated));

    bool HasChanged(List<TournamentData> listed) =>
        tournaments.Count != listed.Count
        || listed.Exists(data => Current(data.Run)?.TournamentData != data);

    Tournament? Current(TournamentRun run) => tournaments.Find(known => known.Run == run);

    /// <summary>Objects that the game holds stay the same ones.</summary>
    void UpdateTournamentState(List<TournamentData> listed)
    {
        List<Tournament> known = [.. tournaments, .. unlisted];
        tournaments = [.. listed.Select(data => Find(data, known, listed))];
        unlisted = [.. known.Except(tournaments)];
        foreach (var run in unlisted)
            run.TournamentData.tournamentState = TournamentState.Completed;
    }

    /// <summary>The object of a run that has left the list goes on with the next run of its tournament.</summary>
    Tournament Find(TournamentData data, List<Tournament> known, List<TournamentData> listed)
    {
        var run = known.Find(run => run.Run == data.Run);
        if (run == null)
        {
            run = tournaments.Find(old =>
                old.TournamentId == data.tournamentID
                && !listed.Exists(other => other.Run == old.Run)
            );
            if (run == null)
                return new Tournament(data);
            run.HasJoined = false;
        }
        run.TournamentData = data;
        return run;
    }

    /// <summary>An empty list says nothing: it may be all that is remembered.</summary>
    bool ProcessJoinedTournaments(MyTournamentsResponse mine)
    {
        HashSet<TournamentRun> joined =
        [
            .. (mine.myTournamentIds ?? []).Select(entry => entry.Run),
        ];
        if (joined.Count == 0)
            return false;
        // Nobody leaves a run: an answer that doesn't know a join is older than it.
        foreach (var run in tournaments)
            run.HasJoined |= joined.Contains(run.Run);
        return true;
    }

    void RebuildResults(MyTournamentResultsResponse finished) =>
        results = [.. (finished.myTournamentResults ?? []).Select(RenewResult)];

    TournamentResult RenewResult(TournamentData data)
    {
        if (results.Find(result => result.TournamentData.Run == data.Run) is not { } known)
            return new TournamentResult(data);
        known.TournamentData = data;
        return known;
    }

    void HandleTournamentJoined() =>
        repository.GetMyTournaments(mine =>
        {
            if (ProcessJoinedTournaments(mine))
                tournaments.Find(run => run.HasJoined)?.GetBoard(null);
            TellUpdate();
        });

    void HandleTournamentClaimed() =>
        repository.GetMyTournamentResults(finished =>
        {
            RebuildResults(finished);
            TellUpdate();
        });
}

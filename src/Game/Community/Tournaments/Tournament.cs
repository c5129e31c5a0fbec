namespace Ashbrand.Game.Community;

/// <summary>One run of a tournament to take part in. The manager keeps it up to date.</summary>
public sealed class Tournament(TournamentData data)
{
    readonly TournamentRepository repository = new();

    /// <summary>After every join, of whichever tournament.</summary>
    public static event Action? OnTournamentJoined;

    public TournamentData TournamentData { get; internal set; } = data;
    public bool HasJoined { get; internal set; }

    public int TournamentId => TournamentData.tournamentID;

    /// <summary>Unix seconds.</summary>
    public long StartTime => TournamentData.startDateUnix;
    public long EndTime => TournamentData.endDateUnix;

    internal TournamentRun Run => TournamentData.Run;

    bool TakesPart => HasJoined && IsRunning();

    public bool IsRunning() => TournamentData.tournamentState == TournamentState.Running;

    public void Join(Action<List<BoardPlayer>>? onResponse, Action<string>? onError, int segmentId)
    {
        if (!IsRunning())
        {
            onError?.Invoke("Tournament is not in a running state.");
            return;
        }
        repository.JoinTournament(
            Run,
            segmentId,
            answer =>
            {
                HasJoined = true;
                // Whoever fails to listen doesn't keep the player from his answer.
                Loop.Guard(() => OnTournamentJoined?.Invoke(), nameof(OnTournamentJoined));
                onResponse?.Invoke(answer?.boardPlayers ?? []);
            },
            onError
        );
    }

    /// <summary>Succeeds also without a network: the score is delivered later.</summary>
    public void AddScore(int score, Action? onResponse, Action<string>? onError)
    {
        if (TakesPart)
            repository.AddScore(Run, score, GetRemainingSeconds(), onResponse, onError);
        else
            onError?.Invoke("Cannot add score to this tournament.");
    }

    public void AddMatch(
        List<ScoreUpdate>? scoreUpdates,
        Action? onResponse,
        Action<string>? onError
    )
    {
        if (TakesPart)
            repository.AddMatch(Run, scoreUpdates, onResponse, onError);
        else
            onError?.Invoke("Cannot add match to this tournament.");
    }

    public void ListMatches(
        Action<List<TournamentMatchItem>>? onResponse,
        Action<string>? onError
    ) => repository.ListMatches(Run, onResponse, onError);

    public void GetBoard(Action<List<BoardPlayer>>? onResponse) =>
        repository.GetBoard(Run, board => onResponse?.Invoke(board.boardPlayers ?? []));

    /// <summary>Until the end of a running one, until the start of one to come.</summary>
    public long GetRemainingSeconds()
    {
        long moment = TournamentData.tournamentState switch
        {
            TournamentState.Running => EndTime,
            TournamentState.Pending => StartTime,
            _ => 0,
        };
        return Math.Max(0, moment - TournamentManager.GetServerTime());
    }

    [OnReset]
    static void Clear() => OnTournamentJoined = null;
}

/*
 * Wraps the data of one run and hands claims and board requests to its repository. A claim goes
 * out only for a completed run; its success reaches the caller first, then the static event.
 */
namespace Ashbrand.Game.Community;

/// <summary>A run that the player has finished and whose reward can be claimed.</summary>
public sealed class TournamentResult(TournamentData data)
{
    readonly TournamentRepository repository = new();

    /// <summary>After every claim, with the tournament and its schedule.</summary>
    public static event Action<int, int>? OnTournamentClaimed;

    public TournamentData TournamentData { get; internal set; } = data;

    public int TournamentId => TournamentData.tournamentID;

    public void Claim(Action? onResponse, Action<string>? onError)
    {
        // Any other state reports the error within this call, and nothing is sent.
        if (TournamentData.tournamentState != TournamentState.Completed)
        {
            onError?.Invoke("Tournament is not completed.");
            return;
        }
        // Taken before the request, because TournamentData can be replaced while the answer is on
        // its way.
        var run = TournamentData.Run;
        repository.ClaimTournament(
            run,
            () =>
            {
                if (onResponse != null)
                    Loop.Guard(onResponse, "Claim of a tournament");
                OnTournamentClaimed?.Invoke(run.TournamentId, run.ScheduleId);
            },
            onError
        );
    }

    /// <summary>
    /// A board without a player list arrives as an empty list, not as null.
    /// </summary>
    public void GetBoard(Action<List<BoardPlayer>>? onResponse) =>
        repository.GetBoard(
            TournamentData.Run,
            board => onResponse?.Invoke(board.boardPlayers ?? [])
        );

    [OnReset]
    static void Clear() => OnTournamentClaimed = null;
}

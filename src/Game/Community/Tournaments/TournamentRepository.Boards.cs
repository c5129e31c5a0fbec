namespace Ashbrand.Game.Community;

/// <summary>
/// Boards. The one that is remembered shows the player's scores even before the service has them.
/// </summary>
sealed partial class TournamentRepository
{
    /// <summary>The uptime at which the service was asked for the board that is remembered.</summary>
    static readonly Dictionary<TournamentRun, float> boardTimes = [];

    public void GetBoard(TournamentRun run, Action<TournamentBoardResponse>? onResponse) =>
        ReadBoard(run, () => Remembered(run), onResponse);

    /// <summary>Reads the board after a score. One that was remembered before gets it here.</summary>
    void ShowOnBoard(TournamentRun run, int score, float sent, Action? onShown) =>
        ReadBoard(run, () => ShowOnRemembered(run, score, sent), _ => onShown?.Invoke());

    static TournamentBoardResponse ShowOnRemembered(TournamentRun run, int score, float sent)
    {
        var board = Remembered(run);
        if (board.boardPlayers!.Count == 0 || boardTimes.GetValueOrDefault(run, -1) > sent)
            return board;
        board = Raise(board, score);
        Store.SetTournamentBoardResponse(run, board);
        return board;
    }

    void ReadBoard(
        TournamentRun run,
        Func<TournamentBoardResponse> remember,
        Action<TournamentBoardResponse>? onResponse
    )
    {
        float asked = Clock.Uptime;
        Read(
            (answer, error) => ops.GetBoard(run, answer, error),
            new AnswerOrder(),
            answer => answer.boardPlayers,
            Keep,
            _ => remember(),
            onResponse
        );

        void Keep(TournamentBoardResponse board)
        {
            // A later one may have come before.
            if (asked < boardTimes.GetValueOrDefault(run))
                return;
            boardTimes[run] = asked;
            Compare(run, board, asked);
            long waiting = Waiting(run).Sum(score => (long)score.Score);
            Store.SetTournamentBoardResponse(run, Raise(board, waiting));
        }
    }

    static TournamentBoardResponse Remembered(TournamentRun run) =>
        new() { boardPlayers = Store.GetTournamentBoardResponse(run)?.boardPlayers ?? [] };

    /// <summary>A copy on which the player himself has so much more.</summary>
    static TournamentBoardResponse Raise(TournamentBoardResponse board, long score)
    {
        string? own = Social.Instance.GetPlayer().socialId;
        var rows = board.boardPlayers!.ConvertAll(row => row.Clone());
        foreach (var row in rows.Where(row => row.socialId == own))
            row.score = (int)Math.Clamp(row.score + score, int.MinValue, int.MaxValue);
        return new() { boardPlayers = rows };
    }
}

namespace Ashbrand.Game.Community;

/// <summary>
/// Boards. The one that is remembered shows the player's scores even before the service has them.
/// </summary>
sealed partial class TournamentRepository
{
    /// <summary>The uptime at which the service was asked for the board that is remembered.</summary>
    static readonly Dictionary<TournamentRun, float> boardTimes = [];

    public void GetBoard(
        TournamentRun run,
        Action<TournamentBoardResponse>? onResponse,
        float seconds = float.PositiveInfinity
    )
    {
        float asked = Clock.Uptime;
        Read(
            (answer, error) => ops.GetBoard(run, seconds, answer, error),
            new AnswerOrder(),
            answer => answer.boardPlayers,
            Keep,
            _ => Remembered(run),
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

    /// <summary>For a board that was remembered before the score was sent.</summary>
    static void ShowOnBoard(TournamentRun run, int score, float sent)
    {
        var board = Remembered(run);
        if (board.boardPlayers!.Count > 0 && boardTimes.GetValueOrDefault(run, -1) <= sent)
            Store.SetTournamentBoardResponse(run, Raise(board, score));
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

namespace Ashbrand.Game.Community;

/// <summary>
/// What the service surely has of the player's scores. A board with more than that shows which of those that
/// nobody answered were counted all the same.
/// </summary>
sealed partial class TournamentRepository
{
    static readonly Dictionary<TournamentRun, int> totals = [];

    /// <summary>The uptime at which scores of a run left last.</summary>
    static readonly Dictionary<TournamentRun, float> sendingTimes = [];

    static int? TotalOf(TournamentRun run) =>
        totals.TryGetValue(run, out int total) ? total : Store.GetTotal(run);

    static bool HaveLeftSince(TournamentRun run, float uptime) =>
        sendingTimes.GetValueOrDefault(run, -1) >= uptime;

    /// <summary>The service has said that it counted so much.</summary>
    static int? AddToTotal(TournamentRun run, long added)
    {
        if (TotalOf(run) is not { } total)
            return null;
        return totals[run] = (int)Math.Clamp(total + added, int.MinValue, int.MaxValue);
    }

    /// <summary>
    /// Takes those that wait and were counted off the list. A board that doesn't add up decides nothing, nor
    /// does one that was asked for while scores were on their way.
    /// </summary>
    static void Compare(TournamentRun run, TournamentBoardResponse board, float asked)
    {
        string? own = Social.Instance.GetPlayer().socialId;
        if (
            board.boardPlayers!.Find(row => row.socialId == own) is not { } row
            || underway.Exists(entry => entry.Run == run)
            || HaveLeftSince(run, asked)
        )
            return;
        long more = (long)row.score - (TotalOf(run) ?? row.score);
        var waiting = Waiting(run);
        List<OfflineScore> counted = [];
        foreach (var score in waiting.Where(score => score.Score <= more))
        {
            counted.Add(score);
            more -= score.Score;
        }
        // Boards may lag behind: what was counted once stays counted.
        if (more != 0 && (more < 0 || waiting.Count > 0))
            return;
        totals[run] = row.score;
        if (counted.Count == 0)
            return;
        Store.DeleteOfflineScores(run, counted, row.score);
        retries.Remove(run);
    }
}

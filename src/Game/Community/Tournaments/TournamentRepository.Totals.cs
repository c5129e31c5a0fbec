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
    /// Takes those that wait and were counted off the list, if the board has just so much more. One that was asked
    /// for while scores were on their way decides nothing.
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
        // Boards may lag behind: what was counted once stays counted.
        if (more < 0)
            return;
        totals[run] = row.score;
        var counted = Matching(Waiting(run), more);
        if (counted.Count == 0)
            return;
        Store.DeleteOfflineScores(run, counted, row.score);
        retries.Remove(run);
    }

    /// <summary>One of them or some in a row, as they were sent.</summary>
    static List<OfflineScore> Matching(List<OfflineScore> scores, long sum)
    {
        for (int first = 0; first < scores.Count; first++)
        {
            long left = sum;
            for (int last = first; last < scores.Count; last++)
            {
                left -= scores[last].Score;
                if (left == 0)
                    return scores[first..(last + 1)];
            }
        }
        return [];
    }
}

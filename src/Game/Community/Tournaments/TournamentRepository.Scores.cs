using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>
/// Scores on their way. The service can't tell a repeated one from a new one, so none is sent again while its
/// answer may still come.
/// </summary>
sealed partial class TournamentRepository
{
    const string Tag = "TOURNAMENT";

    /// <summary>
    /// Seconds from a sending without a good answer to the next; each further time twice as many.
    /// </summary>
    const float FirstRetryWait = TournamentOps.LongestAnswer;

    /// <summary>Sent and not answered yet. They are in their queue, too.</summary>
    static readonly List<(TournamentRun Run, OfflineScore Score)> underway = [];

    /// <summary>
    /// Runs whose scores left without a good answer: how often, and when last, in uptime. The service may have
    /// counted them all the same, so it gets them ever later.
    /// </summary>
    static readonly Dictionary<TournamentRun, (int Tries, float Last)> retries = [];

    /// <summary>The last list didn't come.</summary>
    static bool isCutOff;

    /// <summary>
    /// Fails only when the run has ended. Else the score counts: with what the service says, or later. Who asks
    /// hears so after a few seconds, while we go on listening: to the score's answer and to the board's.
    /// </summary>
    public void AddScore(
        TournamentRun run,
        int score,
        long secondsLeft,
        Action? onSuccess,
        Action<string>? onError
    )
    {
        // Kept before it is sent: the process may be killed before the answer comes.
        var kept = Store.SaveOfflineScore(run, score, TotalOf(run));
        float sent = Clock.Uptime;
        bool isTold = false;
        Send(
            run,
            [kept],
            onAnswer => ops.AddScore(run, score, secondsLeft, onAnswer),
            answer =>
            {
                // Silence counts as a try. Who said no is asked again with the next list.
                if (answer.Fate == ScoreFate.Waits && Clock.Uptime - sent >= FirstRetryWait)
                    retries.TryAdd(run, (1, sent));
                if (answer.Fate == ScoreFate.Ended)
                    Tell(() => onError?.Invoke("Tournament has ended"));
                else
                    GetBoard(run, _ => TellSuccess(answer.Added ?? score));
            }
        );
        if (SocialSettings.AddScoreTimeout > 0)
            GenericResponseOps.Start(TellInTime());

        IEnumerator<Wait?> TellInTime()
        {
            yield return Wait.RealSeconds(SocialSettings.AddScoreTimeout);
            TellSuccess(score);
        }

        void TellSuccess(int added) =>
            Tell(() =>
            {
                ShowOnBoard(run, added, sent);
                onSuccess?.Invoke();
            });

        // Whatever comes first.
        void Tell(Action outcome)
        {
            if (isTold)
                return;
            isTold = true;
            outcome();
        }
    }

    /// <summary>
    /// Delivers what waits for a run, without those that its board shows already. We listen for the board for a
    /// tenth of the time that is left: a silent one must not keep them back until the end.
    /// </summary>
    public void SyncOfflineScores(TournamentRun run, long? secondsLeft = null)
    {
        var scores = Waiting(run);
        if (scores.Count > 0)
            GetBoard(
                run,
                _ =>
                {
                    // Boards may be slow: another one may have sent them meanwhile.
                    if (IsDue(run, secondsLeft))
                        SendWaiting(run, scores);
                },
                secondsLeft / 10f ?? float.PositiveInfinity
            );
    }

    /// <summary>Of these. What came later was on no board that we asked for.</summary>
    void SendWaiting(TournamentRun run, List<OfflineScore> known)
    {
        var scores = Waiting(run).FindAll(known.Contains);
        if (scores.Count == 0)
            return;
        int tries = retries.GetValueOrDefault(run).Tries;
        float sent = Clock.Uptime;
        Send(
            run,
            scores,
            onAnswer => ops.AddScores(run, scores, tries, onAnswer),
            answer =>
            {
                GetBoard(run, null);
                if (answer.Fate != ScoreFate.Waits)
                    return;
                retries[run] = (tries + 1, sent);
                QuendalLog.LogError(
                    Tag,
                    $"Failed to sync scores for Tournament {run.TournamentId}: {answer.Error}"
                );
            }
        );
    }

    static void Send(
        TournamentRun run,
        List<OfflineScore> scores,
        Func<Action<ScoreAnswer>, IEnumerator<Wait?>> request,
        Action<ScoreAnswer> onAnswer
    )
    {
        var sending = request(answer =>
        {
            foreach (var score in scores)
                underway.Remove((run, score));
            if (answer.Fate == ScoreFate.Counted)
            {
                long added = answer.Added ?? scores.Sum(score => (long)score.Score);
                Store.DeleteOfflineScores(run, scores, AddToTotal(run, added));
                // It answers in time again.
                retries.Remove(run);
            }
            else if (answer.Fate == ScoreFate.Ended)
                Store.DeleteOfflineScores(run);
            onAnswer(answer);
        });
        underway.AddRange(scores.Select(score => (run, score)));
        sendingTimes[run] = Clock.Uptime;
        GenericResponseOps.Start(sending);
    }

    /// <summary>Without those on their way.</summary>
    static List<OfflineScore> Waiting(TournamentRun run)
    {
        var scores = Store.GetOfflineScores(run);
        foreach (var (_, score) in underway.Where(entry => entry.Run == run))
            scores.Remove(score);
        return scores;
    }

    // ---- what the lists say ----

    void SyncOfflineScores(TournamentsResponse news)
    {
        DropCompleted(news.tournaments);
        foreach (var run in Store.GetAllOfflineScoreTournaments())
            if (
                news.tournaments?.Find(data => data.Run == run)
                    is { tournamentState: TournamentState.Running } data
                && data.endDateUnix - news.serverTime is var secondsLeft
                && IsDue(run, secondsLeft)
            )
                SyncOfflineScores(run, secondsLeft);
    }

    /// <summary>
    /// Scores of runs that are over have nowhere to go. What a list leaves out decides nothing.
    /// </summary>
    static void DropCompleted(List<TournamentData>? listed)
    {
        foreach (var run in Store.GetAllOfflineScoreTournaments())
            if (
                listed?.Find(data => data.Run == run) is
                { tournamentState: TournamentState.Completed }
            )
                Store.DeleteOfflineScores(run);
    }

    /// <summary>When the service is back, nothing waits as long again as it was away.</summary>
    static void EndLongWaits()
    {
        if (isCutOff)
            foreach (var run in retries.Keys.ToArray())
                retries[run] = (1, retries[run].Last);
        isCutOff = false;
    }

    /// <summary>Nothing waits for longer than its run still lasts: then it is sent ever sooner.</summary>
    static bool IsDue(TournamentRun run, long? secondsLeft)
    {
        if (!retries.TryGetValue(run, out var retry))
            return true;
        float waited = Clock.Uptime - retry.Last;
        return waited >= FirstRetryWait * MathF.Pow(2, retry.Tries - 1) || waited >= secondsLeft;
    }

    [OnReset]
    static void Clear()
    {
        underway.Clear();
        retries.Clear();
        isCutOff = false;
        boardTimes.Clear();
        totals.Clear();
        sendingTimes.Clear();
    }
}

using System.Collections.Concurrent;
using System.Text.Json.Nodes;
using Ashbrand.Game.Community;

namespace Ashbrand.Community.Tests;

/// <summary>
/// Knows every sending of a score and when the service said that it counted, by the clock of the process that
/// sent it. Processes may be killed.
/// </summary>
sealed class Sendings
{
    public sealed record Sending(int Process, int Tournament, int Score, double Sent)
    {
        public double Answered { get; set; } = double.MaxValue;
    }

    /// <summary>Seconds. An answer that comes just before its time is over may be taken or not.</summary>
    const int Slack = 5;

    readonly List<Sending> all = [];
    readonly ConcurrentQueue<Sending> arriving = [];

    /// <summary>When each process ended.</summary>
    readonly List<double> ends = [];

    /// <summary>Seconds.</summary>
    static double Now => new DateTimeOffset(Clock.Utc).ToUnixTimeMilliseconds() / 1000.0;

    /// <summary>Scores that the game still has to deliver.</summary>
    public static List<(int Tournament, int Score)> Waiting()
    {
        var store = TournamentDataStore.Instance;
        return
        [
            .. store
                .GetAllOfflineScoreTournaments()
                .SelectMany(run =>
                    store.GetOfflineScores(run).Select(score => (run.TournamentId, score.Score))
                ),
        ];
    }

    /// <summary>Takes down what is asked, and later when it is answered.</summary>
    public Backend.Fault Note(string asked, Backend.Fault fault)
    {
        var request = JsonNode.Parse(asked)!;
        var scores = request["player_scores"]?.AsArray() ?? [request.DeepClone()];
        Sending[] sent =
        [
            .. scores.Select(score => new Sending(
                ends.Count,
                (int)request["tournament_id"]!,
                (int)score!["score"]!,
                (long)request["request_id"]! / 1000.0
            )),
        ];
        all.AddRange(sent);
        return fault with
        {
            Then = status =>
            {
                if (status != 200 || fault is not { Body: null, Twice: false })
                    return;
                foreach (var sending in sent.Where(one => one.Process == ends.Count))
                {
                    sending.Answered = Now;
                    arriving.Enqueue(sending);
                }
            },
        };
    }

    /// <summary>
    /// On a busy machine the last steps of an answer may take longer than a minute of the game, which waits
    /// here.
    /// </summary>
    public void LetAnswersArrive()
    {
        while (arriving.TryDequeue(out var sending))
            for (int i = 0; i < 500 && Waiting().Contains((sending.Tournament, sending.Score)); i++)
            {
                Loop.Frame(.001f);
                Thread.Sleep(1);
            }
    }

    public void EndProcess()
    {
        // What it sent arrives while its clock still runs.
        Thread.Sleep(50);
        ends.Add(Now);
    }

    /// <summary>
    /// Scores that were sent again although their answer came within a minute, and before the process was
    /// killed.
    /// </summary>
    public List<(Sending First, Sending Next)> Repeated() =>
        [
            .. from pair in all.Index()
            let first = pair.Item
            where first.Answered >= first.Sent
            where first.Answered < Math.Min(first.Sent + 60, ends[first.Process]) - Slack
            from next in all.Skip(pair.Index + 1)
            where (next.Tournament, next.Score) == (first.Tournament, first.Score)
            select (first, next),
        ];
}

/*
 * Answers the tournament calls from the list of runs. A run's state is not stored but worked out
 * from Now by StateOf, so moving the clock opens and ends runs. Joining puts the person into
 * Scores with 0, and that entry is what later allows scoring and a result. Handlers that change a
 * run's scores or matches go through OpenRunOf, while boards, claims and match lists use RunOf and
 * work in any state.
 */
using System.Text.Json.Nodes;

namespace Ashbrand.Community.Tests;

/// <summary>Tournaments follow the server's clock.</summary>
sealed partial class Backend
{
    /// <summary>Means that the run is over, like its three neighbours.</summary>
    const int Ended = 4003;

    public sealed class TournamentRun
    {
        public int Id;
        /// <summary>
        /// Only Id and ScheduleId together identify a run; RunOf compares both.
        /// </summary>
        public int ScheduleId = 1;
        public long Start;
        public long End;
        /// <summary>
        /// Also the list of those who joined: a person without a key here is not taking part.
        /// </summary>
        public Dictionary<Person, int> Scores = [];
        public HashSet<Person> Claimed = [];

        /// <summary>Every score that was counted, to find doubled and lost ones.</summary>
        public List<int> Counted = [];
        public List<object> Matches = [];
    }

    public List<TournamentRun> Runs { get; } = [];

    /// <summary>
    /// The start belongs to the run and the end does not. With 100 and 200, time 99 gives 0, 100
    /// and 199 give 1, and 200 gives 2.
    /// </summary>
    int StateOf(TournamentRun run) =>
        Now < run.Start ? 0
        : Now < run.End ? 1
        : 2;

    TournamentRun RunOf(JsonObject asked) =>
        Runs.Find(run =>
            run.Id == (int)asked["tournament_id"]! && run.ScheduleId == (int)asked["schedule_id"]!
        ) ?? throw new Refusal(404, 3, "There is no such tournament");

    TournamentRun OpenRunOf(JsonObject asked)
    {
        var run = RunOf(asked);
        // A run that has yet to start gets the same refusal as one that is over.
        return StateOf(run) == 1 ? run : throw new Refusal(400, Ended, "Tournament has ended");
    }

    object Describe(TournamentRun run) =>
        new
        {
            id = run.Id,
            schedule_id = run.ScheduleId,
            start_date = run.Start,
            end_date = run.End,
            state = StateOf(run),
        };

    static object BoardOf(TournamentRun run) =>
        new { board_players = Rows(run.Scores.OrderByDescending(row => row.Value)) };

    static object Count(TournamentRun run, Person me, IEnumerable<int> scores)
    {
        // Tested before anything is counted, so a stranger leaves no trace in Counted.
        if (!run.Scores.ContainsKey(me))
            throw new Refusal(403, 13, "Join first");
        int added = 0;
        foreach (int score in scores)
        {
            // Each score is kept singly while the board gets the sum: 5 and 7 are two entries
            // here, 12 more on the board and 12 in the answer.
            run.Counted.Add(score);
            added += score;
        }
        run.Scores[me] += added;
        return new { added_score = added };
    }

    void AddTournamentCalls()
    {
        calls["/tournament/all"] = (_, _) =>
            new { server_time = Now, tournaments = Runs.Select(Describe) };
        calls["/tournament/mine"] = (me, _) =>
            new
            {
                tournaments = Runs.Where(run => run.Scores.ContainsKey(me))
                    .Select(run => new { tournament_id = run.Id, schedule_id = run.ScheduleId }),
            };
        // Lists runs that are over, that the player joined and has not claimed. A claim takes the
        // run off this list.
        calls["/tournament/result"] = (me, _) =>
            new
            {
                tournaments = Runs.Where(run =>
                        StateOf(run) == 2 && run.Scores.ContainsKey(me) && !run.Claimed.Contains(me)
                    )
                    .Select(Describe),
            };
        calls["/tournament/get_board"] = (_, asked) => BoardOf(RunOf(asked));
        calls["/tournament/join"] = (me, asked) =>
        {
            var run = OpenRunOf(asked);
            // Joining twice keeps the score already there, where an assignment would set it back
            // to 0.
            run.Scores.TryAdd(me, 0);
            return BoardOf(run);
        };
        // Wraps the one score in a list, so both ways of scoring share the checks and the record
        // in Count.
        calls["/tournament/score"] = (me, asked) =>
            Count(OpenRunOf(asked), me, [(int)asked["score"]!]);
        calls["/tournament/scores"] = (me, asked) =>
            Count(
                OpenRunOf(asked),
                me,
                asked["player_scores"]!.AsArray().Select(score => (int)score!["score"]!)
            );
        // Add returns false for somebody already in the set, so the test and the record are one
        // step.
        calls["/tournament/result/claim"] = (me, asked) =>
            RunOf(asked).Claimed.Add(me) ? new { } : throw new Refusal(409, 21, "Already claimed");
        calls["/tournament/add_match"] = (_, asked) =>
        {
            var run = OpenRunOf(asked);
            // ToArray reads the updates right away, so a bad entry fails this call before the
            // match is stored, and not a later listing.
            run.Matches.Add(
                new
                {
                    game_id = 1,
                    server_id = 1,
                    tournament_id = run.Id,
                    schedule_id = run.ScheduleId,
                    metadata = "",
                    score_updates = asked["score_updates"]!
                        .AsArray()
                        .Select(update => new
                        {
                            score = (int)update!["score"]!,
                            social_id = (string?)update["social_id"],
                            player_info = Info(Known(update.AsObject(), "social_id")),
                        })
                        .ToArray(),
                    created_at = "2024-01-01T00:00:00Z",
                }
            );
            return new { };
        };
        calls["/tournament/list_matches"] = (_, asked) => RunOf(asked).Matches;
    }
}

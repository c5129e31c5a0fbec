/*
 * Plays 3600 simulated seconds of joining, scoring and chatting against a backend whose Mood
 * spoils answers at random, and restarts the game now and then. One step of the loop may act, runs
 * about a second of frames, releases delayed answers that are due, lets the network finish and
 * perhaps ends the process. The callbacks fill a list of scores reported as counted, and Sendings
 * notes what went out. At the end a reported score must be on the service's board or still
 * waiting, and then the waiting ones must arrive under a healthy service.
 */
using System.Collections.Concurrent;
using Ashbrand.Game.Community;
using static Ashbrand.Community.Tests.Sendings;
using static Ashbrand.Community.Tests.SocialGame;

namespace Ashbrand.Community.Tests;

/// <summary>
/// An hour of play, in seconds, with services that answer as they like. The process is killed now and then.
/// </summary>
public class HourTests
{
    const int Hour = 3600;

    /// <summary>One or several.</summary>
    const string Scores = "/tournament/score";

    /// <summary>Seconds after which whoever sends a score is told that it waits.</summary>
    const int Limit = 5;

    /// <summary>
    /// Answers that count as a failure for a score as well: wrong types, broken JSON, a web page
    /// and an error code.
    /// </summary>
    static readonly string[] nonsense =
    [
        "[]",
        "7",
        "\"well\"",
        "<html></html>",
        """{"tournaments":""",
        """{"tournaments":7,"board_players":{},"added_score":"x"}""",
        """{"error_code":5,"msg":"busy"}""",
    ];

    /// <summary>To a score they mean that it was taken; to any other question they are nonsense, too.</summary>
    static readonly string[] empty =
    [
        "",
        "null",
        "{}",
        """{"tournaments":null,"board_players":[null],"added_score":null}""",
        """{"server_time":1,"tournaments":[]}""",
        """{"server_time":1,"tournaments":[{"id":7,"schedule_id":2},{"id":8,"schedule_id":1}]}""",
    ];

    [Theory]
    [InlineData(1)]
    public void EveryCountedScoreArrivesAndNoneTwiceOnceItsAnswerCame(int seed)
    {
        using var game = Started();
        var backend = game.Backend;
        backend.Act(world =>
        {
            // Both runs began a second ago and last 100 hours, so neither ends within the hour and
            // no score is lost merely because its tournament is over.
            foreach (var run in world.Runs.Take(2))
                (run.Start, run.End) = (world.Now - 1, world.Now + 100 * Hour);
        });
        var random = new Random(seed);
        // A generator of its own for the answers keeps the number of questions from shifting what
        // the player does next, as both start from the same seed.
        var whims = new Random(seed);
        var late = new ConcurrentDictionary<TaskCompletionSource, float>();
        var sendings = new Sendings();
        int time = 0;
        backend.Mood = (path, asked) =>
        {
            // Random must not be used by two threads at once, so questions that come together draw
            // one after the other.
            lock (whims)
                return path.StartsWith(Scores) ? sendings.Note(asked, Whim(path)) : Whim(path);
        };

        var counted = new List<(int Id, int Score)>();
        TeamChatManager? chat = null;
        Preferences.Flush();
        Begin();
        for (; time < Hour; time++)
        {
            // Every quarter of a minute something happens, and every quarter of an hour the process is killed.
            if (random.Next(15) == 0)
                Act(time);
            Frames((int)(1 / Loop.LongestFrame), Loop.LongestFrame);
            // An answer is released in the first step that reaches its due time: one delayed by
            // 7.5 seconds at second 10 goes out at second 18. Removing it first makes sure that
            // its source is completed once, as a second SetResult would throw.
            foreach (var (answer, due) in late)
                if (due <= time && late.TryRemove(answer, out _))
                    answer.SetResult();
            // The network needs its own time; that of the game stands still meanwhile.
            do Thread.Sleep(1);
            while (backend.Busy > 0);
            sendings.LetAnswersArrive();
            if (random.Next(900) != 0)
                continue;
            sendings.EndProcess();
            Begin();
        }
        sendings.EndProcess();
        // From here on questions are answered properly, and the answers still held back are let go
        // so that none stays open.
        backend.Mood = null;
        foreach (var answer in late.Keys)
            answer.SetResult();
        // With too few reported scores the checks below would pass without proving anything.
        Assert.True(counted.Count > 50);
        Assert.Equal([], Lost());
        Assert.Equal([], sendings.Repeated());

        // What waited arrives as soon as all is well.
        Begin();
        WaitFor(() => TournamentManager.GetTournaments() != null);
        for (int i = 0; i < 200 && Waiting().Count > 0; i++)
        {
            // An answer without content may have passed for a join that never was.
            foreach (var tournament in TournamentManager.GetTournaments()!)
                if (!tournament.HasJoined)
                    tournament.Join(null, null, 0);
            PlayOn(30);
            Thread.Sleep(20);
        }
        Assert.Empty(Waiting());
        Assert.Equal([], Lost());

        // Draws one of 20 cases. Numbers 0 to 2 delay tournament answers by 5 to just under 50
        // seconds, on both sides of Limit; for other paths they fall through to a normal answer,
        // as 14 to 19 do. For scores, 12 and 13 use Words, which changes what is said about a
        // score that was taken, while Body stands in for the service's own answer.
        Backend.Fault Whim(string path) =>
            whims.Next(20) switch
            {
                < 3 when path.StartsWith("/tournament") => new()
                {
                    Until = Later(Limit * (1 + 9 * whims.NextSingle())),
                },
                3 => new() { Twice = true },
                4 => new() { Cut = 0 },
                5 => new() { Cut = .5f },
                6 => new() { Status = 302, Body = "" },
                7 => new() { Status = 307 },
                8 => new() { Status = 503, Body = "" },
                9 => new() { Status = 500 },
                10 or 11 => new() { Body = nonsense[whims.Next(nonsense.Length)] },
                12 or 13 when path.StartsWith(Scores) => new()
                {
                    Words = empty[whims.Next(empty.Length)],
                },
                12 or 13 => new() { Body = empty[whims.Next(empty.Length)] },
                _ => new(),
            };

        Task Later(float seconds)
        {
            // Without this option SetResult could run the waiting code at once on the thread that
            // plays the frames.
            var answer = new TaskCompletionSource(
                TaskCreationOptions.RunContinuationsAsynchronously
            );
            late[answer] = time + seconds;
            return answer.Task;
        }

        void Begin()
        {
            game.Begin();
            game.Init();
            TournamentManager.Init(null);
            _ = OpenChat();
        }

        async Task OpenChat() => chat = await TeamChatManager.GetCurrentTeamChatAsync();

        // The second serves as the score, and a second acts at most once, so no two scores are
        // alike and a lost or doubled one can be told by its value. Of 8 draws, 5 go to a
        // tournament, number 7 or 8.
        void Act(int score)
        {
            switch (random.Next(8))
            {
                case 0:
                    _ = chat?.SendTextMessageAsync($"{score}");
                    break;
                case 1:
                    backend.DropLinks();
                    break;
                case 2:
                    backend.PushText(nonsense[random.Next(nonsense.Length)]);
                    break;
                default:
                    if (TournamentManager.GetTournamentById(random.Next(7, 9)) is { } tournament)
                        Play(tournament, score);
                    break;
            }
        }

        void Play(Tournament tournament, int score)
        {
            if (tournament.HasJoined)
                tournament.AddScore(
                    score,
                    () => counted.Add((tournament.TournamentId, score)),
                    null
                );
            else
                tournament.Join(null, null, 0);
        }

        // Takes what was reported, then removes what a board counted and what still waits. A score
        // of 120 reported for tournament 7 and found in neither place comes back as (7, 120).
        // Except works on sets, which is enough because the scores differ.
        List<(int, int)> Lost()
        {
            List<(int, int)> onBoard = [];
            backend.Act(world =>
                onBoard = [
                    .. world.Runs.SelectMany(run => run.Counted.Select(score => (run.Id, score))),
                ]
            );
            return [.. counted.Except(onBoard).Except(Waiting())];
        }
    }
}

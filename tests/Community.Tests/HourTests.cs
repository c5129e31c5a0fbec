using Ashbrand.Game.Community;
using static Ashbrand.Community.Tests.SocialGame;
using static Ashbrand.Game.Tests.Remote;

namespace Ashbrand.Community.Tests;

/// <summary>
/// An hour of play, in seconds, with services that answer as they like. The process is killed now and then.
/// </summary>
public class HourTests
{
    const int Hour = 3600;

    /// <summary>So much game time passes while the network has a thousandth of a second.</summary>
    const float Pace = 2;

    static readonly string[] nonsense =
    [
        "",
        "null",
        "{}",
        "[]",
        "7",
        "\"well\"",
        "<html></html>",
        """{"tournaments":""",
        """{"tournaments":7,"board_players":{},"added_score":"x"}""",
        """{"tournaments":null,"board_players":[null],"added_score":null}""",
        """{"server_time":1,"tournaments":[]}""",
        """{"error_code":5,"msg":"busy"}""",
    ];

    static Backend.Fault? Whim(Random random) =>
        random.Next(20) switch
        {
            0 => new() { Until = Task.Delay(random.Next(100)) },
            // Counted, but nobody waits so long.
            1 => random.Next(4) == 0 ? new() { Until = Task.Delay(1500) } : null,
            2 => new() { Twice = true },
            3 => new() { Cut = 0 },
            4 => new() { Cut = .5f },
            5 => new() { Status = 302, Body = "" },
            6 => new() { Status = 307 },
            7 => new() { Status = 503, Body = "" },
            8 => new() { Status = 500 },
            < 12 => new() { Body = nonsense[random.Next(nonsense.Length)] },
            _ => null,
        };

    [Theory]
    [InlineData(1)]
    public void EveryCountedScoreIsOnTheBoardOrWaits(int seed)
    {
        using var game = Started();
        var backend = game.Backend;
        backend.Act(world =>
        {
            foreach (var run in world.Runs.Take(2))
                (run.Start, run.End) = (world.Now - 1, world.Now + 100 * Hour);
        });
        var random = new Random(seed);
        var whims = new Random(seed);
        backend.Mood = _ =>
        {
            lock (whims)
                return Whim(whims);
        };

        var counted = new List<(int Id, int Score)>();
        TeamChatManager? chat = null;
        Preferences.Flush();
        Begin();
        for (float time = 0; time < Hour; time += Pace)
        {
            Frames((int)(Pace / Loop.LongestFrame), Loop.LongestFrame);
            Thread.Sleep(1);
            // Every quarter of a minute something happens, and every quarter of an hour the process is killed.
            if (random.Next((int)(15 / Pace)) == 0)
                Act((int)time);
            if (random.Next((int)(900 / Pace)) == 0)
                Begin();
        }
        backend.Mood = null;
        Assert.True(counted.Count > 50);
        Assert.Equal([], Lost());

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

        void Begin()
        {
            game.Begin();
            Set("tournament_add_score_timeout", "1");
            game.Init();
            TournamentManager.Init(null);
            _ = OpenChat();
        }

        async Task OpenChat() => chat = await TeamChatManager.GetCurrentTeamChatAsync();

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

    static List<(int, int)> Waiting()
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
}

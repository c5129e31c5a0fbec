/*
 * Follows scores from AddScore to the service's Counted list while answers fail, come late or tell
 * of an older state. Open starts the lists and returns tournament 7, Add and AddLater send a
 * score, Waiting reads what is stored for delivery, and Poll plays half a minute so that lists are
 * asked for and waiting scores may go out in bulk. Faults are planted after Open, since its own
 * questions would use them up. Settle ends a step once the network is quiet. The tests then
 * compare Waiting with Counted to find scores that were lost or sent twice.
 */
using Ashbrand.Game.Community;
using static Ashbrand.Community.Tests.SocialGame;

namespace Ashbrand.Community.Tests;

/// <summary>A service that answers late, wrongly or from elsewhere takes no score away.</summary>
public class LostScoreTests
{
    const string All = "/tournament/all";
    const string Single = "/tournament/score";
    const string Bulk = "/tournament/scores";

    /// <summary>The board of a large tournament shows only the best.</summary>
    static readonly Backend.Fault withoutMe = new()
    {
        Body = """{"board_players":[]}""",
        Lasts = true,
    };

    /// <summary>
    /// Returns after the second round of questions has been answered too. A fault planted earlier
    /// could be spent on that round instead of on the question a test means.
    /// </summary>
    static Tournament Open(SocialGame game)
    {
        bool isReady = false;
        TournamentManager.Init(() => isReady = true);
        WaitFor(() => isReady);
        // It asks again at once.
        Settle(game);
        return TournamentManager.GetTournamentById(7)!;
    }

    /// <summary>
    /// The success callback means that the score is taken care of, not that the service has it: it
    /// comes for a score that has to wait as well. Check Waiting or Counted to tell the two apart.
    /// </summary>
    static void Add(Tournament tournament, int score)
    {
        bool isCounted = false;
        tournament.AddScore(score, () => isCounted = true, error => Assert.Fail(error));
        WaitFor(() => isCounted);
    }

    /// <summary>The service is out for a moment, so this one has to wait.</summary>
    static void AddLater(SocialGame game, Tournament tournament, int score)
    {
        // The fault hits one call to the single path and is then used up, so a later score goes
        // through again.
        game.Backend.Next(Single, new() { Status = 500, Body = "" });
        Add(tournament, score);
    }

    /// <summary>
    /// Looks the scores up by the run the tournament has now. Once the object has taken over
    /// another run, this no longer shows the scores of the former one.
    /// </summary>
    static int[] Waiting(Tournament tournament) =>
        [
            .. TournamentDataStore
                .Instance.GetOfflineScores(tournament.Run)
                .Select(score => score.Score),
        ];

    /// <summary>Until the lists were asked for again and everything was answered.</summary>
    static void Poll(SocialGame game)
    {
        // The count is taken before the 30 seconds are played, so a question sent during them is
        // noticed. A failed question counts as well, which lets this work while the lists are
        // down.
        int asked = game.Backend.CallsTo(All).Count();
        PlayOn(30);
        WaitFor(() => game.Backend.CallsTo(All).Count() > asked);
        Settle(game);
    }

    /// <summary>
    /// Until nobody has said anything while five questions of our own were answered: on a busy machine both take
    /// longer.
    /// </summary>
    static void Settle(SocialGame game)
    {
        // This call goes to the bare address, whose path the count below leaves out. Otherwise the
        // helper would take its own questions for activity of the game and not come to rest.
        var own = new HttpCall { Method = "GET", Address = game.Backend.Address };
        for (int quiet = 0; quiet < 5; quiet++)
        {
            int asked = Asked();
            var reply = Http.Send(own);
            while (!reply.IsDone)
            {
                // Frames of a millisecond keep the library running but let little game time pass,
                // so that settling hardly moves its timers. The sleep gives the network real time.
                Loop.Frame(.001f);
                Thread.Sleep(1);
            }
            if (game.Backend.Busy > 0 || Asked() > asked)
                quiet = 0;
        }

        int Asked() => game.Backend.Journal.Count(call => call.Path != "/");
    }

    /// <summary>
    /// Body stands in for the service's work, so nothing is counted under these answers, not even
    /// when one claims 30 with status 307. The score must outlast the failed single call and the
    /// failed bulk call, then arrive once when the service is well again.
    /// </summary>
    [Theory]
    [InlineData(302, "")]
    [InlineData(304, "")]
    [InlineData(307, """{"added_score":30}""")]
    [InlineData(200, "<html></html>")]
    [InlineData(200, "[]")]
    [InlineData(200, """{"error_code":5,"msg":"busy"}""")]
    public void OnlyWhatTheServiceCountedIsDelivered(int status, string body)
    {
        using var game = Started();
        var tournament = Open(game);
        game.Backend.Next(Single, new() { Status = status, Body = body });
        Add(tournament, 30);
        Assert.Equal([30], Waiting(tournament));
        game.Backend.Next(Bulk, new() { Status = status, Body = body });
        Poll(game);
        Assert.Equal([30], Waiting(tournament));
        // A failed delivery may be followed by a pause, so several rounds are allowed before the
        // score has to be gone.
        for (int i = 0; i < 10 && Waiting(tournament).Length > 0; i++)
            Poll(game);
        Assert.Empty(Waiting(tournament));
        Assert.Equal([30], game.Backend.Runs[0].Counted);
    }

    /// <summary>
    /// Words changes the text of an answer while the service still counts the score. An empty
    /// success therefore means delivered, on the bulk path for 30 and on the single path for 40; a
    /// repeat would show up in Counted.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("{}")]
    [InlineData("""{"added_score":null,"error_code":0}""")]
    public void WhatTheServiceTookIsDeliveredEvenIfItSaysNothing(string words)
    {
        using var game = Started();
        var tournament = Open(game);
        AddLater(game, tournament, 30);
        game.Backend.Next(Bulk, new() { Words = words });
        Poll(game);
        game.Backend.Next(Single, new() { Words = words });
        Add(tournament, 40);
        Assert.Empty(Waiting(tournament));
        Assert.Equal([30, 40], game.Backend.Runs[0].Counted);
    }

    [Fact]
    public void ALateAnswerCounts()
    {
        using var game = Started();
        var tournament = Open(game);
        for (int score = 1; score <= 3; score++)
        {
            var gate = new TaskCompletionSource();
            game.Backend.Next(Single, new() { Until = gate.Task });
            // The board is held by the same gate, so it can't reveal that the score was counted
            // before the answer itself does.
            game.Backend.Next("/tournament/get_board", new() { Until = gate.Task });
            bool isTold = false;
            tournament.AddScore(score, () => isTold = true, error => Assert.Fail(error));
            WaitFor(() => game.Backend.CallsTo(Single).Count() == score);
            // After 4 seconds the player hasn't been told yet; after 5.1 the limit of five seconds
            // has passed and the callback comes although the answer is still out.
            PlayOn(4);
            Assert.False(isTold);
            PlayOn(1.1f);
            Assert.True(isTold);
            // The lists are asked for again meanwhile.
            Poll(game);
            // The score stays stored until its late answer arrives. One entry also shows that the
            // scores of earlier rounds have left the store.
            Assert.Equal([score], Waiting(tournament));
            gate.SetResult();
            WaitFor(() => Waiting(tournament).Length == 0);
        }
        Poll(game);
        Assert.Equal([1, 2, 3], game.Backend.Runs[0].Counted);
    }

    /// <summary>
    /// The score itself is answered, so it leaves the store, and the board that follows is not. The
    /// callback may wait for that board for a while, but has to come within five more seconds.
    /// </summary>
    [Fact]
    public void NobodyWaitsForASilentBoard()
    {
        using var game = Started();
        var tournament = Open(game);
        var never = new TaskCompletionSource();
        game.Backend.Next("/tournament/get_board", new() { Until = never.Task });
        bool isTold = false;
        tournament.AddScore(30, () => isTold = true, error => Assert.Fail(error));
        WaitFor(() => Waiting(tournament).Length == 0);
        PlayOn(5);
        Assert.True(isTold);
    }

    /// <summary>An advertisement or another window stood before the game; the answer came long ago.</summary>
    [Fact]
    public void AnAnswerIsHeardAfterALongBreak()
    {
        using var game = Started();
        var tournament = Open(game);
        tournament.AddScore(30, null, null);
        // One frame gets the call going. Then no frame runs until the service has counted the
        // score, so its answer has to be picked up after a standstill of two minutes, far beyond
        // the usual limit.
        Loop.Frame(FrameSeconds);
        SpinWait.SpinUntil(() => game.Backend.Runs[0].Counted.Count > 0, 10_000);
        Loop.StandStill(120);
        Settle(game);
        Assert.Empty(Waiting(tournament));
    }

    [Fact]
    public void WhatNobodyAnswersIsSentAgainAfterAMinute()
    {
        using var game = Started();
        var tournament = Open(game);
        var never = new TaskCompletionSource();
        var silence = new Backend.Fault { Until = never.Task, Lasts = true };
        game.Backend.Next(Single, silence);
        game.Backend.Next(Bulk, silence);
        // A board without the player's row can't show whether the score was counted, so the pauses
        // between the tries alone decide when it is sent.
        game.Backend.Next("/tournament/get_board", withoutMe);
        tournament.AddScore(30, null, null);
        List<int> minutes = [];
        // 16 rounds of half a minute make eight minutes. Bulk calls fall into minutes 1, 3 and 7,
        // so the gap grows from two minutes to four; the division cuts off the seconds.
        for (int i = 0; i < 16; i++)
        {
            int sent = game.Backend.CallsTo(Bulk).Count();
            Poll(game);
            if (game.Backend.CallsTo(Bulk).Count() > sent)
                minutes.Add((int)(Clock.Uptime / 60));
        }
        Assert.Equal([1, 3, 7], minutes);
    }

    /// <summary>
    /// After six seconds the player has been told that the score counts. The refusal that comes
    /// later still removes it from the store, as sending it again would be no use, but must not
    /// call the error callback on top.
    /// </summary>
    [Fact]
    public void ALateNoIsNotHeardTwice()
    {
        using var game = Started();
        var tournament = Open(game);
        var gate = new TaskCompletionSource();
        game.Backend.Next(
            Single,
            new()
            {
                Status = 400,
                Body = """{"error_code":4003}""",
                Until = gate.Task,
            }
        );
        var told = new List<string>();
        tournament.AddScore(30, () => told.Add("counted"), told.Add);
        PlayOn(6);
        WaitFor(() => told.Count == 1);
        gate.SetResult();
        WaitFor(() => Waiting(tournament).Length == 0);
        Assert.Equal(["counted"], told);
    }

    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("{}")]
    [InlineData("[]")]
    [InlineData("""{"server_time":1,"tournaments":null}""")]
    [InlineData("""{"error_code":5,"msg":"busy"}""")]
    public void WhatIsNoListChangesNothing(string body)
    {
        using var game = Started();
        var tournament = Open(game);
        AddLater(game, tournament, 30);
        foreach (string path in (string[])[All, "/tournament/mine", "/tournament/result"])
            game.Backend.Next(path, new() { Body = body, Lasts = true });
        // With deliveries down, the score can't leave the store by arriving. If it were missing
        // below, the useless lists would have removed it.
        game.Backend.Next(Bulk, Backend.Fault.Down);
        Poll(game);
        Assert.Equal([30], Waiting(tournament));
        Assert.True(tournament.IsRunning() && tournament.HasJoined);
        Assert.NotNull(TournamentManager.GetTournamentResultById(9));
    }

    /// <summary>
    /// The list held by the gate was asked for before the second run existed. By the time it
    /// arrives, a newer list has brought the run, and the player has joined it and has a score
    /// waiting there. The old list must remove neither.
    /// </summary>
    [Fact]
    public void AnOlderListTakesNoNewTournamentAway()
    {
        using var game = Started();
        var backend = game.Backend;
        var late = backend.Runs[1];
        backend.Act(world => world.Runs.Remove(late));
        Open(game);
        var gate = new TaskCompletionSource();
        backend.Next(All, new() { Until = gate.Task });
        Poll(game);
        backend.Act(world =>
        {
            late.Start = world.Now;
            world.Runs.Add(late);
        });
        Poll(game);
        var tournament = TournamentManager.GetTournamentById(late.Id)!;
        bool hasJoined = false;
        tournament.Join(_ => hasJoined = true, error => Assert.Fail(error), 0);
        WaitFor(() => hasJoined);
        // Keeps the score from being delivered, so that Waiting can show whether the old list
        // threw it away.
        backend.Next(Bulk, Backend.Fault.Down);
        AddLater(game, tournament, 30);

        long left = tournament.GetRemainingSeconds();
        gate.SetResult();
        Settle(game);
        Assert.Equal([30], Waiting(tournament));
        Assert.True(tournament.IsRunning());
        // Nor does it change the time, which the clock of this machine doesn't know.
        Assert.InRange(tournament.GetRemainingSeconds(), left - 10, left);
        Assert.Same(tournament, TournamentManager.GetTournamentById(late.Id));
    }

    [Theory]
    [InlineData("""{"server_time":1,"tournaments":[]}""", false)]
    [InlineData("""{"server_time":1,"tournaments":[{"id":7,"schedule_id":2}]}""", true)]
    public void AListThatForgetsARunForAMomentLosesNothing(string list, bool isRunning)
    {
        using var game = Started();
        var tournament = Open(game);
        AddLater(game, tournament, 30);
        // The clock of this machine jumps, so that the score seems to be old.
        Loop.Frame(30 * 24 * 60 * 60);
        game.Backend.Next(All, new() { Body = list });
        Poll(game);
        // An empty list stops the run for now, while an entry with just its two ids leaves it
        // running with the times already known. The fault lasts for one list, so the next round
        // restores the same object, and the score has arrived.
        Assert.Equal(isRunning, tournament.IsRunning());
        Poll(game);
        Assert.Same(tournament, TournamentManager.GetTournamentById(7));
        Assert.True(tournament.IsRunning() && tournament.HasJoined);
        Assert.Equal([30], game.Backend.Runs[0].Counted);

        // What is over is over.
        AddLater(game, tournament, 40);
        // Moves the service's clock exactly to the end of the run. From then on a waiting score is
        // dropped, since it can't count any more.
        game.Backend.Advance(tournament.EndTime - game.Backend.Now);
        Poll(game);
        Assert.Empty(Waiting(tournament));
    }

    /// <summary>
    /// Three equal scores test whether they are told apart: the first is answered, the second is
    /// counted but its answer is lost or the process ends before it, and the third is refused and
    /// has to wait. Counted must hold 20 three times; a fourth would mean that the second was sent
    /// again, and two that the third was taken for it.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheBoardShowsWhatWasCountedUnheard(bool isKilled)
    {
        using var game = Started();
        var tournament = Open(game);
        Add(tournament, 20);
        var never = new TaskCompletionSource();
        game.Backend.Next(Single, isKilled ? new() { Until = never.Task } : new() { Cut = 0 });
        tournament.AddScore(20, null, null);
        WaitFor(() => game.Backend.Runs[0].Counted.Count == 2);
        if (isKilled)
        {
            game.Begin();
            game.Init();
            tournament = Open(game);
        }
        AddLater(game, tournament, 20);
        for (int i = 0; i < 3; i++)
            Poll(game);
        Assert.Empty(Waiting(tournament));
        Assert.Equal([20, 20, 20], game.Backend.Runs[0].Counted);
    }

    /// <summary>
    /// The service refuses 20, then counts 30 without being heard. The board has grown by 30, which
    /// is more than 20, yet the 20 must not pass as delivered. The result is 30 and then 20: a lone
    /// 30 would mean a lost score, a second 30 a repeated one.
    /// </summary>
    [Fact]
    public void ARefusedScoreIsNotTakenForALargerOneThatWasCountedUnheard()
    {
        using var game = Started();
        var tournament = Open(game);
        AddLater(game, tournament, 20);
        game.Backend.Next(Single, new() { Cut = 0 });
        Add(tournament, 30);
        Poll(game);
        Assert.Equal([30, 20], game.Backend.Runs[0].Counted);
    }

    /// <summary>A board that was asked for before something was counted unheard can't tell of it.</summary>
    [Fact]
    public void AnOldBoardLetsNothingGoTwice()
    {
        const string Board = "/tournament/get_board";
        using var game = Started();
        var tournament = Open(game);
        AddLater(game, tournament, 20);
        var first = new TaskCompletionSource();
        var second = new TaskCompletionSource();
        game.Backend.Next(Board, new() { Until = first.Task });
        Poll(game);
        game.Backend.Next(Board, new() { Until = second.Task });
        Poll(game);
        // Both boards held so far were asked for before 30 was counted. Its answer and the next
        // board get lost, so the game has nothing but old boards to judge by.
        Lose(Single);
        Add(tournament, 30);
        Lose(Bulk);
        first.SetResult();
        // Settling between the two gates lets the game act on the first old board before the
        // second arrives. The 20 can go out meanwhile and lose its answer, and the second board,
        // older than that, must not cause another delivery.
        Settle(game);
        second.SetResult();
        for (int i = 0; i < 3; i++)
            Poll(game);
        Assert.Equal([30, 20], game.Backend.Runs[0].Counted);
        Assert.Empty(Waiting(tournament));

        // With the board that would show it.
        void Lose(string answer)
        {
            game.Backend.Next(answer, new() { Cut = 0 });
            game.Backend.Next(Board, new() { Cut = 0 });
        }
    }

    /// <summary>Lists are asked for every half a minute, and more often in the last one.</summary>
    [Fact]
    public void ARefusedScoreDoesNotWaitForTheLastSecond()
    {
        using var game = Started();
        var run = game.Backend.Runs[0];
        // With 62 seconds to go, the score of step 32 comes about 30 seconds before the end, and
        // the loop stops with about 12 left. It has to be counted by then, not just at the very
        // end.
        game.Backend.Act(world => run.End = world.Now + 62);
        var tournament = Open(game);
        for (int second = 0; second < 50; second++)
        {
            if (second == 32)
                AddLater(game, tournament, 30);
            // The service and the game keep separate clocks, so both are moved on by a second.
            game.Backend.Advance(1);
            PlayOn(1);
            Settle(game);
        }
        Assert.Equal([30], run.Counted);
    }

    /// <summary>
    /// The score 1 is refused, and no board ever tells how things stand. Playing on with a new
    /// score after each 25 seconds must not put off its delivery without end: within these 125
    /// seconds it has to be counted.
    /// </summary>
    [Fact]
    public void ASilentBoardKeepsNoScoreBackFromWhoPlaysOn()
    {
        using var game = Started();
        var tournament = Open(game);
        var never = new TaskCompletionSource();
        game.Backend.Next("/tournament/get_board", new() { Until = never.Task, Lasts = true });
        game.Backend.Next(Single, new() { Status = 500, Body = "" });
        for (int score = 1; score <= 5; score++)
        {
            tournament.AddScore(score, null, error => Assert.Fail(error));
            Settle(game);
            PlayOn(25);
            Settle(game);
        }
        Assert.Contains(1, game.Backend.Runs[0].Counted);
    }

    /// <summary>
    /// The lists stay down, so delivery can't depend on a list that was read. The half minute round
    /// alone has to send the score.
    /// </summary>
    [Fact]
    public void WhatWaitsIsDeliveredWithoutAList()
    {
        using var game = Started();
        var tournament = Open(game);
        game.Backend.Next(All, Backend.Fault.Down);
        AddLater(game, tournament, 30);
        Poll(game);
        Assert.Equal([30], game.Backend.Runs[0].Counted);
    }

    /// <summary>
    /// The service counts the score but the game never hears of it, and the board has no row to
    /// tell. Repeats can't be ruled out here, so growing pauses keep them few: 20 rounds are ten
    /// minutes and hold 4 bulk calls, a first one and three after the pauses.
    /// </summary>
    [Fact]
    public void AScoreWhoseAnswersGetLostIsSentEverLater()
    {
        using var game = Started();
        var tournament = Open(game);
        game.Backend.Next(Single, new() { Cut = 0 });
        game.Backend.Next(Bulk, new() { Cut = 0, Lasts = true });
        game.Backend.Next("/tournament/get_board", withoutMe);
        Add(tournament, 30);
        for (int i = 0; i < 20; i++)
            Poll(game);
        // After 1, 2 and 4 minutes. Without a row on the board nobody can tell such a score from a new one.
        Assert.Equal(4, game.Backend.CallsTo(Bulk).Count());
        // Whoever answers in time again gets the rest at once.
        game.Backend.Heal(Bulk);
        // An answer in time ends the long pause, so the older score goes out in the next round.
        Add(tournament, 5);
        Poll(game);
        Assert.Empty(Waiting(tournament));
    }

    /// <summary>
    /// Five minutes of failed deliveries lead to a long pause, so the score still waits after the
    /// first round with a healthy service. Once the run has 50 seconds left, it is sent in spite of
    /// the pause.
    /// </summary>
    [Fact]
    public void WhatWaitsIsSentOnceMoreBeforeTheEnd()
    {
        using var game = Started();
        var tournament = Open(game);
        AddLater(game, tournament, 30);
        game.Backend.Next(Bulk, Backend.Fault.Down);
        for (int i = 0; i < 10; i++)
            Poll(game);
        game.Backend.Heal(Bulk);
        Poll(game);
        Assert.Equal([30], Waiting(tournament));
        game.Backend.Advance(tournament.EndTime - game.Backend.Now - 50);
        Poll(game);
        Assert.Empty(Waiting(tournament));
    }

    [Fact]
    public void AScoreShortBeforeTheEndIsTriedAgainInTime()
    {
        using var game = Started();
        var tournament = Open(game);
        game.Backend.Advance(tournament.EndTime - game.Backend.Now - 50);
        Poll(game);
        var never = new TaskCompletionSource();
        // An empty Body and a gate that stays shut mean that the score is neither counted nor
        // answered. The nine steps play 45 seconds, less than the 50 that are left, so a pause of
        // a whole minute before the next try would be too long.
        game.Backend.Next(Single, new() { Body = "", Until = never.Task });
        tournament.AddScore(30, null, null);
        for (int i = 0; i < 9; i++)
        {
            PlayOn(5);
            Settle(game);
        }
        Assert.Equal([30], game.Backend.Runs[0].Counted);
    }

    /// <summary>
    /// Both runs have the id 7 and differ in their schedule id and times, so a lookup by id alone
    /// would mix them up.
    /// </summary>
    [Fact]
    public void TwoRunsOfOneTournamentAreTwo()
    {
        using var game = Started();
        var first = game.Backend.Runs[0];
        game.Backend.Act(world =>
            world.Runs.Insert(
                1,
                new()
                {
                    Id = 7,
                    ScheduleId = 3,
                    Start = first.End,
                    End = first.End + 600,
                }
            )
        );
        var tournament = Open(game);
        var next = TournamentManager.GetTournaments()![1];
        int updates = 0;
        TournamentManager.OnTournamentsUpdated += () => updates++;
        Poll(game);
        Poll(game);
        // Two more rounds with the same lists must raise no update; mistaking one run for the
        // other would look like a change.
        Assert.Equal(0, updates);
        Add(tournament, 30);
        Assert.Equal([30], first.Counted);

        // Each object stays with its run, and the one without a run takes over a new one.
        game.Backend.Act(world =>
        {
            // The order matters: the new start is reckoned from the old end, and the new end from
            // the new start. The run then follows directly on schedule 3, which lasts 600 seconds
            // from that old end.
            first.ScheduleId = 4;
            first.Start = first.End + 600;
            first.End = first.Start + 600;
        });
        Poll(game);
        Assert.Equal((4, 3), (tournament.Run.ScheduleId, next.Run.ScheduleId));
        // The object has taken over schedule 4, so what it knew of the old run must not make it
        // look joined and running.
        Assert.False(tournament.HasJoined && tournament.IsRunning());
    }

    [Fact]
    public void NeitherEmptyRowsNorBadListenersKeepAnAnswerBack()
    {
        using var game = Started();
        // Without a row of their own the player hasn't joined yet, so Join has something to do and
        // its event reaches the throwing listener.
        game.Backend.Act(world => world.Runs[0].Scores.Remove(world.Me));
        var tournament = Open(game);
        Tournament.OnTournamentJoined += () => throw new InvalidOperationException();
        TournamentManager.OnTournamentsUpdated += () => throw new InvalidOperationException();
        List<BoardPlayer>? rows = null;
        tournament.Join(board => rows = board, error => Assert.Fail(error), 0);
        WaitFor(() => rows != null);

        const string Holes = """{"board_players":[null,{"social_id":"p1","score":3},null]}""";
        game.Backend.Next("/tournament/get_board", new() { Body = Holes, Lasts = true });
        Add(tournament, 5);
        tournament.GetBoard(board => rows = board);
        // Of three rows two are null, and one is left once they are dropped. The callback must
        // come although the listeners above throw.
        WaitFor(() => rows!.Count == 1);
    }

    /// <summary>
    /// Two scores of int.MaxValue wait at once, and added as plain int they would wrap round to -2.
    /// With the network down the board is made from what is stored, and the player's row has to
    /// stop at int.MaxValue.
    /// </summary>
    [Fact]
    public void ScoresBeyondAllBoundsAreAnswered()
    {
        using var game = Started();
        var tournament = Open(game);
        game.Backend.Next(Bulk, new() { Cut = 0, Lasts = true });
        AddLater(game, tournament, int.MaxValue);
        AddLater(game, tournament, int.MaxValue);
        game.Backend.IsUp = false;
        List<BoardPlayer> rows = [];
        tournament.GetBoard(board => rows = board);
        WaitFor(() => rows.Exists(row => row.score == int.MaxValue));
    }

    /// <summary>
    /// The old key in the preferences has to disappear once boards are stored. Of 100 boards, the
    /// newest can still be read after a restart while the 50th is gone, so the store gives up old
    /// ones instead of growing with each run.
    /// </summary>
    [Fact]
    public void BoardsHaveAPlaceOfTheirOwnAndAnEnd()
    {
        using var game = new SocialGame();
        var store = TournamentDataStore.Instance;
        Preferences.Set("TournamentBoardResponseKey-1-1", "{}");
        for (int i = 1; i <= 100; i++)
            store.SetTournamentBoardResponse(
                new(1, i),
                new() { boardPlayers = [new() { socialId = "p1", score = i }] }
            );
        Assert.False(Preferences.Has("TournamentBoardResponseKey-1-1"));
        game.Begin();
        Assert.Equal(100, store.GetTournamentBoardResponse(new(1, 100))!.boardPlayers![0].score);
        Assert.Null(store.GetTournamentBoardResponse(new(1, 50)));
    }
}

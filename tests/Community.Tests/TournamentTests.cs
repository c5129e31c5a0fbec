/*
 * Drives the tournament client through its public calls against a scripted backend and compares
 * what the player is told, what waits in the offline queue and what the service has counted. A
 * test starts a SocialGame, calls Open to load the lists, and adds scores through Add; the
 * backend's Next sets the coming answer for one path, and IsUp takes the whole service away.
 * TournamentManager, TournamentDataStore.Instance and Preferences are static, so what one step
 * leaves there is seen by the next, even across Begin, which stands for a new process. An answer
 * therefore has to be scripted before the call that is to meet it.
 */
using Ashbrand.Game.Community;
using static Ashbrand.Community.Tests.SocialGame;

namespace Ashbrand.Community.Tests;

public class TournamentTests
{
    /// <summary>
    /// Single takes a score at the moment it is made, Bulk the scores that had to wait. Failing
    /// only one of them decides whether a score gets into the queue or stays in it.
    /// </summary>
    const string Single = "/tournament/score";
    const string Bulk = "/tournament/scores";

    /// <summary>
    /// The pair is the key of the queue: run (7, 2) is stored under OfflineScores_Tournament_7_2,
    /// and 7 is also the id that Open asks for by default.
    /// </summary>
    static readonly Game.Community.TournamentRun run7 = new(7, 2);

    /// <summary>
    /// Read from the store at each access, so WaitFor can poll it. The asserts rely on the order of
    /// the list as well as on its length.
    /// </summary>
    static List<int> Waiting =>
        [.. TournamentDataStore.Instance.GetOfflineScores(run7).Select(score => score.Score)];

    /// <summary>
    /// Init answers through a callback, so the lists can't be asked before WaitFor returns. An id
    /// that isn't in the lists gives null here, which shows only at the first use of the result.
    /// </summary>
    static Tournament Open(int id = 7)
    {
        bool isReady = false;
        TournamentManager.Init(() => isReady = true);
        WaitFor(() => isReady);
        return TournamentManager.GetTournamentById(id)!;
    }

    /// <summary>
    /// Folds both callbacks into one text: "counted" or the error. The empty string means that no
    /// answer has come. "counted" doesn't prove that the service has the score, since one that went
    /// into the queue is reported the same way.
    /// </summary>
    static string Add(Tournament tournament, int score)
    {
        string outcome = "";
        tournament.AddScore(score, () => outcome = "counted", error => outcome = error);
        WaitFor(() => outcome != "");
        return outcome;
    }

    /// <summary>When the lists are asked for again, the scores that wait are delivered.</summary>
    static void LetItAskAgain() => PlayOn(31);

    /// <summary>
    /// The first two answers say that the tournament is over: the new score is refused, and the 5
    /// that waited goes too, which leaves 0. After the others nothing is certain, so both 5 and 6
    /// stay, which makes 2.
    /// </summary>
    [Theory]
    [InlineData(400, """{"error_code":4002}""", "Tournament has ended", 0)]
    [InlineData(400, """{"error_code":4005,"msg":"over"}""", "Tournament has ended", 0)]
    [InlineData(400, """{"error_code":4006}""", "counted", 2)]
    [InlineData(500, "<html>", "counted", 2)]
    // Nobody knows who says so.
    [InlineData(200, "<html>", "counted", 2)]
    public void AScoreIsLostOnlyWithItsTournament(
        int status,
        string body,
        string outcome,
        int waiting
    )
    {
        using var game = Started();
        var tournament = Open();
        // Without this fault the 5 could be delivered between the two adds, and the count at the
        // end would depend on timing.
        game.Backend.Next(Bulk, Backend.Fault.Down);
        game.Backend.Next(Single, new() { Status = 500, Body = "" });
        Add(tournament, 5);
        // Scripted only after the first Add has returned, so that it answers the 6 and not the 5.
        game.Backend.Next(Single, new() { Status = status, Body = body });
        Assert.Equal(outcome, Add(tournament, 6));
        Assert.Equal(waiting, Waiting.Count);
    }

    [Fact]
    public void ScoresOutliveAKilledProcessAndArriveOnce()
    {
        using var game = Started();
        var tournament = Open();
        game.Backend.IsUp = false;
        Add(tournament, 20);
        Add(tournament, 30);
        // Killed while this one is on its way. Those that wait may just be setting out as well.
        var never = new TaskCompletionSource();
        game.Backend.Next(Single, new() { Body = "", Until = never.Task });
        game.Backend.Next(Bulk, new() { Body = "", Until = never.Task });
        game.Backend.IsUp = true;
        tournament.AddScore(40, null, null);
        WaitFor(() => game.Backend.CallsTo(Single).Any());
        game.Backend.IsUp = false;

        game.Begin();
        // The 40 is here although its request was never answered, so a score has to be stored
        // before its answer is known.
        Assert.Equal([20, 30, 40], Waiting);
        // The silent answer may be unused if no delivery had set out. It has to go before the
        // service is back, or the new delivery would hang on it.
        game.Backend.Heal(Bulk);
        game.Backend.IsUp = true;
        game.Init();
        tournament = Open();
        WaitFor(() => Waiting.Count == 0);
        Add(tournament, 50);
        LetItAskAgain();
        // Several more rounds of list requests give a score that was left behind by mistake the
        // chance to be sent again. A double would then show in Counted.
        WaitFor(() => game.Backend.CallsTo("/tournament/all").Count() > 3);
        Assert.Equal([20, 30, 40, 50], game.Backend.Runs[0].Counted);
    }

    [Fact]
    public void ADeliveryTakesOnlyItsOwnScoresAlong()
    {
        using var game = Started();
        var tournament = Open();
        var gate = new TaskCompletionSource();
        // Holds the answer to the delivery of 20 until gate.SetResult, so that 30 joins the queue
        // while 20 is under way.
        game.Backend.Next(Bulk, new() { Until = gate.Task });
        game.Backend.Next(Single, new() { Status = 500, Body = "" });
        Add(tournament, 20);
        LetItAskAgain();
        WaitFor(() => game.Backend.CallsTo(Bulk).Any());

        // Meanwhile another score has to wait. It doesn't wait for the answer to the first.
        game.Backend.Next(Single, new() { Status = 500, Body = "" });
        Add(tournament, 30);
        // Called twice on purpose: the first call may take only the 30, as the 20 is already on
        // its way, and the second finds nothing that is free to send.
        new TournamentRepository().SyncOfflineScores(run7);
        new TournamentRepository().SyncOfflineScores(run7);
        // The 30 has left the queue, the 20 stays until its own answer comes. If the answer for 30
        // cleared the whole queue, the 20 would be lost should its delivery fail.
        WaitFor(() => Waiting is [20]);
        gate.SetResult();
        WaitFor(() => Waiting.Count == 0);
        LetItAskAgain();
        Assert.Equal([20, 30], game.Backend.Runs[0].Counted);
    }

    [Fact]
    public void AListenerThatFailsSendsNoScoreTwice()
    {
        using var game = Started();
        var tournament = Open();
        bool isCalled = false;
        tournament.AddScore(
            20,
            () =>
            {
                // Set before the throw, otherwise the wait below would never end well. The
                // exception must neither reach the error callback nor put the counted score into
                // the queue.
                isCalled = true;
                throw new InvalidOperationException();
            },
            error => Assert.Fail(error)
        );
        WaitFor(() => isCalled);
        Assert.Empty(Waiting);
    }

    [Fact]
    public void AJoinIsRememberedEvenIfNobodyConfirmedIt()
    {
        using var game = Started();
        var backend = game.Backend;
        // Done before Open, so that the first lists already say that the player takes no part. The
        // refused score below proves it.
        backend.Act(world => world.Runs[0].Scores.Remove(world.Me));
        var tournament = Open();
        Assert.Equal("Cannot add score to this tournament.", Add(tournament, 1));
        // From here on the list of joined tournaments can't be fetched, so only the answer to the
        // join itself can tell the client that it has joined.
        backend.Next("/tournament/mine", new() { Cut = 0, Lasts = true });
        List<BoardPlayer>? rows = null;
        tournament.Join(board => rows = board, error => Assert.Fail(error), 1);
        WaitFor(() => rows != null);
        Assert.Contains(rows!, row => row.socialId == "p1");

        Add(tournament, 10);
        Preferences.Flush();
        game.Begin();
        backend.IsUp = false;
        // With the service down, HasJoined can come only from what was stored before Begin.
        tournament = Open();
        Assert.True(tournament.HasJoined);
        // What is remembered of the board shows the score at once.
        int before = OwnScore(tournament);
        Assert.Equal("counted", Add(tournament, 20));
        Assert.Equal(before + 20, OwnScore(tournament));
    }

    /// <summary>
    /// The scores are powers of ten, so the sum tells which one is missing or doubled: 1 waits, 10
    /// is counted, 100 is counted without an answer in time, and 1000 comes when the service is
    /// down.
    /// </summary>
    [Fact]
    public void TheRememberedBoardHasEachScoreOnce()
    {
        using var game = Started();
        var backend = game.Backend;
        var tournament = Open();
        int before = OwnScore(tournament);
        backend.Next(Bulk, new() { Cut = 0, Lasts = true });
        // One that waits, one that the service counts, and one that it counts without saying so in time.
        backend.Next(Single, new() { Status = 500, Body = "" });
        Add(tournament, 1);
        Add(tournament, 10);
        var never = new TaskCompletionSource();
        backend.Next(Single, new() { Until = never.Task });
        bool isTold = false;
        tournament.AddScore(100, () => isTold = true, null);
        WaitFor(() => backend.CallsTo(Single).Count() == 3);
        // Long enough for the client to stop waiting for the answer. The listener is then told of
        // success, since the score is kept.
        PlayOn(5.1f);
        WaitFor(() => isTold);

        Assert.Equal(before + 110, OwnScore(tournament));
        backend.IsUp = false;
        // The remembered board adds the waiting 1 to the 110. A sum of 211 would mean that the 100
        // was taken both from the board and from the queue.
        Assert.Equal(before + 111, OwnScore(tournament));
        Add(tournament, 1000);
        Assert.Equal(before + 1111, OwnScore(tournament));
    }

    /// <summary>
    /// "p1" is the player himself. Single throws if his row is missing or stands there twice.
    /// </summary>
    static int OwnScore(Tournament tournament)
    {
        List<BoardPlayer>? rows = null;
        tournament.GetBoard(board => rows = board);
        WaitFor(() => rows != null);
        return rows!.Single(row => row.socialId == "p1").score;
    }

    [Fact]
    public void AnOldAnswerTakesNoJoinBack()
    {
        using var game = Started();
        var backend = game.Backend;
        backend.Act(world => world.Runs[1].Start = world.Now);
        Open();
        var fresh = TournamentManager.GetTournamentById(8)!;
        var gate = new TaskCompletionSource();
        backend.Next("/tournament/mine", new() { Until = gate.Task });
        // Makes the lists differ from the known ones. Unchanged lists raise no update, and the
        // last wait of this test would have nothing to see.
        backend.Act(world => world.Runs[1].End += 1);
        int asked = backend.CallsTo("/tournament/mine").Count();
        LetItAskAgain();
        WaitFor(() => backend.CallsTo("/tournament/mine").Count() > asked);

        bool hasJoined = false;
        int updates = 0;
        TournamentManager.OnTournamentsUpdated += () => updates++;
        fresh.Join(_ => hasJoined = true, error => Assert.Fail(error), 0);
        // The join raises an update of its own. It has to be over before the count is taken, or it
        // would pass for the late answer.
        WaitFor(() => hasJoined && updates > 0);
        int before = updates;
        gate.SetResult();
        WaitFor(() => updates > before);
        Assert.Equal("counted", Add(fresh, 5));
    }

    [Fact]
    public void ObjectsThatTheGameHoldsFollowTheLists()
    {
        using var game = Started();
        var backend = game.Backend;
        var first = Open();
        var coming = TournamentManager.GetTournamentById(8)!;
        int updates = 0;
        TournamentManager.OnTournamentsUpdated += () => updates++;
        string answer = "";
        coming.Join(null, error => answer = error, 0);
        Assert.Equal("Tournament is not in a running state.", answer);
        // The run starts 600 seconds after the world begins, less what Open took. Advancing by 700
        // below therefore puts it into its running time.
        Assert.InRange(coming.GetRemainingSeconds(), 590, 600);
        LetItAskAgain();
        Assert.Equal(0, updates);

        // The first one is gone, the second one has begun; the next run of the third is announced.
        // All at once: an earlier question may still be under way.
        backend.Act(world =>
        {
            // Comes first, because the new end is reckoned from world.Now.
            world.Advance(700);
            world.Runs.RemoveAt(0);
            world.Runs[^1].ScheduleId = 2;
            world.Runs[^1].End = world.Now + 50;
        });
        LetItAskAgain();
        WaitFor(() => updates > 0);
        Assert.Equal(TournamentState.Completed, first.TournamentData.tournamentState);
        Assert.Equal(0, first.GetRemainingSeconds());
        Assert.Null(TournamentManager.GetTournamentById(7));
        // The same object, not an equal one: the game keeps its references, so an update has to
        // change them in place.
        Assert.Same(coming, TournamentManager.GetTournamentById(8));
        Assert.True(coming.IsRunning());
    }

    [Fact]
    public void MatchesAndRewardsOfARun()
    {
        using var game = Started();
        var tournament = Open();
        List<TournamentMatchItem>? matches = null;
        tournament.AddMatch(
            [new ScoreUpdate("p1", 3), new ScoreUpdate("p2", 5)],
            () => tournament.ListMatches(list => matches = list, error => Assert.Fail(error)),
            error => Assert.Fail(error)
        );
        WaitFor(() => matches != null);
        // Only id and score were sent for the second player. His name has to come from the
        // service.
        var update = matches!.Single().ScoreUpdates![1];
        Assert.Equal(("Ann", 5), (update.PlayerInfo!.PlayerName, update.Score));

        var result = TournamentManager.GetTournamentResultById(9)!;
        var told = new List<string>();
        result.Claim(() => told.Add("claimed"), told.Add);
        WaitFor(() => told.Count == 1);
        result.Claim(() => told.Add("claimed"), told.Add);
        WaitFor(() => told.Count == 2);
        Assert.Equal(["claimed", "Error 21: Already claimed"], told);
    }

    [Fact]
    public void WhetherTheServiceIsThere()
    {
        using var game = Started();
        bool? isOnline = null;
        TournamentManager.IsOnline(answer => isOnline = answer);
        WaitFor(() => isOnline == true);
        Assert.True(Await(TeamManager.IsUserOnline()));
        game.Backend.Next("/", new() { Status = 503, Lasts = true });
        TournamentManager.IsOnline(answer => isOnline = answer);
        // The variable still holds true from the first question, so only a new answer can end this
        // wait.
        WaitFor(() => isOnline == false);
        Assert.False(Await(TeamManager.IsUserOnline()));
    }

    [Fact]
    public void TheIndexOfQueuesDeletesNothingThatIsNotItsOwn()
    {
        using var game = new SocialGame();
        var store = TournamentDataStore.Instance;
        store.SaveOfflineScore(run7, 1);
        Preferences.Set("Money", "12");
        Preferences.Set("OfflineScores_Tournament_5_x", "[]");
        Preferences.Set(
            "OfflineScores_KeyIndex",
            """["Money","OfflineScores_Tournament_5_x","OfflineScores_Tournament_7_2",null]"""
        );
        Assert.Equal([run7], store.GetAllOfflineScoreTournaments());
        Assert.Equal("12", Preferences.GetText("Money"));
        // A key with the prefix of the queues that can't be read as a run is deleted along with
        // its entry. "Money" lacks the prefix and is only dropped from the index.
        Assert.False(Preferences.Has("OfflineScores_Tournament_5_x"));
        store.DeleteOfflineScores(run7);
        Assert.Equal("[]", Preferences.GetText("OfflineScores_KeyIndex"));
    }
}

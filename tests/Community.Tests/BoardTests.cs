/*
 * Plays the game's leaderboard and honor wall against the simulated backend and checks both what
 * the callbacks bring and how often the list was asked for. The calls answer through callbacks, so
 * a test stores the answer in a captured local and lets WaitFor run until it changes. Open hands
 * over a board only after it has said it is ready, and Rows reads its list from there on. The
 * placing of the own row is tested on plain lists, without a backend.
 */
using Ashbrand.Game.Community;
using static Ashbrand.Community.Tests.SocialGame;

namespace Ashbrand.Community.Tests;

public class BoardTests
{
    static Leaderboard Open(int id)
    {
        var board = new Leaderboard(id);
        bool isReady = false;
        board.Init(() => isReady = true, error => Assert.Fail(error));
        WaitFor(() => isReady);
        return board;
    }

    static List<BoardPlayer> Rows(Leaderboard board)
    {
        // Null means that no answer has come yet, so an empty list would still end the wait.
        List<BoardPlayer>? rows = null;
        board.GetLeaderboard(all => rows = all.global!.records, error => Assert.Fail(error));
        WaitFor(() => rows != null);
        return rows!;
    }

    [Fact]
    public void ABoardShowsTheOwnScoreBeforeItIsAskedForAgain()
    {
        using var game = Started();
        var board = Open(1);
        int told = 0;
        board.AddScore(1500, row => told = row.score, error => Assert.Fail(error));
        WaitFor(() => told == 1500);
        // Setting replaces the score; if it added, 3200 would come back and the wait for 1700
        // would not end.
        board.SetScore(1700, row => told = row.score, error => Assert.Fail(error));
        WaitFor(() => told == 1700);
        // The list in the cache has no row of ours yet, and the place below doesn't belong to us.
        Assert.Equal(1900, Rows(board)[0].score);
        Assert.DoesNotContain(Rows(board), row => row.socialId == "p1");
        // Opening the board and reading it twice made one request, so both reads came from the
        // cache.
        Assert.Single(game.Backend.CallsTo("/leaderboard/get_board_ext"));

        // Long enough for the cached list to go stale: the next read makes the second request and
        // finds our row at index 3.
        PlayOn(31);
        Assert.Equal("p1", Rows(board)[3].socialId);
        Assert.Equal(2, game.Backend.CallsTo("/leaderboard/get_board_ext").Count());
        // 1700 + 250 = 1950 passes the leader's 1900, so our row has to move from index 3 to index
        // 0.
        board.AddScore(250, row => told = row.score, error => Assert.Fail(error));
        WaitFor(() => told == 1950);
        Assert.Equal(("p1", 1950), (Rows(board)[0].socialId, Rows(board)[0].score));
        Assert.Equal("Robin", board.GetBoardPlayer()!.playerName);
    }

    [Fact]
    public void AScheduledBoardTakesOnlyAdditions()
    {
        using var game = Started();
        var board = Open(2);
        string answer = "";
        // The refusal is read on the next line without a wait, so the error callback has to run
        // before SetScore returns.
        board.SetScore(5, _ => answer = "set", error => answer = error);
        Assert.Equal("Can not set score to scheduled tournament!", answer);
        board.AddScore(5, _ => answer = "added", error => answer = error);
        WaitFor(() => answer == "added");
    }

    [Fact]
    public void AFirstBoardThatFailsCanBeAskedForAgain()
    {
        using var game = Started();
        // Without Lasts the fault is used up by one call, so the second Init gets the real answer.
        game.Backend.Next("/leaderboard/get_board_ext", new() { Status = 500, Body = "" });
        var board = new Leaderboard(1);
        int ready = 0;
        board.Init(() => ready++, error => Assert.Fail(error));
        WaitFor(() => Log.Errors.Any(error => error.Contains("LeaderboardCache")));
        Assert.Equal(0, ready);
        board.Init(() => ready++, error => Assert.Fail(error));
        WaitFor(() => ready == 1);
    }

    /// <summary>Scores, the own one first; then the rows that come out.</summary>
    [Theory]
    [InlineData("", 5, "me5")]
    [InlineData("a9 b4", 5, "a9 b4")]
    [InlineData("a9 b6", 5, "a9 b6")]
    [InlineData("a9 me3 b2", 12, "me12 a9 b2")]
    [InlineData("a9 b7 me7", 9, "a9 me9 b7")]
    [InlineData("a9 me8 b7", 5, "a9 me8 b7")]
    public void TheOwnRowTakesItsPlace(string list, int own, string expected)
    {
        // "a9" becomes id "a" with score 9. Ids may use only the letters a, b, m and e, as nothing
        // else is trimmed before int.Parse.
        List<BoardPlayer> rows =
        [
            .. list.Split(' ', StringSplitOptions.RemoveEmptyEntries)
                .Select(row => new BoardPlayer
                {
                    socialId = row.TrimEnd([.. "0123456789"]),
                    score = int.Parse(row.TrimStart([.. "abme"])),
                }),
        ];
        // A lower own score never replaces the listed one (me8 stays with 5), a tie goes below the
        // other row (a9 before me9), and an own row missing from a filled list is not added.
        var me = new BoardPlayer { socialId = "me", score = own };
        var result = Leaderboard.UpdatePlayer(me, rows).Select(row => $"{row.socialId}{row.score}");
        Assert.Equal(expected, string.Join(' ', result));
    }

    [Fact]
    public void HonorsAreGrantedOnce()
    {
        using var game = Started();
        var told = new List<string>();
        void Grant(int id) =>
            HonorWall.Instance.GrantHonor(id, () => told.Add("granted"), told.Add);
        Grant(2);
        WaitFor(() => told.Count == 1);
        Grant(2);
        WaitFor(() => told.Count == 2);
        Assert.Equal(["granted", "Already granted"], told);
        HonorWallResponse? honors = null;
        HonorWall.Instance.GetHonors(list => honors = list, null);
        WaitFor(() => honors != null);
        // The backend's clock stands still, so the time can be compared exactly.
        Assert.Equal(("p1", game.Backend.Now), (honors![1].SocialId, honors[1].UnlockedAt));
    }
}

/*
 * Checks how the library behaves when an answer comes late, cut, doubled, redirected, huge or not
 * at all. A test first starts a SocialGame and plants a Backend.Fault with Next for a path, then
 * makes the call, and last drives frames with WaitFor or PlayOn until a callback has been noted.
 * Planting must come before the call, because the fault belongs to the question that follows it.
 * The logging test starts no game, so its calls fail before a server is asked.
 */
using Ashbrand.Game.Community;
using Ashbrand.Game.Shell;
using static Ashbrand.Community.Tests.SocialGame;
using static Ashbrand.Game.Tests.Remote;

namespace Ashbrand.Community.Tests;

/// <summary>Whatever a server does, one callback comes and the frames go on.</summary>
public class FaultTests
{
    const string Path = "/leaderboard/get_user";

    /// <summary>
    /// Nothing completes this source, so a fault that waits for its task stays silent for good.
    /// </summary>
    static readonly TaskCompletionSource never = new();

    static Backend.Fault Named(string name) =>
        name switch
        {
            "late" => new() { Until = Task.Delay(300) },
            "cut off" => new() { Cut = 0 },
            "half" => new() { Cut = .5f },
            "twice" => new() { Twice = true },
            "redirect" => new() { Status = 302 },
            "10 MB" => new() { Body = Long(10_000_000) },
            "long refusal" => new() { Status = 500, Body = Long(10_000_000) },
            "20 MB" => new() { Body = Long(20_000_000) },
            _ => new() { Body = name },
        };

    /// <summary>
    /// The score stands behind the filler, so a reader has to get through the whole text before it
    /// finds the 5.
    /// </summary>
    static string Long(int length) => $$"""{"more":"{{new string('x', length)}}","score":5}""";

    [Theory]
    [InlineData("late", true)]
    [InlineData("cut off", false)]
    [InlineData("half", false)]
    [InlineData("twice", false)]
    [InlineData("redirect", false)]
    [InlineData("10 MB", true)]
    [InlineData("20 MB", false)]
    [InlineData("long refusal", false)]
    [InlineData("[]", false)]
    [InlineData("""{"score":"5"}""", false)]
    [InlineData("""{"score":null}""", false)]
    public void OneCallbackComes(string fault, bool isGood)
    {
        using var game = Started();
        game.Backend.Next(Path, Named(fault));
        var told = new List<bool>();
        new Leaderboard(1).Init(() => told.Add(true), _ => told.Add(false));
        long frames = Loop.FrameCount;
        // The count covers the current thread alone. A body of 10 MB read here would exceed the
        // limit of 5,000,000 bytes, while one read on another thread doesn't show.
        long before = GC.GetAllocatedBytesForCurrentThread();
        WaitFor(() => told.Count > 0);
        // Half a second more gives a second callback the chance to come, which would make the list
        // longer than one entry.
        PlayOn(.5f);
        Assert.Equal([isGood], told);
        // A frame that waited or read a long answer itself would show here.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 5_000_000);
        // The late answer takes 300 ms. More than 35 frames by now show that the loop ran on
        // instead of standing still for it.
        Assert.True(fault != "late" || Loop.FrameCount - frames > 35);
    }

    [Fact]
    public void EmptyRowsOfABoardAreDropped()
    {
        using var game = Started();
        var board = new Leaderboard(1);
        bool isReady = false;
        game.Backend.Next(
            "/leaderboard/get_board_ext",
            new() { Body = """{"global":{"records":[null,{"score":3},null]},"local":null}""" }
        );
        board.Init(() => isReady = true, error => Assert.Fail(error));
        WaitFor(() => isReady);
        List<BoardPlayer>? rows = null;
        board.GetLeaderboard(all => rows = all.global!.records, error => Assert.Fail(error));
        Assert.Equal([3], rows!.Select(row => row.score));
    }

    [Fact]
    public void WhatCannotEvenBeginIsLogged()
    {
        // Without a started game neither question can be sent. Both still have to end with an
        // empty value instead of an exception, and the log is the place where the failure shows.
        Loop.Reset();
        Set("quendal_logs_enabled", "true");
        QuendalLog.SetLevel();
        Assert.Empty(Await(InboxManager.GetInbox()));
        Assert.Equal("", Await(TeamManager.GetMyTeamId()));
        Assert.Contains(Log.Errors, error => error.Contains("<InboxApi> Error getting inbox: "));
        Assert.Contains(Log.Errors, error => error.Contains("<TeamApi> Error getting my team: "));
    }

    [Fact]
    public void ASilentServerIsGivenUp()
    {
        using var game = Started();
        // This limit of one second is for the player's profile. The honors keep the usual one, so
        // they are still open after 29 seconds and given up by 31.
        Set("social_player_timeout", "1");
        foreach (string path in (string[])["/honorwall", "/player"])
            game.Backend.Next(path, new() { Until = never.Task, Lasts = true });
        var told = new List<string>();
        // Half a minute where nobody sets a limit, else what the publisher says.
        HonorWall.Instance.GetHonors(_ => told.Add("honors"), told.Add);
        PlayOn(29);
        Assert.Empty(told);
        PlayOn(2);
        Assert.Equal(["Request timed out."], told);
        QuendalCore.Instance!.Run(new SocialOps().GetPlayer(null, null, told.Add));
        WaitFor(() => told.Count == 2);
        Assert.Equal("Time is over.", told[1]);
    }
}

/*
 * Exercises teams, join requests, stats, cooperative events, wars and the inbox against the local
 * backend, as a signed-in player who starts in the team Emberfolk. `Await` runs frames until a
 * task is done and then hands on its result or its exception. The backend keeps what a test
 * changes, so later steps rest on earlier ones and can't be reordered freely. Some checks read the
 * `Team` object that made the change, others ask the service again through `Home`.
 */
using Ashbrand.Game.Community;
using static Ashbrand.Community.Tests.SocialGame;

namespace Ashbrand.Community.Tests;

public class TeamTests
{
    /// <summary>
    /// Two requests in a row, first for the id of the player's team and then for the team. After a
    /// change it is called again to see what the service holds.
    /// </summary>
    static Team Home() => Await(TeamManager.GetTeam(Await(TeamManager.GetMyTeamId())));

    [Fact]
    public void ATeamIsLedThroughItsMembers()
    {
        using var game = Started();
        var team = Home();
        Assert.Equal(("Emberfolk", 7, TeamType.CLOSED), (team.name, team.size, team.type));
        Assert.Equal(7, team.GetTeamMembers().Count);
        // The raw list is longer than `GetTeamMembers`, which gives 7; the difference equals the
        // two join requests read below.
        Assert.Equal(9, team.members!.Count);
        var cem = team.GetTeamMembers().Find(member => member.name == "Cem")!;
        Assert.True(Await(cem.PromoteMemberAsync()));
        // Nobody commands an equal.
        Assert.False(Await(cem.DemoteMemberAsync()));
        var bo = team.GetTeamMembers().Find(member => member.name == "Bo")!;
        Await(team.KickMemberAsync(bo));

        var requests = Await(team.GetJoinRequestsAsync());
        Assert.Equal(2, requests.Count);
        Await(team.AcceptJoinRequestAsync(requests[0].id!));
        Await(team.RejectJoinRequestAsync(requests[1].id!));
        Await(team.UpdateTeamInfoAsync("Embers", 5, TeamType.OPEN, "new", 4, 40));
        // Seven again: one member was kicked and one request accepted. The object that made the
        // update shows the new values without being read again.
        Assert.Equal(("Embers", 7, 40), (team.name, team.size, team.capacity));
        Assert.Equal(
            TeamMemberRole.COLEADER,
            Home().GetTeamMembers().Find(member => member.name == "Cem")!.role
        );
    }

    [Fact]
    public void WhoeverAsksAClosedTeamHearsOfItsAnswerLater()
    {
        using var game = Started();
        var backend = game.Backend;
        int joined = 0;
        TeamManager.OnTeamJoined += () => joined++;
        Await(Home().LeaveAsync());
        WaitFor(() => Await(TeamManager.GetMyTeamId()) == "");
        Await(QuendalChat.ConnectAsync());
        Await(PersonalNotificationManager.InitializeAsync());
        // The link has to stand before the leader accepts, or the news of it could pass unheard.
        WaitFor(() => backend.IsLinked(backend.Me, "player_p1"));

        var found = Await(TeamManager.Search("hammers")).Single();
        Await(found.JoinAsync());
        // Asking a closed team is no joining yet: the event stays silent and the team is only
        // listed among the requests.
        Assert.Equal(0, joined);
        Assert.Equal(["t3"], Await(TeamManager.GetMyJoinRequests()));
        backend.Act(world => world.Accepts(world.Crews[2].Members[0], world.Me));
        WaitFor(() => joined == 1);
        Await(Home().LeaveAsync());

        var open = Await(TeamManager.SuggestedTeams()).Find(team => team.type == TeamType.OPEN)!;
        Await(open.JoinAsync());
        // Runs the game on before counting, so that a joining that is told twice would show as 3.
        PlayOn(.5f);
        Assert.Equal((2, 2), (joined, open.size));
        Assert.True(open.IsMember());
    }

    /// <summary>
    /// Creating a team throws, with the service's message, code and status for the caller to show.
    /// Joining a team returns normally even when it is refused, so the log is the only place to
    /// look.
    /// </summary>
    [Fact]
    public void ARefusalReachesTheFounderWithItsReason()
    {
        using var game = Started();
        var refusal = Assert.Throws<TeamOperationException>(() =>
            Await(TeamManager.CreateTeam("Mine", 1, "", TeamType.OPEN, 1, 5))
        );
        Assert.Equal(
            ("Already in a team", 10, 409),
            (refusal.Message, refusal.ErrorCode, refusal.HttpStatus)
        );
        // Everything else only logs it.
        Await(Await(TeamManager.GetTeam("t8")).JoinAsync());
        Assert.Contains(Log.Errors, error => error.Contains("Failed to join team: "));
    }

    [Fact]
    public void WhatCannotBeReadIsEmpty()
    {
        using var game = Started();
        game.Backend.IsUp = false;
        var team = Await(TeamManager.GetTeam("t1"));
        Assert.Equal(
            (null, 50, 0, false),
            (team.id, team.capacity, team.GetTeamMembers().Count, team.IsMember())
        );
        Assert.Empty(Await(TeamManager.Search("a")));
        Assert.Equal("", Await(TeamManager.GetMyTeamId()));
        Assert.Null(Await(TeamManager.GetWarState("war")));
        Assert.Throws<TeamOperationException>(() => Await(TeamManager.AddWarScore("war", 1, 1)));
        game.Backend.IsUp = true;

        // The service made the change: a team that couldn't be read before shows it.
        Await(team.UpdateTeamInfoAsync("New", 1, TeamType.OPEN, "", 1, 50));
        Assert.Equal(("New", 9), (team.name, team.members!.Count));
        // Nor is it a failure that the answer has a member without a profile, or says nothing.
        foreach (string answer in (string[])["""{"team_members":[{}]}""", ""])
        {
            game.Backend.Next("/team/update", new() { Body = answer });
            Await(team.UpdateTeamInfoAsync("Newer", 1, TeamType.OPEN, "", 1, 50));
            // The name follows the answer and not the arguments: neither answer carries a name, so
            // "Newer" isn't taken over.
            Assert.Equal("New", team.name);
        }
    }

    [Fact]
    public void TeamsCollectStatsAndRewardsAndFightWars()
    {
        using var game = Started();
        var team = Home();
        Await(team.IncrementStatAsync(4, "ores"));
        Await(team.UpdateStatAsync("ores", StatOp.Incr, 3));
        Await(Social.Instance.GetPlayer().UpdateStatAsync("wins", StatOp.Set, 9));
        // 4 and 3 add up, through two methods that take the name and the amount in different
        // order.
        Assert.Equal(7, Home().GetStatValue("ores"));
        var topTeam = Await(TeamManager.GetTeamTopStat("ores", 5)).Single();
        Assert.Equal(("Emberfolk", 7), (topTeam.Team!.Name, topTeam.Value));
        var topPlayer = Await(TeamManager.GetPlayerTopStat("wins", 5)).Single();
        Assert.Equal(
            ("Robin", 9),
            (topPlayer.Player!.playerName, topPlayer.Player.GetStatValue("wins"))
        );

        // Before any progress there is an object with id 0, not null.
        Assert.Equal(0, Await(TeamManager.CheckTeamCoopEventRewards())!.Id);
        Await(TeamManager.IncrementTeamCoopEvent(1, 10));
        var coop = Await(TeamManager.CheckTeamCoopEventRewards())!;
        // The goal is beyond the range of an int and needs a long.
        Assert.Equal((1000, 10_000_000_000), (coop.TotalScore, coop.Rewards![2].Goal));
        Await(TeamManager.SetTeamCoopEventClaimed(coop.Id, 1, coop.ScheduleId));
        // The 1 passed when claiming shows at index 0 of the rewards.
        Assert.True(Await(TeamManager.GetTeamCoopEvent(1))!.Rewards![0].Claimed);

        Await(TeamManager.AddWarScore("war", 15, 1));
        var war = Await(TeamManager.GetWarState("war"))!;
        Assert.Equal(
            (15, "p1"),
            (war.Phases![0].Mine!.PhaseScore, war.Phases[0].Mine!.MvpSocialId)
        );
        Assert.Equal(new DateTime(2034, 3, 1, 8, 0, 0), war.EndDateUtc);
        Assert.Equal(new DateTime(2024, 3, 1, 10, 0, 0), war.StartDateUtc);
        Assert.False(war.IsFinished);
        Assert.Single(Await(TeamManager.GetWarRanking("war", null))!.Board!);
        // A team without entries gets a ranking with an empty board, not null.
        Assert.Empty(Await(TeamManager.GetWarPhaseRanking("war", 1, "t2"))!.Board!);
    }

    [Fact]
    public void TheInboxIsReadAndEmptied()
    {
        using var game = Started();
        var items = Await(InboxManager.GetInbox());
        Assert.Equal(("Bo", "p1"), (items[0].SenderPlayerInfo!.PlayerName, items[0].OwnerSocialId));
        Assert.True(Await(InboxManager.MarkAsRead(items[0].Id)));
        // The second try finds the item gone: it returns false and logs the service's error
        // instead of throwing.
        Assert.False(Await(InboxManager.MarkAsRead(items[0].Id)));
        Assert.Contains(Log.Errors, error => error.Contains("Error 3: not found"));
        Assert.Equal(2, Await(InboxManager.GetInbox()).Count);
    }

    /// <summary>
    /// Success needs more than a 2xx status: 201 with no body and 200 with JSON count, 200 with
    /// other text and 204 don't. For reading the inbox, all four give an empty list, even "[1]",
    /// which is valid JSON but holds no item.
    /// </summary>
    [Theory]
    [InlineData(201, "", true)]
    [InlineData(200, "[1]", true)]
    [InlineData(200, "done", false)]
    [InlineData(204, "", false)]
    public void AnyProperAnswerMarksAnItemAsRead(int status, string body, bool isRead)
    {
        using var game = Started();
        game.Backend.Next("/inbox/mark_as_read", new() { Status = status, Body = body });
        Assert.Equal(isRead, Await(InboxManager.MarkAsRead(1)));
        game.Backend.Next("/inbox/get", new() { Status = status, Body = body });
        Assert.Empty(Await(InboxManager.GetInbox()));
    }
}

using Ashbrand.Game.Community;
using static Ashbrand.Community.Tests.SocialGame;

namespace Ashbrand.Community.Tests;

/// <summary>The library from its start to its end, as a host uses it. Read this first.</summary>
public class GuideTests
{
    [Fact]
    public void AnEveningWithTheLibrary()
    {
        using var game = new SocialGame();
        var backend = game.Backend;

        // Start: say what you want to hear, then ask for the profile.
        bool isReady = false;
        Social.Instance.OnInitializeCallback = () => isReady = true;
        Social.Instance.OnInitializeFailedCallback = error => Assert.Fail(error);
        Social.Instance.Init(new SocialConfig(QuendalEnvironment.Production));
        WaitFor(() => isReady);
        Assert.Equal("Robin", Social.Instance.GetPlayer().playerName);

        // A team of one's own; nobody can be in two.
        string old = Await(TeamManager.GetMyTeamId());
        Await(Await(TeamManager.GetTeam(old)).LeaveAsync());
        var team = Await(
            TeamManager.CreateTeam("Night Shift", 3, "We melt late.", TeamType.OPEN, 1, 10)
        );
        Assert.True(team.IsMember());

        // Its chat: messages come as events, the own ones too.
        var chat = game.OpenChat();
        var lines = new List<string>();
        chat.OnNewMessage += message => lines.Add($"{message.Sender!.name}: {Show(message)}");
        chat.OnChatError += (title, text) => Assert.Fail($"{title}: {text}");
        backend.Act(world => world.Leaves(world.Named("Kaya")));
        backend.Act(world => world.Asks(world.Named("Kaya"), world.Crews[^1]));
        Await(chat.SendTextMessageAsync("Hello!"));
        backend.Advance(5);
        WaitFor(() => lines.Count == 3);
        Assert.Equal(["system-admin: Kaya joined", "Robin: Hello!", "Kaya: Hi Robin"], lines);

        // A tournament, first with a network, then without.
        bool isListed = false;
        TournamentManager.Init(() => isListed = true);
        WaitFor(() => isListed);
        var tournament = TournamentManager.GetTournamentById(7)!;
        Assert.InRange(tournament.GetRemainingSeconds(), 590, 595);
        AddScore(tournament, 20);
        backend.IsUp = false;
        AddScore(tournament, 30);
        backend.IsUp = true;
        // It is asked twice a minute how tournaments go, and what waits is delivered then.
        PlayOn(30);
        WaitFor(() => backend.Runs[0].Scores[backend.Me] == 60);

        // What an earlier one left to claim.
        bool isClaimed = false;
        TournamentManager
            .GetTournamentResultById(9)!
            .Claim(() => isClaimed = true, error => Assert.Fail(error));
        WaitFor(() => isClaimed && TournamentManager.GetTournamentResultById(9) == null);

        // Leave: the chat ends with the membership.
        Await(team.LeaveAsync());
        Assert.Equal("", Await(TeamManager.GetMyTeamId()));
        Assert.Null(Await(TeamChatManager.GetCurrentTeamChatAsync()));
    }

    static void AddScore(Tournament tournament, int score)
    {
        bool isCounted = false;
        tournament.AddScore(score, () => isCounted = true, error => Assert.Fail(error));
        WaitFor(() => isCounted);
    }

    static string Show(ChatMessage message) =>
        message switch
        {
            TextMessage text => text.Text,
            JoinAcceptMessage join => $"{join.TargetPlayerName} joined",
            _ => $"{message.Type}",
        };
}

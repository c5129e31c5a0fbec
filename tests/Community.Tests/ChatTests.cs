/*
 * Plays the team chat against the simulated backend and checks what a view hears, what is sent,
 * and how the chat gets over bad frames, silence and broken lines. Listen turns the chat's events
 * into one growing list of strings, with Show as the short form of a message, so a single
 * comparison covers order, doubles and gaps. The tests change the world through Act or push raw
 * frames, then wait until the list has what they expect. PlayOn lets game time pass where a
 * timeout or a reconnection delay has to run out.
 */
using System.Text;
using Ashbrand.Game.Community;
using static Ashbrand.Community.Tests.SocialGame;
using static Ashbrand.Game.Tests.Remote;

namespace Ashbrand.Community.Tests;

public class ChatTests
{
    /// <summary>Everything that a view hears, in order.</summary>
    static List<string> Listen(TeamChatManager chat)
    {
        // Only what is raised after this call is heard, so its place in a test matters: called
        // after a history was loaded, it misses whatever the loading raised. The returned list
        // keeps growing while the test runs.
        var heard = new List<string>();
        chat.OnNewMessage += message => heard.Add($"new {Show(message)}");
        chat.OnMessageUpdate += message => heard.Add($"changed {Show(message)}");
        chat.OnMessageDelete += message => heard.Add($"gone {Show(message)}");
        chat.OnChatError += (title, text) => heard.Add($"{title}: {text}");
        return heard;
    }

    static string Show(ChatMessage message) =>
        message switch
        {
            TextMessage text => text.Text,
            HelpMessage help => $"help {help.Received}/{help.Max} {help.IsHelpedByMe}",
            RewardMessage reward =>
                $"reward {reward.RewardId} {reward.Receivers.Count}/{reward.MaxReceiver} {reward.IsClaimedByMe}",
            JoinRequestMessage request => $"{request.RequestingPlayerName} asks",
            _ => $"{message.Type}",
        };

    [Fact]
    public void TheHistoryComesInOrderWithTheRequestsLast()
    {
        using var game = Started();
        var chat = game.OpenChat();
        var heard = Listen(chat);
        var history = Await(chat.GetHistoryAsync());
        Assert.Equal(
            "JOIN_ACCEPT, JOIN_REJECT, KICK, MEMBER_LEFT, MEMBER_ROLE_UPDATED, help 0/2 False, "
                + "reward r1 0/3 False, line 8, line 9",
            string.Join(", ", history.Take(9).Select(Show))
        );
        // The join requests stand behind the newest line.
        Assert.Equal(["line 24", "Gül asks", "Hugo asks"], history.TakeLast(3).Select(Show));
        // Loading the past raises no events; it is only returned.
        Assert.Empty(heard);
        var older = Await(chat.GetHistoryAsync(2, history[8].ID));
        Assert.Equal(["reward r1 0/3 False", "line 8"], older.Take(2).Select(Show));
    }

    [Fact]
    public void HelpAndRewardsCountOnce()
    {
        using var game = Started();
        var chat = game.OpenChat();
        var heard = Listen(chat);
        string help = "";
        game.Backend.Act(world => help = world.AskForHelp(world.Named("Ann"), 2));
        WaitFor(() => heard.Count == 1);
        Await(chat.SendHelpAsync(help));
        WaitFor(() => heard.Count == 3);
        var again = chat.SendHelpAsync(help);
        WaitFor(() => heard.Count == 4);
        // A refusal is no acknowledgement, so it is waited for to the end.
        PlayOn(10);
        // The task ends without throwing; the timeout is told as a Send Error instead, which is
        // the fifth entry of the list.
        Await(again);

        Await(chat.GrantRewardAsync(2, "gold"));
        WaitFor(() => heard.Count == 6);
        // The reward's id is known only from the history. Last is needed because the older reward
        // r1 is in there as well.
        string reward = Await(chat.GetHistoryAsync()).OfType<RewardMessage>().Last().ID;
        Await(chat.ClaimRewardAsync(reward));
        WaitFor(() => heard.Count == 8);
        Await(chat.RequestHelpAsync(4));
        WaitFor(() => heard.Count == 9);
        Assert.Equal(
            [
                "new help 0/2 False",
                "changed help 0/2 True",
                "changed help 1/2 True",
                "Request Denied: Already helped",
                "Send Error: Failed to send help. Reason: Server acknowledgment timed out",
                "new reward gold 0/2 False",
                "changed reward gold 0/2 True",
                "changed reward gold 1/2 True",
                "new help 0/4 False",
            ],
            heard
        );
    }

    [Fact]
    public void LeadersSeeWhoWaits()
    {
        using var game = Started();
        var backend = game.Backend;
        var chat = game.OpenChat();
        var heard = Listen(chat);
        var joined = new List<string?>();
        TeamManager.OnMemberJoined += accept => joined.Add(accept.TargetPlayerName);
        backend.Act(world =>
        {
            world.Leaves(world.Named("Ida"));
            world.Asks(world.Named("Ida"), world.Home);
        });
        // No history has been loaded yet, so Gül and Hugo, who were waiting from the start, are
        // told as new together with Ida.
        WaitFor(() => heard.Count == 3);
        Assert.Equal(["new Gül asks", "new Hugo asks", "new Ida asks"], heard);
        // Loading the past shows nobody twice.
        Assert.Equal(3, Await(chat.GetHistoryAsync()).OfType<JoinRequestMessage>().Count());
        backend.Act(world => world.Accepts(world.Named("Ann"), world.Named("Hugo")));
        // An acceptance brings two events: the message itself, then the removal of the request it
        // settled.
        WaitFor(() => heard.Count == 5);
        Assert.Equal(["new JOIN_ACCEPT", "gone Hugo asks"], heard[3..]);
        Assert.Equal(["Hugo"], joined);
    }

    [Theory]
    [InlineData("/team/join_requests", 500, "")]
    [InlineData("/team/join_requests", 302, "")]
    [InlineData("/team/join_requests", 200, "<html></html>")]
    [InlineData("/team/detail", 500, "")]
    public void AListThatCannotBeReadSendsNobodyAway(string path, int status, string body)
    {
        using var game = Started();
        var backend = game.Backend;
        var chat = game.OpenChat();
        // Makes Gül and Hugo known before Listen is attached, so neither is told as new later on.
        Await(chat.GetHistoryAsync());
        var heard = Listen(chat);
        // Lasts keeps the fault in place for repeated calls until Heal; otherwise the first call
        // would use it up.
        backend.Next(
            path,
            new()
            {
                Status = status,
                Body = body,
                Lasts = true,
            }
        );
        int asked = backend.CallsTo(path).Count();
        backend.Act(world => world.Accepts(world.Named("Ann"), world.Named("Hugo")));
        // The list must have been asked for again after the acceptance, or the check below would
        // only see the state from before the failure.
        WaitFor(() => backend.CallsTo(path).Count() > asked);
        // Hugo is a member by now but still shown as waiting: an unreadable list counts as no
        // news, not as an empty list.
        Assert.Equal(
            ["Gül asks", "Hugo asks"],
            Await(chat.GetHistoryAsync()).TakeLast(2).Select(Show)
        );
        Assert.Equal(["new JOIN_ACCEPT"], heard);

        backend.Heal(path);
        backend.Act(world => world.Accepts(world.Named("Ann"), world.Named("Gül")));
        // One entry is left from before. The second acceptance and two removals follow, as the
        // first readable list also settles Hugo, whose removal was still due.
        WaitFor(() => heard.Count == 4);
        Assert.Equal(["new JOIN_ACCEPT", "gone Gül asks", "gone Hugo asks"], heard[1..]);
    }

    [Fact]
    public void AKickEndsTheChatBeforeAnybodyHearsOfIt()
    {
        using var game = Started();
        var chat = game.OpenChat();
        var heard = Listen(chat);
        bool wasUsable = true;
        TeamManager.OnPlayerKicked += async () =>
        {
            // Sends from inside the event. If the chat were still open there, no error would be
            // heard, wasUsable would stay true and the wait below would not end.
            await chat.SendTextMessageAsync("still here?");
            wasUsable = heard.Count == 0;
        };
        game.Backend.Act(world => world.Kicks(world.Named("Ann"), world.Me));
        WaitFor(() => !wasUsable);
        Assert.Equal(["Connection Error: Not connected to chat"], heard);
        Assert.Null(Await(TeamChatManager.GetCurrentTeamChatAsync()));
    }

    [Fact]
    public void WhatMakesNoSenseIsNotSent()
    {
        using var game = Started();
        var chat = game.OpenChat();
        var heard = Listen(chat);
        // Counted after the chat is open, so that the frames of opening it don't matter. The five
        // calls below must add none: each is turned down on this side with an Input Error.
        int frames = game.Backend.Frames.Count;
        Await(chat.SendTextMessageAsync("   "));
        Await(chat.RequestHelpAsync(0));
        Await(chat.GrantRewardAsync(-1, "x"));
        Await(chat.SendHelpAsync(""));
        Await(chat.ClaimRewardAsync(""));
        Assert.Equal(
            [
                "Message cannot be empty",
                "Help request amount must be positive",
                "Reward max receiver amount must be positive",
                "Target message ID is required",
                "Target message ID is required",
            ],
            heard.Select(text => text.Replace("Input Error: ", ""))
        );
        Assert.Equal(frames, game.Backend.Frames.Count);
    }

    [Fact]
    public void TheChatStartsWithTheLibraryWhenThePublisherWantsIt()
    {
        // Not Started(), because the setting has to be there before Init reads it.
        using var game = new SocialGame();
        Set("quendal_team_chat_enabled", "true");
        game.Init();
        // Both channels are linked without a call to OpenChat: the team's and the player's own.
        WaitFor(() => game.Backend.IsLinked(game.Backend.Me, "team_t1"));
        WaitFor(() => game.Backend.IsLinked(game.Backend.Me, "player_p1"));
        Assert.Same(game.OpenChat(), game.OpenChat());
    }

    [Fact]
    public void AfterAStartWithoutANetworkTheNextOneOpensTheChat()
    {
        using var game = Started();
        Preferences.Flush();
        game.Begin();
        Set("quendal_team_chat_enabled", "true");
        // The first Init runs into the outage and is given 16 to fail in. The second must open the
        // chat all the same, so a failed start may not count as done.
        game.Backend.IsUp = false;
        game.Init();
        PlayOn(16);
        game.Backend.IsUp = true;
        game.Init();
        WaitFor(() => game.Backend.IsLinked(game.Backend.Me, "team_t1"));
    }

    [Fact]
    public void WhoeverAsksWhileTheLineIsDownGetsTheSameChat()
    {
        using var game = Started();
        var backend = game.Backend;
        var chat = game.OpenChat();
        var left = new List<string?>();
        TeamManager.OnMemberLeft += message => left.Add(message.PlayerName);
        backend.DropLinks();
        WaitFor(() => QuendalChat.ConnectionState == WebSocketState.Closed);
        // Asking while the line is closed must not build a second chat, whose handlers would tell
        // each event twice.
        for (int i = 0; i < 3; i++)
            Assert.Same(chat, Await(TeamChatManager.GetCurrentTeamChatAsync()));
        // The first reconnection comes after a delay of 2.
        PlayOn(2);
        WaitFor(() => backend.IsLinked(backend.Me, "team_t1"));
        var heard = Listen(chat);
        backend.Act(world => world.Leaves(world.Named("Cem")));
        backend.Act(world => world.Write(world.Named("Ann"), "bye"));
        // "bye" was written after Cem left, so once it is heard his leaving has been handled too,
        // and a doubled event would show in the list.
        WaitFor(() => heard.Contains("new bye"));
        Assert.Equal(["Cem"], left);
    }

    [Fact]
    public void ABurstOfLongMessagesHoldsUpNoFrame()
    {
        using var game = Started();
        var heard = Listen(game.OpenChat());
        string text = new('x', 500_000);
        // Each message needs an id of its own, here 10 to 29, because a repeated id is dropped as
        // a double.
        for (int i = 0; i < 20; i++)
            game.Backend.PushText(
                Good.Replace("\"9\"", $"\"{i + 10}\"").Replace("good É", $"{i} {text}")
            );
        long most = 0;
        WaitFor(() =>
        {
            // Runs one frame by hand and measures what it allocates on this thread. A text of
            // 500,000 letters takes about 1,000,000 bytes as a string, so the limit of 5,000,000
            // allows a few in one frame but not all twenty.
            long before = GC.GetAllocatedBytesForCurrentThread();
            Loop.Frame(FrameSeconds);
            most = Math.Max(most, GC.GetAllocatedBytesForCurrentThread() - before);
            return heard.Count == 20;
        });
        // A line reads "new 3 xxx…", so the second word is the number, and the numbers must come
        // in the order sent.
        Assert.Equal(Enumerable.Range(0, 20), heard.Select(line => int.Parse(line.Split(' ')[1])));
        Assert.InRange(most, 0, 5_000_000);
    }

    [Fact]
    public void AnIdIsNoPartOfTheAddress()
    {
        using var game = new SocialGame();
        // Unescaped, the & would begin a parameter named token and the # would cut off the rest of
        // the address.
        game.Backend.Me.SocialId = "a b&token=c#d";
        game.Init();
        Assert.True(Await(QuendalChat.ConnectAsync()));
    }

    // ---- what a server may do wrong ----

    const string Good =
        """{"type":"MESSAGE_CREATED","channel":"team_t1","extra":1,"payload":{"id":"9","sender":"system-admin","sender_name":"Bot","version":null,"payload_type":"Text","payload":{"text_message":"good É"}}}""";

    /// <summary>
    /// The frames range from text that is no JSON, through missing and mistyped fields, to a
    /// well-formed message for another team and an unknown type. None may be shown, and none may
    /// stop what follows.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("hello")]
    [InlineData("{}")]
    [InlineData("{]}")]
    [InlineData("""{"type":"acked"}""")]
    [InlineData("""{"type":7,"channel":"team_t1"}""")]
    [InlineData("""{"type":"acked","channel":"team_t1","payload":[]}""")]
    [InlineData(
        """{"type":"acked","channel":"team_t1","payload":{"payload_type":"history_delivered"}}"""
    )]
    [InlineData("""{"type":"message_created","channel":"team_t1"}""")]
    [InlineData("""{"type":"message_created","channel":"team_t1","payload":null}""")]
    [InlineData(
        """{"type":"message_created","channel":"team_t1","payload":{"payload_type":"text"}}"""
    )]
    [InlineData(
        """{"type":"message_created","channel":"team_t1","payload":{"payload_type":"text","payload":{}}}"""
    )]
    [InlineData("""{"type":"message_created","channel":"team_t1","payload":{"id":5}}""")]
    [InlineData(
        """{"type":"message_created","channel":"team_t2","payload":{"payload_type":"text","payload":{"text_message":"not ours"}}}"""
    )]
    [InlineData("""{"type":"message_deleted","channel":"team_t1","payload":{}}""")]
    [InlineData("""{"type":"party","channel":"team_t1","payload":{}}""")]
    public void ABadFrameIsDroppedAlone(string frame)
    {
        using var game = Started();
        var heard = Listen(game.OpenChat());
        game.Backend.PushText(frame);
        // Sent twice under the id 9 but heard once. Its capitals, the unknown field "extra" and
        // the null version must not get it dropped either.
        game.Backend.PushText(Good);
        game.Backend.PushText(Good);
        game.Backend.PushText(Good.Replace("\"9\"", "\"91\"").Replace("good É", "next"));
        // The last frame has been heard, so those before it have been dealt with. Whether a bad
        // one also raises a Message Parse Error is left open by the filter below.
        WaitFor(() => heard.Contains("new next"));
        Assert.Equal(
            ["new good É", "new next"],
            heard.Where(line => !line.StartsWith("Message Parse Error"))
        );
    }

    [Fact]
    public void WhatAServerLeavesEmptyLosesNoMessage()
    {
        using var game = Started();
        var heard = Listen(game.OpenChat());
        // A null deleted_at must not pass for a deletion, nor a null old_role make the message
        // unreadable.
        game.Backend.PushText(
            """{"type":"message_created","channel":"team_t1","payload":{"id":"9","deleted_at":null,"payload_type":"member_role_updated","payload":{"member_role_updated":{"old_role":null,"new_role":2}}}}"""
        );
        WaitFor(() => heard.Count > 0);
        Assert.Equal(["new MEMBER_ROLE_UPDATED"], heard);
    }

    [Fact]
    public void AnEmptyEntryOfAHistoryIsDroppedAlone()
    {
        using var game = Started();
        var chat = game.OpenChat();
        // Keeps the backend from answering by itself, so the frame pushed below serves as the
        // answer. The request must already be waiting when it arrives.
        game.Backend.IsSilent = true;
        var history = chat.GetHistoryAsync();
        game.Backend.PushText(
            """{"type":"acked","channel":"team_t1","payload":{"payload_type":"history_delivered","payload":{"messages":[null,{"id":"7","payload_type":"text","payload":{"text_message":"old"}}]}}}"""
        );
        Assert.Contains("old", Await(history).Select(Show));
    }

    [Fact]
    public void LettersSurviveBeingCutAndPingsAreNoMessages()
    {
        using var game = Started();
        var heard = Listen(game.OpenChat());
        byte[] text = Encoding.UTF8.GetBytes(Good);
        // The second byte of É is also how a ping begins.
        int cut = Array.IndexOf(text, (byte)0x89);
        // An empty ping: 89 is a final frame with opcode 9, and 0 is its length.
        game.Backend.PushBytes([0x89, 0]);
        game.Backend.PushBytes(text[..cut], text[cut..]);
        // From here on the backend sends in pieces of 7, so a message has to be put together
        // before it is read.
        game.Backend.PieceSize = 7;
        game.Backend.Act(world => world.Write(world.Named("Ann"), "in pieces: ÉÉÉÉ"));
        WaitFor(() => heard.Count == 2);
        Assert.Equal(["new good É", "new in pieces: ÉÉÉÉ"], heard);
    }

    [Fact]
    public void ALineThatBreaksAgainAndAgainLosesAndDoublesNothing()
    {
        using var game = Started();
        var backend = game.Backend;
        var chat = game.OpenChat();
        var heard = Listen(chat);
        bool isAvailable = true;
        chat.OnChatAvailableStatusChanged += available => isAvailable = available;
        for (int i = 1; i <= 200; i++)
        {
            // Written right before the break, so it may be lost on the way; the history has to
            // make up for it.
            backend.Act(world => world.Write(world.Named("Ann"), $"before break {i}"));
            int connections = backend.Connections;
            backend.DropLinksWithinFrame();
            // The break must be noticed first. Otherwise the wait for isAvailable below could pass
            // on the old line.
            WaitFor(() => !isAvailable);
            PlayOn(2);
            WaitFor(() => isAvailable && backend.IsLinked(backend.Me, "team_t1"));
            // One break may cost one new connection, not several attempts side by side.
            Assert.Equal(connections + 1, backend.Connections);
        }
        Await(chat.SendTextMessageAsync("still here"));
        WaitFor(() => heard.Contains("new still here"));
        string[] news = [.. heard.Where(line => line.StartsWith("new "))];
        // Live events may have gaps here but no doubles. That nothing is lost is checked on the
        // history, where each of the 200 lines must stand once.
        Assert.Equal(news.Length, news.Distinct().Count());
        string[] history = [.. Await(chat.GetHistoryAsync(1000)).Select(Show)];
        for (int i = 1; i <= 200; i++)
            Assert.Single(history, $"before break {i}");
    }

    [Fact]
    public void AHistoryOfLongMessagesComesAndOneThatIsTooLongSaysSo()
    {
        using var game = Started();
        // Written before the chat opens: 200 messages of 100,000 letters each, about 20 million in
        // all.
        game.Backend.Act(world =>
        {
            for (int i = 0; i < 200; i++)
                world.Write(world.Named("Ann"), $"{i} {new string('x', 100_000)}");
        });
        var chat = game.OpenChat();
        var heard = Listen(chat);
        var history = Await(chat.GetHistoryAsync()).OfType<TextMessage>().ToList();
        // Without a number the newest 100 come, about 10 million letters, which still fits. The
        // last one is number 199.
        Assert.Equal(100, history.Count);
        Assert.StartsWith("199 ", history[^1].Text);

        // All 200 together are over the limit. The caller gets an empty list and the view an
        // error, not an exception.
        Assert.Empty(Await(chat.GetHistoryAsync(200)));
        Assert.Equal(
            [
                "History Error: Failed to get message history: "
                    + "They are too long to come at once. Ask for fewer.",
            ],
            heard
        );
        // The line is closed then, and comes back.
        PlayOn(2);
        WaitFor(() => QuendalChat.ConnectionState == WebSocketState.Open);
        Assert.Contains(Log.Lines, line => line.Text.Contains("MessageTooBig"));
    }

    [Fact]
    public void AServerThatStaysAwayIsTriedFiveTimes()
    {
        using var game = Started();
        game.OpenChat();
        int errors() => Log.Errors.Count(error => error.Contains("attempt timed out"));
        // Goes down by one with each refused call, so 100 minus what is left is the number of
        // attempts so far.
        game.Backend.Refuses = 100;
        game.Backend.CloseLinks(4000);
        WaitFor(() => QuendalChat.IsAttemptingReconnection);
        for (int i = 0; i < 5; i++)
        {
            // The delay doubles up to a limit: 2, 4, 8, 16, and then 30 instead of 32. The extra
            // .1 steps just past it.
            float wait = MathF.Min(2 << i, 30);
            PlayOn(wait + .1f);
            WaitFor(() => 100 - game.Backend.Refuses == i + 1);
            // An attempt is given up after 15, and only then does the next delay begin. The waits
            // must therefore alternate in this order.
            PlayOn(15);
            WaitFor(() => errors() == i + 1);
        }
        PlayOn(60);
        // 100 - 5 = 95: no sixth attempt was made in the time that followed.
        Assert.Equal(95, game.Backend.Refuses);
        Assert.False(QuendalChat.IsAttemptingReconnection);
        Assert.Contains(Log.Lines, line => line.Text.Contains("close: 4000"));

        // Somebody has to ask then. A server that takes the call and says nothing is given up, too.
        game.Backend.Refuses = 0;
        game.Backend.IsDeaf = true;
        var deaf = QuendalChat.ConnectAsync();
        // Just past the 15 that an attempt may take, so the connection reports false instead of
        // hanging.
        PlayOn(15.1f);
        Assert.False(Await(deaf));
        // The backend must see the abandoned call end as well, so that no half-open link stays
        // behind.
        WaitFor(() => game.Backend.Waiting == 0);
        game.Backend.IsDeaf = false;
        Assert.True(Await(QuendalChat.ConnectAsync()));
    }

    [Fact]
    public void FramesWaitForTheLineAndGoOutOnceAndInOrder()
    {
        using var game = Started();
        game.OpenChat();
        game.Backend.DropLinks();
        WaitFor(() => QuendalChat.ConnectionState == WebSocketState.Closed);
        // With the line closed, a send that asks for an acknowledgement returns null instead of
        // waiting for one. The frame is kept and goes out after the reconnection.
        for (int i = 0; i < 5; i++)
            Assert.Null(
                Await(
                    QuendalChat.Client!.SendMessageAsync(
                        "team_t1",
                        "new_message",
                        new { body = $"{i}" },
                        waitForAck: true
                    )
                )
            );
        PlayOn(2);
        List<string> Sent() =>
            [
                .. game
                    .Backend.Frames.ToArray()
                    .Where(frame => (string?)frame["type"] == "new_message")
                    .Select(frame => (string)frame["payload"]!["body"]!),
            ];
        WaitFor(() => Sent().Count == 5);
        // Leaves time for a second copy to turn up; the wait above ends as soon as five have
        // arrived.
        PlayOn(1);
        Assert.Equal(["0", "1", "2", "3", "4"], Sent());
    }

    [Fact]
    public void ASilentServerIsNotWaitedForForEver()
    {
        using var game = Started();
        var chat = game.OpenChat();
        var heard = Listen(chat);
        game.Backend.IsSilent = true;
        var sending = chat.SendTextMessageAsync("hello?");
        var history = chat.GetHistoryAsync();
        // Two history requests overlap here. This one ends empty, and the earlier one ends below
        // with a cancellation, so neither caller is left hanging.
        Assert.Empty(Await(chat.GetHistoryAsync()));
        using var impatience = new CancellationTokenSource();
        var cancelled = chat.SendTextMessageAsync("never mind", impatience.Token);
        impatience.Cancel();
        // Cancelling by the caller's own token throws, and the view is told nothing, as the empty
        // list below shows.
        Assert.ThrowsAny<OperationCanceledException>(() => Await(cancelled));
        Assert.Empty(heard);
        // Just past the 10 that an acknowledgement may take. The send then ends normally with a
        // Send Error for the view, while the history request throws to its caller.
        PlayOn(10.1f);
        Await(sending);
        Assert.ThrowsAny<OperationCanceledException>(() => Await(history));
        Assert.Contains(
            "Send Error: Failed to send message. Reason: Server acknowledgment timed out",
            heard
        );
    }
}

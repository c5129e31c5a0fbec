/*
 * Checks how ChatClient keeps frames that can't be sent yet, using a line that opens at will and
 * fails a set number of sends. Frames handed over before ConnectAsync wait; opening the line sets
 * them going, and PlayOn lets the time between tries pass. BadLine counts tries and keeps what got
 * through, so the tests compare both.
 */
using Ashbrand.Game.Community;
using static Ashbrand.Community.Tests.SocialGame;

namespace Ashbrand.Community.Tests;

public class WaitingFrameTests
{
    /// <summary>A line that says it is open and fails all the same.</summary>
    sealed class BadLine : IWebSocketClient
    {
        public event Action? OnOpen;
        /// <summary>
        /// Handlers are dropped, as this line never raises the event. The client learns of trouble
        /// only from the failed task and from State.
        /// </summary>
        public event Action<string>? OnClose
        {
            add { }
            remove { }
        }
        public event Action<string>? OnError
        {
            add { }
            remove { }
        }
        public event Action<byte[]>? OnMessage
        {
            add { }
            remove { }
        }

        public int Fails { get; set; }
        public bool Closes { get; init; }
        public int Tries { get; private set; }
        public List<string> Sent { get; } = [];
        public WebSocketState State { get; private set; } = WebSocketState.Closed;

        public Task ConnectAsync(string url, IReadOnlyDictionary<string, string> headers)
        {
            // Set before the event, so that a handler that sends at once finds an open line.
            State = WebSocketState.Open;
            OnOpen?.Invoke();
            return Task.CompletedTask;
        }

        public Task SendTextAsync(string data)
        {
            Tries++;
            // Counts down with each send and runs on below zero. With Fails = 2 the first two
            // sends fail and the third passes.
            if (Fails-- > 0)
            {
                if (Closes)
                    State = WebSocketState.Closed;
                return Task.FromException(new IOException("broken"));
            }
            Sent.Add(data);
            return Task.CompletedTask;
        }

        public Task CloseAsync() => Task.CompletedTask;

        public void Dispose() => State = WebSocketState.Closed;
    }

    [Theory]
    [InlineData(0, 1, "one two")]
    [InlineData(2, 3, "one two")]
    // After the third failure in a row a frame is given up, not the others.
    [InlineData(3, 3, "two")]
    public void AFrameIsTriedThriceAndSentOnce(int fails, int tries, string arrived)
    {
        Loop.Reset();
        var line = new BadLine { Fails = fails };
        using var client = new ChatClient(line);
        var errors = new List<string>();
        client.ErrorOccurred += (_, error) => errors.Add(error.Message);
        foreach (string body in (string[])["one", "two"])
            Await(client.SendMessageAsync("team_t1", "new_message", new { body }));
        // Only errors after the connection count here.
        errors.Clear();
        Await(client.ConnectAsync("ws://127.0.0.1", "token"));
        // Fifteen seconds, in which the longest case has to make all its four tries.
        PlayOn(2 + 4 + 8 + 1);
        // The one more is "two", which passes at its first try, as "one" has used up the failures.
        Assert.Equal(tries + 1, line.Tries);
        Assert.Equal(
            arrived.Split(' '),
            line.Sent.Select(frame => frame.Contains("\"one\"") ? "one" : "two")
        );
        // Failures that a later try makes good are not reported; only giving up is.
        Assert.Equal(fails == 3 ? 1 : 0, errors.Count);
    }

    [Fact]
    public void WhatMeetsAClosedLineWaitsForTheNextOne()
    {
        Loop.Reset();
        var line = new BadLine { Fails = 1, Closes = true };
        using var client = new ChatClient(line);
        Await(client.SendMessageAsync("team_t1", "new_message", new { body = "one" }));
        // At the first opening the send fails and closes the line, so the frame must be kept. The
        // second opening delivers it, once.
        for (int opening = 0; opening < 2; opening++)
        {
            Await(client.ConnectAsync("ws://127.0.0.1", "token"));
            PlayOn(3);
        }
        Assert.Single(line.Sent);
    }
}

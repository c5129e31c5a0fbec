/*
 * Checks the engine's Socket against .NET's own WebSocket as the peer. Connect plays the server's
 * part of the opening handshake by hand and returns both ends, already open. Run carries an
 * asynchronous test on the thread pool and limits it to ten seconds. Where one end waits for the
 * other, the tests start the first task, let the other end act, and await the first one
 * afterwards; awaiting it sooner would hang.
 */
using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Text;

namespace Ashbrand.Engine.Tests.Network;

public class SocketTests
{
    readonly byte[] buffer = new byte[8192];

    /// <summary>Both ends of a connection on this machine.</summary>
    static async Task<(Socket Game, WebSocket Peer, string Request)> Connect()
    {
        using var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        var game = new Socket();
        game.SetHeader("X-Token", "abc");
        // Not awaited yet: it can't finish before the handshake below is answered.
        var connecting = game.Connect($"ws://{listener.LocalEndpoint}/chat");
        var stream = (await listener.AcceptTcpClientAsync()).GetStream();
        string request = "";
        byte[] bytes = new byte[4096];
        // An empty line ends the request's headers. The client sends nothing more before it has
        // its answer, so the text ends exactly there.
        while (!request.EndsWith("\r\n\r\n"))
            request += Encoding.ASCII.GetString(bytes, 0, await stream.ReadAsync(bytes));
        string key = request.Split("Sec-WebSocket-Key: ")[1].Split("\r\n")[0];
        // The WebSocket standard asks for this proof: the client's key with a fixed GUID behind
        // it, hashed with SHA-1 and written as Base64. A client refuses the connection if it
        // doesn't match.
        string accept = Convert.ToBase64String(
            SHA1.HashData(Encoding.ASCII.GetBytes(key + "258EAFA5-E914-47DA-95CA-C5AB0DC85B11"))
        );
        await stream.WriteAsync(
            Encoding.ASCII.GetBytes(
                "HTTP/1.1 101 Switching Protocols\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n"
                    + $"Sec-WebSocket-Accept: {accept}\r\n\r\n"
            )
        );
        await connecting;
        return (game, WebSocket.CreateFromStream(stream, new() { IsServer = true }), request);
    }

    /// <summary>The answers need no frames, so a test may wait for them off the main thread.</summary>
    static void Run(Func<Task> test)
    {
        Loop.Reset();
        // Task.Run leaves the caller's synchronization context behind, so nothing inside needs the
        // thread that is blocked here. A failed assertion comes out of Wait in an
        // AggregateException.
        Assert.True(Task.Run(test).Wait(10_000), "No answer came.");
    }

    [Fact]
    public void ClosingWhileItWaitsForAMessageIsAPoliteGoodbye() =>
        Run(async () =>
        {
            var (game, peer, request) = await Connect();
            using var stop = new CancellationTokenSource();
            var waiting = game.Receive(buffer, stop.Token);
            var heard = peer.ReceiveAsync(new byte[100], default);

            // Cancelling a receive of .NET's WebSocket aborts the connection. Here only the wait
            // may end: the peer must still hear a proper close.
            stop.Cancel();
            await Assert.ThrowsAnyAsync<OperationCanceledException>(() => waiting);
            var closing = game.Close(1000, "Client closed connection");
            var goodbye = await heard;
            await peer.CloseAsync(WebSocketCloseStatus.NormalClosure, "", default);
            await closing;

            Assert.Contains("X-Token: abc", request);
            Assert.Equal(WebSocketCloseStatus.NormalClosure, goodbye.CloseStatus);
            Assert.Equal("Closed", game.State);
        });

    [Fact]
    public void AMessageComesInChunksAndNoneIsLostToAWaitThatWasCalledOff() =>
        Run(async () =>
        {
            var (game, peer, _) = await Connect();
            using var stop = new CancellationTokenSource();
            var waiting = game.Receive(buffer, stop.Token);
            stop.Cancel();
            await Assert.ThrowsAnyAsync<OperationCanceledException>(() => waiting);

            // 10,000 bytes don't fit into the buffer of 8192, so the first chunk can't end the
            // message.
            await peer.SendAsync(new byte[10_000], WebSocketMessageType.Text, true, default);
            var first = await game.Receive(buffer);
            int length = first.Length;
            // The body fetches a chunk and the loop's last part adds its length, so the ending
            // chunk is counted before the condition stops the loop. With full buffers that is 8192
            // + 1808.
            for (var chunk = first; !chunk.EndsMessage; length += chunk.Length)
                chunk = await game.Receive(buffer);
            // Sends the close without waiting for the game's answer. 4000 has no name in the enum,
            // hence the cast.
            await peer.CloseOutputAsync((WebSocketCloseStatus)4000, "", default);

            Assert.Equal((ChunkKind.Text, false), (first.Kind, first.EndsMessage));
            Assert.Equal(10_000, length);
            Assert.Equal(new Chunk(ChunkKind.Close, 0, true, 4000), await game.Receive(buffer));
        });

    [Fact]
    public void MessagesThatAreSentAtOnceArriveInTheirOrder() =>
        Run(async () =>
        {
            var (game, peer, _) = await Connect();

            // ToArray starts all 50 sends before any is awaited; without it they would start
            // lazily. .NET's WebSocket allows one send at a time, so Send has to line them up
            // itself.
            var sending = Enumerable
                .Range(0, 50)
                .Select(i => game.Send(new[] { (byte)i }))
                .ToArray();
            for (int i = 0; i < sending.Length; i++)
            {
                await peer.ReceiveAsync(buffer, default);
                Assert.Equal(i, buffer[0]);
            }
            await Task.WhenAll(sending);
        });

    [Fact]
    public void AMessageWithoutEndIsRefused() =>
        Run(async () =>
        {
            var (game, peer, _) = await Connect();
            var heard = peer.ReceiveAsync(new byte[100], default);
            // 20 parts of 1 MiB, none marked as the last. The task isn't awaited, because its
            // sends may fail once the game has closed.
            var flood = Task.Run(async () =>
            {
                byte[] part = new byte[1024 * 1024];
                for (int i = 0; i < 20; i++)
                    await peer.SendAsync(part, WebSocketMessageType.Text, false, default);
            });

            var chunk = await game.Receive(buffer);
            while (chunk.Kind != ChunkKind.Close)
                chunk = await game.Receive(buffer);

            Assert.Equal(1009, chunk.CloseStatus);
            Assert.Equal(WebSocketCloseStatus.MessageTooBig, (await heard).CloseStatus);
        });

    /// <summary>
    /// An empty address, unencrypted ws to another host, and a scheme that isn't a WebSocket's.
    /// Connect above shows that plain ws to this machine is accepted.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("ws://example.test/")]
    [InlineData("https://127.0.0.1/")]
    public void OnlyEncryptedAddressesAreAsked(string address) =>
        Run(() => Assert.ThrowsAsync<UriFormatException>(() => new Socket().Connect(address)));
}

/*
 * Checks Http against a bare TCP server on the same machine that sends back any text, even a
 * broken answer. A test starts Answer in the background, sends a Call, and lets Wait run frames
 * until the reply is done. The server knows the end of a request by the body "BODY" that Call puts
 * there, so the two belong together. Replies are finished within frames, which is why blocking
 * without running any would not complete them.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Ashbrand.Engine.Tests.Network;

public class HttpTests
{
    /// <summary>A server on this machine that answers one request and tells what it got.</summary>
    sealed class Server : IDisposable
    {
        /// <summary>
        /// Port 0 lets the system choose a free one, so Address can be read only after Start, which
        /// the constructor calls.
        /// </summary>
        readonly TcpListener listener = new(IPAddress.Loopback, 0);

        public Server() => listener.Start();

        public string Address => $"http://{listener.LocalEndpoint}";

        /// <summary>On a thread of its own: the tests' one runs the frames.</summary>
        public Task<string> Answer(string answer) => Task.Run(() => Serve(answer));

        async Task<string> Serve(string answer)
        {
            using var client = await listener.AcceptTcpClientAsync();
            var got = new StringBuilder();
            byte[] buffer = new byte[4096];
            // A request may arrive in pieces, so it is gathered until the body is complete. Latin1
            // turns each byte into one character, wherever a piece is cut.
            while (!got.ToString().EndsWith("BODY"))
                got.Append(
                    Encoding.Latin1.GetString(buffer, 0, await client.GetStream().ReadAsync(buffer))
                );
            await client.GetStream().WriteAsync(Encoding.ASCII.GetBytes(answer));
            return got.ToString();
        }

        public void Dispose() => listener.Dispose();
    }

    static HttpReply Wait(HttpReply reply)
    {
        // The condition itself runs a frame at each try, and gives up after ten seconds.
        Assert.True(SpinWait.SpinUntil(Frame, 10_000), "No answer came.");
        return reply;

        bool Frame()
        {
            Loop.Frame(FrameSeconds);
            return reply.IsDone;
        }
    }

    static HttpCall Call(string address, float seconds = 0) =>
        new()
        {
            Address = address,
            Headers =
            [
                ("Authorization", "abc==:1"),
                ("Content-Type", "application/json"),
                ("Content-Encoding", "gzip"),
            ],
            Body = "BODY"u8.ToArray(),
            Seconds = seconds,
        };

    [Fact]
    public void HeadersGoOutAsGivenAndTheAnswerComesWithAFrame()
    {
        Loop.Reset();
        using var server = new Server();
        var got = server.Answer("HTTP/1.1 404 No\r\nContent-Length: 4\r\n\r\nnone");

        var reply = Http.Send(Call($"{server.Address}/v1/event?token=secret"));
        // Blocks until the server has read the request and answered. No frame has run since Send,
        // so the reply must still be open.
        string request = got.Result;
        Assert.False(reply.IsDone);
        Wait(reply);

        Assert.Equal(
            (HttpOutcome.HttpError, 404, "none"),
            (reply.Outcome, reply.Status, reply.Text)
        );
        Assert.Equal(
            [
                "POST /v1/event?token=secret HTTP/1.1",
                "Authorization: abc==:1",
                "Content-Encoding: gzip",
                "Content-Length: 4",
                "Content-Type: application/json",
                $"Host: {server.Address[7..]}",
            ],
            request
                .Split("\r\n\r\n")[0]
                .Split("\r\n")
                .OrderBy(line => !line.StartsWith("POST"))
                .ThenBy(line => line)
        );
        Assert.DoesNotContain(Log.Lines, line => line.Text.Contains("secret"));
    }

    [Fact]
    public void ARedirectIsNotFollowedAndDeliversNothing()
    {
        Loop.Reset();
        using var server = new Server();
        _ = server.Answer(
            "HTTP/1.1 302 Go\r\nLocation: https://elsewhere.test/\r\nContent-Length: 0\r\n\r\n"
        );

        var reply = Wait(Http.Send(Call(server.Address)));

        Assert.Equal((HttpOutcome.HttpError, 302), (reply.Outcome, reply.Status));
    }

    /// <summary>
    /// A length of 20 million bytes, 4 bytes where 10 were promised, and text without a status
    /// line. The server closes the connection after writing, so the missing bytes can't come later.
    /// </summary>
    [Theory]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 20000000\r\n\r\n")]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 10\r\n\r\nhalf")]
    [InlineData("no answer at all\r\n\r\n")]
    public void AnAnswerThatIsTooLongOrBrokenIsBadData(string answer)
    {
        Loop.Reset();
        using var server = new Server();
        _ = server.Answer(answer);

        Assert.Equal(HttpOutcome.BadData, Wait(Http.Send(Call(server.Address))).Outcome);
    }

    [Fact]
    public void WhoCantBeAskedGivesNoConnection()
    {
        Loop.Reset();
        using var silent = new Server();
        string[] addresses =
        [
            "",
            "not an address",
            "http://example.test/",
            "ftp://127.0.0.1/",
            silent.Address,
        ];

        // Even an address that can't be used fails through the reply in a later frame, not at once
        // from Send. The silent server listens but never answers, so there the limit of .05 s ends
        // the call.
        foreach (string address in addresses)
        {
            var reply = Http.Send(Call(address, seconds: .05f));
            Assert.False(reply.IsDone);
            Assert.Equal(HttpOutcome.NoConnection, Wait(reply).Outcome);
            Assert.NotEmpty(reply.Error);
        }
    }
}

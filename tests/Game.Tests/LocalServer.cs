/*
 * Plays the backend over real HTTP on the loopback address. A test sets answers by path, points
 * the game at Address and then asks Heard or Calls what arrived. A background task serves one
 * request after another until Dispose closes the listener. Answers and Calls are touched by both
 * the test and that task, which is why they are concurrent collections.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;

namespace Ashbrand.Game.Tests;

/// <summary>A backend on this machine that answers by path and remembers what it was told.</summary>
sealed class LocalServer : IDisposable
{
    public sealed record Call(string Path, string Body, string Authorization, string GameId);

    readonly HttpListener listener;
    readonly ConcurrentDictionary<string, (int Status, string Body)> answers = [];

    public LocalServer()
    {
        (listener, Address) = Listen();
        // Beside the game, whose frames would have to carry it otherwise.
        _ = Task.Run(Serve);
    }

    /// <summary>Another process may take a free port before we do.</summary>
    static (HttpListener Listener, string Address) Listen()
    {
        // Up to six attempts: five failures are swallowed while tries goes from 5 to 1, and at 0
        // the filter lets the exception out.
        for (int tries = 5; ; tries--)
        {
            string address = $"http://127.0.0.1:{FreePort()}";
            var listener = new HttpListener { Prefixes = { $"{address}/" } };
            try
            {
                listener.Start();
                return (listener, address);
            }
            catch (Exception taken)
                when (tries > 0 && (taken is HttpListenerException or SocketException))
            {
                listener.Close();
            }
        }
    }

    static int FreePort()
    {
        // Port 0 makes the system choose a free one. It is released on return, since the HTTP
        // listener has to bind it itself.
        using var free = new TcpListener(IPAddress.Loopback, 0);
        free.Start();
        return ((IPEndPoint)free.LocalEndpoint).Port;
    }

    public string Address { get; }
    public ConcurrentQueue<Call> Calls { get; } = [];

    public void Answer(string path, int status, string body) => answers[path] = (status, body);

    /// <summary>
    /// With the default empty part, any body on that path counts.
    /// </summary>
    public bool Heard(string path, string part = "") =>
        Calls.Any(call => call.Path == path && call.Body.Contains(part));

    async Task Serve()
    {
        while (listener.IsListening)
        {
            HttpListenerContext context;
            try
            {
                context = await listener.GetContextAsync();
            }
            catch (Exception ended) when (ended is HttpListenerException or ObjectDisposedException)
            {
                // Closing the listener makes the pending wait throw, which is the normal way out
                // of this loop.
                return;
            }
            var request = context.Request;
            string body = await new StreamReader(request.InputStream).ReadToEndAsync();
            string path = request.Url!.AbsolutePath;
            // Recorded before the reply is sent, so a client that has its answer can rely on
            // Heard.
            Calls.Enqueue(
                new(
                    path,
                    body,
                    request.Headers["Authorization"] ?? "",
                    request.Headers["GameID"] ?? ""
                )
            );
            // A path without an answer gets 200 and an empty body.
            var (status, text) = answers.GetValueOrDefault(path, (200, ""));
            context.Response.StatusCode = status;
            // The writer has to be disposed before the response is closed, or its buffered text
            // would not be sent.
            using (var writer = new StreamWriter(context.Response.OutputStream))
                await writer.WriteAsync(text);
            context.Response.Close();
        }
    }

    public void Dispose() => listener.Close();
}

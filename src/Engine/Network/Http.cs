/*
 * Sends calls in the background and hands back a reply that is filled later. The public Send
 * checks the address and starts the private one, which builds the request, waits for the whole
 * body and sorts failures into outcomes. Success and failure both reach the reply through
 * Loop.Post, never straight from the background task.
 */
using System.Net;

namespace Ashbrand.Engine;

/// <summary>
/// Requests to servers. Nothing is repeated and no redirect is followed: it would carry the signature
/// to somebody else.
/// </summary>
public static class Http
{
    /// <summary>
    /// A longer body makes SendAsync throw, which ends as BadData.
    /// </summary>
    const int LongestBody = 16 * 1024 * 1024;

    /// <summary>
    /// One client serves all calls so that connections are reused; their limited lifetime lets a
    /// changed name lookup take effect.
    /// </summary>
    static readonly HttpClient client = new(
        new SocketsHttpHandler
        {
            AllowAutoRedirect = false,
            UseCookies = false,
            // It would add headers of its own.
            ActivityHeadersPropagator = null,
            PooledConnectionLifetime = TimeSpan.FromMinutes(5),
        }
    )
    {
        // Each call sets its own limit by a token instead; with 0 seconds or less it has none.
        Timeout = Timeout.InfiniteTimeSpan,
        MaxResponseContentBufferSize = LongestBody,
    };

    /// <summary>The reply is filled at the beginning of a later frame.</summary>
    public static HttpReply Send(HttpCall call)
    {
        var reply = new HttpReply();
        if (Addresses.Check(call.Address, "http") is { } address)
            // Off the main thread: a name may take seconds to be found.
            Task.Run(() => Send(call, address, reply));
        else
            Fail(reply, HttpOutcome.NoConnection, "There is no address that may be asked.");
        return reply;
    }

    static async Task Send(HttpCall call, Uri address, HttpReply reply)
    {
        // Only the path is logged, without the query.
        string name = $"{call.Method} {address.AbsolutePath}";
        using var limit = new CancellationTokenSource();
        if (call.Seconds > 0)
            limit.CancelAfter(TimeSpan.FromSeconds(call.Seconds));
        try
        {
            // Nobody awaits this task, so a header that can't be sent must throw inside the try to
            // reach the reply as a failure.
            using var request = Request(call, address);
            using var response = await client.SendAsync(request, limit.Token);
            // SendAsync has already buffered the body, so the time limit covered it as well.
            byte[] body = await response.Content.ReadAsByteArrayAsync();
            int status = (int)response.StatusCode;
            Log.Info($"{name}: {status}, {body.Length} bytes");
            // Any status counts as an answer, even 404 or 500; only exceptions lead to Fail.
            Loop.Post(() => reply.Take(status, body));
        }
        catch (Exception failure)
        {
            var outcome = OutcomeOf(failure);
            Log.Warning($"{name}: {outcome}");
            Fail(reply, outcome, limit.IsCancellationRequested ? "Time is over." : failure.Message);
        }
    }

    static void Fail(HttpReply reply, HttpOutcome outcome, string error) =>
        Loop.Post(() => reply.Fail(outcome, error));

    /// <summary>
    /// An answer that came but was broken or too long is BadData; the rest, a timeout included, is
    /// NoConnection.
    /// </summary>
    static HttpOutcome OutcomeOf(Exception failure) =>
        failure
            is HttpRequestException
            {
                HttpRequestError: HttpRequestError.ConfigurationLimitExceeded
                    or HttpRequestError.InvalidResponse
                    or HttpRequestError.ResponseEnded
            }
            ? HttpOutcome.BadData
            : HttpOutcome.NoConnection;

    static HttpRequestMessage Request(HttpCall call, Uri address)
    {
        var request = new HttpRequestMessage(new HttpMethod(call.Method), address)
        {
            Version = HttpVersion.Version11,
            VersionPolicy = HttpVersionPolicy.RequestVersionOrHigher,
        };
        // A POST without a body still gets empty content, so that its length is sent as 0.
        if (call.Body.Length > 0 || call.Method == "POST")
            request.Content = new ByteArrayContent(call.Body);
        // The request refuses headers such as Content-Type by returning false, and they go to the
        // content.
        foreach (var (header, value) in call.Headers)
            if (!request.Headers.TryAddWithoutValidation(header, value))
                AddToContent(request, header, value);
        return request;
    }

    /// <summary>Some headers belong to the body, even to an empty one.</summary>
    static void AddToContent(HttpRequestMessage request, string header, string value)
    {
        request.Content ??= new ByteArrayContent([]);
        if (!request.Content.Headers.TryAddWithoutValidation(header, value))
            throw new FormatException($"The header {header} can't be sent.");
    }
}

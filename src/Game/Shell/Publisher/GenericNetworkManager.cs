using System.Text;

namespace Ashbrand.Game.Shell;

/// <summary>An answer of the backend.</summary>
public sealed class GenericResponse<T>
    where T : class, new()
{
    public GenericResponse(HttpReply reply, Func<string, T?> read)
    {
        Text = reply.Text;
        responseCode = reply.Status;
        errorMessage = reply.Error;
        isNetworkError = reply.Outcome == HttpOutcome.NoConnection;
        isHttpError = reply.Outcome == HttpOutcome.HttpError;
        data = Text == "" ? null : read(Text);
    }

    public long responseCode;
    public string errorMessage;
    public bool isNetworkError;
    public bool isHttpError;

    /// <summary>None when the body was empty.</summary>
    public T? data;

    /// <summary>The body as it came.</summary>
    public string Text { get; }
}

/// <summary>
/// Posts signed JSON to the publisher's backend. Its operations are routines for a host component;
/// exactly one of their callbacks comes.
/// </summary>
public sealed class GenericNetworkManager<T>
    where T : class, new()
{
    /// <summary>Seconds until a social service counts as silent when the caller sets no limit.</summary>
    const int LongestSilence = 30;

    readonly string gameId;
    readonly string gameSecret;

    public GenericNetworkManager()
    {
        var core =
            QuendalCore.Instance ?? throw new InvalidOperationException("The SDK hasn't started.");
        gameId = core.GameID;
        gameSecret = core.GameSecret;
    }

    /// <summary>For the social services.</summary>
    public IEnumerator<Wait?> PostWithResponseSocial(
        string url,
        string? bodyJsonString,
        Action<GenericResponse<T>>? onResponse,
        Action<string>? onError,
        int timeout,
        bool isPut = false,
        Action<HttpReply>? onFailedResponse = null
    )
    {
        bool hasLimit = timeout > 0;
        var reply = Send(url, bodyJsonString, isPut, hasLimit ? timeout : LongestSilence);
        float end = Clock.RealNow + LongestSilence;
        while (!reply.IsDone && (hasLimit || !Clock.IsRealDue(end)))
            yield return null;
        if (!reply.IsDone)
        {
            onError?.Invoke("Request timed out.");
            yield break;
        }
        LogReply(url, reply);
        if (reply.Outcome == HttpOutcome.HttpError)
        {
            onFailedResponse?.Invoke(reply);
            yield break;
        }
        if (reply.Outcome != HttpOutcome.Ok)
        {
            onError?.Invoke(reply.Error);
            yield break;
        }
        // Beside the game: a long answer would hold up a frame.
        var reading = Task.Run(() => new GenericResponse<T>(reply, WireJson.Read<T>));
        while (!reading.IsCompleted)
            yield return null;
        if (reading.IsCompletedSuccessfully)
            onResponse?.Invoke(reading.Result);
        else
            onError?.Invoke(reading.Exception!.InnerException!.Message);
    }

    /// <summary>For the SDK itself.</summary>
    public IEnumerator<Wait?> PostWithResponse(
        string url,
        string? bodyJsonString,
        Action<GenericResponse<T>>? onResponse,
        Action<string>? onError,
        float timeout = 0,
        bool isPut = false
    )
    {
        var reply = Send(url, bodyJsonString, isPut, timeout);
        float sent = Clock.Now;
        while (!reply.IsDone)
        {
            if (IsLate(sent, timeout))
            {
                onError?.Invoke("Request timed out.");
                yield break;
            }
            yield return null;
        }
        LogReply(url, reply);
        if (reply.Outcome == HttpOutcome.Ok)
            Answer(reply, onResponse, onError);
        else
            onError?.Invoke("Request Error");
    }

    /// <summary>
    /// For what only has to arrive. Failures say the status, whether the machine is offline, and why.
    /// </summary>
    public IEnumerator<Wait?> PostWithoutResponse(
        string url,
        string? bodyJsonString,
        Action<long>? onSuccess,
        Action<long, bool, string>? onFailure,
        float timeout = 0,
        bool isPut = false
    )
    {
        var reply = Send(url, bodyJsonString, isPut, timeout);
        float sent = Clock.Now;
        while (!reply.IsDone)
        {
            if (IsLate(sent, timeout))
            {
                onFailure?.Invoke(0, false, "Request timed out.");
                yield break;
            }
            yield return null;
        }
        LogReply(url, reply);
        if (reply.Outcome != HttpOutcome.Ok)
            onFailure?.Invoke(reply.Status, reply.Outcome == HttpOutcome.NoConnection, reply.Error);
        else if (reply.Status == 200)
            onSuccess?.Invoke(200);
        else
            onFailure?.Invoke(reply.Status, false, reply.Text);
    }

    static bool IsLate(float sent, float timeout) => timeout > 0 && Clock.Now - sent > timeout;

    static void Answer(
        HttpReply reply,
        Action<GenericResponse<T>>? onResponse,
        Action<string>? onError
    )
    {
        GenericResponse<T> response;
        try
        {
            response = new GenericResponse<T>(reply, FieldJson.Read<T>);
        }
        catch (Exception failure)
        {
            onError?.Invoke(failure.Message);
            return;
        }
        // Not guarded: a listener that fails has still been told.
        onResponse?.Invoke(response);
    }

    HttpReply Send(string url, string? body, bool isPut, float timeout)
    {
        string text = body ?? "";
        string method = body == null ? "GET" : "POST";
        return Http.Send(
            new HttpCall
            {
                Method = isPut ? "PUT" : method,
                Address = url,
                Body = Encoding.UTF8.GetBytes(text),
                // The backend wants exactly these, although nothing is packed.
                Headers =
                [
                    ("Content-Type", "application/json"),
                    ("Content-Encoding", "gzip"),
                    ("Authorization", Utils.SignString(text, gameSecret)),
                    ("GameID", gameId),
                ],
                Seconds = timeout,
            }
        );
    }

    /// <summary>Bodies hold ids and stay out of the log.</summary>
    static void LogReply(string url, HttpReply reply)
    {
        string path = Uri.TryCreate(url, UriKind.Absolute, out var uri) ? uri.AbsolutePath : "";
        QuendalLog.Log("WEB_REQUEST", $"{path}: {reply.Status}, {reply.Body.Length} bytes");
    }
}

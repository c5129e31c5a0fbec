using System.Text;

namespace Ashbrand.Engine;

public enum HttpOutcome
{
    Ok,

    /// <summary>
    /// Any status but 200 to 299; the body is there. A redirect counts as one: nobody has taken what was sent.
    /// </summary>
    HttpError,

    /// <summary>Nobody answered in time, or there is nobody to ask.</summary>
    NoConnection,

    /// <summary>The answer broke off or is too long.</summary>
    BadData,
}

/// <summary>The answer to a request, now or later: awaited or polled by a routine.</summary>
public sealed class HttpReply
{
    readonly TaskCompletionSource<HttpReply> done = new();

    public bool IsDone { get; private set; }
    public HttpOutcome Outcome { get; private set; }
    public int Status { get; private set; }
    public byte[] Body { get; private set; } = [];
    public string Text => Encoding.UTF8.GetString(Body);

    /// <summary>Why there is no answer.</summary>
    public string Error { get; private set; } = "";

    public Task<HttpReply> Task => done.Task;

    internal void Take(int status, byte[] body)
    {
        Status = status;
        Body = body;
        Finish(status is >= 200 and < 300 ? HttpOutcome.Ok : HttpOutcome.HttpError);
    }

    internal void Fail(HttpOutcome outcome, string error)
    {
        Error = error;
        Finish(outcome);
    }

    void Finish(HttpOutcome outcome)
    {
        Outcome = outcome;
        IsDone = true;
        done.SetResult(this);
    }
}

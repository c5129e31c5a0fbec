using System.Text;

namespace Ashbrand.Engine;

public enum HttpOutcome
{
    Ok,

    /// A status of 400 or more; the body is there.
    HttpError,

    /// Nobody answered in time, or there is nobody to ask.
    NoConnection,

    /// The answer broke off or is too long.
    BadData,
}

/// The answer to a request, now or later: awaited or polled by a routine.
public sealed class HttpReply
{
    readonly TaskCompletionSource<HttpReply> done = new();

    public bool IsDone { get; private set; }
    public HttpOutcome Outcome { get; private set; }
    public int Status { get; private set; }
    public byte[] Body { get; private set; } = [];
    public string Text => Encoding.UTF8.GetString(Body);

    /// Why there is no answer.
    public string Error { get; private set; } = "";

    public Task<HttpReply> Task => done.Task;

    internal void Take(int status, byte[] body)
    {
        Status = status;
        Body = body;
        Finish(status >= 400 ? HttpOutcome.HttpError : HttpOutcome.Ok);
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

namespace Ashbrand.Engine;

public enum HttpOutcome
{
    Ok,
    HttpError,
    NoConnection,
    BadData,
}

public sealed class HttpCall
{
    public string Method { get; init; } = "POST";
    public required string Address { get; init; }
    public List<(string Name, string Value)> Headers { get; init; } = [];
    public byte[] Body { get; init; } = [];

    /// Real time; 0 is no limit.
    public float Seconds { get; init; }
}

/// Can be awaited or polled by a routine.
public sealed class HttpReply
{
    public bool IsDone { get; internal set; }
    public HttpOutcome Outcome { get; internal set; }
    public int Status { get; internal set; }
    public byte[] Body { get; internal set; } = [];
    public string Text => System.Text.Encoding.UTF8.GetString(Body);
    public string Error { get; internal set; } = "";

    public Task<HttpReply> Task => throw new NotImplementedException();
}

public static class Http
{
    public static HttpReply Send(HttpCall call) => throw new NotImplementedException();
}

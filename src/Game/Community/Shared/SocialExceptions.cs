namespace Ashbrand.Game.Community;

/// <summary>A failure of the social library.</summary>
public class QuendalSocialException(string message, Exception? inner = null)
    : Exception(message, inner);

/// <summary>The chat's connection didn't open.</summary>
public sealed class ConnectionException(string message, Exception? inner = null)
    : QuendalSocialException(message, inner);

/// <summary>A request of the team features failed; the members say what the service answered.</summary>
public sealed class TeamOperationException(string message, Exception? inner = null)
    : QuendalSocialException(message, inner)
{
    public TeamOperationException(string message, long errorCode, long httpStatus, string? body)
        : this(message)
    {
        ErrorCode = errorCode;
        HttpStatus = httpStatus;
        Body = body;
    }

    public long ErrorCode { get; }
    public long HttpStatus { get; }
    public string? Body { get; }
}

using System.Text;
using System.Text.Json.Serialization;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>Why a social service refused, whatever it was asked.</summary>
public sealed record TournamentErrorResponse(
    long ErrorCode,
    [property: JsonPropertyName("msg")] string? Message
);

public static class SocialUtils
{
    /// <summary>In bytes. Nobody gives longer reasons, and reading them would hold up a frame.</summary>
    const int LongestRefusal = 16 * 1024;

    /// <summary>The body of a refusal, or its beginning.</summary>
    internal static string TextOf(HttpReply request) =>
        Encoding.UTF8.GetString(
            request.Body.AsSpan(0, Math.Min(request.Body.Length, LongestRefusal))
        );

    /// <summary>Always says something, also when the service didn't.</summary>
    public static TournamentErrorResponse GetTournamentErrorResponse(HttpReply request)
    {
        try
        {
            string text = TextOf(request);
            var error = text == "" ? null : WireJson.Read<TournamentErrorResponse>(text);
            return error ?? new(0, "Error code is null");
        }
        catch (Exception failure)
        {
            return new(-1, $"Error parsing response, error: {failure.Message}");
        }
    }
}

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
    /// <summary>Always says something, also when the service didn't.</summary>
    public static TournamentErrorResponse GetTournamentErrorResponse(HttpReply request)
    {
        try
        {
            var error =
                request.Text == "" ? null : WireJson.Read<TournamentErrorResponse>(request.Text);
            return error ?? new(0, "Error code is null");
        }
        catch (Exception failure)
        {
            return new(-1, $"Error parsing response, error: {failure.Message}");
        }
    }
}

/*
 * Makes HS256 tokens from the player's id, the game's id and the game's secret. GenerateOwnToken
 * takes these from the running SDK and passes them to GenerateJwtToken, which writes the claims,
 * encodes them and appends the signature.
 */
using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Community;

/// <summary>Signed tokens (RFC 7519) that tell a service who the player is.</summary>
public static class JwtHelper
{
    /// <summary>
    /// 360 days, or 31,104,000 seconds, added to the time of issue.
    /// </summary>
    const long SecondsValid = 360 * 24 * 60 * 60;

    /// <summary>For the player of this install.</summary>
    internal static string GenerateOwnToken(string? socialId)
    {
        var core = QuendalCore.Instance;
        // The pattern also fails when there is no SDK instance, so core is not null below.
        if (core is not { UserId: not "", GameID: not "", GameSecret: not "" })
            throw new InvalidOperationException("The SDK doesn't know this player or game yet.");
        return GenerateJwtToken(core.UserId, core.GameID, core.GameSecret, socialId);
    }

    public static string GenerateJwtToken(
        string quendalId,
        string gameId,
        string gameSecret,
        string? socialId
    )
    {
        long now = new DateTimeOffset(Clock.Utc).ToUnixTimeSeconds();
        var claims = new OrderedDictionary<string, object>
        {
            ["sub"] = quendalId,
            ["iss"] = gameId,
            ["iat"] = now,
            ["exp"] = now + SecondsValid,
        };
        if (!string.IsNullOrEmpty(socialId))
            claims["social_id"] = socialId;
        // The signature covers exactly this text, so the same string has to be signed and sent.
        string signed =
            Base64UrlEncode("""{"alg":"HS256","typ":"JWT"}""")
            + "."
            + Base64UrlEncode(WireJson.Write(claims));
        return $"{signed}.{CreateSignature(signed, gameSecret)}";
    }

    /// <summary>
    /// The URL alphabet has no "+", "/" or padding, which lets BuildReportUrl add the token without
    /// escaping.
    /// </summary>
    public static string Base64UrlEncode(string text) =>
        Base64Url.EncodeToString(Encoding.UTF8.GetBytes(text));

    public static string CreateSignature(string input, string secret) =>
        Base64Url.EncodeToString(
            HMACSHA256.HashData(Encoding.UTF8.GetBytes(secret), Encoding.UTF8.GetBytes(input))
        );
}

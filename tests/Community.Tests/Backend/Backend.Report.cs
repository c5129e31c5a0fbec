/*
 * Checks signed player tokens and renders the small HTML page on which a player reports someone.
 * Report hands the token from the query to Holder, which verifies it and finds its Person, and
 * then builds the page from the remaining query values. Whatever is out of order ends as a
 * Refusal, which the caller has to handle.
 */
using System.Net;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Microsoft.AspNetCore.Http;

namespace Ashbrand.Community.Tests;

/// <summary>The tokens that players sign, and the page on which they report somebody.</summary>
sealed partial class Backend
{
    const string ReportPath = "/report_server/report";

    /// <summary>Who signed it, as the token says; refuses everything that isn't in order.</summary>
    (Person Person, string? SocialId) Holder(string token)
    {
        try
        {
            string[] parts = token.Split('.');
            // The signature covers the first two parts as they were sent, still encoded. A token
            // without a dot has no parts[1] and lands in the catch below.
            byte[] expected = HMACSHA256.HashData(
                Encoding.UTF8.GetBytes(Secret),
                Encoding.UTF8.GetBytes($"{parts[0]}.{parts[1]}")
            );
            var header = Part(parts[0]);
            var claims = Part(parts[1]);
            var person = People.Find(person => person.UserId == (string?)claims["sub"]);
            // A fourth part gets this far and fails here on the length. FixedTimeEquals returns
            // false for a signature of another length.
            bool isGood =
                parts.Length == 3
                && CryptographicOperations.FixedTimeEquals(Bytes(parts[2]), expected)
                && (string?)header["alg"] == "HS256"
                && (string?)claims["iss"] == GameId
                // The player's clock has its own idea of the hour.
                && (long)claims["exp"]! > (long)claims["iat"]!;
            if (isGood && person != null)
                return (person, (string?)claims["social_id"]);
        }
        catch (Exception failure)
            when (failure is FormatException or IndexOutOfRangeException or JsonException)
        {
            // No token at all.
        }
        throw new Refusal(401, 1, "Bad token");
    }

    static byte[] Bytes(string part) => System.Buffers.Text.Base64Url.DecodeFromChars(part);

    static JsonNode Part(string part) => JsonNode.Parse(Bytes(part))!;

    string Report(IQueryCollection query)
    {
        var (_, socialId) = Holder(query["token"].ToString());
        string what = query["type"].ToString() switch
        {
            "player" => query["target_social_id"].ToString(),
            "team" => query["team_id"].ToString(),
            "message" => $"{query["message_id"]} in \"{query["channel"]}\"",
            _ => throw new Refusal(400, 2, "Report what?"),
        };
        // The type can be shown as it came, because the switch let only three words through.
        return $"""
            <h1>Report {query["type"]} {WebUtility.HtmlEncode(what)}</h1>
            <p>From {socialId}</p>
            <form><select><option>Insult</option><option>Cheating</option></select></form>
            <p>Thank you!</p>
            """;
    }
}

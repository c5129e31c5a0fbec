using System.Text.Json;

namespace Ashbrand.Game.Shell;

/// <summary>
/// Hosts, ids and keys of the publisher's accounts. They come from the environment
/// (ASHBRAND_SDK_HOST) or from a file in the player's data folder ({"SDK_HOST": ""}), never from the
/// game itself, and are never written to a log. Without them everything works offline.
/// </summary>
public static class PublisherSettings
{
    const string FileName = "/PublisherSettings.json";
    const string Prefix = "ASHBRAND_";

    static Dictionary<string, string?>? file;

    public static string SdkHost => Get("SDK_HOST");
    public static string GameId => Get("GAME_ID");
    public static string GameSecret => Get("GAME_SECRET");
    public static string TelemetryHost => Get("TELEMETRY_HOST");
    public static string TelemetryAppId => Get("TELEMETRY_APP_ID");
    public static string TelemetryKey => Get("TELEMETRY_KEY");
    public static string SupportAddress => Get("SUPPORT_ADDRESS");

    /// <summary>The attribution token of a milestone, "LEVEL_10" for instance.</summary>
    public static string Token(string milestone) => Get($"TOKEN_{milestone}");

    /// <summary>
    /// Where a social service lives, with its scheme: "API", "CHAT", "LIVE" or "REPORT", followed by "_DEV" for
    /// the one that developers use.
    /// </summary>
    public static string SocialHost(string service) => Get($"SOCIAL_{service}_HOST").TrimEnd('/');

    /// <summary>The key and the units of the advertisement account.</summary>
    public static string OfAds(string name) => Get($"ADS_{name}");

    static string Get(string name) =>
        (
            Environment.GetEnvironmentVariable(Prefix + name)
            ?? (file ??= Read()).GetValueOrDefault(name)
            ?? ""
        ).Trim();

    static Dictionary<string, string?> Read()
    {
        if (!Files.Exists(FileName))
            return [];
        try
        {
            return JsonSerializer.Deserialize<Dictionary<string, string?>>(
                    Files.Read(FileName) ?? ""
                ) ?? [];
        }
        catch (JsonException)
        {
            // The parser's message could quote a key.
            Log.Error($"{FileName} is no list of settings.");
            return [];
        }
    }

    [OnReset]
    static void Clear() => file = null;
}

/*
 * Posts JSON reports to the telemetry host and supplies the player id that goes with them. While
 * the game quits, `Post` writes a report to a file instead of sending it, and `SendKept` posts
 * those at the next start. Without a configured host both do nothing, and kept reports stay in
 * their file.
 */
using System.Text;
using System.Text.Json;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

/// <summary>The way to the studio's telemetry. Nobody waits for an answer.</summary>
static class StudioHttp
{
    const string PlayerIdKey = "ID";
    const string KeptFile = "/KeptReports.json";
    const int MostKept = 50;

    /// <summary>Drawn once an install.</summary>
    public static string PlayerId
    {
        get
        {
            // The first read creates the id and stores it; later reads return the same one.
            if (Preferences.GetText(PlayerIdKey) == "")
                Preferences.Set(PlayerIdKey, Guid.NewGuid().ToString());
            return Preferences.GetText(PlayerIdKey);
        }
    }

    /// <summary>What is said while the game quits waits for the next start: nothing leaves any more.</summary>
    public static void Post(string path, string body, string key)
    {
        if (PublisherSettings.TelemetryHost == "")
            return;
        if (Loop.IsQuitting)
        {
            // The key isn't stored with the report; `SendKept` gets it anew from its caller.
            Keep(new(path, body));
            return;
        }
        Http.Send(
            new HttpCall
            {
                Address = PublisherSettings.TelemetryHost + path,
                Body = Encoding.UTF8.GetBytes(body),
                Headers =
                [
                    ("Authorization", $"Basic {key}"),
                    ("Content-Type", "application/json"),
                    ("Accept", "*/*"),
                ],
                Seconds = 30,
            }
        );
    }

    // ---- reports that wait ----

    sealed record KeptReport(string Path, string Body);

    static void Keep(KeptReport report)
    {
        var kept = ReadKept();
        kept.Add(report);
        // Only the newest 50 stay: a 51st report pushes out the oldest.
        Files.Write(KeptFile, JsonSerializer.Serialize(kept.TakeLast(MostKept)));
    }

    /// <summary>Once at each start.</summary>
    public static void SendKept(string key)
    {
        if (PublisherSettings.TelemetryHost == "")
            return;
        var kept = ReadKept();
        if (kept.Count == 0)
            return;
        // Emptied before sending, because `Post` may write to this file again if the game starts
        // to quit; emptying it afterwards would erase those reports.
        Files.Write(KeptFile, "[]");
        foreach (var (path, body) in kept)
            Post(path, body, key);
    }

    static List<KeptReport> ReadKept()
    {
        // A missing or empty file gives an empty list. So does a damaged one, which the next write
        // then replaces.
        try
        {
            string text = Files.Exists(KeptFile) ? Files.Read(KeptFile) ?? "" : "";
            return text == "" ? [] : JsonSerializer.Deserialize<List<KeptReport>>(text) ?? [];
        }
        catch (JsonException)
        {
            Log.Warning($"{KeptFile} can't be read: its reports are lost.");
            return [];
        }
    }
}

using System.Text;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

/// <summary>The way to the studio's telemetry. Nobody waits for an answer.</summary>
static class StudioHttp
{
    const string PlayerIdKey = "ID";

    /// <summary>Drawn once an install.</summary>
    public static string PlayerId
    {
        get
        {
            if (Preferences.GetText(PlayerIdKey) == "")
                Preferences.Set(PlayerIdKey, Guid.NewGuid().ToString());
            return Preferences.GetText(PlayerIdKey);
        }
    }

    public static void Post(string path, string body, string key)
    {
        if (PublisherSettings.TelemetryHost == "")
            return;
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
}

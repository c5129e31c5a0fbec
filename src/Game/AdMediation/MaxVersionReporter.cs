/*
 * Reads a JSON resource and sets one crash-report key for each network listed in it, holding the
 * version of its Android adapter. A missing resource or malformed JSON ends in a log line.
 */
using System.Text.Json;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.AdMediation;

/// <summary>Notes the versions of the networks' adapters, for whoever reads a crash report.</summary>
static class MaxVersionReporter
{
    const string Tag = "MaxVersionReporter";
    const string Resource = "MaxNetworkVersions";

    sealed record NetworkVersionsData(Dictionary<string, NetworkVersionInfo>? networks);

    sealed record NetworkVersionInfo(string? android, string? ios);

    public static void Report()
    {
        if (Catalog.Load<string>(Resource) is not { } text)
        {
            QuendalLog.Log(Tag, "MAX network versions file not found");
            return;
        }
        try
        {
            // JSON that is a bare null, or lacks "networks", comes out as null without an
            // exception; malformed text goes to the catch.
            if (JsonSerializer.Deserialize<NetworkVersionsData>(text)?.networks is not { } networks)
            {
                QuendalLog.Log(Tag, "Failed to parse MAX network versions data");
                return;
            }
            // "Alpha" with android "1.2" gives max_network_alpha_android_adapter = "1.2".
            foreach (var (name, version) in networks)
                QuendalLog.LogCustomKey(
                    $"max_network_{name.ToLowerInvariant()}_android_adapter",
                    version.android ?? ""
                );
        }
        catch (JsonException failure)
        {
            QuendalLog.LogError(Tag, failure.Message);
        }
    }
}

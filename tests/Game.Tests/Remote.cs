/*
 * Feeds one setting to RemoteConfig as JSON with parallel lists of keys and values; the anonymous
 * members' names become the JSON names, so renaming them changes the payload.
 */
using System.Text.Json;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Tests;

/// <summary>What the publisher sets from afar.</summary>
static class Remote
{
    public static void Set(string key, string value) =>
        RemoteConfig
            .GetInstance()
            .Init(
                JsonSerializer.Serialize(
                    new
                    {
                        tag = "test",
                        data = new { keys = new[] { key }, values = new[] { value } },
                    }
                )
            );
}

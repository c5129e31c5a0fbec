using System.Text.Json;

namespace Ashbrand.Tools;

/// <summary>Values as the publisher sets them from afar, to be tried by a tool.</summary>
public static class FromAfar
{
    /// <summary>Of a tool's words those like v2_max_revive_count=1, as `RemoteConfig` reads them.</summary>
    public static string Read(string[] words)
    {
        var set = words.Where(it => it.Contains('=')).Select(it => it.Split('=', 2)).ToList();
        return JsonSerializer.Serialize(
            new { data = new { keys = set.Select(it => it[0]), values = set.Select(it => it[1]) } }
        );
    }
}

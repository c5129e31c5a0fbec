using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Run;

/// <summary>The skies of the run, each with what lies around the road below it.</summary>
public static class RunThemes
{
    static readonly Theme[] levels = [Theme.Daylight, Theme.Sunset, Theme.Frost, Theme.Midnight];

    /// <summary>The skies in the order in which the levels take them.</summary>
    public static List<Sky> Skies => [.. levels.Select(SkyOf)];

    public static Sky Boss => SkyOf(Theme.Boss);

    static Sky SkyOf(Theme theme) => Catalog.Load<Sky>($"Skies/{theme.Title}")!;

    /// <summary>Null when the sky belongs to no theme of the run.</summary>
    internal static Theme? Of(Sky? sky)
    {
        foreach (var theme in levels)
            if (SkyOf(theme) == sky)
                return theme;
        return Boss == sky ? Theme.Boss : null;
    }

    internal static void Register()
    {
        foreach (var theme in levels.Append(Theme.Boss))
            Catalog.Add($"Skies/{theme.Title}", theme.ToSky);
        for (int model = 0; model < Scenery.CloudModels; model++)
        {
            int cloud = model;
            MadeOnce.Add(CloudPath(cloud), () => Scenery.Cloud(cloud));
        }
        foreach (var kind in Enum.GetValues<SceneryKind>())
            for (int model = 0; model < Scenery.IslandModels; model++)
            {
                int island = model;
                MadeOnce.Add($"Models/Islands/{kind}/{island}", () => Scenery.Island(kind, island));
            }
    }

    static string CloudPath(int model) => $"Models/Clouds/{model}";

    static string IslandPath(SceneryKind kind, int model) => $"Models/Islands/{kind}/{model}";

    /// <summary>What stands around the first levels.</summary>
    internal static IEnumerable<string> Models =>
        [
            .. Enumerable.Range(0, Scenery.IslandModels).Select(i => IslandPath(default, i)),
            .. Enumerable.Range(0, Scenery.CloudModels).Select(CloudPath),
        ];

    internal static Mesh Cloud(int model) => Catalog.Load<Mesh>(CloudPath(model))!;

    internal static Mesh Island(SceneryKind kind, int model) =>
        Catalog.Load<Mesh>(IslandPath(kind, model))!;
}

using Ashbrand.Game.Flow;

namespace Ashbrand.Content.Sectors;

/// <summary>Which sector of the road comes at which level.</summary>
public static class SectorPaths
{
    /// <summary>Levels 1 to 3: nobody can lose them.</summary>
    public static List<string> Tutorial => PathsOf("Lane", "Market", "Garden");

    /// <summary>Levels 4 to 15. Bonus sectors come at 5, 15, 25 ..., bosses at 10, 20, 30 ...</summary>
    public static List<string> Main =>
        PathsOf(
            "Cellar",
            "Bonus",
            "Workshop",
            "Bakery",
            "Harbour",
            "Orchard",
            "Boss",
            "Carnival",
            "Quarry",
            "Causeway",
            "Foundry",
            "Parade"
        );

    /// <summary>The sectors from level 16 on, in turn.</summary>
    public static List<string> Random =>
        PathsOf(
            "Festival",
            "Terrace",
            "Causeway",
            "Foundry",
            "Arena",
            "Bazaar",
            "Canal",
            "Bastion",
            "Plateau",
            "Fountain",
            "Terrace",
            "Festival",
            "Foundry",
            "Canal",
            "Throne",
            "Bastion",
            "Causeway",
            "Plateau",
            "Bazaar",
            "Parade"
        );

    public static string PathOf(string name) => $"Sectors/{name}";

    public static SectorTypes TypeOf(string path) =>
        SectorPlan.All.First(plan => PathOf(plan.Name) == path).Type;

    static List<string> PathsOf(params string[] names) => [.. names.Select(PathOf)];
}

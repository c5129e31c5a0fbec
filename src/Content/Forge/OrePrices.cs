using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Forge;

/// <summary>
/// What ores cost. The first one costs the first price; with every one that is bought it rises by the
/// increase that belongs to the player's level.
/// </summary>
static class OrePrices
{
    public const int First = 10;
    const int Levels = 400;

    public static NewCostList Sword => Catalog.Load<NewCostList>("Values/SwordOrePrices")!;
    public static NewCostList Axe => Catalog.Load<NewCostList>("Values/AxeOrePrices")!;

    public static void Register()
    {
        Catalog.Add(
            "Values/SwordOrePrices",
            () => Rise("sword", new(0, 20, 1), new(20, Levels, 2))
        );
        Catalog.Add("Values/AxeOrePrices", () => Rise("axe", new(0, 4, 6), new(4, Levels, 2)));
    }

    /// <summary>Each range: after this level, up to that one, by so much.</summary>
    static NewCostList Rise(string id, params MinMaxMultiplier[] ranges)
    {
        var list = new NewCostList
        {
            id = id,
            baseValue = $"{First}",
            listLength = Levels,
            minMaxMultipliers = [.. ranges],
        };
        list.SetCosts();
        return list;
    }
}

using Ashbrand.Game.Flow;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Scenes;

/// <summary>Numbers that managers, texts and the ore board share.</summary>
static class SharedValues
{
    const int Levels = 400;
    const string FirstPrice = "10";

    public static FloatVariable Money => Load<FloatVariable>("Values/Money");
    public static FloatVariable PermanentMoney => Load<FloatVariable>("Values/PermanentMoney");
    public static FloatVariable LevelMoney => Load<FloatVariable>("Values/LevelMoney");
    public static NewCostList SwordOrePrices => Load<NewCostList>("Values/SwordOrePrices");
    public static NewCostList AxeOrePrices => Load<NewCostList>("Values/AxeOrePrices");

    public static void Register()
    {
        Catalog.Add("Values/Money", () => new FloatVariable());
        Catalog.Add("Values/PermanentMoney", () => new FloatVariable());
        Catalog.Add("Values/LevelMoney", () => new FloatVariable());
        Catalog.Add(
            "Values/SwordOrePrices",
            () => Prices("sword", new(0, 20, 1), new(20, Levels, 2))
        );
        Catalog.Add("Values/AxeOrePrices", () => Prices("axe", new(0, 4, 6), new(4, Levels, 2)));
        Catalog.Add("VelmorPlatformSettings", () => new VelmorPlatformSettings());
    }

    static T Load<T>(string path)
        where T : class => Catalog.Load<T>(path)!;

    static NewCostList Prices(string id, params MinMaxMultiplier[] ranges)
    {
        var list = new NewCostList
        {
            id = id,
            baseValue = FirstPrice,
            listLength = Levels,
            minMaxMultipliers = [.. ranges],
        };
        list.SetCosts();
        return list;
    }
}

using Ashbrand.Content.Models;
using Ashbrand.Game.Flow;

namespace Ashbrand.Content.Interface;

/// <summary>
/// Models of the game as flat pictures, by path: "Icons/coin", "Icons/Ores/7", "Icons/Hands/Robot",
/// "Icons/Stats/0" in the order of the sword's parts. The game's rooms may load them too.
/// </summary>
public static class Icons
{
    const string Folder = "Icons/";

    public static ModelImage Coin => Of("coin");

    /// <summary>What the player earns and pays with now: the axe has coins of its own.</summary>
    public static ModelImage Money => SessionStatic.IsAxeProgressActive ? Of("axe coin") : Coin;

    public static ModelImage MoneyHeap =>
        Of(SessionStatic.IsAxeProgressActive ? "axe coin heap" : "coin heap");

    public static ModelImage Of(string name) =>
        Catalog.Load<ModelImage>(Folder + name)
        ?? throw new KeyNotFoundException($"There is no picture {name}.");

    public static ModelImage Ore(int level) => Of($"Ores/{level}");

    public static ModelImage Stat(SwordPartsType part) => Of(SignOf(part));

    /// <summary>The name of the sign that stands for a part wherever it is spoken of.</summary>
    public static string SignOf(SwordPartsType part) => $"Stats/{(int)part}";

    public static ModelImage Hand(HandCostume costume) => Of($"Hands/{costume}");

    /// <summary>A sword or an axe of these levels, made when it is first looked at.</summary>
    public static ModelImage Weapon(SwordLevels levels, bool isAxe)
    {
        string name = $"Weapons/{(isAxe ? "Axe" : "Sword")} {levels}";
        if (!Catalog.Has(Folder + name))
            Add(name, () => IconLibrary.Weapon(levels, isAxe));
        return Of(name);
    }

    /// <summary>The same in two pieces. The first element is none, and axes have none.</summary>
    public static ModelImage BrokenWeapon(SwordLevels levels, int element, bool isAxe)
    {
        string name = $"Weapons/Broken {(isAxe ? "axe" : $"sword {element}")} {levels}";
        if (!Catalog.Has(Folder + name))
            Add(
                name,
                () =>
                    isAxe
                        ? IconLibrary.BrokenAxe(levels)
                        : IconLibrary.BrokenSword(levels, SwordElement.LookOf(element))
            );
        return Of(name);
    }

    /// <summary>The diamond of a league.</summary>
    public static ModelImage Diamond(int index) => Of($"Diamonds/{index}");

    public static void Register()
    {
        foreach (string name in IconLibrary.Names)
            Add(name, () => IconLibrary.Of(name));
        for (int level = 1; level <= OreModel.HighestLevel; level++)
            AddOre(level);
        AddOre(OreModel.Super);
        foreach (var costume in Enum.GetValues<HandCostume>())
            Add($"Hands/{costume}", () => IconLibrary.Hand(costume));
        for (int i = 0; i < Diamonds.Count; i++)
        {
            int diamond = i;
            Add($"Diamonds/{diamond}", () => IconLibrary.Diamond(diamond));
        }
        foreach (var part in Enum.GetValues<SwordPartsType>())
            Add(SignOf(part), () => IconLibrary.Stat(SwordStat.All[(int)part]));
    }

    static void AddOre(int level) => Add($"Ores/{level}", () => IconLibrary.Ore(level));

    static void Add(string name, Func<Icon> find) =>
        Catalog.Add(Folder + name, () => ToImage(name, find()));

    static ModelImage ToImage(string name, Icon icon) =>
        ToImage(() => new Mesh(name, new MeshLevel(icon.Shape().Build(icon.Crease), 0)), icon);

    /// <summary>
    /// Models are built in a right-handed workshop: there the viewer stands at the other end of z.
    /// </summary>
    internal static ModelImage ToImage(Func<Mesh> shape, Icon icon) =>
        new(shape, icon.HalfHeight, icon.Centre with { Z = -icon.Centre.Z }, icon.Yaw, icon.Pitch)
        {
            Detail = icon.Detail,
        };
}

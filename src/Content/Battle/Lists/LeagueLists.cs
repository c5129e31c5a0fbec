/*
 * Supplies the diamonds and their socket, and the names and flags of the other players in a
 * league. `Register` adds it all to the catalogue under paths, and the properties read it back.
 * The entries build on each other: the list of diamonds loads the diamond templates, and these
 * load the meshes.
 */
using Ashbrand.Content.Interface;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Battle;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Battle;

/// <summary>What leagues are won for, and who else is in them.</summary>
static class LeagueLists
{
    const string DiamondsPath = "Battle/Diamonds";
    const string LeadersPath = "Battle/Leaders";
    const string SocketPath = "Battle/Socket";

    /// <summary>
    /// Flags are dealt out by position, so the order counts: with six lands, entries 0, 6 and 12
    /// share the first flag. Thirty names give each flag five players.
    /// </summary>
    static readonly string[] names =
    [
        "Orla",
        "Milo",
        "Tessa",
        "Bruno",
        "Finn",
        "Juno",
        "Kaia",
        "Ozan",
        "Pip",
        "Runa",
        "Silas",
        "Vera",
        "Wim",
        "Yuki",
        "Zola",
        "Abel",
        "Bibi",
        "Cleo",
        "Dario",
        "Edda",
        "Fritzi",
        "Goran",
        "Hana",
        "Ivo",
        "Jette",
        "Kofi",
        "Luca",
        "Maren",
        "Nilo",
        "Otis",
    ];

    const int Lands = 6;

    public static BattleDiamondCatalog Diamonds =>
        Catalog.Load<BattleDiamondCatalog>(DiamondsPath)!;

    public static LeaderDataContainer Leaders => Catalog.Load<LeaderDataContainer>(LeadersPath)!;

    public static Entity Socket => Catalog.Load<Entity>(SocketPath)!;

    public static void Register()
    {
        for (int i = 0; i < Models.Diamonds.Count; i++)
        {
            // A copy for the lambdas. They would all share the loop variable `i` and see its last
            // value if they ran after the loop.
            int diamond = i;
            MadeOnce.Add(
                MeshOf(diamond),
                () => Models.Diamonds.Make(diamond).ToMesh("diamond", crease: 10)
            );
            Catalog.Template($"Diamonds/{diamond}", () => Build(diamond));
        }
        MadeOnce.Add("Models/Diamonds/Socket", () => Models.Diamonds.Socket().ToMesh("socket"));
        Catalog.Template(
            SocketPath,
            () =>
            {
                var socket = Entity.New("Socket");
                socket.Show("Ring", Catalog.Load<Mesh>("Models/Diamonds/Socket")!);
                return socket;
            }
        );
        Catalog.Add(DiamondsPath, MakeDiamonds);
        Catalog.Add(LeadersPath, MakeLeaders);
    }

    /// <summary>
    /// One spelling of the path for both adding and loading the mesh.
    /// </summary>
    static string MeshOf(int diamond) => $"Models/Diamonds/{diamond}";

    static Entity Build(int index)
    {
        var entity = Entity.New($"Diamond {index}");
        entity.Show("Stone", Catalog.Load<Mesh>(MeshOf(index))!);
        // The same index stands in the holder that `MakeDiamonds` makes, so a diamond and its
        // entry in the list agree.
        entity.Add<BattleDiamond>(diamond => diamond.index = index);
        return entity;
    }

    /// <summary>
    /// Loads each diamond's template, so the templates must be registered by the time this runs. An
    /// entry's place in the list equals its index.
    /// </summary>
    static BattleDiamondCatalog MakeDiamonds() =>
        new()
        {
            diamondSpriteHolders =
            [
                .. Enumerable
                    .Range(0, Models.Diamonds.Count)
                    .Select(index => new BattleDiamondHolder
                    {
                        index = index,
                        label = $"{Models.Diamonds.NameOf(index)} Diamond",
                        sprite = Icons.Diamond(index),
                        diamondObj = Catalog
                            .Load<Entity>($"Diamonds/{index}")!
                            .Get<BattleDiamond>(),
                    }),
            ],
        };

    static LeaderDataContainer MakeLeaders()
    {
        // Each flag is made once, and the same object goes into the list of countries and to the
        // players who bear it.
        object[] flags = [.. Enumerable.Range(0, Lands).Select(BattleFaces.Flag)];
        return new LeaderDataContainer
        {
            countrySpriteList = [.. flags],
            leaderDataList =
            [
                .. names.Select(
                    (name, index) => new LeaderData(name.ToUpperInvariant(), flags[index % Lands])
                ),
            ],
        };
    }
}

using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>What can stand on the road: its shape, and what a cut through its main colour shows.</summary>
public sealed record Prop(string Name, Func<MeshBuilder> Shape, Inside? Inside = null)
{
    /// <summary>How deep blows dent it: round fruit would look lumpy when it lies cut.</summary>
    public float Softness { get; init; } = 1;

    /// <summary>Where a point is while the whole thing moves by itself: its blend shape 0.</summary>
    public Func<Vector3, Vector3>? Moved { get; init; }
}

/// <summary>
/// Everything that the sword cuts, by name. Nothing is kept here, so any thread may build props.
/// </summary>
public static class PropLibrary
{
    const int Paper = 0xFFF3DC;
    const int LightWood = 0xFFD9A0;
    const int DarkWood = 0xC47A3B;

    const float Firm = .15f;
    const int Iron = 0x8A86B8;

    public static readonly IReadOnlyList<Prop> All =
    [
        new("candle", Props.Candle, new(0xF3E2FF, (.035f, 0xC98BFF))),
        new("soap", Props.Soap, new(0xC8FFF6, (.04f, 0x37D6C4))),
        new("bread", Props.Bread, new(0xFFF0CC, (.05f, 0xD98236), (.03f, 0xFFDFA0))),
        new("bamboo", Props.Bamboo, new(0xF2FFC8, (.04f, 0x6FC432))),
        new("lantern", Props.Lantern, new(0xFFD27A, (.035f, 0xFF5A3C))),
        new("jelly", Props.Jelly, new(0xB6FF8C, (.03f, 0x5FD93C))),
        new("box", Props.Box, new(0xFFF1D8, (.04f, 0xC98C4A))),
        new("flowerpot", Props.Flowerpot, new(0x7A4E36, (.05f, 0x1FB8D6), (.02f, 0x5A3826))),
        new("chest", Props.Chest, new(0xFFD64A, (.06f, 0xC4603A), (.03f, 0xFFF0A0)))
        {
            Moved = Props.OpenChest,
        },
        new("gold jar", Props.GoldJar, new(0xFFE27A, (.05f, 0xF2A51E))),
        new("post", Props.Post, new(Iron, (.05f, 0x4A4378))),
        new("roller", Props.Roller, new(Iron, (.05f, 0x4A4378))),
        new("block", Props.Block, new(Iron, (.06f, 0x4A4378), (.03f, 0x6A64A0))),
        new("jug", Props.Jug, new(0xFFD9B0, (.05f, 0xE8743A))),
        new("drum", Props.Drum, new(0xFFE3B0, (.05f, 0xF23A4E))),
        new("dummy", Props.Dummy, new(0xFFE27A, (.035f, 0xC99A54))),
        new("ice", Props.Ice, new(0xE6FAFF, (.05f, 0x8FE2FF))),
        new("hydrant", Props.Hydrant, new(0x7FD4FF, (.06f, 0xF0304A), (.025f, 0x8E1B36))),
        new("churn", Props.Churn, new(0xFFFFFF, (.04f, 0xA9BCE0))),
        new("melon", Props.Melon, new(0xFF4358, (.035f, 0x14713B), (.07f, 0xEFFFD9)))
        {
            Softness = Firm,
        },
        new("apple", () => Props.Apple(), new(0xFFF4D2, (.03f, 0xFF4D5E))) { Softness = Firm },
        new("orange", Props.OrangeFruit, new(0xFFB13D, (.03f, 0xFF8A2B), (.045f, 0xFFF1D0)))
        {
            Softness = Firm,
        },
        new("pumpkin", Props.Pumpkin, new(0xFFC95E, (.04f, 0xFF8A1F), (.07f, 0xFFAA3C)))
        {
            Softness = Firm,
        },
        new("pineapple", Props.Pineapple, new(0xFFF08A, (.05f, 0xE07F1A), (.03f, 0xFFD24A))),
        new("carrot", Props.Carrot, new(0xFFC46A, (.03f, 0xFF7A1F), (.06f, 0xFF9A45))),
        new("mushroom", Props.Mushroom, new(0xFFF6E4, (.035f, 0xFF4D5E))),
        new("cactus", Props.Cactus, new(0xD6F7B0, (.03f, 0x2FBE6A), (.035f, 0x8FE08C))),
        new("log", Props.Log, new(0xFFDFA8, (.05f, 0x9C5A33), (.07f, 0xFFDFA8), (.05f, 0xE8B06E))),
        new("donut", Props.Donut, new(0xFFE9B8, (.035f, 0xD98B3F), (.03f, 0xFFD08A))),
        new("cake", Props.Cake, new(0xFFE9C4, (.03f, 0xF0BC7C))),
        new("cheese", Props.Cheese, new(0xFFE58A, (.04f, 0xFFC93C))),
        new("popsicle", Props.Popsicle, new(0xFFD3E8, (.03f, 0xFF77BC))),
        new("bottle", () => Props.Bottle(), new(0xA8F0C4, (.045f, 0x27B56B))),
        new("ketchup", Props.Ketchup, new(0xD92B3F, (.04f, 0xFF7A86))),
        new("carton", Props.Carton, new(0xFFFFFF, (.04f, 0x3585FF))),
        new("teapot", Props.Teapot, new(0xC9783F, (.05f, 0xFF6F7D), (.02f, 0xFFF1D8))),
        new("can", () => Props.Can(), new(0x9C5BFF, (.035f, 0xC9D6F0))),
        new("barrel", Props.Barrel, new(0x8E2F52, (.07f, DarkWood), (.03f, 0x6E2444))),
        new("crate", Props.Crate, new(0xFFE3B0, (.05f, DarkWood))),
        new("dresser", Props.Dresser, new(0xFFE3B0, (.05f, 0xF2B06A))),
        new("chair", () => Props.Chair(), new(LightWood, (.035f, 0x8E55FF))),
        new("stool", () => Props.Stool(), new(LightWood, (.03f, 0xE9A766))),
        new("lamp", Props.Lamp),
        new("vase", Props.Vase, new(0xE6F0FF, (.05f, 0x2F6BF0))),
        new("pencil", () => Props.Pencil(), new(0x4A4166, (.03f, 0xFFCB2E), (.12f, LightWood))),
        new("doll", () => Props.Doll(), new(LightWood, (.04f, 0x3585FF), (.05f, 0xFFEBC8))),
        new("gift", () => Props.Gift(), new(0xFFD9EC, (.05f, 0xFF77BC))),
        new("books", Props.Books, new(Paper, (.02f, 0xE8D9BC))),
        new("cone", Props.Cone, new(0xFFD0A0, (.04f, 0xFF8A2B))),
        new("pin", Props.Pin, new(LightWood, (.04f, 0xFFFFFF))),
        new("robot", Props.Robot, new(0x3B3160, (.05f, 0xBFD2F2), (.03f, 0x17C3C9))),
    ];

    static readonly IReadOnlyDictionary<string, Prop> byName = All.ToDictionary(prop => prop.Name);

    public static Prop Of(string name) => byName[name];

    /// <summary>The upper and the lower half that a slanted stroke leaves.</summary>
    public static PropPiece[] Halves(string name)
    {
        var (low, high) = Of(name).Shape().Bounds();
        var across = Vector3.Normalize(new Vector3(.38f, 1, .16f));
        return Pieces(name, new Plane(across, -Vector3.Dot(across, (low + high) / 2)));
    }

    /// <summary>
    /// The pieces that planes leave of a prop, with slot 0 outside and slot 1 on the cut faces; blend
    /// shape 0 dents them. Planes lie in the space in which models are shaped: the prop stands on
    /// the origin and faces +Z. It takes about 40 ms a cut, so this belongs into loading.
    /// </summary>
    public static PropPiece[] Pieces(string name, params ReadOnlySpan<Plane> cuts) =>
        Pieces(Of(name), cuts);

    /// <summary>Also of things that are no props.</summary>
    public static PropPiece[] Pieces(Prop prop, params ReadOnlySpan<Plane> cuts)
    {
        var whole = prop.Shape();
        var dents = new Dents(whole, prop.Softness);
        return
        [
            .. PropCutter
                .Cut(whole, cuts, prop.Inside)
                .Select(piece => PropPiece.Of(piece, dents.In(piece))),
        ];
    }
}

using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Content.Forge;

/// <summary>
/// The room for one kind of weapon: the table with its bench, and behind them the bowl in the hall. Each
/// weapon has colours of its own.
/// </summary>
sealed class ForgeHall
{
    /// <summary>Metres from the back of the bowl to the wall.</summary>
    const float WallDistance = 7.4f;
    const float PillarPlace = 3.1f;

    /// <summary>What light makes of the furniture, and how far the colours of the lava are turned.</summary>
    static readonly IReadOnlyDictionary<SwordModeTypes, (Colour Tint, float Lava)> looks =
        new Dictionary<SwordModeTypes, (Colour Tint, float Lava)>
        {
            [SwordModeTypes.Sword] = (Colour.White, 0),
            [SwordModeTypes.Axe] = (Colour.Of(0xFFB4A8), .93f),
            [SwordModeTypes.Shooter] = (Colour.Of(0xC4ECFF), .48f),
        };

    static readonly IReadOnlyDictionary<SwordModeTypes, Colour> fires = new Dictionary<
        SwordModeTypes,
        Colour
    >
    {
        [SwordModeTypes.Sword] = Colour.Of(0xFF6A1F),
        [SwordModeTypes.Axe] = Colour.Of(0xFF3A5A),
        [SwordModeTypes.Shooter] = Colour.Of(0x3DC8FF),
    };

    static readonly AnimatorPlan opening = new()
    {
        Layers =
        [
            new("Base")
            {
                States =
                [
                    new("Closed"),
                    new(
                        "Open",
                        new Motion { Length = .45f }.Move(
                            "Furniture",
                            (0, 0, -.7f, 0),
                            (.3f, 0, .06f, 0),
                            (.45f, 0, 0, 0)
                        )
                    ),
                ],
                Changes = [new("", "Open", If.Is("Open"))],
            },
        ],
    };

    public Entity Root { get; }
    public Animator Animator { get; }

    /// <summary>Sinks into the floor when the melt begins.</summary>
    public Entity Board { get; }

    /// <summary>
    /// In the measure of the melt: the hearth's floor lies at 0, the bowl around the middle.
    /// </summary>
    public Entity Hall { get; }
    public string BowlName { get; }
    public string HearthName { get; }
    public Renderer Lava { get; }
    public Particles LowFire { get; }
    public Particles HighFire { get; }

    public ForgeHall(SwordModeTypes weapon)
    {
        var look = new Material { Colour = looks[weapon].Tint };
        Root = Entity.New($"{weapon} hall");
        Animator = Root.Add<Animator>(it => it.Plan = opening);
        // The animator holds what it has moved, so sinking takes a place of its own.
        Board = Entity.New("Board", Root);
        var furniture = Entity.New("Furniture", Board);
        Dress(ForgeModels.Place(furniture, "Table", BoardPlan.Table), look);
        Dress(ForgeModels.Place(furniture, "Bench", BoardPlan.Bench), look);
        Dress(ForgeModels.Place(Root, "Planks", new Vector3(0, BoardPlan.FloorHeight, 0)), look);

        Hall = Entity.New("Hall", Root);
        Hall.LocalPosition = BoardPlan.InHall(0, 0, 0);
        Hall.LocalScale = new Vector3(BoardPlan.HallScale);
        Dress(ForgeModels.Place(Hall, "Wall", new Vector3(0, 0, WallDistance)), look);
        foreach (int side in new[] { -1, 1 })
            Dress(
                ForgeModels.Place(Hall, "Pillar", new Vector3(side * PillarPlace, 0, 6.3f)),
                look
            );
        HearthName = $"{weapon} hearth";
        ForgeModels.Place(Hall, "Hearth").Entity.Name = HearthName;

        BowlName = $"{weapon} bowl";
        var bowl = Entity.New(BowlName, Hall);
        bowl.LocalPosition = BowlPlace;
        ForgeModels.Place(bowl, "Bowl");
        Lava = ForgeModels.Place(bowl, "BowlLava");
        Lava.CastsShadow = false;
        Lava.Shared = [new Material { Hue = looks[weapon].Lava }];
        Lava.Entity.Add<AutoBasicRotation>(it => it.rotateVector = new Vector3(0, 9, 0));
        (LowFire, HighFire) = AddFire(weapon, bowl);
    }

    /// <summary>The place of the bowl in the hearth.</summary>
    public static Vector3 BowlPlace =>
        new(0, (BoardPlan.Bowl.Y - BoardPlan.FloorHeight) / BoardPlan.HallScale, 0);

    static void Dress(Renderer renderer, Material look) => renderer.Shared = [look];

    (Particles Low, Particles High) AddFire(SwordModeTypes weapon, Entity bowl)
    {
        bowl.Add<LavaWorks>(it => it.Bubbles = ForgeEffects.Bubbles(bowl));
        ForgeEffects.Glow(Hall, BowlPlace + new Vector3(0, 2.2f, 2.2f), fires[weapon]);
        return (
            ForgeEffects.Sparks(bowl, "Low fire", 16, 2.2f),
            ForgeEffects.Sparks(bowl, "High fire", 70, 4.6f)
        );
    }
}

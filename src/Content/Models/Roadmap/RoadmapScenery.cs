/*
 * Puts together the island shown beside one point of the roadmap. Build takes the ground from
 * RoadmapIsland, in the scenery of the point's theme, and lays the mesh from Things over it.
 * Things reads the props of the point from a table, adds a stage at boss points and adds one
 * larger model at some of the others. The larger models are made in their own units and shrunk by
 * a placement that their parts share. The point must have a row in the table, 0 to 11, or the
 * lookup throws.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// The islands beside the points of the roadmap: each shows what its stretch is known for, every third one
/// the stage of a boss.
/// </summary>
static class RoadmapScenery
{
    /// <summary>Where a boss stands on his island.</summary>
    public static readonly Vector3 Stage = new(0, .23f, .12f);

    /// <summary>Props by name, with their place on the island and their size.</summary>
    static readonly (string Name, float X, float Z, float Size)[][] props =
    [
        [
            ("melon", -.4f, .3f, .74f),
            ("pineapple", .52f, 0, .68f),
            ("apple", .34f, .76f, .56f),
            ("carrot", -.75f, -.2f, .42f),
        ],
        [],
        [("barrel", -.92f, .3f, .42f), ("crate", .92f, .3f, .4f)],
        [("doll", -.42f, .26f, .74f), ("robot", .48f, .1f, .7f), ("books", .12f, .82f, .5f)],
        [("cactus", .86f, -.1f, .5f)],
        [("pumpkin", -.92f, .34f, .42f), ("pumpkin", .92f, .4f, .34f)],
        [],
        [("cake", -.34f, .16f, .86f), ("popsicle", .64f, 0, .64f), ("donut", .44f, .74f, .54f)],
        [],
        [],
        [],
        [],
    ];

    /// <summary>
    /// True for the points 2, 5, 8 and 11. By RoadmapTrack.LevelOf these are the levels 9, 18, 27
    /// and 36.
    /// </summary>
    public static bool IsBoss(int point) => point % 3 == 2;

    /// <summary>Things of the road stand here at half their size.</summary>
    const float Detail = .5f;

    /// <summary>With the ground below it.</summary>
    public static MeshBuilder Build(int point)
    {
        // The point plus one serves as seed, so islands with the same scenery still differ in
        // outline and plants.
        var island = RoadmapIsland.Build(RoadmapTrack.ThemeOf(point).Scenery, point + 1);
        // Lowers the mesh detail and leaves positions and sizes alone. Things is handed over as a
        // function because shapes have to be built while the lower detail is in force. The ground
        // above is built at the full detail.
        var things = Meshes.AtDetail(MeshBuilder.Detail * Detail, () => Things(point));
        return island.Append(things, Matrix4x4.Identity);
    }

    static MeshBuilder Things(int point)
    {
        var island = new MeshBuilder();
        // First throws if no prop has the name, so names in the table must match PropLibrary
        // exactly. The angle follows x, which turns props on the left and right opposite ways: -.2
        // for the melon at -.4, .26 for the pineapple at .52.
        foreach (var (name, x, z, size) in props[point])
            island.Append(
                PropLibrary.All.First(prop => prop.Name == name).Shape(),
                Placing.At(x, .09f, z, 0, x * .5f, 0, size)
            );
        if (IsBoss(point))
            AddStage(island);
        // None of these points is a boss point, so the models can use the middle of the island,
        // where the stage would stand.
        switch (point)
        {
            case 1:
                AddGate(island);
                break;
            case 4:
                AddCannon(island);
                break;
            case 6:
                AddWheel(island);
                break;
            case 9:
                AddPortal(island);
                break;
            case 10:
                AddTreasure(island);
                break;
        }
        return island;
    }

    static void AddStage(MeshBuilder island)
    {
        // The top lies at .16 and the stage is placed at .07, which gives the .23 in Stage. Its z
        // of .12 is repeated there too, so change them together.
        var stage = new MeshBuilder().Paint(0xA48BFF, .5f).Cylinder(.66f, .6f, 0, .16f, .04f, 36);
        stage.Gold().At(0, .13f).Torus(.62f, .035f, 36, 8);
        island.Append(stage.At(), Placing.At(0, .07f, .12f));
    }

    static void AddGate(MeshBuilder island)
    {
        var gate = GateModel.Frame(GateColours.Raise);
        // Fills the opening of the frame with a glowing pane. The sizes come from GateModel, so
        // the pane keeps fitting when the frame changes.
        gate.Paint(0x6FD8FF, .6f, glow: .25f)
            .At(0, GateModel.FieldMiddle)
            .Box(GateModel.FieldWidth, GateModel.FieldHeight, .06f, .02f);
        // The emblem joins the gate in the gate's own units, before the gate is shrunk to .42, so
        // both shrink together.
        gate.Append(
            SwordStat.Power.Emblem(),
            Matrix4x4.CreateScale(1.25f) * Matrix4x4.CreateTranslation(0, 1.5f, .1f)
        );
        island.Append(gate, Placing.At(0, .07f, -.1f, 0, .16f, 0, .42f));
        for (int i = 0; i < 3; i++)
            island.Append(
                Props.Coin(),
                Placing.At(-.46f + .46f * i, .34f, .72f, -.3f, .3f, 0, .52f)
            );
    }

    static void AddCannon(MeshBuilder island)
    {
        var place = Placing.At(-.08f, .08f, .1f, 0, 2.45f, 0, .62f);
        island.Append(CannonModel.Body(), place);
        // The part's own offset comes first and the shared place second, so the offset is scaled
        // and turned with the cart. The turret's height of .92 becomes .08 + .62 * .92, about .65.
        island.Append(
            CannonModel.Turret(),
            Matrix4x4.CreateTranslation(CannonModel.TurretPlace) * place
        );
        foreach (var wheel in CannonModel.WheelPlaces)
            island.Append(CannonModel.Wheel(), Matrix4x4.CreateTranslation(wheel) * place);
    }

    static void AddWheel(MeshBuilder island)
    {
        // Stand and wheel both get this height, which keeps the wheel on its bearing.
        const float Axle = 1.25f;
        var place = Placing.At(0, .08f, .06f, 0, .4f, 0, .62f);
        island.Append(SharpenerModel.Stand(Axle), place);
        island.Append(SharpenerModel.Wheel(), Matrix4x4.CreateTranslation(0, Axle, 0) * place);
    }

    static void AddPortal(MeshBuilder island)
    {
        var portal = PortalModel.Build(0x5A3FC8, 0x9C82FF, 0x5CF0FF);
        // A cylinder stands along Y. The quarter turn about X lays it along Z, so it becomes a
        // disc that fills the ring, from z -.05 to .02.
        portal
            .Paint(0x35C8FF, .5f, glow: .8f)
            .At(Matrix4x4.CreateRotationX(MathF.PI / 2))
            .Cylinder(PortalModel.Radius, PortalModel.Radius, -.05f, .02f, .01f, 48);
        portal.Paint(0xB8F6FF, .5f, glow: 1);
        // Three arms a third of a turn apart, each growing from .02 to .15 in thickness. At()
        // drops the disc's quarter turn, because Spiral already gives its points in the plane of
        // the ring.
        for (int arm = 0; arm < 3; arm++)
            portal.At().Tube(Spiral(arm * MathF.Tau / 3), share => .02f + .13f * share, 8);
        island.Append(portal, Placing.At(0, .98f, -.05f, -.12f, .12f, 0, .33f));
    }

    /// <summary>
    /// Twenty points, divided by 19 so that the share reaches both 0 and 1. Radius and angle grow
    /// together: from the centre out to 1.9 over 4 radians. The z of .08 holds the line in front of
    /// the disc.
    /// </summary>
    static Vector3[] Spiral(float start) =>
        [
            .. Enumerable
                .Range(0, 20)
                .Select(i => i / 19f)
                .Select(share => new Vector3(
                    1.9f * share * MathF.Cos(start + 4 * share),
                    1.9f * share * MathF.Sin(start + 4 * share),
                    .08f
                )),
        ];

    static void AddTreasure(MeshBuilder island)
    {
        island.Append(GiftChest.Make(1), Placing.At(0, .08f, .06f, 0, .22f, 0, .92f));
        island.Append(Props.Coin(), Placing.At(-.72f, .16f, .68f, -1.2f, .3f, 0, .5f));
        island.Append(Props.Coin(), Placing.At(.66f, .14f, .78f, -1.5f, .3f, 0, .5f));
    }
}

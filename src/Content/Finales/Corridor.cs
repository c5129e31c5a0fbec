/*
 * Builds the corridor finale: a sensor at its entrance, a gate, a row of segments to cut and a
 * shrine with the prize. `Register` puts the meshes, the gate's motion and the templates into the
 * catalogue, and `Build` loads them from there. `Build` then hands the finished pieces to two
 * components on the root: `HorizontalChunkHighScore` gets the segments, shrine and gate,
 * `CorridorLook` what belongs to the look.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;

namespace Ashbrand.Content.Finales;

/// <summary>
/// The finale that runs on: 80 segments along the road and a sword on a shrine behind them.
/// </summary>
static class Corridor
{
    public const string Path = "Finales/Corridor";
    const int SegmentCount = 80;
    const string GatePath = "Motions/Corridor gate";
    const string WingPath = "Models/Corridor gate";
    const string ShrinePath = "Models/Shrine";

    /// <summary>Where the blade meets the first segment once the runner stands at his place.</summary>
    const float FirstSegment = 7.8f;

    /// <summary>The runner needs the way from here to come to a stand.</summary>
    const float Entrance = -4;
    /// <summary>
    /// The runner comes past the sensor at -4, then the gate at 2.4, then the first segment at 7.8.
    /// Keep this order when moving one of them.
    /// </summary>
    const float GateZ = 2.4f;

    public static void Register()
    {
        MadeOnce.Add(ShrinePath, () => Meshes.SlotLevels("shrine", ScoreSegmentModel.Shrine));
        MadeOnce.Add(WingPath, () => Meshes.SlotLevels("gate wing", Wing));
        Catalog.Add(GatePath, GateMotion);
        Catalog.Template("Finales/Segment", () => Segments.BuildLying().Entity);
        Catalog.Template(Path, Build);
    }

    static Entity Build()
    {
        var root = Entity.New("Corridor");
        var box = root.AddSensor(new Vector3(8, 4, .5f));
        // Half of the height of 4, so that the box stands on the ground.
        box.Centre = new Vector3(0, 2, Entrance);
        // Distances along the corridor are heights in here.
        var space = Entity.New("Along the road", root);
        space.LocalAngles = new Vector3(90, 0, 0);
        var row = Entity.New("Segments", space);
        row.LocalPosition = Vector3.UnitY * FirstSegment;
        var shrine = Entity.New("Shrine", space);
        var upright = Entity.New("Upright", shrine);
        // The shrine is told its place in the row, which begins further on.
        upright.LocalPosition = Vector3.UnitY * FirstSegment;
        // Takes back the quarter turn of `space`, 90 - 90 = 0, so that the shrine stands upright.
        upright.LocalAngles = new Vector3(-90, 0, 0);
        var (stand, prize) = BuildShrine(upright);
        var prizeRoad = PrizeRoad.Build(upright);
        var arrow = Segments.BuildArrow(root);
        var best = Entity.New("New best", arrow);
        best.LocalPosition = Vector3.UnitX * 3.6f;
        var gate = BuildGate(root);
        var segment = Catalog.Load<Entity>("Finales/Segment")!.Get<HighScoreSegment>()!;
        var corridor = root.Add<HorizontalChunkHighScore>(it =>
        {
            it.ignoreOpeningAnim = true;
            // Length and loop both follow `SegmentCount`, so the chunk stays as long as its row.
            it.chunkZSize = HighScoreChunkBase.LengthOf(SegmentCount);
            it.boxCollider = box;
            it.segmentParent = row;
            it.firstSegmentHolder = row;
            it.segmentTemplate = segment;
            for (int i = 0; i < SegmentCount; i++)
                it.firstScoreSegments.Add(segment.Copy(row));
            it.colorList = Segments.Colours;
            it.scoreNames = Segments.Names;
            it.highScoreArrow = arrow;
            it.topScoreTarget = best;
            it.swordShrine = shrine;
            it.swordBase = prize;
            it.swordLevel = prizeRoad;
            it.doorAnimator = gate;
            it.doorOpenSfx = SfxData.Of("Sounds/SFX_WoodCreak", HapticPreset.MediumImpact);
        });
        root.Add<CorridorLook>(it =>
        {
            it.Corridor = corridor;
            it.Row = row;
            // The stand inside, while `swordShrine` above is the outer entity. A place y given to
            // that one shows at y + 7.8 along the road, as it does for the segments in their row.
            it.Shrine = stand;
            // Picked by position: a child put before it would change what `CorridorLook` gets.
            it.Arrow = arrow.Children[0];
            it.Floor = BuildFloor(root);
        });
        return root;
    }

    static (Entity Stand, Entity Prize) BuildShrine(Entity upright)
    {
        var stand = Entity.New("Stand", upright);
        stand.Show("Steps", Catalog.Load<Mesh>(ShrinePath)!);
        var turning = Entity.New("Turning", stand);
        turning.LocalPosition = Vector3.UnitY * (ScoreSegmentModel.ShrineTop + 1.5f);
        turning.LocalScale = new Vector3(1.4f);
        // Only the prize hangs on this entity, so the steps and the lights stand still while it
        // turns.
        turning.Add<RotateLooper>(it => it.rotateAngle = 40);
        // Swords lie along the road; this one stands.
        var prize = Entity.New("Prize", turning);
        prize.LocalAngles = new Vector3(-90, 0, 0);
        float top = ScoreSegmentModel.ShrineTop;
        var beam = stand.Shine(
            LightKind.Curtain,
            new Vector3(0, top + 6, .6f),
            new Vector2(4.4f, 12),
            0xFFE08A,
            0xFFF6D8,
            .6f
        );
        beam.Detail = 9;
        var halo = stand.Shine(
            LightKind.Halo,
            new Vector3(0, top + 3, 1),
            new Vector2(7, 1),
            0xFFC94A,
            0xFFF0B0,
            .38f
        );
        halo.Light = .3f;
        return (stand, prize);
    }

    /// <summary>The road behind the runner can't come back as fast as a long corridor is cut.</summary>
    static Entity BuildFloor(Entity root)
    {
        var floor = root.Show("Floor", Catalog.Load<Mesh>("Models/Road")!, Vector3.UnitY * -.06f);
        floor.CastsShadow = false;
        // Hidden from the start and handed to `CorridorLook` by `Build`.
        floor.Entity.Shown = false;
        return floor.Entity;
    }

    // ---- the gate ----

    /// <summary>Low enough to show the prize from afar. It swings open before the runner.</summary>
    static Animator BuildGate(Entity root)
    {
        var gate = Entity.New("Gate", root);
        gate.LocalPosition = Vector3.UnitZ * GateZ;
        foreach (int side in new[] { -1, 1 })
        {
            // The motion in `GateMotion` finds the wings by these names.
            var wing = Entity.New(side < 0 ? "Left wing" : "Right wing", gate);
            wing.LocalPosition = Vector3.UnitX * (side * 3.05f);
            var look = wing.Show("Look", Catalog.Load<Mesh>(WingPath)!);
            // The mesh reaches from its hinge to x = 2.95. The left wing keeps it, from -3.05 to
            // -.1; the right one is mirrored, from 3.05 to .1, which leaves a gap of .2. The
            // mirroring sits on the child, so it does not touch the wing's own turn.
            look.Entity.LocalScale = new Vector3(-side, 1, 1);
        }
        return gate.Add<Animator>(it => it.Plan = Catalog.Load<AnimatorPlan>(GatePath));
    }

    static AnimatorPlan GateMotion()
    {
        var closed = new Motion { Length = 1 }
            .Turn("Left wing", (0, 0, 0, 0))
            .Turn("Right wing", (0, 0, 0, 0));
        // The wings swing out to 118 degrees by .35 seconds and settle at 108. The signs differ
        // because the hinges are on opposite sides.
        var open = new Motion { Length = .55f }
            .Turn("Left wing", (0, 0, 0, 0), (.35f, 0, -118, 0), (.55f, 0, -108, 0))
            .Turn("Right wing", (0, 0, 0, 0), (.35f, 0, 118, 0), (.55f, 0, 108, 0));
        return new AnimatorPlan
        {
            Layers =
            [
                new("Gate")
                {
                    // "Open" begins at the same angles that "Closed" holds, so the change can take
                    // no time without a jump.
                    States = [new("Closed", closed), new("Open", open)],
                    Changes = [new AnimatorChange("", "Open", If.Is("Open")) { Seconds = 0 }],
                },
            ],
        };
    }

    /// <summary>From its hinge towards the middle.</summary>
    static Shaping.MeshBuilder Wing()
    {
        var wing = new Shaping.MeshBuilder().Paint(0xFFC73A, gloss: .8f, metal: .75f);
        wing.At(0, .75f).Box(.24f, 1.5f, .24f, edge: .07f, steps: 2);
        wing.At(1.5f, 1.15f).Box(2.9f, .16f, .16f, edge: .05f, steps: 2);
        wing.At(1.5f, .3f).Box(2.9f, .16f, .16f, edge: .05f, steps: 2);
        wing.Paint(0xFFFFFF, gloss: .6f);
        // The six pales stand from x = .4 to .4 + 5 * .47 = 2.75, inside the rails, which end at
        // 2.95. They reach from .195 to 1.245 in height and so cross both rails.
        for (int i = 0; i < 6; i++)
            wing.At(.4f + i * .47f, .72f).Box(.16f, 1.05f, .1f, edge: .04f, steps: 2);
        // The ball's lowest point is 1.62 - .19 = 1.43, so it sits .07 deep in the post, which is
        // 1.5 high.
        wing.Paint(0xFF4D7E, gloss: .6f).At(0, 1.62f).Sphere(.19f, 18, 12);
        return wing.At();
    }
}

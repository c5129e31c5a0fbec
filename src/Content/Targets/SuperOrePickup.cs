/*
 * Registers the super ore and the point on the road that chooses between it and an ordinary ore.
 * Build makes a root with the sensor and the CollectableBase that counts knocks, and below it a
 * centre with the whole ore, its chains, its locks and the hidden shards. SuperOreController gets
 * all of these and so joins the count to what is seen. The chain, lock and shard meshes are made
 * at the end and reach Build by name through the model folder.
 */
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Targets;

/// <summary>
/// The super ore in its chains. Each knock breaks some of them and sends it tumbling on, so whoever wants it
/// has to stay behind it.
/// </summary>
static class SuperOrePickup
{
    /// <summary>
    /// Register fills this under "Chain", "Lock" and "Shard"; AddPart and AddShard read it by the
    /// same names.
    /// </summary>
    static readonly ModelFolder models = new("Super ore");

    public const string Path = "Pickups/super ore";

    /// <summary>Where it may lie; on most levels an ordinary ore does.</summary>
    public const string PointPath = "Pickups/special ore";

    /// <summary>
    /// Register does not add this mesh, so it has to be in the Catalog by the time Build runs.
    /// </summary>
    const string ModelPath = "Models/Ores/9999";
    const int Knocks = 4;

    /// <summary>Wider than it looks, so that the thumb can follow it.</summary>
    const float Reach = 1.7f;

    /// <summary>Metres before it at which a knock counts: there the blade is when the hand arrives.</summary>
    const float Ahead = 1.9f;
    const float Depth = .8f;
    const float Height = .7f;
    const float Size = 1.05f;
    /// <summary>
    /// Shared by the chain mesh and the place of the locks, so the locks stay on the rings when it
    /// changes.
    /// </summary>
    const float ChainRadius = .62f;
    const int Shards = 7;

    /// <summary>
    /// Five colours for seven shards: AddShard starts over, so the last two repeat the first two.
    /// </summary>
    static readonly int[] shardColours = [0xFF5C8A, 0xFFC73A, 0x5BE07A, 0x35DDFF, 0xB05CFF];

    /// <summary>
    /// The point's template loads the ore's by Path only when it is itself built.
    /// </summary>
    public static void Register()
    {
        models.Add("Chain", () => Chain().ToMesh("chain"));
        models.Add("Lock", () => Lock().ToMesh("lock"));
        models.Add("Shard", () => Shard().ToMesh("shard"));
        Catalog.Template(Path, Build);
        Catalog.Template(
            PointPath,
            () =>
                Entity
                    .New("Special ore")
                    .Add<SpecialItemPoint>(it =>
                    {
                        it.defaultItem = Catalog.Load<Entity>(Pickups.Ore);
                        it.superOreTemplate = Catalog.Load<Entity>(Path);
                    })
                    .Entity
        );
    }

    static Entity Build()
    {
        var root = Entity.New("Super ore");
        // With Depth .8 about z -1.9 the box reaches from -2.3 to -1.5, so it lies wholly before
        // the ore that is seen. Moving the ore's model does not move it.
        var collider = root.Add<Collider>(it =>
        {
            it.Shape = new Box { Size = new Vector3(Reach, 1.6f, Depth) };
            it.Centre = new Vector3(0, Height, -Ahead);
            it.IsSensor = true;
        });
        var pickup = root.Add<CollectableBase>(it =>
        {
            it.collectableType = CollectableTypes.SuperOre;
            it.myCollider = collider;
            it.hitCountToDeath = Knocks;
            it.stunOnHit = true;
            it.collectAudio = SfxTypes.SfxCollect2;
            it.particleTemplate = Pickups.Glitter(0xFFE27A);
            it.particleOffset = Vector3.UnitY * Height;
        });
        var centre = Entity.New("Centre", root);
        centre.LocalPosition = Vector3.UnitY * Height;
        // Sunk by .42 below the centre at .7, the ore's origin is .28 above the ground, while
        // chains and shards keep the centre itself as their middle.
        var ore = centre.Show("Ore", Catalog.Load<Mesh>(ModelPath)!, Vector3.UnitY * -.42f);
        ore.Entity.LocalScale = new Vector3(Size);
        ore.GroundShade = .5f;
        // Hidden from the start, so that at first only the whole ore shows; the controller gets
        // both.
        var shards = Entity.New("Shards", centre);
        shards.Shown = false;
        root.Add<SuperOreController>(it =>
        {
            it.collectableBase = pickup;
            it.lockCenter = it.oreCenter = centre;
            (it.lockForce, it.lockRange, it.oreForce, it.oreRange) = (6, 2, 7, 2);
            it.unifiedParent = ore;
            it.ceilParent = shards;
            it.chainSfx = SfxData.Of("Sounds/SFX_ChainBreak", HapticPreset.HeavyImpact);
            it.collectSound = SfxData.Of("Sounds/SFX_Confetti", HapticPreset.Success);
            // Six, because ChainAngles makes two rings of three pieces; another number would leave
            // a gap or double a piece.
            for (int i = 0; i < 6; i++)
                it.chainPartList.Add(AddPart(centre, "Chain", ChainAngles(i)));
            // One lock before the ore and one behind. Side 1 gives angle 0 at z -.62, side -1
            // gives 180 at z .62, so both keyholes face outwards.
            foreach (float side in new[] { -1, 1 })
                it.lockPartList.Add(
                    AddPart(
                        centre,
                        "Lock",
                        new Vector3(0, 90 - 90 * side, 0),
                        Vector3.UnitZ * (side * -ChainRadius)
                    )
                );
            for (int i = 0; i < Shards; i++)
                it.orePartList.Add(AddShard(shards, i));
        });
        root.Add<TumblesOn>(it => it.Pickup = pickup);
        return root;
    }

    /// <summary>Two rings of three pieces each, which cross in front of the ore and behind it.</summary>
    static Vector3 ChainAngles(int piece) => new(piece % 3 * 120, 0, piece < 3 ? 38 : -38);

    /// <summary>
    /// Chain pieces need no place, since their mesh already lies ChainRadius away from the middle;
    /// locks are modelled about their own and must be moved out.
    /// </summary>
    static Body AddPart(Entity centre, string model, Vector3 angles, Vector3 place = default)
    {
        var part = centre.Show(model, models[model], place);
        part.Entity.LocalAngles = angles;
        return AddBody(part.Entity, new Vector3(.5f, .3f, .3f));
    }

    static Body AddShard(Entity shards, int index)
    {
        // Spreads the shards evenly on a circle of radius .3, about 51 degrees apart; the first
        // lies at (0, 0, .3).
        var (sine, cosine) = MathF.SinCos(index * MathF.Tau / Shards);
        var shard = shards.Show("Shard", models["Shard"], new Vector3(sine, 0, cosine) * .3f);
        shard.Entity.LocalAngles = new Vector3(index * 40, index * 70, 0);
        shard.Shared =
        [
            new Material { Colour = Colour.Of(shardColours[index % shardColours.Length]) },
        ];
        return AddBody(shard.Entity, new Vector3(.25f));
    }

    /// <summary>
    /// Every loose piece gets a body that is held, so chains, locks and shards stay in place until
    /// they are let go.
    /// </summary>
    static Body AddBody(Entity part, Vector3 size)
    {
        part.Layer = TargetLayers.Parts;
        part.Add<Collider>(it => it.Shape = new Box { Size = size });
        return part.Add<Body>(it => it.Held = true);
    }

    // ---- models ----

    /// <summary>A third of a ring about the x axis, link after link on edge and flat.</summary>
    static MeshBuilder Chain()
    {
        const int Links = 6;
        var chain = new MeshBuilder().Paint(0xD8DCF2, .7f, metal: .6f);
        for (int i = 0; i < Links; i++)
        {
            // Half a step in from the end: the links sit at 10, 30 and so on to 110 degrees. The
            // next piece begins 120 further, so the spacing of 20 runs on across the joint.
            float angle = (i + .5f) / Links * MathF.Tau / 3;
            // Matrices apply from first to last: stretch, roll, push out to the radius, then swing
            // about the x axis. Swung before being pushed out, all links would land in one spot.
            // Every other link is rolled by 90 degrees, and as their number is even this goes on
            // into the next piece.
            chain
                .At(
                    Matrix4x4.CreateScale(.8f, 1, 1.45f)
                        * Matrix4x4.CreateRotationZ(i % 2 * MathF.PI / 2)
                        * Matrix4x4.CreateTranslation(0, ChainRadius, 0)
                        * Matrix4x4.CreateRotationX(angle)
                )
                .Torus(.12f, .042f, 14, 7);
        }
        return chain.At();
    }

    static MeshBuilder Lock()
    {
        var padlock = new MeshBuilder().Paint(0xFFC73A, .6f, metal: .4f);
        padlock.At(0, -.08f).Box(.42f, .36f, .18f, .05f, 3);
        padlock.Paint(0x4A4378, .3f).At(0, -.1f, -.08f).Cylinder(.06f, .06f, -.03f, .03f, .01f, 12);
        // The shackle is turned first and lifted after; the other way round, the lift would turn
        // into depth.
        padlock
            .Paint(0xD8DCF2, .7f, metal: .6f)
            .At(Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, .12f, 0))
            .Torus(.13f, .04f, 18, 8);
        return padlock.At();
    }

    static MeshBuilder Shard()
    {
        // Painted white because AddShard gives each shard its colour by material, so one mesh
        // serves all seven.
        var shard = new MeshBuilder().Paint(0xFFFFFF, .8f, glow: .35f);
        return shard.Sphere(.17f, 5, 3, 1.7f).At();
    }
}

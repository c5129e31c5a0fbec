/*
 * Registers a record of worth for each kind of gun target and a template for each of its props,
 * and assembles the target's entity. Register only hands Describe and Build to the Catalog as
 * functions. Build puts sensor, detectors, health and number on a root and hangs the visible model
 * below it. The pieces for the break are made along with the target, hidden and held.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Targets;
using Ashbrand.Content.Targets.Cuts;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>Builds what the gun wears down: "GunRun/Targets/barrel/drum".</summary>
static class GunTargets
{
    /// <summary>Bullets fly higher than most things are.</summary>
    const float TouchedHeight = 2.4f;
    const float TouchedDepth = .8f;
    const float NumberHeight = .66f;
    const float NumberAbove = .4f;
    const int NumberEdge = 0x3A2180;

    public static void Register()
    {
        foreach (var kind in GunTargetKind.All)
        {
            Catalog.Add($"GunRun/Worth/{kind.Name}", () => Describe(kind));
            for (int i = 0; i < kind.Props.Length; i++)
            {
                // A `for` loop has one `i` for all rounds, so a function that captured it would
                // later see its final value, one past the last prop.
                int look = i;
                Catalog.Template(kind.PathOf(i), () => Build(kind, kind.Props[look]));
            }
        }
    }

    /// <summary>
    /// A kind stuns only if its Stun is below zero; stunPower keeps that negative sign.
    /// </summary>
    static SliceTargetData Describe(GunTargetKind kind) =>
        new()
        {
            haveStun = kind.Stun < 0,
            stunPower = kind.Stun,
            bulletHitSfxData = SfxData.Of($"Sounds/{kind.BulletSound}"),
            deathSfxData = SfxData.Of("Sounds/SFX_TargetBurst"),
            playerHitSfxData = SfxData.Of("Sounds/SFX_KnockBack"),
        };

    static Entity Build(GunTargetKind kind, string prop)
    {
        var look = GunTargetLook.Of(prop);
        var mesh = PropWorkshop.Whole(look.Prop);
        var root = Entity.New(prop);
        root.Layer = TargetLayers.Targets;
        var size = mesh.Max - mesh.Min;
        var touched = root.AddSensor(new Vector3(size.X, TouchedHeight, TouchedDepth));
        var model = Entity.New("Model", root);
        model.LocalAngles = new Vector3(0, -12, 0);
        model.Add<Renderer>(it =>
        {
            it.Mesh = mesh;
            it.GroundShade = MathF.Max(size.X, size.Z) * .62f;
        });
        // Must follow the angles and the Renderer: a lean starts from the model's present angles,
        // and a safe's glow looks up its Renderer.
        TargetMotions.Add(kind, model);
        // Lazy: AddPiece runs only when the show below spreads this into its Pieces.
        var pieces = PropWorkshop
            .Pieces(look.Prop, look.Cut)
            .Select(piece => AddPiece(root, piece));
        var target = root.Add<SliceTargetBase>(it =>
        {
            it.playerDetector = root.Add<PlayerDetector>();
            it.bulletDetector = root.Add<BulletDetector>();
            it.detectionCollider = touched;
            it.health = kind.Health;
            it.myData = Catalog.Load<SliceTargetData>($"GunRun/Worth/{kind.Name}");
            it.rewardSpawnOffset = new Vector3(0, mesh.Max.Y + NumberAbove, 0);
        });
        var number = AddNumber(root, mesh.Max.Y);
        root.Add<GunTargetShow>(show =>
        {
            show.Target = target;
            show.Model = model;
            show.Number = number;
            show.Pieces = [.. pieces];
            // Size is the mean of width and height within .75 to 1.3: 1 wide and 1.4 tall gives
            // 1.2, while 2 by 2 is cut to 1.3.
            show.Look = new CutLook
            {
                Spray = look.Spray,
                Colours = [.. look.Colours],
                Size = Math.Clamp((size.X + size.Y) / 2, .75f, 1.3f),
                Middle = (mesh.Max + mesh.Min) / 2,
            };
        });
        // Read from the show, since going through `pieces` again would add a second set of
        // entities to the root.
        target.changeParentList = [.. root.Get<GunTargetShow>()!.Pieces.Select(it => it.Entity)];
        return root;
    }

    public static WorldText AddNumber(Entity root, float top)
    {
        var place = new Vector3(0, top + NumberAbove, -.35f);
        var number = root.Write("", place, NumberHeight, new Vector2(2.4f, 1), NumberEdge);
        number.Tilt = 26;
        return number;
    }

    /// <summary>Hidden until the target breaks.</summary>
    static Body AddPiece(Entity root, PropPiece piece)
    {
        var entity = root.Show("Piece", piece.Mesh, piece.Centre).Entity;
        entity.Layer = TargetLayers.Parts;
        entity.Shown = false;
        return entity.Add<Body>(body =>
        {
            body.Held = true;
            body.HasGravity = true;
        });
    }
}

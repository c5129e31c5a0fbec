using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Moments;

/// <summary>
/// A plunger, a cord along the road, and a charge amid the crowd: whoever strikes the plunger sees the
/// flame run ahead.
/// </summary>
static class TntMoment
{
    static readonly ModelFolder models = new("TNT");

    public static readonly Moment Whole = new(
        "tnt",
        Build,
        [
            new(-2.3f, 14.4f),
            new(2.3f, 14.4f),
            new(-2.35f, 16.2f),
            new(2.35f, 16.2f),
            new(-2.1f, 18),
            new(2.1f, 18),
            new(-.8f, 18.9f),
            new(.8f, 18.9f),
        ]
    );

    const string Plunge = "Plunge";
    const string MovesPath = "Motions/Plunger";
    const int Ink = 0xC8203C;
    const float HandleWay = .42f;
    const float MostBurnSeconds = 2;

    /// <summary>Of the pieces of the cord.</summary>
    const float PieceLength = .26f;

    const float ChargeSize = 1.25f;
    const float BlastRadius = 5;

    static readonly Vector3 plunger = new(-1.6f, 0, 4.5f);
    static readonly Vector3 charge = new(0, 0, 16);

    /// <summary>From the plunger to the charge.</summary>
    static readonly Vector3[] way =
    [
        new(-1, .08f, 5.2f),
        new(.35f, .08f, 6.2f),
        new(1, .08f, 7.8f),
        new(.2f, .08f, 9.4f),
        new(-.9f, .08f, 10.8f),
        new(-.6f, .08f, 12.4f),
        new(.3f, .08f, 13.6f),
        new(0, .08f, 15),
    ];

    static Entity Build()
    {
        AddModels();
        var root = Entity.New("TNT");
        root.Add<ChunkTarget>();
        var bomb = BuildCharge(root);
        var container = new TntBombContainer
        {
            damage = 40,
            blastRadius = BlastRadius,
            blastExpandDuration = .3f,
            bomb = bomb,
            tntParent = bomb.tntParent,
        };
        root.Add<GrowsWithLevel>(it => it.OnGrown.Wire(times => container.damage *= times));
        var fuse = BuildFuse(root);
        var flame = BuildFlame(root);
        var box = Entity.New("Plunger", root);
        box.LocalPosition = plunger;
        box.LocalAngles = new Vector3(0, -12, 0);
        box.Show("Box", models["Plunger"]).GroundShade = 1;
        box.Show("Handle", models["Handle"], Vector3.UnitY * (TntModel.BoxHeight + HandleWay));
        box.Label("TNT", new Vector3(0, .52f, -.57f), .34f, Ink);
        box.Add<Body>(body => body.Held = true);
        box.AddStruckSide(new Vector3(1, 2, 1.7f), x: -.35f);
        box.Add<BurnsWithPace>();
        box.Add<TNTController>(it =>
        {
            it.tntBombContainer = container;
            it.fuseDuration = MostBurnSeconds;
            it.activeFuseLine = fuse;
            it.fuseParticle = flame;
            it.fuseSparkParticle = flame.Below<Particles>();
            it.hitSfx = SfxData.Of("Sounds/SFX_Plunger", HapticPreset.MediumImpact);
            it.fuseSfx = SfxData.Of("Sounds/SFX_Fuse");
            it.plungerAnimator = box.Add<Animator>(animator =>
                animator.Plan = Catalog.Load<AnimatorPlan>(MovesPath)
            );
            it.plungerTrigStateName = Plunge;
        });
        return root;
    }

    static void AddModels()
    {
        models.Add("Plunger", TntModel.PlungerBox);
        models.Add("Handle", TntModel.Handle);
        models.Add("Belt", TntModel.ChargeBelt);
        models.Add("Stick", TntModel.Stick);
        models.Add("White cord", () => TntModel.CordPiece(isRed: false));
        models.Add("Red cord", () => TntModel.CordPiece(isRed: true));
        models.Add("Flame", TntModel.Flame);
        models.Add("Ash", () => TntModel.Scorch([.. Fuse.Select(point => point.InGame())]));
        float up = TntModel.BoxHeight + HandleWay;
        Catalog.Add(
            MovesPath,
            () =>
                AnimatorPlan.Of(
                    new("Rest"),
                    new(
                        Plunge,
                        new Motion { Length = .08f }.Move(
                            "Handle",
                            (0, 0, up, 0),
                            (.08f, 0, TntModel.BoxHeight, 0)
                        )
                    )
                )
        );
    }

    static Vector3[] Fuse => TntModel.SmoothLine(way, 3);

    // ---- the cord ----

    static Line BuildFuse(Entity root)
    {
        var entity = Entity.New("Fuse", root);
        // The cord is seen in its stead.
        var line = entity.Add<Line>(it => (it.Points, it.On) = ([.. Fuse], false));
        entity.Show("Ash", models["Ash"], Vector3.UnitY * -.03f).CastsShadow = false;
        var cord = entity.Add<FuseCord>(it => it.Line = line);
        for (int i = 0; i + 1 < line.Points.Count; i++)
        {
            var (from, to) = (line.Points[i], line.Points[i + 1]);
            int pieces = Math.Max(1, (int)MathF.Round(Vector3.Distance(from, to) / PieceLength));
            for (int piece = 0; piece < pieces; piece++)
            {
                string colour = cord.Pieces.Count % 2 == 0 ? "White cord" : "Red cord";
                var shown = entity.Show(
                    "Cord",
                    models[colour],
                    Vector3.Lerp(from, to, (piece + .5f) / pieces)
                );
                shown.Entity.LocalRotation = Entity.RotationTowards(to - from, Vector3.UnitY);
                shown.Entity.LocalScale = new Vector3(1, 1, Vector3.Distance(from, to) / pieces);
                cord.Pieces.Add(shown.Entity);
            }
        }
        return line;
    }

    static Particles BuildFlame(Entity root)
    {
        var flame = Entity.New("Flame", root);
        flame.LocalPosition = way[0];
        var burning = flame.Add<Particles>(it =>
        {
            it.PlaysAtStart = false;
            it.Loops = true;
            it.Rate = 60;
            it.Speed = new(2, 5);
            it.Spread = 65;
            it.Gravity = 8;
            it.Life = new(.25f, .45f);
            it.Size = new(.1f, .34f);
            it.Sprite = Sprite.Star;
            it.Light = .6f;
            it.Palette = [Colour.White, Colour.Of(0xFFC02E), Colour.Of(0xFF8A1E)];
        });
        Entity
            .New("Needles", flame)
            .Add<Particles>(it =>
            {
                it.PlaysAtStart = false;
                it.Loops = true;
                it.Rate = 110;
                it.Speed = new(4, 8);
                it.Spread = 80;
                it.Gravity = 12;
                it.Life = new(.2f, .4f);
                it.Size = new(.05f, .1f);
                it.Stretch = .05f;
                it.Light = .7f;
                it.Palette = [Colour.White, Colour.Of(0xFFE27A)];
            });
        var look = Entity.New("Look", flame);
        look.Show("Fire", models["Flame"]).CastsShadow = false;
        look.BelowNamed("Fire")!.Add<Battle.Flickers>(it => it.Size = 1.5f);
        look.Shine(
            LightKind.Pool,
            Vector3.Zero,
            new Vector2(1.9f),
            0xFF8A2A,
            0xFF8A2A,
            .6f
        ).Detail = 0;
        flame.Add<BurnsWith>(it => (it.Flame, it.Look) = (burning, look));
        return burning;
    }

    // ---- the charge ----

    static TNTBomb BuildCharge(Entity root)
    {
        var place = Entity.New("Charge", root);
        place.LocalPosition = charge;
        var ring = place.Shine(
            LightKind.Pool,
            Vector3.UnitY * .04f,
            new Vector2(BlastRadius),
            0xFF4D6A,
            0xFF3355,
            .8f
        );
        ring.Detail = .86f;
        ring.Light = 0;
        var whole = Entity.New("Whole", place);
        whole.LocalScale = new Vector3(ChargeSize);
        var belt = whole.Show("Belt", models["Belt"]);
        belt.GroundShade = 1.5f;
        belt.Entity.Label("TNT", TntModel.ChargeSign.InGame(), .36f, Ink);
        var sticks = TntModel.StickPlaces.Select(at => BuildStick(whole, at.InGame())).ToList();
        var centre = Entity.New("Centre", place);
        centre.LocalPosition = new Vector3(0, .2f, -.2f);
        var fire = Blasts.AddFire(place, Vector3.UnitY);
        var smoke = Blasts.AddSmoke(place, Vector3.UnitY);
        var body = place.Add<Body>(it => it.Held = true);
        var struck = place.AddSensor(new Vector3(2, 2, 2));
        var blast = place.Add<Collider>(it =>
        {
            it.Shape = new Ball();
            it.Centre = Vector3.UnitY * .5f;
            it.IsSensor = true;
            it.On = false;
        });
        var bomb = place.Add<TNTBomb>(it =>
        {
            it.explodeSfx = SfxData.Of("Sounds/SFX_Explosion", HapticPreset.HeavyImpact);
            it.impactParticle = fire;
            it.smokeParticle = smoke;
            it.tntParent = whole;
            it.rb = body;
            it.sphereCollider = blast;
            it.boxCollider = struck;
            it.center = centre;
            (it.force, it.range, it.upMod) = (13, 4, .6f);
            it.closeObjectList = [belt.Entity, ring.Entity];
            it.throwPieceList = sticks;
        });
        place.Add<Slicer>(it => (it.isTNT, it.tntBomb) = (true, bomb));
        whole.Add<SwellsWhileArmed>(it => it.Bomb = bomb);
        return bomb;
    }

    static Body BuildStick(Entity whole, Vector3 at)
    {
        var stick = whole.Show("Stick", models["Stick"], at).Entity;
        stick.Layer = Targets.TargetLayers.Parts;
        stick.Add<Collider>(it => it.Shape = new Capsule { Radius = .27f, Height = 1.3f });
        return stick.Add<Body>(it => it.Held = true);
    }
}

/*
 * Lays out a small golf course: ball and tee, a finish line with two flags, two holes that pay
 * three and five times, and the landing spots for their coins. The ball looks for holes with one
 * sensor and meets them with another, much smaller one. Distances along the road hang together:
 * first tee, flight, finish line and holes must be changed with an eye to each other. Build
 * registers models and the coin template first, then makes the landing spots, because both holes
 * share them.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Content.Targets;
using Ashbrand.Content.Targets.Cuts;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Moments;

/// <summary>
/// A golf course: the first blow sends the ball to the next tee, the second one past the finish flags into one
/// of two holes. On which side the blade stands decides which.
/// </summary>
static class GolfMoment
{
    static readonly ModelFolder models = new("Golf");

    /// <summary>
    /// With a flight of 7.5 the first blow takes the ball from 3.5 to 11, short of the finish at
    /// 13.2. The second would carry it to 18.5, beyond the holes at 16.
    /// </summary>
    static readonly Vector3 firstTee = new(-1.75f, 0, 3.5f);

    /// <summary>From tee to tee: a fast player needs the time until the ball is at rest.</summary>
    const float Flight = 7.5f;
    const float FinishLine = 13.2f;
    const float Holes = 16;

    /// <summary>Of each coin, as much as a soft target pays. It grows with the level.</summary>
    const int CoinValue = 4;
    /// <summary>
    /// AddModels registers the coin under this path and BuildHole loads it from there.
    /// </summary>
    const string CoinPath = "Moments/golf/Coin";

    /// <summary>Far enough for coins to be on the road before the player is.</summary>
    static readonly Vector2[] landings =
    [
        new(-.45f, 17.4f),
        new(.45f, 18),
        new(-.45f, 18.7f),
        new(.45f, 19.4f),
        new(0, 20.2f),
    ];

    /// <summary>
    /// The first six stand between the two tees, from 4.6 to 8.4; the last two stand close to the
    /// finish line, one on either side of it.
    /// </summary>
    public static readonly Moment Whole = new(
        "golf",
        Build,
        [
            new(.1f, 4.6f),
            new(1.4f, 5.1f),
            new(-.3f, 6.2f),
            new(1, 6.7f),
            new(0, 8.1f),
            new(1.5f, 8.4f),
            new(0, 13),
            new(0, 14.6f),
        ]
    );

    static Entity Build()
    {
        AddModels();
        var root = Entity.New("Golf");
        root.Add<ChunkTarget>();
        root.Add<PaysWithLevel>();
        BuildBall(root);
        BuildFinish(root);
        // The list makes each landing spot once. Left as a bare Select, it would build new rings
        // each time a hole went through it.
        var coins = landings.Select(at => AddLanding(root, at)).ToList();
        // The hole on the left pays three times, the one on the right five times.
        foreach (var (x, multiplier) in new[] { (-1.5f, 3), (1.5f, 5) })
            BuildHole(root, x, multiplier, coins);
        return root;
    }

    static void AddModels()
    {
        models.Add("Ball", GolfModels.Ball);
        models.Add("Belt", GolfModels.Belt);
        models.Add("Tee", GolfModels.Tee);
        models.Add("Green", GolfModels.Green);
        models.Add("Lower pole", GolfModels.LowerPole);
        models.Add("Upper pole", GolfModels.UpperPole);
        models.Add("Cloth", GolfModels.Cloth);
        models.Add("Landing", GolfModels.LandingRing);
        models.Add("Finish line", GolfModels.FinishLine);
        // The two finish flags share one method and differ in the side, so they need a lambda to
        // pass it.
        models.Add("Left finish", () => GolfModels.FinishFlag(-1));
        models.Add("Right finish", () => GolfModels.FinishFlag(1));
        Catalog.Template(CoinPath, BuildCoin);
    }

    static Entity BuildCoin()
    {
        // Size and light are changed on a copy, so the ordinary coin of the game keeps its own.
        // The ordinary coin must be in the Catalog before this runs.
        var coin = Catalog.Load<Entity>(Pickups.Coin)!.Copy();
        coin.LocalScale = new Vector3(1.3f);
        // It flies before its own light.
        foreach (var look in coin.AllBelow<Renderer>(hidden: true))
            look.Shared = [new Material { Glow = .3f }];
        // The coin must carry a CollectableBase: CatchesUp is given it here, and BuildHole asks
        // the template for it again.
        coin.Add<CatchesUp>(it => it.Pickup = coin.Get<CollectableBase>()!);
        return coin;
    }

    // ---- the ball ----

    static void BuildBall(Entity root)
    {
        // Three levels keep the movements apart: Ball stands on the road, Shown lifts the ball to
        // its height on the tee, and Turning spins it. The controller gets Shown as ballParent,
        // while the Rotator turns only Turning.
        var place = Entity.New("Ball", root);
        place.LocalPosition = firstTee;
        var shown = Entity.New("Shown", place);
        shown.LocalPosition = Vector3.UnitY * GolfModels.HeightOnTee;
        var turning = Entity.New("Turning", shown);
        // Tilts the belt, so that it does not lie square to the axis of the spin.
        turning.LocalAngles = new Vector3(0, 0, 23);
        turning.Show("White", models["Ball"]).GroundShade = .7f;
        // Only the belt draws one of the four colours; the ball itself stays as it is.
        var belt = turning.Show("Belt", models["Belt"]);
        belt.Entity.Add<GolfRandomMaterialSetter>(it =>
        {
            it.meshRenderer = belt;
            it.randomMaterialList =
            [
                .. new[] { 0xFF4D6A, 0x3585FF, 0x8E55FF, 0xFF7A2B }.Select(Tinted),
            ];
        });
        // On Shown, so that the trail follows the height of the ball but not its spin.
        shown.Add<Trail>(it => (it.Seconds, it.Width) = (.3f, .6f));
        // Finder and middle have no body above them, so that each hears its own contacts alone.
        var finder = Entity.New("Finder", place);
        finder.Add<Collider>(it =>
        {
            // Reaches from .5 to 7.5 ahead of the ball, so its far edge equals Flight. From the
            // first tee at 3.5 it ends at 11 and finds no hole; from 11 it ends at 18.5 and takes
            // in both holes at 16.
            it.Shape = new Box { Size = new Vector3(8, 2, 7) };
            it.Centre = new Vector3(0, 1, 4);
            it.IsSensor = true;
        });
        var detector = Entity.New("Middle", place);
        // Kept tiny, like the sensor of the hole, so the two meet only when the ball is
        // practically over the middle.
        detector.Add<Collider>(it => (it.Shape, it.IsSensor) = (new Ball { Radius = .1f }, true));
        var struck = place.AddStruckSide(new Vector3(1.1f, 2, 1.6f), x: 0);
        place.Add<GolfBallController>(it =>
        {
            it.zTarget = Flight;
            it.xBound = new Vector2(.9f, -.9f);
            // The lower bound is the ball resting on the road, its middle one radius up; the upper
            // one is its height on the tee.
            it.localYPosBound = new Vector2(GolfModels.BallRadius, GolfModels.HeightOnTee);
            it.holeFinder = finder.Add<GolfHoleFinder>();
            it.golfBallDetector = detector.Add<GolfBallDetector>();
            (it.ballParent, it.mCollider) = (shown, struck);
            it.ballHolderParent = Entity.New("Tees", place);
            it.ballHolderBp = BuildTee(place);
            // This hangs under the root, not under the ball, so the mark can lie where the ball
            // will land while the ball is still on its way.
            it.dropPointBp = BuildDropPoint(root);
            it.ballRotator = place.Add<Rotator>(rotator =>
            {
                (rotator.targetTransform, rotator.axis) = (turning, Vector3.UnitX);
                rotator.rotateAngle = 800;
            });
            it.sliceParticleList = [AddSpray(shown, Spray.Stars), AddSpray(shown, Spray.Ring)];
            // Dust hangs from Ball and so stays at road height, while the stars and the ring above
            // hang from Shown and rise with the ball.
            it.downParticleList = [AddSpray(place, Spray.Dust)];
            it.ballHitSound = SfxData.Of("Sounds/SFX_GolfStroke", HapticPreset.MediumImpact);
            it.ballDownSound = SfxData.Of("Sounds/SFX_YarnBounce");
        });
    }

    static Material Tinted(int colour) => new() { Colour = Colour.Of(colour) };

    static Particles AddSpray(Entity under, Spray spray) =>
        Entity.New($"{spray}", under).Add<Particles>(it => Sprays.Describe(spray, it));

    /// <summary>
    /// Makes the pattern for the tees. The box is .76 high with its middle at .38, so it stands
    /// exactly on the road. It is switched off and the body held, and the holder gets both along
    /// with the force and range for throwing the tee aside.
    /// </summary>
    static GolfBallHolder BuildTee(Entity under)
    {
        var tee = under.Show("Tee", models["Tee"]);
        tee.GroundShade = .7f;
        var body = tee.Entity.Add<Body>(it => it.Held = true);
        var touched = tee.Entity.Add<Collider>(it =>
        {
            it.Shape = new Box { Size = new Vector3(.8f, .76f, .8f) };
            (it.Centre, it.On) = (Vector3.UnitY * .38f, false);
        });
        return tee.Entity.Add<GolfBallHolder>(it =>
        {
            (it.ballHolderRb, it.ballHolderCollider) = (body, touched);
            (it.force, it.range) = (6, 2);
        });
    }

    static Entity BuildDropPoint(Entity root)
    {
        var point = Entity.New("Drop point", root);
        point.LocalPosition = Vector3.UnitY * .2f;
        var ring = point.Shine(
            LightKind.Pool,
            Vector3.Zero,
            new Vector2(1.5f),
            0xFFF0A0,
            0xFFFFFF,
            .9f
        );
        (ring.Detail, ring.Light) = (.62f, .2f);
        return point;
    }

    // ---- the finish and the holes ----

    static void BuildFinish(Entity root)
    {
        var finish = Entity.New("Finish", root);
        finish.LocalPosition = Vector3.UnitZ * FinishLine;
        finish.Show("Line", models["Finish line"]);
        finish.Show("Left", models["Left finish"], Vector3.UnitX * -3.3f);
        finish.Show("Right", models["Right finish"], Vector3.UnitX * 3.3f);
        // The sensor covers x from -3 to 3, just inside the flags at 3.3 on either side. It is on
        // the same entity as GolfBallFinishFlag.
        finish.AddSensor(new Vector3(6, 2, .3f));
        finish.Add<GolfBallFinishFlag>();
    }

    /// <summary>
    /// The second number of the pair is the distance along the road: (-.45, 17.4) becomes x -.45,
    /// height 0, z 17.4.
    /// </summary>
    static Entity AddLanding(Entity root, Vector2 at) =>
        root.Show("Landing", models["Landing"], new Vector3(at.X, 0, at.Y)).Entity;

    static void BuildHole(Entity root, float x, int multiplier, List<Entity> coins)
    {
        var place = Entity.New("Hole", root);
        place.LocalPosition = new Vector3(x, 0, Holes);
        place.Show("Green", models["Green"]);
        // High enough for a blade, and narrow: the ball sinks where it meets it.
        place.AddSensor(new Vector3(.1f, 2, .1f));
        var mouth = Entity.New("Mouth", place);
        mouth.LocalPosition = Vector3.UnitY * GolfModels.GreenHeight;
        var flag = Entity.New("Flag", place);
        // Moved sideways by the middle of the cloth, so that the cloth, and not the pole, stands
        // in line with the hole, one unit behind it.
        flag.LocalPosition = new Vector3(-GolfModels.ClothMiddle.X, GolfModels.GreenHeight, 1);
        flag.Add<FadesNearEye>();
        var lower = AddHalf(flag, "Lower pole", .75f);
        var upper = AddHalf(flag, "Upper pole", 2.6f);
        // Cloth and number hang from the upper pole, so they go with it when the flag is cut in
        // two.
        var cloth = upper.Entity.Show("Cloth", models["Cloth"]);
        // Starts empty; the number is put together from prefix and multiplier, which are set
        // further down.
        var words = upper.Entity.Write(
            "",
            GolfModels.ClothMiddle + new Vector3(-.14f, 0, -.13f),
            .85f,
            new Vector2(2, 1.2f),
            0x2B2468
        );
        var hole = place.Add<GolfHoleController>(it =>
        {
            // The second place is skipped by the first ball, so it comes twice.
            it.moneyTargetPointList = [coins[0], .. coins];
            (it.moneySpawnPoint, it.moneyValue) = (mouth, CoinValue);
            // Only the component is passed on, and the template must be registered by then, since
            // a missing one is not caught here.
            it.collectableBp = Catalog.Load<Entity>(CoinPath)!.Get<CollectableBase>()!;
            it.spawnMoneyOrDownBallSfx = SfxData.Of(
                "Sounds/SFX_GolfHole",
                HapticPreset.HeavyImpact
            );
            (it.prefix, it.multiplier) = ("x", multiplier);
            (it.multiplierText, it.flagRenderer) = (words, cloth);
            it.flagMaterialList = [.. GolfModels.FlagColours.Select(Tinted)];
            (it.flag, it.targetFlagParent) = (flag, place);
            (it.bottomRb, it.topRb, it.explosionPoint) = (lower, upper, mouth);
            (it.force, it.range) = (8, 4);
            it.sliceParticle = [AddSpray(flag, Spray.Splinters)];
            it.cutFlagSfx = SfxData.Of("Sounds/SFX_ImpactWood");
            it.ballParticleList = [AddGlow(mouth), AddGrass(mouth), AddSpray(mouth, Spray.Stars)];
        });
        // Called last, because it relies on the multiplier, prefix, text and flag materials set
        // above.
        hole.MultiplierChange();
    }

    static Particles AddGrass(Entity mouth)
    {
        var grass = AddSpray(mouth, Spray.Chips);
        // AddSpray has already filled in the settings for chips, so the palette has to be set
        // after it to replace their colours with greens.
        grass.Palette = [Colour.Of(0x8DF08A), Colour.Of(0x3FCB5F), Colour.Of(0x2FB457)];
        return grass;
    }

    /// <summary>Light that rises from the hole while it pays.</summary>
    static Particles AddGlow(Entity mouth)
    {
        var glow = Entity.New("Glow", mouth);
        glow.LocalPosition = Vector3.UnitY * .7f;
        return glow.Add<Particles>(it =>
        {
            (it.PlaysAtStart, it.Seconds) = (false, 0);
            // One burst of two lights and no steady flow; with no extent and no spread both rise
            // from the same point.
            it.Bursts = [new(0, 2)];
            it.Extent = Vector3.Zero;
            (it.Spread, it.Speed) = (0, new(0, .7f));
            (it.Life, it.Size) = (1.4f, 2);
            (it.StartColour, it.Light) = (Colour.Of(0xFFD24A, .4f), .5f);
            // Swells from .3 to full size in the first tenth, then shrinks slowly to .8.
            it.Sizes = Curve.Of((0, .3f), (.1f, 1), (1, .8f));
        });
    }

    /// <summary>
    /// The box is 1.4 high about the given middle: .75 covers .05 to 1.45 for the lower pole, and
    /// 2.6 covers 1.9 to 3.3 for the upper. The body stays held, so the pole stands until the hole
    /// controller, which gets both bodies, lets it go.
    /// </summary>
    static Body AddHalf(Entity flag, string name, float middle)
    {
        var half = flag.Show(name, models[name]).Entity;
        half.Layer = TargetLayers.Parts;
        half.Add<Collider>(it =>
        {
            it.Shape = new Box { Size = new Vector3(.2f, 1.4f, .2f) };
            it.Centre = Vector3.UnitY * middle;
        });
        return half.Add<Body>(it => it.Held = true);
    }
}

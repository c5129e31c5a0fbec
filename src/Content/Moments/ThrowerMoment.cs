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
/// Baron Baa bars the road and throws balls of yarn: soft things that pay when they are cut and do no harm
/// when they are not. Before the blade reaches him he is gone.
/// </summary>
static class ThrowerMoment
{
    /// <summary>Coarse: he is never seen from nearby.</summary>
    static readonly ModelFolder models = new("Wool ram", detail: .6f);

    /// <summary>The balls roll down the road.</summary>
    public static readonly Moment Rolling = new("thrower", () => Build(waits: false), RowAt(2.3f));

    /// <summary>They hop onto marked places and wait there.</summary>
    public static readonly Moment Waiting = new("juggler", () => Build(waits: true), RowAt(-2.3f));

    /// <summary>The crowd stands at one side and leaves the road to the balls.</summary>
    static Vector2[] RowAt(float x) =>
        [.. Enumerable.Range(0, Moment.CrowdSize).Select(i => new Vector2(x, 7 + 1.25f * i))];

    public const CutStyle Cut = CutStyle.Cross;

    /// <summary>Its middle is the origin, for it rolls.</summary>
    public static readonly Prop Yarn = new(
        "yarn",
        static () =>
            new MeshBuilder().Append(WoolRamModel.Yarn(), Matrix4x4.CreateScale(YarnRadius)),
        new(0xFFFFFF, (.07f, 0xD9CCF2), (.07f, 0xFFFFFF), (.07f, 0xD9CCF2)) { IsEverywhere = true }
    );

    const float YarnRadius = .8f;

    /// <summary>Of the middle of a ball above what the rules move, half a metre above the road.</summary>
    const float Lift = YarnRadius - .5f;

    const float Place = 18.5f;

    // Metres before him between which he throws: the balls meet the blade on his own stretch.
    const float FirstThrow = 28;
    const float LastThrow = 11.5f;

    const float SecondsBetween = 1.15f;
    const string MovesPath = "Motions/Wool ram";
    const string Throw = "Throw";

    static readonly TargetKind ball = new(
        Yarn.Name,
        TargetClass.Soft,
        FromLevel: 1,
        Health: 10,
        HealthCap: 65,
        // A ball that rolls into the blade costs it nothing.
        Strength: 0,
        StrengthCap: 0,
        Reward: 6,
        Cut,
        Spray.Straw,
        [],
        SfxTypes.SfxSoftHit,
        SfxTypes.SfxPop,
        Quest: 0,
        Hidden: [],
        Traits: []
    );

    static Entity Build(bool waits)
    {
        AddModels();
        var root = Entity.New("Thrower");
        root.Add<ChunkTarget>();
        var baron = Entity.New("Baron", root);
        baron.LocalPosition = Vector3.UnitZ * Place;
        var muzzle = BuildBaron(baron);
        var range = Entity.New("Range", root);
        range.LocalPosition = Vector3.UnitZ * (Place - (FirstThrow + LastThrow) / 2);
        range.Add<Body>(it => it.Held = true);
        range.AddSensor(new Vector3(RoadModel.HalfWidth * 2, 3, FirstThrow - LastThrow));
        var checker = range.Add<ThrowerBossPlayerInsideChecker>();
        var moves = baron.Add<Animator>(it => it.Plan = Catalog.Load<AnimatorPlan>(MovesPath));
        var show = baron.Add<ThrowerBossAnimationController>(it =>
            (it.mAnimator, it.shootAnimKey) = (moves, Throw)
        );
        var supply = baron.Add<ThrowerBossBulletCreator>(it =>
        {
            (it.muzzlePoint, it.bossBullet) = (muzzle, BuildBullet(root));
            it.enableStaticPoint = waits;
            if (waits)
                it.throwPointList = [.. MarkPlaces(root)];
        });
        baron.Add<ThrowerBossController>(it =>
        {
            (it.duration, it.creator, it.animController) = (SecondsBetween, supply, show);
            it.playerInsideCheckerChecker = checker;
        });
        baron.Add<LeapsAway>(it => (it.Range, it.Moves) = (checker, moves));
        return root;
    }

    static void AddModels()
    {
        models.Add("Body", () => WoolRamModel.Body().Cast());
        models.Add("Head", () => WoolRamModel.Head().Cast());
        models.Add("Arm", () => WoolRamModel.Arm().Cast());
        models.Add("Basket", WoolRamModel.Basket);
        Catalog.Add(MovesPath, WoolRamMotions.Plan);
    }

    // ---- the baron ----

    /// <summary>Answers where balls lie in his hand.</summary>
    static Entity BuildBaron(Entity baron)
    {
        var figure = Entity.New("Figure", baron);
        figure.LocalScale = new Vector3(WoolRamMotions.Size);
        figure.Show("Body", models["Body"]).GroundShade = 2.2f;
        figure.Show("Head", models["Head"], WoolRamModel.HeadPlace.InGame());
        figure.Show("Other arm", models["Arm"], WoolRamModel.OtherShoulder.InGame());
        var arm = figure.Show("Arm", models["Arm"], WoolRamModel.ThrowingShoulder.InGame()).Entity;
        var muzzle = Entity.New("Muzzle", arm);
        muzzle.LocalPosition = WoolRamModel.InHand.InGame();
        muzzle.LocalScale = new Vector3(1 / WoolRamMotions.Size);
        muzzle.Add<StaysUpright>();
        var held = muzzle.Show("Held", PropWorkshop.Whole(Yarn), Vector3.UnitY * Lift);
        muzzle.Add<YarnInHand>(it => it.Held = held);
        AddBasket(baron);
        AddFluff(baron);
        return muzzle;
    }

    /// <summary>What hangs in the air when he has leapt away.</summary>
    static void AddFluff(Entity baron)
    {
        var fluff = Entity.New("Fluff", baron);
        fluff.LocalPosition = Vector3.UnitY * 1.8f;
        fluff.Add<Particles>(it =>
        {
            (it.PlaysAtStart, it.Seconds, it.Bursts) = (false, 0, [new(0, 34)]);
            (it.Shape, it.Extent, it.Outwards) = (BirthShape.Ball, new Vector3(1.3f), 1);
            (it.Speed, it.Drag, it.Gravity, it.Waver) = (new(1, 4), 3, .8f, .6f);
            (it.Life, it.Size, it.Sprite) = (new(.7f, 1.4f), new(.25f, .6f), Sprite.Smoke);
            it.Palette = [Colour.White, Colour.Of(0xFFF7EA), Colour.Of(0xE6DAF8)];
            it.Sizes = Curve.Of((0, .5f), (.3f, 1), (1, .7f));
        });
    }

    static void AddBasket(Entity baron)
    {
        const float Waiting = .42f;
        var basket = baron.Show("Basket", models["Basket"], new Vector3(-2.3f, 0, -1.2f));
        basket.Entity.LocalScale = new Vector3(.75f);
        basket.GroundShade = 1.1f;
        Vector3[] places = [new(-.42f, 1.1f, -.25f), new(.45f, 1.1f, -.15f), new(0, 1.2f, .42f)];
        for (int i = 0; i < places.Length; i++)
        {
            var yarn = basket.Entity.Show("Yarn", PropWorkshop.Whole(Yarn), places[i]);
            yarn.Entity.LocalScale = new Vector3(Waiting / YarnRadius * 1.3f);
            yarn.Shared = [new Material { Colour = Colour.Of(WoolRamModel.YarnColours[i]) }];
        }
    }

    // ---- the balls ----

    /// <summary>All others are made after this one, which is never seen.</summary>
    static ThrowerBossBullet BuildBullet(Entity under)
    {
        var root = TargetBuilder.Build(ball, Yarn);
        root.SetParent(under);
        root.Shown = false;
        var target = root.Get<SliceTargetDefault>()!;
        var model = target.meshRoot!;
        model.LocalPosition = Vector3.UnitY * Lift;
        var rolling = model.Add<Rotator>(it =>
        {
            it.manuelStart = true;
            (it.axis, it.rotateAngle) = (-Vector3.UnitX, float.RadiansToDegrees(5 / YarnRadius));
        });
        var thread = Entity.New("Thread", root);
        var line = thread.Add<Line>(it => it.Width = .15f);
        thread.Add<YarnThread>(it => (it.Ball, it.Line) = (root, line));
        model.Add<YarnColour>(it => (it.Target, it.Thread) = (target, line));
        return root.Add<ThrowerBossBullet>(it =>
        {
            (it.sliceTargetBase, it.mRotator) = (target, rolling);
            (it.moveDuration, it.smoothTime) = (1.1f, .3f);
            (it.jumpPower, it.numOfJump) = (2, 3);
        });
    }

    static IEnumerable<Entity> MarkPlaces(Entity root)
    {
        Vector2[] places = [new(-.9f, 4), new(.9f, 6), new(-.2f, 8), new(-1, 10), new(.8f, 12)];
        foreach (var (x, z) in places.Select(it => (it.X, it.Y)))
        {
            var place = Entity.New("Place", root);
            place.LocalPosition = new Vector3(x, .5f, z);
            var ring = place.Shine(
                LightKind.Pool,
                Vector3.UnitY * -.46f,
                new Vector2(1.05f),
                0xFF4FA0,
                0xFF9AD0,
                .8f
            );
            (ring.Detail, ring.Light) = (.86f, 0);
            yield return place;
        }
    }
}

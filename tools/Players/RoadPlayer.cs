using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Tools;

/// <summary>
/// Plays with one thumb as people do: it plans a way over what it sees of the road, and follows it late and
/// inexactly.
/// </summary>
public sealed class RoadPlayer
{
    /// <summary>
    /// What tells players apart. Seconds until the thumb does what the eye saw, and how much of that it
    /// foresees; how far it is off, in metres and in units of the screen; its speed in units a second; how
    /// many posts and gates it overlooks; how many metres it sees.
    /// </summary>
    public sealed record Kind(
        string Name,
        float Late = 0,
        float Foreseen = 0,
        float MetresOff = 0,
        float UnitsOff = 0,
        float Speed = 0,
        float Overlooked = 0,
        float Sight = 0
    );

    /// <summary>Lets the sword run after the first touch.</summary>
    public static readonly Kind Idle = new("idle");
    public static readonly Kind Clumsy = new("clumsy", .35f, 0, .55f, 36, 1700, .22f, 9);
    public static readonly Kind Normal = new("normal", .25f, 0, .3f, 20, 2200, .08f, 12);
    public static readonly Kind Good = new("good", .18f, .5f, .09f, 10, 2800, .02f, 15);

    public static readonly Kind[] Kinds = [Idle, Clumsy, Normal, Good];

    const float FrameSeconds = 1 / 60f;

    const float LongestWait = 1.5f;

    /// <summary>Between two looks at the road.</summary>
    const float LookSeconds = .1f;

    /// <summary>The thumb is off to one side for about so long.</summary>
    const float SecondsOff = .6f;

    /// <summary>Of the way that is left, in a frame: it comes to rest softly.</summary>
    const float Softness = .2f;
    const float LeastWay = .5f;
    const float HalfRoad = 2.25f;
    const float UsualSpeed = 4;

    /// <summary>Things on other levels of height don't concern the road.</summary>
    const float OtherHeight = 4;

    static readonly Vector2 middle = new(540, 500);
    static readonly float metresAUnit = new HorizontalSwerveSettings().minDistanceToMove;

    readonly Kind kind;
    readonly Random random;
    readonly BladeReach reach = new();
    readonly Queue<(float From, RoadPlan Plan)> plans = new();
    readonly Dictionary<long, bool> noticed = [];

    Vector2 thumb = middle;
    bool isDown;
    float nextLook;
    float off;
    float waited;
    RoadPlan? plan;

    public RoadPlayer()
        : this(Good, 1) { }

    /// <summary>The same number gives the same player.</summary>
    public RoadPlayer(Kind kind, int number) => (this.kind, random) = (kind, new Random(number));

    /// <summary>Takes all help that there is for advertisements, before the run begins.</summary>
    public bool Watches { get; init; }

    static float SwordSpeed(Player hero) => hero.MeltedSword?.Speed ?? UsualSpeed;

    public void Frame()
    {
        ForgePlayer.ClosePanel();
        bool isWaiting = GameStateHandler.Instance is { CurrentState: GameState.Init };
        if (isWaiting && (ForgePlayer.MakeWay(Watches) || Watches && WaitsForHelp()))
            return;
        if (isWaiting)
            isDown = !isDown;
        else if (kind.Speed > 0 && Singleton.Get<Player>() is { } hero && hero.IsAlive())
            Steer(hero);
        Pointer.Feed(0, thumb, isDown);
        Loop.Frame(FrameSeconds);
    }

    /// <summary>Offers come one after the other, each a moment after the last.</summary>
    bool WaitsForHelp()
    {
        if (ForgePlayer.TakeBoost())
            waited = 0;
        if (waited >= LongestWait)
            return false;
        Loop.Frame(FrameSeconds);
        waited += FrameSeconds;
        return true;
    }

    /// <summary>Frames until it holds, or false when it takes too long.</summary>
    public bool PlayUntil(Func<bool> holds, float seconds)
    {
        for (float time = 0; time < seconds; time += FrameSeconds)
        {
            if (holds())
                return true;
            Frame();
        }
        return holds();
    }

    void Steer(Player hero)
    {
        isDown = true;
        reach.Watch(hero);
        float x = hero.Entity.LocalPosition.X;
        float goal = Math.Clamp(Wish(hero, x) + Waver(), -HalfRoad, HalfRoad);
        float most = kind.Speed * FrameSeconds;
        float way = Math.Clamp((goal - x) / metresAUnit * Softness, -most, most);
        if (MathF.Abs(way) >= LeastWay)
            thumb.X += way;
        // At the edge of the screen it lets go and starts again in the middle.
        if (thumb.X is < 40 or > 1040)
            (thumb, isDown) = (middle, false);
    }

    /// <summary>Off by chance, now to this side and now to that.</summary>
    float Waver()
    {
        float unitsOff = kind.UnitsOff * metresAUnit;
        float most = MathF.Sqrt(kind.MetresOff * kind.MetresOff + unitsOff * unitsOff);
        float kept = MathF.Exp(-FrameSeconds / SecondsOff);
        return off = off * kept + most * MathF.Sqrt(1 - kept * kept) * Bell();
    }

    /// <summary>Near 0 as a rule, seldom beyond 2.</summary>
    float Bell()
    {
        double size = Math.Sqrt(-2 * Math.Log(1 - random.NextDouble()));
        return (float)(size * Math.Cos(Math.Tau * random.NextDouble()));
    }

    float Wish(Player hero, float x)
    {
        if (Clock.Now >= nextLook)
        {
            nextLook = Clock.Now + LookSeconds;
            plans.Enqueue((Clock.Now + kind.Late, Look(hero, x)));
        }
        while (plans.TryPeek(out var next) && next.From <= Clock.Now)
            plan = plans.Dequeue().Plan;
        float late = SwordSpeed(hero) * kind.Late * (1 - kind.Foreseen);
        return plan?.At(hero.Entity.Position.Z - late) ?? x;
    }

    // ---- what it sees ----

    RoadPlan Look(Player hero, float x)
    {
        var seen = new RoadPlan(hero.Entity.Position.Z, kind.Sight);
        if (Singleton.Get<SectorManager>()?.CurrentSector is { } sector && sector.IsAlive())
        {
            foreach (var target in Ahead<SliceTargetBase>(sector, hero))
                if (target.CurrentHealth > 0)
                    Weigh(seen, target);
            foreach (var gate in Ahead<SkillDoor>(sector, hero))
                Weigh(seen, gate);
            foreach (var wheel in Ahead<SharpenerObject>(sector, hero))
                Add(seen, wheel, -reach.Ahead - 1, .2f, 2, 4, rows: 3);
            foreach (var plunger in Ahead<TNTController>(sector, hero))
                Strike(seen, plunger);
            foreach (var catapult in Ahead<SliceTargetCatapult>(sector, hero))
                Strike(seen, catapult);
            foreach (var ramp in Ahead<RampEnter>(sector, hero))
                Add(seen, ramp, -reach.Ahead - 1, .3f, .6f, 9, rows: 3);
            foreach (var ball in Ahead<GolfBallController>(sector, hero))
                Strike(seen, ball);
            foreach (var barrel in Ahead<BreakTargetBase>(sector, hero))
                Strike(seen, barrel);
            foreach (var gift in Ahead<DisplayPoint>(sector, hero))
                Add(seen, gift, -1, .3f, .9f, 6, rows: 3);
            foreach (var portal in Ahead<EpicSlicerDoor>(sector, hero))
                Add(seen, portal, -1, .3f, 1.2f, 6, rows: 3);
            foreach (var gate in Ahead<StanceChanger>(sector, hero))
                if (gate.targetSwingType != SwingTypes.Default)
                    Add(seen, gate, -1, .3f, .9f, 4, rows: 3);
            foreach (var pickup in Ahead<CollectableBase>(sector, hero))
                Add(
                    seen,
                    pickup,
                    0,
                    .35f,
                    .35f,
                    pickup.collectableType == CollectableTypes.SuperOre ? 12 : 3
                );
        }
        seen.Choose(x, kind.Speed * metresAUnit * .6f / SwordSpeed(hero));
        return seen;
    }

    IEnumerable<T> Ahead<T>(SectorBase sector, Player hero)
        where T : Component =>
        sector
            .Entity.AllBelow<T>()
            // What was thrown out of a target has left the sector.
            .Concat(Singleton.Get<Level>()?.Entity.AllBelow<T>() ?? [])
            .Where(it =>
            {
                var way = it.Entity.Position - hero.Entity.Position;
                return way.Z > 0 && way.Z < kind.Sight + 2 && MathF.Abs(way.Y) < OtherHeight;
            });

    void Weigh(RoadPlan seen, SliceTargetBase target)
    {
        if (target.isSolid)
        {
            if (Notices(target))
                Add(seen, target, -reach.Ahead - .6f, reach.Aside + .3f, .4f, -4, rows: 3);
            return;
        }
        if (target.isBoss)
        {
            // It takes many blows.
            Add(seen, target, -reach.Ahead - 1, reach.Aside - .5f, .35f, 3, rows: 6);
            return;
        }
        // Within the reach it is cut; in the middle of it that is sure.
        float value = target.canAddMoney ? 3 : 1;
        Add(seen, target, -reach.Ahead, reach.Aside - .05f, .35f, value * .7f);
        Add(seen, target, -reach.Ahead, .1f, reach.Aside, value * .3f);
    }

    /// <summary>Something that plays along once the blade has met it.</summary>
    void Strike(RoadPlan seen, Component thing) =>
        Add(seen, thing, -reach.Ahead, reach.Aside - .1f, .35f, 3, rows: 2);

    /// <summary>Who doesn't look closely takes the worse one for the better.</summary>
    void Weigh(RoadPlan seen, SkillDoor gate)
    {
        var first =
            gate.connectedDoor is { } other && other.IsAlive() && other.Entity.Id < gate.Entity.Id
                ? other
                : gate;
        if (gate.IsPositive == Notices(first))
            Add(seen, gate, -1, .3f, .9f, 6, rows: 3);
    }

    bool Notices(Component thing)
    {
        if (!noticed.TryGetValue(thing.Entity.Id, out bool isSeen))
            noticed[thing.Entity.Id] = isSeen = random.NextSingle() >= kind.Overlooked;
        return isSeen;
    }

    /// <summary>The place counts from the thing; further rows follow half a metre apart.</summary>
    static void Add(
        RoadPlan seen,
        Component thing,
        float place,
        float reach,
        float fade,
        float value,
        int rows = 1
    )
    {
        var at = thing.Entity.Position;
        for (int i = 0; i < rows; i++)
            seen.Add(at.X, at.Z + place + i * .5f, reach, fade, value);
    }
}

/*
 * Registers the boss that ends a sector and builds it as one entity with several looks. Register
 * puts the stats, the meshes, the motion plan and the template under their paths; Build then loads
 * them by those paths, so the two have to agree. Build makes one target and one BossTarget on the
 * root, a hidden giant for each hue below "Whole", and a striking head in each giant's fist. The
 * entity names "Pose" and "Fist" tie the giants to the motions from Moves, and the move names tie
 * BossTarget to the same plan.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Content.Targets.Cuts;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Targets;

/// <summary>
/// The giants at the end of boss sectors: one body in several colours. Its plates come off blow by
/// blow, its hammer wears the sword.
/// </summary>
static class RunBoss
{
    /// <summary>
    /// Decides how PropWorkshop divides Giant into the parts that Build hangs below the model.
    /// </summary>
    public const CutStyle Cut = CutStyle.Cross;

    /// <summary>
    /// Used twice: Build has it cut into pieces, and BuildLook shows it whole, so a change to the
    /// body reaches both.
    /// </summary>
    public static readonly Prop Giant = new(
        "giant",
        SlagGiantModel.BuildBody,
        new(0xFFD24A, (.12f, 0x3446B4), (.1f, 0xFF8A1E)) { IsEverywhere = true }
    );

    const string Path = "Targets/boss";
    const string StatsPath = "BossStatsData";
    const string HammerPath = "Models/Giant/Hammer";
    const string PlatePath = "Models/Giant/Plate";
    const string MovesPath = "Motions/Giant";

    /// <summary>
    /// These four names are both the states of the plan in Moves and, for the first three, the keys
    /// handed to BossTarget in Build. A move renamed on one side only would not be found on the
    /// other.
    /// </summary>
    const string Slam = "Slam";
    const string Swing = "Swing";
    const string TakeDamage = "TakeDamage";
    const string Rest = "Rest";

    /// <summary>Metres from the run's middle that the blade reaches.</summary>
    const float NearbyDistance = 4.1f;

    /// <summary>
    /// The place in this list sets a boss's stats as well as its name. A name added at the end
    /// leaves the others as they are; one put in between makes all that follow stronger and dearer.
    /// </summary>
    static readonly string[] names =
    [
        "SLAG KING",
        "MOSS MAW",
        "RUST LORD",
        "DUSK MAUL",
        "FROST JAW",
        "SOOT BARON",
        "THORN HULK",
        "AMBER FIST",
        "TIDE BREAKER",
        "GLOOM CROWN",
        "CLAY TITAN",
        "ASH EMPEROR",
    ];

    /// <summary>Shifts of the hue, 1 being once around: the giants take turns with them.</summary>
    static readonly float[] hues = [0, .72f, .38f, .12f];

    /// <summary>Where plates sit on him, from the head down.</summary>
    static readonly Vector3[] plates =
    [
        new(-1.15f, 4.35f, -.85f),
        new(1.2f, 3.3f, -1.15f),
        new(-.75f, 3.35f, -1.35f),
        new(.15f, 2.75f, -1.55f),
        new(-1.05f, 2.35f, -1.3f),
        new(.95f, 2.2f, -1.35f),
    ];

    /// <summary>
    /// What Build loads by path, namely stats, hammer, plate and moves, is registered before the
    /// template that needs it.
    /// </summary>
    public static void Register()
    {
        Catalog.Add(StatsPath, Stats);
        MadeOnce.Add(HammerPath, () => Meshes.Levels("hammer", SlagGiantModel.BuildHammer));
        MadeOnce.Add(PlatePath, () => Plate().ToMesh("plate"));
        Catalog.Add(MovesPath, Moves);
        BossWounds.Register();
        Catalog.Template(Path, Build);
    }

    /// <summary>
    /// Stats grow with the index alone. The first boss has 240 health, 13 str and a reward of 1000;
    /// the twelfth, at index 11, has 240 + 275 = 515, 13 + 5 = 18 and 12000. The division is of
    /// whole numbers, so str rises with every second boss: 13, 13, 14, 14.
    /// </summary>
    static BossStatsData Stats() =>
        new()
        {
            bossStatsList =
            [
                .. names.Select(
                    (name, i) =>
                        new BossStats
                        {
                            bossName = name,
                            // As fast as usual swords, so that each takes about eighteen blows.
                            health = 240 + 25 * i,
                            str = 13 + i / 2,
                            reward = 1000 * (i + 1),
                            takeDamagePercent = 3,
                        }
                ),
            ],
        };

    /// <summary>
    /// The order matters: parts come before the target that lists them, looks before the BossTarget
    /// that lists them, and the weapons last, since each needs both target and boss.
    /// </summary>
    static Entity Build()
    {
        var root = Entity.New("Boss");
        root.Layer = TargetLayers.Targets;
        root.Add<Body>(body => body.Held = true);
        // The box is 5 high with its centre at 2.5, so it stands on the ground. The collider is
        // kept because BossGuard gets it further down.
        var touched = root.Add<Collider>(it =>
        {
            it.Shape = new Box { Size = new Vector3(1.2f, 5, 2.6f) };
            it.Centre = Vector3.UnitY * 2.5f;
            it.IsSensor = true;
        });
        var model = Entity.New("Model", root);
        var whole = Entity.New("Whole", model);
        // ToList runs AddPart once for each piece. Left lazy, the query would add new parts
        // whenever someone walked through it.
        var parts = PropWorkshop
            .Pieces(Giant, Cut)
            .Select(piece => TargetBuilder.AddPart(model, piece))
            .ToList();
        // No health, strength or reward is set here, unlike in TargetBuilder: a boss has those
        // figures in the BossStatsData given to BossTarget.
        var target = root.Add<SliceTargetDefault>(it =>
        {
            it.meshRoot = model;
            it.myID = "boss";
            it.questType = QuestType.Boss;
            // What grew with the level would be more than the panel shows as the whole.
            it.isBoss = true;
            it.hardnessRatio = 0;
            it.additionalMultiplier = 0;
            it.takeDamageWhileSolid = true;
            it.fakeSwingTargetsList = parts;
            it.fakeSliceTopForceSettings = it.fakeSliceBottomForceSettings = Vector3.Zero;
            it.hitSfx = SfxTypes.SfxHardHit;
            it.deathSfx = SfxTypes.SfxBarrelBreak;
        });
        // A list and not a lazy query, because it is walked again below to arm the giants: a
        // second run of the query would build four more, and the weapons would go to those.
        var looks = hues.Select(hue => BuildLook(whole, hue)).ToList();
        var burst = AddBurst(root);
        var boss = root.Add<BossTarget>(it =>
        {
            it.nearbyDistance = NearbyDistance;
            it.bossStatsData = Catalog.Load<BossStatsData>(StatsPath);
            it.bossList = looks;
            it.particleList = burst;
            it.attackAnimKeyList = [Slam, Swing];
            it.takeDamageAnimKey = TakeDamage;
            // The main target is looked up when the event fires, not while building, and if there
            // is none nothing is stopped.
            it.onPlayerNearbyEvent.Wire(static () =>
                Singleton.Get<InfiniteMainTarget>()?.StopMove()
            );
        });
        // Every giant gets its own head, but all heads share the one target and the one boss.
        foreach (var look in looks)
            AddWeapon(look.Entity, target, boss);
        root.Add<BossWounds>(it => it.Boss = boss);
        root.Add<BossGuard>(it =>
        {
            it.Touched = touched;
            it.Looks = whole;
        });
        // The whole look stays through the cut. The middle at 2.6 is the height of the burst in
        // AddBurst and of the "Heart" in AddPlates too; move them together.
        model.Add<CutShow>(it =>
        {
            it.Whole = whole;
            it.StaysWhole = true;
            it.Look = new CutLook
            {
                Spray = Spray.Sparks,
                Colours = [Colour.Of(0xFFF3A8), Colour.Of(0xFF8A1E), Colour.Of(0x6F90FF)],
                Size = 1.7f,
                Middle = new Vector3(0, 2.6f, 0),
                Lightness = .9f,
            };
        });
        return root;
    }

    /// <summary>
    /// Builds one giant as Giant, Pose, then Body and Fist, with the Hammer below the Fist. Moves
    /// turns "Pose" and "Fist" by name: the first carries everything, the second the hammer alone.
    /// </summary>
    static BossBase BuildLook(Entity model, float hue)
    {
        var look = Entity.New("Giant", model);
        // Only the one whose turn it is comes to life.
        look.Shown = false;
        var pose = Entity.New("Pose", look);
        // Only the body's renderer gets this material, so the hue leaves hammer and plates as they
        // are painted.
        Material[] colour = [new() { Hue = hue }];
        Entity
            .New("Body", pose)
            .Add<Renderer>(it =>
            {
                it.Mesh = PropWorkshop.Whole(Giant);
                it.Shared = [.. colour];
                it.GroundShade = 2.4f;
            });
        // The hammer turns about the fist that holds it.
        var fist = Entity.New("Fist", pose);
        // The fist is set out by fistPlace and the hammer back by as much, which adds up to zero.
        // So the hammer lies where its model was built in the giant's own space, yet turns about
        // the fist.
        fist.LocalPosition = fistPlace;
        var hammer = Entity.New("Hammer", fist);
        hammer.LocalPosition = -fistPlace;
        hammer.Add<Renderer>(it => it.Mesh = Catalog.Load<Mesh>(HammerPath));
        // Head is counted from the hammer's origin, which lies fistPlace behind the fist. That is
        // why fistPlace is added here, while AddWeapon, counting from the fist, uses headPlace
        // alone.
        hammer.Add<ClearBeforeBlade>(it => it.Head = fistPlace + headPlace);
        AddPlates(pose);
        var animator = look.Add<Animator>(it => it.Plan = Catalog.Load<AnimatorPlan>(MovesPath));
        return look.Add<BossBase>(it => it.animator = animator);
    }

    static readonly Vector3 fistPlace = new Vector3(2.5f, 4.9f, .75f).InGame();

    /// <summary>The place of the hammer's head, from the fist.</summary>
    static readonly Vector3 headPlace = new(.25f, 1.9f, 0);

    /// <summary>The head of the hammer. It meets the blade only when a blow brings it down.</summary>
    static void AddWeapon(Entity look, SliceTargetDefault target, BossTarget boss)
    {
        // Hung below the fist, the head follows each turn of "Fist" and "Pose" without a motion of
        // its own. BelowNamed looks inside this look only, as each giant has a "Fist".
        var head = Entity.New("Head", look.BelowNamed("Fist"));
        head.LocalPosition = headPlace;
        head.Layer = TargetLayers.Targets;
        head.Add<Body>(body => body.Held = true);
        head.Add<Collider>(it =>
        {
            // Wider than the iron: a blade beside it is hit too.
            it.Shape = new Ball { Radius = 1.9f };
            it.IsSensor = it.Swept = true;
        });
        head.Add<Stunner>(it =>
        {
            it.sliceTarget = target;
            it.bossTarget = boss;
            it.byBoss = it.bossWeapon = it.imitateSliceTarget = true;
        });
    }

    /// <summary>The plates move with the giant who wears them.</summary>
    static void AddPlates(Entity pose)
    {
        // Gathers the bodies of this giant's plates for the DemolishRoot on the same pose; no two
        // giants share plates.
        var pieces = new List<Body>();
        foreach (var place in plates)
        {
            var plate = Entity.New("Plate", pose);
            plate.Layer = TargetLayers.Parts;
            plate.LocalPosition = place;
            // The tilt follows from the place: higher plates lean more, and the two sides turn
            // opposite ways. The first, at (-1.15, 4.35), gets 4.35 * 9 - 24 = 15.15, then 29.9
            // and -16.1.
            plate.LocalAngles = new Vector3(place.Y * 9 - 24, place.X * -26, place.X * 14);
            plate.Add<Renderer>(it => it.Mesh = Catalog.Load<Mesh>(PlatePath));
            plate.Add<Collider>(it =>
            {
                it.Shape = new Box { Size = new Vector3(.7f, .6f, .3f) };
                it.IsSensor = false;
            });
            pieces.Add(plate.Add<Body>(body => body.Held = true));
        }
        // Lies behind all plates, at z .4 against their -.85 to -1.55. The farthest plate is about
        // 2.4 away, well within the range of 6.
        var centre = Entity.New("Heart", pose);
        centre.LocalPosition = new Vector3(0, 2.6f, .4f);
        pose.Add<DemolishRoot>(it =>
        {
            it.demolishParts = pieces;
            it.center = centre;
            it.percentHit = true;
            it.manuelHit = true;
            it.force = 7;
            it.range = 6;
            it.upMod = .8f;
        });
    }

    /// <summary>
    /// A six-cornered slab with rounded corners, and a golden stud on it at z .08.
    /// </summary>
    static MeshBuilder Plate()
    {
        var outline = Outlines.Round(Outlines.Polygon(6, .44f, .3f), .07f, 2);
        var plate = new MeshBuilder().Paint(0x38346E, .7f, .3f).Extrude(outline, .16f, .05f, 2);
        plate.Paint(0xFFC233, .8f, .7f).At(0, 0, .08f).Sphere(.09f, 12, 8);
        return plate.At();
    }

    /// <summary>
    /// Three sprays at the height of his chest, each throwing 50 at the start, so 150 in all.
    /// </summary>
    static List<Particles> AddBurst(Entity root)
    {
        var bursts = new List<Particles>();
        foreach (var spray in new[] { Spray.Coins, Spray.Sparks, Spray.Dust })
        {
            var entity = Entity.New(spray.ToString(), root);
            entity.LocalPosition = new Vector3(0, 2.6f, 0);
            entity.LocalScale = new Vector3(1.6f);
            bursts.Add(
                entity.Add<Particles>(it =>
                {
                    // Describe comes first, so that the bursts and the palette set after it have
                    // the last word for all three sprays.
                    Sprays.Describe(spray, it);
                    it.Bursts = [new(0, 50)];
                    it.Palette = [Colour.Of(0xFFE27A), Colour.Of(0xFF8A2B), Colour.White];
                    it.RemoveWhenDone = true;
                })
            );
        }
        return bursts;
    }

    /// <summary>
    /// Each key is a time in seconds and three values, degrees for Turn and distances for Move.
    /// Slam, swing and hurt begin and end at zero, so they leave and rejoin the resting pose
    /// without a jump.
    /// </summary>
    static AnimatorPlan Moves()
    {
        // The last key repeats the first in both tracks, or the loop would jerk every 2.4 seconds.
        var rest = new Motion { Length = 2.4f, Loops = true }
            .Turn("Pose", (0, 0, 0, -1), (1.2f, 1.5f, 0, 1), (2.4f, 0, 0, -1))
            .Turn("Fist", (0, 0, 0, 0), (1.2f, 5, 0, 0), (2.4f, 0, 0, 0));
        // Back, then down onto the blade in the middle of the road, then up again.
        var slam = new Motion { Length = 1.3f }
            .Turn(
                "Pose",
                (0, 0, 0, 0),
                (.45f, 9, -10, 0),
                (.65f, -27, 26, 0),
                (.85f, -26, 25, 0),
                (1.3f, 0, 0, 0)
            )
            .Move(
                "Pose",
                (0, 0, 0, 0),
                (.45f, 0, 0, .3f),
                (.65f, 0, 0, 1.4f),
                (.85f, 0, 0, 1.4f),
                (1.3f, 0, 0, 0)
            )
            .Turn(
                "Fist",
                (0, 0, 0, 0),
                (.45f, 28, 0, 0),
                (.65f, -125, 0, 30),
                (.85f, -122, 0, 30),
                (1.3f, 0, 0, 0)
            );
        // From the side across the road.
        var swing = new Motion { Length = 1.4f }
            .Move(
                "Pose",
                (0, 0, 0, 0),
                (.5f, 0, 0, .3f),
                (.75f, 0, 0, 1.4f),
                (.95f, 0, 0, 1.4f),
                (1.4f, 0, 0, 0)
            )
            .Turn(
                "Pose",
                (0, 0, 0, 0),
                (.5f, 0, -32, 3),
                (.75f, -24, 30, 0),
                (.95f, -22, 52, 0),
                (1.4f, 0, 0, 0)
            )
            .Turn(
                "Fist",
                (0, 0, 0, 0),
                (.5f, -40, 0, -30),
                (.75f, -122, 0, 16),
                (.95f, -120, 0, 20),
                (1.4f, 0, 0, 0)
            );
        // The body is thrown back within a tenth of a second, then swings a little past upright at
        // .3 before it settles.
        var hurt = new Motion { Length = .6f }
            .Turn("Pose", (0, 0, 0, 0), (.1f, 13, 5, 4), (.3f, 6, -2, -2), (.6f, 0, 0, 0))
            .Move("Pose", (0, 0, 0, 0), (.1f, 0, 0, .35f), (.6f, 0, 0, 0));
        // Both sets of changes below are made from this list: one into each move, blended over .08
        // seconds, and one from it back to Rest. A new move needs an entry here and a state of its
        // own.
        string[] moves = [Slam, Swing, TakeDamage];
        return new AnimatorPlan
        {
            Layers =
            [
                new("Giant")
                {
                    States =
                    [
                        new(Rest, rest),
                        new(Slam, slam),
                        new(Swing, swing),
                        new(TakeDamage, hurt),
                    ],
                    Changes =
                    [
                        .. moves.Select(move => new AnimatorChange("", move, If.Is(move))
                        {
                            Seconds = .08f,
                        }),
                        .. moves.Select(move => new AnimatorChange(move, Rest) { After = 1 }),
                    ],
                },
            ],
        };
    }
}

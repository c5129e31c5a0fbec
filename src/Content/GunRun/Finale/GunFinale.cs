/*
 * Describes the end of a gun run as four catalogue templates that refer to each other by path.
 * Place puts a LevelEndManager at the end of the level's road and gives it the finale; the finale
 * loads the wall and the road, and the wall loads the column. Register must therefore have run
 * before Place. Within the finale, the builders create the entities and hand detectors, renderers
 * and texts to the components that use them, among them ColumnShow, PodiumParty and
 * BestDistanceText.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Targets;
using Ashbrand.Content.Targets.Cuts;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shooter;

namespace Ashbrand.Content.GunRun;

/// <summary>The templates of the finale: walls of three columns, the road below them, podiums and the sign.</summary>
static class GunFinale
{
    const string Path = "GunRun/Finale";
    const string ColumnPath = "GunRun/Column";
    const string WallPath = "GunRun/Wall";
    const string RoadPath = "GunRun/Finale road";

    public static void Register()
    {
        // Build loads the wall and road that are registered below it, so it counts on being called
        // only when the template is asked for.
        Catalog.Template(Path, Build);
        Catalog.Template(ColumnPath, BuildColumn);
        Catalog.Template(WallPath, BuildWall);
        Catalog.Template(RoadPath, BuildRoad);
    }

    /// <summary>It builds itself where the road of a level ends.</summary>
    public static void Place(Entity level, float distance)
    {
        var end = Entity.New("End", level);
        end.LocalPosition = new Vector3(0, 0, distance);
        end.Add<LevelEndManager>(it =>
            it.levelEndTypeDefault = Catalog.Load<LevelEndTypeDefault>(Path)
        );
    }

    static Entity Build()
    {
        var root = Entity.New("Finale");
        var line = Entity.New("Start line", root);
        // The detector added further down sits on this same entity, so this sensor is the one that
        // tells when the player reaches the finale.
        line.AddSensor(new Vector3(8, 4, .6f));
        line.Show("Stripes", GunRunModels.Of("Start line")).CastsShadow = false;
        root.Add<LevelEndTypeDefault>(it =>
        {
            it.levelEndWallBlueprint = Catalog.Load<LevelEndWallDefault>(WallPath);
            it.roadBlueprint = Catalog.Load<LevelEndRoad>(RoadPath);
            it.levelEndPlayerDetector = line.Add<PlayerDetector>();
            it.levelEndColorList =
            [
                .. FinaleModels.WallColours.Select(colour => Colour.Of(colour)),
            ];
            it.finishGradient = RoadColours();
            it.bonusEnd = BuildFinish(root);
            it.highScoreObject = BuildSign(root);
        });
        // Must follow the block above: BuildSign creates the text there, and with none below the
        // root the index would throw.
        root.Add<RunDistance>(it => it.Sign = root.AllBelow<BestDistanceText>()[0]);
        return root;
    }

    /// <summary>
    /// Samples the road's colour at nine even shares, from 0 to 1 with both ends included. The cast
    /// keeps the division from being one of whole numbers: i = 3 gives .375 and not 0.
    /// </summary>
    static Gradient RoadColours()
    {
        const int Steps = 8;
        var colours = new Gradient();
        for (int i = 0; i <= Steps; i++)
        {
            float share = (float)i / Steps;
            colours.Keys.Add((share, Colour.Of(FinaleModels.RoadColour(share))));
        }
        return colours;
    }

    // ---- walls ----

    static Entity BuildWall()
    {
        var root = Entity.New("Wall");
        root.Add<LevelEndWallDefault>(it =>
        {
            it.bonusCubeBlueprint = Catalog.Load<LevelEndBreakableColumn>(ColumnPath);
            it.highScoreParticleList = Confetti(root);
        });
        return root;
    }

    /// <summary>
    /// A column has two sensors: the wide one on the root takes bullets, the narrow one on Front
    /// takes the player. LevelEndBreakableColumn and ColumnShow share the same target, body and
    /// number, so a change to one of these parts touches both.
    /// </summary>
    static Entity BuildColumn()
    {
        var root = Entity.New("Column");
        root.Layer = TargetLayers.Targets;
        var hit = root.AddSensor(new Vector3(1.96f, 2.6f, 1.3f));
        // Narrow, so that one of three always gives way to who comes between two.
        var front = Entity.New("Front", root);
        // With .9 against 1.96 metres, .53 on either side can be shot but does not stop the
        // player.
        var touched = front.AddSensor(new Vector3(.9f, 2.6f, 1.3f));
        var body = root.Show("Body", GunRunModels.Of("Column"));
        body.GroundShade = 1.2f;
        var number = root.Write("", default, .74f, new Vector2(1.6f, 1), 0x3A2180);
        var coin = root.Show("Coin", Catalog.Load<Mesh>("Models/Coin")!);
        coin.Entity.LocalScale = new Vector3(1.1f);
        coin.Entity.Add<Game.Shell.Rotator>(it => it.rotateAngle = 90);
        var detector = front.Add<PlayerDetector>();
        var target = root.Add<SliceTargetBase>(it =>
        {
            it.bulletDetector = root.Add<BulletDetector>();
            it.detectionCollider = hit;
            it.showRewardText = false;
            it.myData = ColumnWorth;
        });
        root.Add<LevelEndBreakableColumn>(it =>
        {
            it.levelEndPlayerDetector = detector;
            it.sliceTargetBase = target;
            it.detectionCollider = touched;
            it.myRenderer = body;
            it.myText = number;
            it.moneyObject = coin.Entity;
        });
        // Needs the target to hear hits and the cut; it flashes and squeezes the body and swells
        // the number.
        root.Add<ColumnShow>(show =>
        {
            show.Target = target;
            show.Body = body;
            show.Number = number;
        });
        return root;
    }

    static SliceTargetData ColumnWorth =>
        new()
        {
            bulletHitSfxData = SfxData.Of("Sounds/SFX_BulletStone"),
            deathSfxData = SfxData.Of("Sounds/SFX_WallBreak"),
        };

    // ---- the road ----

    static Entity BuildRoad()
    {
        var root = Entity.New("Road");
        var road = root.Add<Renderer>(it =>
        {
            it.Mesh = GunRunModels.Of("Finale road");
            it.CastsShadow = false;
        });
        // Gets the renderer itself, so that the road can be coloured at play.
        root.Add<LevelEndRoad>(it => it.myRenderer = road);
        return root;
    }

    // ---- the end ----

    static LevelEndFinish BuildFinish(Entity finale)
    {
        var root = Entity.New("Finish", finale);
        root.AddSensor(new Vector3(8, 4, .6f));
        // ToList builds the podiums once, here. A lazy sequence would build another set each time
        // it is read.
        var podiums = Enumerable
            .Range(0, FinaleModels.Podiums)
            .Select(i => BuildPodium(root, i))
            .ToList();
        return root.Add<LevelEndFinish>(it =>
        {
            it.playerDetection = root.Add<PlayerDetector>();
            it.alternativeObjectList = podiums;
            it.highScoreParticleList = Confetti(root);
        });
    }

    static LevelEndPodium BuildPodium(Entity finish, int number)
    {
        const float Behind = 6;
        const float Top = 2.5f;
        var root = Entity.New($"Podium {number + 1}", finish);
        // Every podium has the same place behind the finish, as they are alternatives to each
        // other and not a row.
        root.LocalPosition = new Vector3(0, 0, Behind);
        var model = root.Show("Model", GunRunModels.Of($"Podium {number}"));
        model.GroundShade = 4.6f;
        // The names Model and Place are the ones that the tracks in DescribePodium move; rename
        // them in both.
        var place = Entity.New("Place", root);
        place.LocalPosition = new Vector3(0, Top, 0);
        var animator = root.Add<Animator>(it => it.Plan = PodiumPlan);
        // Has to be on the animator's entity, where the motion calls Begin.
        root.Add<PodiumParty>(party => party.Cannons = Confetti(root));
        return root.Add<LevelEndPodium>(it =>
        {
            it.myAnimator = animator;
            it.podiumInteractionTransform = place;
        });
    }

    static AnimatorPlan PodiumPlan
    {
        get
        {
            const string Plan = "GunRun/Podium plan";
            // Each podium asks for the plan, but only the first one adds it; the others share that
            // entry.
            if (!Catalog.Has(Plan))
                Catalog.Add(Plan, DescribePodium);
            return Catalog.Load<AnimatorPlan>(Plan)!;
        }
    }

    /// <summary>The podium gives under the landing, then turns the winner around.</summary>
    static AnimatorPlan DescribePodium()
    {
        // The model is pressed to .86 of its height after .1 seconds, springs to 1.04 and rests at
        // .6. The place waits .4 seconds, then makes one full turn in 2 seconds, so the winner
        // ends up facing the way he began. Music and confetti start with the motion, at 0.
        var landing = new Motion { Length = 2.6f }
            .Scale(
                "Model",
                (0, 1, 1, 1),
                (.1f, 1.06f, .86f, 1.06f),
                (.35f, .98f, 1.04f, .98f),
                (.6f, 1, 1, 1)
            )
            .Turn("Place", (0, 0, 0, 0), (.4f, 0, 0, 0), (2.4f, 0, 360, 0))
            .Call<PodiumParty>(0, party => party.Begin());
        return AnimatorPlan.Of(new AnimatorState("Waits"), new AnimatorState("Podium", landing));
    }

    /// <summary>
    /// The look is a child of its own because BestDistanceText moves the root along the road and
    /// lowers or raises the look by itself. That component reads the offset from LevelEndHighScore,
    /// so both must be on the root.
    /// </summary>
    static LevelEndHighScore BuildSign(Entity finale)
    {
        var root = Entity.New("Best distance", finale);
        var look = Entity.New("Look", root);
        look.Show("Sign", GunRunModels.Of("Best sign"));
        var text = look.Write(
            "",
            new Vector3(0, 3.3f, -.16f),
            .86f,
            new Vector2(5.4f, .9f),
            0x8E1040
        );
        text.LowerColour = Colour.Of(0xFFE9B0);
        var sign = root.Add<LevelEndHighScore>();
        root.Add<BestDistanceText>(it =>
        {
            it.Text = text;
            // Stays empty until ShowEnd writes the old best here, below the main text, when a new
            // one has been set.
            it.Before = look.Write(
                "",
                new Vector3(0, 2.2f, -.16f),
                .6f,
                new Vector2(5.4f, .7f),
                0x3A2E86
            );
            it.Look = look;
        });
        return sign;
    }

    /// <summary>Confetti from both sides of the road.</summary>
    static List<Particles> Confetti(Entity root) => [Shot(root, -1), Shot(root, 1)];

    /// <summary>
    /// The side is -1 or 1: it puts the cannon 3 metres to that side and also sets the sign of its
    /// tilt.
    /// </summary>
    internal static Particles Shot(Entity root, int side)
    {
        var cannon = Entity.New("Confetti", root);
        cannon.LocalPosition = new Vector3(side * 3, .5f, -1);
        cannon.LocalAngles = new Vector3(-10, 0, side * 18);
        return cannon.Add<Particles>(it =>
        {
            // Comes first, so that the values below replace those of the general confetti. The
            // second burst, at .25, has to fall within the .4 of Seconds.
            Sprays.Describe(Spray.Confetti, it);
            it.Bursts = [new(0, 60), new(.25f, 40)];
            it.Seconds = .4f;
            it.Speed = new(7, 14);
            it.Spread = 18;
            it.Life = new(1.2f, 2.4f);
            it.Palette = [.. FinaleModels.WallColours.Select(colour => Colour.Of(colour))];
        });
    }
}

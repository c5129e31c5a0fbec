using Ashbrand.Content.Models;
using Ashbrand.Content.Roads;
using Ashbrand.Content.Shaping;
using Ashbrand.Content.Sword;
using Ashbrand.Content.Targets;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Finales;

/// <summary>
/// What bonus sectors end with: a road of walls that wear the sword down, with a finer sword behind the last
/// one and a chest on which it breaks, "Finales/New sword".
/// </summary>
static class NewSwordRoad
{
    public const string Path = "Finales/New sword";
    const string ClusterPath = "Finales/Cluster";
    const string PrizePath = "Finales/Cluster prize";
    const string RoadPath = "Finales/Chest road";
    const string TitlesPath = "Finales/Cluster titles";
    const string PrizeRoadsPath = "Finales/Chest roads";
    const string ChestName = "chest";
    const int WallsInCluster = 4;
    const float ClusterLength = 10;

    public static void Register()
    {
        MadeOnce.Add("Models/Segment/Upper", () => ScoreSegmentModel.Layer(upper: true));
        MadeOnce.Add("Models/Segment/Lower", () => ScoreSegmentModel.Layer(upper: false));
        Catalog.Add(
            TitlesPath,
            () => new NewSwordHighScoreClusterTitleCatalog { titles = Segments.Names[1..] }
        );
        Catalog.Add(
            PrizeRoadsPath,
            () =>
                new NewSwordHighScorePrizeRoadCatalog
                {
                    prizeRoads =
                    [
                        Catalog.Load<Entity>(RoadPath)!.Get<NewSwordHighScorePrizeRoad>()!,
                    ],
                }
        );
        Catalog.Template(ClusterPath, BuildCluster);
        Catalog.Template(PrizePath, BuildPrize);
        Catalog.Template(RoadPath, BuildChestRoad);
        Catalog.Template(Path, Build);
    }

    static Entity Build()
    {
        var root = Entity.New("New sword");
        var clusters = Entity.New("Clusters", root);
        // What lies behind the player goes at the first touch. The way in is not the road itself, or all
        // of it would go while he is still on it.
        root.Add<Body>(body => body.Held = true);
        var entrance = Entity.New("Entrance", root).AddSensor(new Vector3(8, 4, .5f));
        clusters.Add<SinksAtEnd>();
        root.Add<NewSwordHighScore>(it =>
        {
            it.ignoreOpeningAnim = true;
            it.parentRoot = clusters;
            it.boxCollider = entrance;
            it.cluster = Catalog.Load<Entity>(ClusterPath)!.Get<NewSwordHighScoreCluster>();
            it.clusterPrize = Catalog.Load<Entity>(PrizePath)!.Get<NewSwordHighScoreClusterPrize>();
        });
        return root;
    }

    static NewSwordHighScoreClusterTitleCatalog Titles =>
        Catalog.Load<NewSwordHighScoreClusterTitleCatalog>(TitlesPath)!;

    static Entity BuildCluster()
    {
        var root = Entity.New("Cluster");
        root.AddSensor(new Vector3(8, 4, .3f));
        var walls = Enumerable.Range(0, WallsInCluster).Select(i => BuildWall(root, i)).ToList();
        root.Add<NewSwordHighScoreCluster>(it =>
        {
            it.titleCatalog = Titles;
            it.clusterTitleTextField = walls[0].Words;
            it.segments = [.. walls.Select(wall => wall.Segment)];
        });
        return root;
    }

    /// <summary>The first one is gold and larger, and has the name; the others say what they cost.</summary>
    static (NewSwordHighScoreSegment Segment, WorldText Words) BuildWall(Entity cluster, int index)
    {
        bool isNamed = index == 0;
        var size = isNamed ? new Vector3(1, 1.15f, .6f) : new Vector3(1, 1, .5f);
        var root = Entity.New("Wall", cluster);
        root.LocalPosition = Vector3.UnitZ * (1 + index * (ClusterLength - 1) / WallsInCluster);
        root.AddSensor(new Vector3(ScoreSegmentModel.HalfWidth * 2, 1, .8f));
        var look = new Material
        {
            Colour = Segments.Colours[isNamed ? ^1 : index],
            Filler = .2f,
            Filling = new Filling { Colour = Colour.Of(0xFFF6D0).Fade(.16f), Glow = .1f },
        };
        var lower = root.Show("Lower", Catalog.Load<Mesh>("Models/Segment/Lower")!);
        var upper = root.Show("Upper", Catalog.Load<Mesh>("Models/Segment/Upper")!);
        foreach (var half in new[] { lower, upper })
        {
            half.Shared = [look];
            half.Entity.LocalScale = size;
        }
        // It flies towards the player, and takes the words with it.
        upper.Entity.Add<FadesNearEye>(it => (it.Whole, it.Gone) = (6, 4));
        var words = isNamed
            ? upper.Entity.Write("", new(0, .78f, -.9f), .74f, new(4.8f, 1.1f), 0x8A3A12)
            : upper.Entity.Write("", new(.95f, 1.06f, -1), .56f, new(1.8f, .8f), 0x7A1240);
        words.Entity.LocalScale = Vector3.One / size;
        var segment = root.Add<NewSwordHighScoreSegment>(it =>
        {
            it.bottomRenderer = lower;
            it.topRenderer = upper;
            it.swordHitSfx = SfxData.Of("Sounds/SFX_HardHit", HapticPreset.LightImpact, true);
        });
        if (!isNamed)
            root.Add<SaysCost>(it => (it.Wall, it.Text) = (segment, words));
        return (segment, words);
    }

    static Entity BuildPrize()
    {
        var root = Entity.New("Prize");
        root.AddSensor(new Vector3(8, 4, .5f));
        var title = root.Write("", new Vector3(0, 2.6f, 0), 1.2f, new Vector2(6, 1.4f), 0x8A4A12);
        title.Entity.Add<FadesNearEye>();
        var turning = Entity.New("Turning", root);
        // Beside the road: the player runs past it.
        turning.LocalPosition = new Vector3(-4.6f, -.6f, 0);
        turning.Add<RotateLooper>(it => it.rotateAngle = 40);
        var sword = Entity.New("Sword", turning);
        sword.LocalAngles = new Vector3(-90, 0, 0);
        var burst = Entity
            .New("Burst", root)
            .Add<Particles>(it =>
            {
                it.PlaysAtStart = false;
                it.Bursts = [new(0, 60)];
                it.Seconds = 0;
                it.Speed = new(3, 9);
                it.Life = new(.5f, 1);
                it.Size = new(.12f, .4f);
                it.Sprite = Sprite.Star;
                it.Light = .5f;
                it.Palette = [Colour.Of(0xFFE27A), Colour.White];
            });
        root.Add<NewSwordHighScoreClusterPrize>(it =>
        {
            it.titleCatalog = Titles;
            it.titleTextField = title;
            it.prizeSwordRoot = sword;
            it.getPrizeParticle = burst;
            it.prizeRoadCatalog = Catalog.Load<NewSwordHighScorePrizeRoadCatalog>(PrizeRoadsPath);
            it.swordTemplateCatalog = SwordCatalogs.Templates;
        });
        return root;
    }

    /// <summary>As much as four chests of the road hold, and no blow is too weak for it.</summary>
    static TargetKind Treasure
    {
        get
        {
            var chest = TargetKinds.All.Single(kind => kind.Name == ChestName);
            return chest with
            {
                Health = 1,
                HealthCap = 1,
                Strength = 0,
                StrengthCap = 0,
                Reward = 4 * chest.Reward,
                Traits = [TargetTrait.Rattles],
            };
        }
    }

    /// <summary>A few targets for the joy of it, then the chest.</summary>
    static Entity BuildChestRoad()
    {
        const float ChestZ = 34;
        const float ChestSize = 2.4f;
        var root = Entity.New("Chest road");
        var targets = RoadOfSofts.Build(root, 12, Figure.Pairs, 1.9f, mostLevel: 4);
        targets.Entity.LocalPosition = Vector3.UnitZ * 5;
        root.Add<BuildsStretches>(it => it.Stretches = [targets]);
        var chest = TargetBuilder.Build(Treasure);
        chest.SetParent(root);
        chest.LocalPosition = Vector3.UnitZ * ChestZ;
        chest.LocalScale = new Vector3(ChestSize);
        // The chest itself is gone when the player is there.
        var end = Entity.New("End", root);
        end.LocalPosition = Vector3.UnitZ * ChestZ;
        end.AddSensor(new Vector3(8, 4, .9f));
        end.Add<NewSwordHighScorePrizeChest>();
        root.Add<NewSwordHighScorePrizeRoad>();
        return root;
    }
}

/// <summary>
/// What the sword loses at a wall, as the number says that flies off the hand. Farther away it would stand before
/// the next names.
/// </summary>
public sealed class SaysCost : Component
{
    /// <summary>Metres from the eye in which it grows to its size.</summary>
    const float Far = 24;
    const float Near = 19;

    public NewSwordHighScoreSegment? Wall;
    public WorldText? Text;

    Vector3 size;
    float shown = -1;

    protected override void OnFirstFrame()
    {
        size = Text!.Entity.LocalScale;
        Text.Text = $"-{Numbers.Text(Wall?.damageToSword ?? 0)}";
    }

    protected override void OnFrame()
    {
        float way = Entity.Position.Z - Engine.World.Camera!.Entity.Position.Z;
        float share = Math.Clamp((Far - way) / (Far - Near), 0, 1);
        if (share == shown)
            return;
        shown = share;
        Text!.Entity.LocalScale = size * share;
    }
}

/// <summary>Once the sword breaks on the walls they sink: nothing stands behind the result.</summary>
public sealed class SinksAtEnd : Component
{
    readonly BusListener bus = new();

    protected override void OnCreated() =>
        bus.Hear<SwordDurabilityFinishedREvent>(_ =>
        {
            // Before them he may be revived, and still needs them.
            if (Singleton.Get<Player>()?.IsOnNewSwordRoad == true)
                Sink();
        });

    void Sink()
    {
        foreach (var cluster in Entity.AllBelow<NewSwordHighScoreCluster>())
            Tween
                .MoveLocalY(cluster.Entity, -CorridorLook.SunkDepth, CorridorLook.SinkSeconds)
                .With(Ease.InOutQuad);
    }
}

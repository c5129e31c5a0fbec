using Ashbrand.Content.Battle;
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Progression;

namespace Ashbrand.Content.Roadmaps;

/// <summary>
/// The way through the levels, in the sky: a road that swings from point to point, each with its level and
/// a small island. It has no end: after a round of all points their models come again, and a template holds
/// only the round that the player is in, with what lies right before and after it.
/// </summary>
static class LevelRoadmap
{
    const string Path = "Roadmaps/Levels";
    const string Folder = "Models/Roadmap/";
    const float IslandX = -1.62f;
    const float SignX = 2.02f;
    const float BossSize = .74f;

    /// <summary>The camera comes no nearer than 15 metres.</summary>
    const float Detail = .7f;

    /// <summary>Of the way itself, which bends gently.</summary>
    const float WayDetail = .5f;

    /// <summary>Of clouds over what is still closed.</summary>
    const int Puffs = 3;
    const float CloudDetail = .45f;

    /// <summary>Points that are seen of the rounds before and after.</summary>
    const int Behind = 2;
    const int Beyond = 4;

    /// <summary>Nobody comes so far, but an edited record may say so: all points before it would fill the memory.</summary>
    const int LastRound = 1000;

    // Empty and full. The way ahead is set to where the passed one ends, and has to be empty then.
    static readonly Vector2 passedFill = new(1, 0);
    static readonly Vector2 aheadFill = new(0, 1);

    static readonly Colour passed = Colour.Of(0x1FDB6E);
    static readonly Colour ahead = Colour.Of(0xFFC21F);

    /// <summary>The bosses on the islands of the third, sixth, ninth and last point.</summary>
    static readonly int[] bosses = [0, 3, 4, 5];

    /// <summary>For who has won so many levels.</summary>
    public static LevelRoadMapController TemplateAt(int levelsWon)
    {
        int reached = (levelsWon + 1) / RoadmapTrack.LevelsApart - 1;
        int round = Math.Clamp(reached / RoadmapTrack.Points, 0, LastRound);
        string path = $"{Path} {round}";
        if (!Catalog.Has(path))
            Catalog.Template(path, () => Build(round * RoadmapTrack.Points));
        return Catalog.Load<Entity>(path)!.Get<LevelRoadMapController>()!;
    }

    /// <summary>First and last place of the camera, along the road.</summary>
    public static Vector2 Ends => new(ZOf(0), ZOf(RoadmapTrack.Points - 1));

    /// <summary>The camera aims at the point after the reached one.</summary>
    static float ZOf(int point) => At(point + 1).Z;

    static Vector3 At(float point) => RoadmapTrack.At(point).InGame();

    static int InRound(int point) => point % RoadmapTrack.Points;

    public static void Register()
    {
        for (int i = 0; i < RoadmapTrack.Points; i++)
        {
            int point = i;
            Add($"Road {i}", () => RoadmapTrack.Road(point - 1), WayDetail);
            Add(
                $"Groove {i}",
                () => RoadmapTrack.Fill(point - 1, point, RoadmapState.Locked),
                WayDetail
            );
            Add(
                $"Way {i}",
                () => RoadmapTrack.Fill(point - 1, point, RoadmapState.Passed),
                WayDetail
            );
            Add($"Place {i}", () => RoadmapDots.Place(RoadmapTrack.ThemeOf(point)));
            Add($"Island {i}", () => RoadmapScenery.Build(point));
        }
        for (int i = 0; i < Puffs; i++)
        {
            int puff = i;
            Add($"Cloud {i}", () => Meshes.AtDetail(CloudDetail, () => CloudModel.Build(puff + 1)));
        }
        foreach (var state in Enum.GetValues<RoadmapState>())
            Add($"{state}", () => RoadmapDots.Make(state));
        Add("Padlock", RoadmapDots.Padlock);
        Add("Sign", () => RoadmapDots.LevelSign(0x6A4DFF));
        Add("Boss sign", () => RoadmapDots.LevelSign(0xF23A5C));
    }

    static void Add(string name, Func<MeshBuilder> shape, float detail = Detail) =>
        MadeOnce.Add(Folder + name, () => Meshes.Near(name, shape, detail));

    static Mesh Model(string name) => Catalog.Load<Mesh>(Folder + name)!;

    /// <summary>The round that begins with this point.</summary>
    static Entity Build(int first)
    {
        var root = Entity.New("Levels");
        Entity.New("Player", root).Add<StandsOnWay>(it => it.FirstPoint = first);
        root.Add<LevelRoadMapController>(map =>
        {
            int start = Math.Max(first - Behind, 0);
            int end = first + RoadmapTrack.Points + Beyond;
            var ways = new List<Fills>();
            for (int point = start; point < end; point++)
                ways.Add(Way(RoundOf(root, point, first), InRound(point)));
            // Whoever counts the points begins with the first of all.
            for (int point = 0; point < start; point++)
                map.levelRoadMapPoint.Add(new());
            for (int point = start; point < end; point++)
                map.levelRoadMapPoint.Add(
                    BuildPoint(RoundOf(root, point, first), point, first, ways, point - start)
                );
            map.resetSliderList = [.. ways.SelectMany(way => new[] { way.To, way.Beyond })];
            map.levelReachedFillSfxData = SfxData.Of(
                "Sounds/SFX_RoadmapPop",
                HapticPreset.LightImpact,
                changePitch: true
            );
            map.levelReachedSfxData = SfxData.Of("Sounds/SFX_QuestDone", HapticPreset.Success);
            map.nextLevelReachedSfxData = SfxData.Of("Sounds/SFX_Padlock");
        });
        return root;
    }

    /// <summary>Models stand where they are in the first round; this moves those of another one.</summary>
    static Entity RoundOf(Entity root, int point, int first)
    {
        var round = Entity.New("Round", root);
        round.LocalPosition = At(point - InRound(point) - first) with { X = 0 };
        return round;
    }

    /// <summary>The two fills that can run along one stretch: the way that is done, and the one ahead.</summary>
    readonly record struct Fills(SliderCompletedRoad To, SliderCompletedRoad Beyond);

    static Fills Way(Entity root, int point)
    {
        root.Show("Road", Model($"Road {point}"));
        root.Show("Groove", Model($"Groove {point}"));
        return new(Fill(passed, passedFill), Fill(ahead, aheadFill));

        SliderCompletedRoad Fill(Colour colour, Vector2 fill) =>
            new()
            {
                mRenderer = Filled(root.Show("Way", Model($"Way {point}")), colour, fill),
                target = fill.X,
            };
    }

    /// <summary>What isn't reached yet vanishes, from the far end on.</summary>
    static Renderer Filled(Renderer way, Colour colour, Vector2 fill)
    {
        way.Shared =
        [
            new Material
            {
                Bleach = 1,
                Colour = colour,
                Glow = .15f,
                Filling = new Filling
                {
                    Empty = fill.Y,
                    Full = fill.X,
                    Axis = -Vector3.UnitZ,
                    Vanishes = true,
                    Softness = 0,
                },
            },
        ];
        return way;
    }

    /// <summary>`way` leads to it.</summary>
    static LevelRoadMapPointContainer BuildPoint(
        Entity round,
        int point,
        int first,
        List<Fills> ways,
        int way
    )
    {
        var place = Entity.New($"Point {point}", round);
        place.LocalPosition = At(InRound(point));
        place.Show("Place", Model($"Place {InRound(point)}"));
        var built = new LevelRoadMapPointContainer
        {
            zPos = ZOf(point - first),
            yellowSlider = SliderOf(ways[way].To, passedFill),
            currentDot = AddDot(place),
            levelTextParent = AddSign(place, point),
            objParent = AddIsland(place, point),
            haveCompletedRoad = true,
            sliderCompletedRoadList =
            [
                .. ways.Take(way)
                    .Select(passed => new SliderCompletedRoad
                    {
                        mRenderer = passed.To.mRenderer,
                        target = passedFill.Y,
                    }),
            ],
        };
        if (way + 1 < ways.Count)
            built.greenSlider = SliderOf(ways[way + 1].Beyond, aheadFill);
        return built;
    }

    static LevelRoadmapSlider SliderOf(SliderCompletedRoad way, Vector2 fill) =>
        new() { mRenderer = way.mRenderer, fromToPoint = fill };

    static LevelRoadmapDot AddDot(Entity place)
    {
        var dots = Entity.New("Dots", place);
        dots.LocalPosition = new Vector3(0, RoadmapDots.Height, 0);
        // It lies below the others, which are a little larger.
        var ground = dots.Show("Closed", Model($"{RoadmapState.Locked}")).Entity;
        ground.LocalScale = new Vector3(.97f, .8f, .97f);
        // A point that was just reached still shows the star of the next one, which has no lock.
        var padlock = dots.Show("Padlock", Model("Padlock")).Entity;
        padlock.Shown = false;
        var next = dots.Show("Next", Model($"{RoadmapState.Next}")).Entity;
        next.Add<Beats>();
        return dots.Add<LevelRoadmapDot>(dot =>
        {
            dot.yellowDot = dots.Show("Passed", Model($"{RoadmapState.Passed}")).Entity;
            dot.greenDot = next;
            dot.lockDot = padlock;
        });
    }

    static Entity AddSign(Entity place, int point)
    {
        int side = RoadmapTrack.SideOf(point);
        bool isBoss = RoadmapScenery.IsBoss(point);
        var sign = place.Show("Level", Model(isBoss ? "Boss sign" : "Sign")).Entity;
        sign.LocalPosition = new Vector3(side * SignX - At(point).X, -.1f, 0);
        var text = sign.Write(
            $"{RoadmapTrack.LevelOf(point)}",
            (RoadmapDots.SignFace + new Vector3(0, .07f, .1f)).InGame(),
            .52f,
            new Vector2(.9f, .6f),
            isBoss ? 0x8A1434 : 0x2E1A9A
        );
        text.Entity.LocalAngles = new Vector3(RoadmapDots.SignLean * 180 / MathF.PI, 0, 0);
        return sign;
    }

    static Entity AddIsland(Entity place, int point)
    {
        int side = RoadmapTrack.SideOf(point);
        var root = Entity.New("Island", place);
        root.LocalPosition = new Vector3(side * IslandX - At(point).X, -.12f, 0);
        var scene = root.Show("Scene", Model($"Island {InRound(point)}")).Entity;
        if (RoadmapScenery.IsBoss(point))
        {
            var boss = Catalog
                .Load<Entity>(FigureTemplates.BossPaths[bosses[InRound(point) / 3]])!
                .Copy(scene);
            boss.LocalPosition = RoadmapScenery.Stage.InGame();
            boss.LocalScale = new Vector3(BossSize);
        }
        root.Add<CloudCover>(cover =>
        {
            cover.Scene = scene;
            cover.Clouds = AddClouds(root, point);
        });
        return scene;
    }

    static Entity AddClouds(Entity root, int point)
    {
        var clouds = Entity.New("Clouds", root);
        for (int puff = 0; puff < Puffs; puff++)
        {
            var cloud = clouds.Show("Cloud", Model($"Cloud {puff}"));
            cloud.Shared =
            [
                new Material { Colour = Colour.Of(RoadmapTrack.ThemeOf(InRound(point)).Cloud) },
            ];
            cloud.Entity.LocalPosition = new Vector3(
                (puff - 1) * .42f,
                .42f + .22f * (puff % 2),
                -.45f + .35f * puff
            );
            cloud.Entity.LocalScale = new Vector3(.42f, .62f, .55f);
        }
        return clouds;
    }
}

/// <summary>What is still closed lies under clouds, which drift off when it opens.</summary>
public sealed class CloudCover : Component
{
    const float Seconds = .6f;

    public Entity Scene = null!;
    public Entity Clouds = null!;

    float open;

    protected override void OnFrame()
    {
        open = Math.Clamp(open + (Scene.Shown ? 1 : -1) * Clock.RealDelta / Seconds, 0, 1);
        Clouds.Shown = open < 1;
        Clouds.LocalScale = new Vector3(MathF.Max(1 - open, .01f));
        Clouds.LocalPosition = new Vector3(0, open, 0);
    }
}

/// <summary>Swells in a slow beat, a little larger than it was made.</summary>
public sealed class Beats : Component
{
    const float Size = 1.2f;
    const float Swell = .07f;
    const float Pace = 5;

    protected override void OnFrame() =>
        Entity.LocalScale = new Vector3(Size + Swell * MathF.Sin(Clock.RealNow * Pace));
}

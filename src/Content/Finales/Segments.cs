using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Runner;

namespace Ashbrand.Content.Finales;

/// <summary>The steps that finales are made of, their colours and their names.</summary>
static class Segments
{
    const string LeftPath = "Models/Segment/Left";
    const string RightPath = "Models/Segment/Right";
    const string TowerLeftPath = "Models/Segment/Tower left";
    const string TowerRightPath = "Models/Segment/Tower right";
    public const string ArrowPath = "Models/Segment/Arrow";

    public static string[] Models => [LeftPath, RightPath, ArrowPath];

    /// <summary>The finale draws halves out to so many times their width.</summary>
    const float Width = 2;

    /// <summary>The last one is gold, for those with a name.</summary>
    static readonly int[] colours =
    [
        0xFF7A50,
        0xFF5C8A,
        0xF05CD2,
        0xB05CFF,
        0x7A66FF,
        0x4F8BFF,
        0x3FC8FF,
        0x2FD6C0,
        0x4FD98A,
        0xFFC22E,
    ];

    public static List<Colour> Colours => [.. colours.Select(colour => Colour.Of(colour))];

    /// <summary>Every tenth has one; nobody sees the first, and the last stays for all that follow.</summary>
    public static List<string> Names =>
        [
            "",
            "SHARP!",
            "SUPER!",
            "EPIC!",
            "MIGHTY!",
            "FIERCE!",
            "HEROIC!",
            "ROYAL!",
            "MYTHIC!",
            "COSMIC!",
            "LEGEND!",
            "BEYOND!",
        ];

    public static void Register()
    {
        AddLying(LeftPath, -1);
        AddLying(RightPath, +1);
        AddHalf(TowerLeftPath, -1, () => ScoreSegmentModel.TowerHalf(-1));
        AddHalf(TowerRightPath, +1, () => ScoreSegmentModel.TowerHalf(+1));
        MadeOnce.Add(ArrowPath, () => ScoreSegmentModel.Arrow().ToMesh("arrow"));
    }

    static void AddLying(string path, int side) =>
        MadeOnce.Add(
            path,
            () =>
                ScoreSegmentModel
                    .Opening(path, ScoreSegmentModel.Half(side), side)
                    .With(
                        ScoreSegmentModel
                            .FarHalf(side)
                            .Moved(point => point * new Vector3(.5f, 1, 1))
                            .ToLevel(30)
                    )
        );

    static void AddHalf(string path, int side, Func<Shaping.MeshBuilder> model) =>
        MadeOnce.Add(path, () => ScoreSegmentModel.Opening(path, model(), side));

    /// <summary>Lies along the corridor: it stands on a frame that turns it upright.</summary>
    public static HighScoreSegment BuildLying()
    {
        var root = Entity.New("Segment");
        var upright = Entity.New("Upright", root);
        upright.LocalAngles = new Vector3(-90, 0, 0);
        return Build(root, upright, LeftPath, RightPath);
    }

    public static HighScoreSegment BuildStanding()
    {
        var root = Entity.New("Segment");
        return Build(root, root, TowerLeftPath, TowerRightPath);
    }

    static HighScoreSegment Build(Entity root, Entity frame, string left, string right)
    {
        var score = frame.Write("", Vector3.Zero, .54f, new Vector2(2, .7f), 0x2B1660);
        return root.Add<HighScoreSegment>(it =>
        {
            it.leftRenderer = Half(frame, left, -1);
            it.rightRenderer = Half(frame, right, +1);
            it.scoreField = score;
            it.mRigidbody = root.Add<Body>(body =>
            {
                body.Held = true;
                body.Touches = false;
            });
        });
    }

    /// <summary>The glow of the cut runs from the middle outwards.</summary>
    static Renderer Half(Entity frame, string path, int side)
    {
        var half = frame.Show(side < 0 ? "Left" : "Right", Catalog.Load<Mesh>(path)!);
        half.Entity.LocalScale = new Vector3(Width, 1, 1);
        half.Shared =
        [
            new Material
            {
                Filler = .2f,
                Filling = new Filling
                {
                    Axis = Vector3.UnitX * side,
                    Colour = Colour.Of(0xFFF6D0).Fade(.16f),
                    Glow = .1f,
                    Softness = .4f,
                },
            },
        ];
        return half;
    }

    /// <summary>A darker tone of the segment, around its number.</summary>
    public static Colour EdgeOf(int index) =>
        Engine.Mix.Of(Colour.Of(colours[index % colours.Length]), Colour.Of(0x2B1660), .55f);

    /// <summary>The arrow at the best so far; its tip is at the segments.</summary>
    public static Entity BuildArrow(Entity under)
    {
        var arrow = Entity.New("Best", under);
        var look = Entity.New("Look", arrow);
        var shape = look.Show("Arrow", Catalog.Load<Mesh>(ArrowPath)!, new Vector3(.55f, 0, 0));
        shape.Entity.LocalScale = new Vector3(1.25f, .95f, .85f);
        look.Write("BEST", new Vector3(-.68f, 0, -.32f), .5f, new Vector2(1.7f, .7f), 0x8E1638);
        look.Add<FadesNearEye>(it =>
        {
            it.Whole = 9.4f;
            it.Gone = 7.6f;
        });
        return arrow;
    }
}

using Ashbrand.Game.Runner;

namespace Ashbrand.Content.Run;

/// <summary>
/// Everything that the hand does with the sword. The names of layers, flags and triggers are those that
/// the player's hand asks for.
/// </summary>
static class HandMotions
{
    public const string Path = "Motions/Hand";
    public const string Cheer = "Cheer";

    /// <summary>Set while the player runs.</summary>
    public const string Running = "Running";

    /// <summary>Set while a boss stands in the way.</summary>
    public const string Fighting = "Fighting";

    /// <summary>
    /// Road for a stroke to the left and one to the right. The strokes keep step with the sword's
    /// speed, so a faster one leaves nothing out.
    /// </summary>
    const float RoadForTwoStrokes = 1.8f;

    /// <summary>Two strokes in 1.4 m of road, so that hard targets still get their blows.</summary>
    const float Quickness = 1.3f;

    static readonly HandPose ready = new(-5, 17);

    public static void Register() => Catalog.Add(Path, MakePlan);

    static AnimatorPlan MakePlan() =>
        new()
        {
            Parameters = { ["SliceSpeed"] = 1 },
            Layers =
            [
                Ordinary(),
                new("Hand") { Weight = 0, States = [new("Bare", Breathe(new(10, -10)))] },
                // The ordinary strokes of the layer below.
                new(nameof(SwingTypes.Default)) { States = [new("Ordinary")] },
                Style(SwingTypes.Quick, Strokes(), 2 * Quickness),
                Style(SwingTypes.Penetrating, Lance(), 1),
                Style(SwingTypes.Boomerang, Sweeps(), Quickness),
                Sawing(),
                new("VerticalRotation") { Weight = 0, States = [new("Turned", Upright())] },
                new("Sharpener") { Weight = 0, States = [new("Ground", Grind())] },
                Stunned(),
                new(Cheer) { Weight = 0, States = [new("Up", Raise())] },
            ],
        };

    /// <summary>The finger leads it, and it strikes by itself.</summary>
    static AnimatorLayer Ordinary() =>
        new("SwerveSlice")
        {
            States =
            [
                new("Ready", Breathe(ready)),
                new("Strokes", Strokes()) { SpeedFrom = "SliceSpeed", Speed = Quickness },
                new("Blows", Blows()) { SpeedFrom = "SliceSpeed" },
                new("Lance", Lance()),
                new("Leap", Breathe(new(0, -8))),
                new("Saw", Saw()),
            ],
            Changes =
            [
                Go("", "Leap", If.Is("SwerveRamp")),
                Go("", "Blows", If.Is(Fighting), If.Not("SwerveRamp")),
                Go(
                    "",
                    "Lance",
                    If.Not(Fighting),
                    If.Is("SwerveBonus"),
                    If.Not("SwerveRamp"),
                    If.Is(Running)
                ),
                Go(
                    "",
                    "Saw",
                    If.Not(Fighting),
                    If.Is("VerticalSlice"),
                    If.Not("SwerveBonus"),
                    If.Is(Running)
                ),
                Go("", "Strokes", OnOpenRoad),
                Go("", "Ready", If.Not(Running), If.Not(Fighting), If.Not("SwerveRamp")),
            ],
        };

    static AnimatorChange Go(string from, string to, params If[] when) =>
        new(from, to, when) { Seconds = .12f };

    /// <summary>Where the sword moves in a way of its own.</summary>
    static readonly string[] special = [Fighting, "SwerveRamp", "SwerveBonus", "VerticalSlice"];

    static If[] OnOpenRoad => [If.Is(Running), .. special.Select(If.Not)];

    /// <summary>Other strokes on the open road; everywhere else the layer below is seen.</summary>
    static AnimatorLayer Style(SwingTypes type, Motion strokes, float speed) =>
        new(type.ToString())
        {
            Weight = 0,
            States =
            [
                new("Ordinary"),
                new("Swing", strokes) { SpeedFrom = "SliceSpeed", Speed = speed },
            ],
            Changes =
            [
                Go("Ordinary", "Swing", OnOpenRoad),
                Go("Swing", "Ordinary", If.Not(Running)),
                .. special.Select(it => Go("Swing", "Ordinary", If.Is(it))),
            ],
        };

    /// <summary>Swings back, comes down, and goes on through whatever lies ahead.</summary>
    static AnimatorLayer Sawing() =>
        new("VerticalSlice")
        {
            Weight = 0,
            States = [new("Strike", Strike()), new("Saw", Saw()), new("Climb", Climb())],
            Changes =
            [
                Go("Strike", "Climb", If.Is("HighScore")),
                new("Strike", "Saw") { After = 1, Seconds = .05f },
            ],
        };

    static AnimatorLayer Stunned() =>
        new("Stun")
        {
            Weight = 0,
            States = [new("Calm", ready.Held), new("Thrown", ThrowBack())],
            Changes =
            [
                new("", "Thrown", If.Is("Stun")) { Seconds = .02f },
                new("Thrown", "Calm") { After = 1 },
            ],
        };

    // ---- the motions ----

    static Motion Breathe(HandPose pose) =>
        HandPose.Through(
            2.2f,
            true,
            (0, pose),
            (1.1f, pose with { Lean = pose.Lean + 3, Pitch = pose.Pitch - 2.5f }),
            (2.2f, pose)
        );

    /// <summary>Up at either side, and down through the middle.</summary>
    static Motion Strokes() =>
        HandPose.Through(
            RoadForTwoStrokes,
            true,
            (0, new(-15.5f, 10)),
            (.2f, new(-17.5f, 8)),
            (.45f, new(0, 28)),
            (.7f, new(15.5f, 16)),
            (.9f, new(16.5f, 10)),
            (1.1f, new(17.5f, 8)),
            (1.35f, new(0, 28)),
            (1.6f, new(-15.5f, 16)),
            (RoadForTwoStrokes, new(-15.5f, 10))
        );

    /// <summary>From one edge of the road to the other, low above it.</summary>
    static Motion Sweeps()
    {
        var right = new HandPose(-58, 20) { Place = new(.9f, .45f, .6f) };
        var left = right with { Lean = 58, Place = new(-.9f, .45f, .6f) };
        var middle = new HandPose(0, 30) { Place = new(0, .45f, .8f) };
        return HandPose.Through(
            RoadForTwoStrokes,
            true,
            (0, right),
            (.45f, middle),
            (.9f, left),
            (1.35f, middle),
            (RoadForTwoStrokes, right)
        );
    }

    /// <summary>Slower than strokes, and with the whole arm.</summary>
    static Motion Blows() =>
        HandPose.Through(
            2.9f,
            true,
            (0, new(-40, -8)),
            (.5f, new(-44, -14) { Place = new(.1f, .2f, -.15f) }),
            (.8f, new(0, 24)),
            (1.1f, new(38, 12)),
            (1.45f, new(40, -8)),
            (1.95f, new(44, -14) { Place = new(-.1f, .2f, -.15f) }),
            (2.25f, new(0, 24)),
            (2.55f, new(-38, 12)),
            (2.9f, new(-40, -8))
        );

    /// <summary>Held ahead, wide enough for a fast road.</summary>
    static Motion Lance()
    {
        var aside = new HandPose(-27, 27) { Place = new(0, .5f, .35f) };
        var ahead = aside with { Lean = 0, Pitch = 30 };
        return HandPose.Through(
            .36f,
            true,
            (0, aside),
            (.09f, ahead),
            (.18f, aside with { Lean = 27 }),
            (.27f, ahead),
            (.36f, aside)
        );
    }

    static Motion Strike()
    {
        var back = new HandPose(-6, -42) { Place = new(0, .25f, -.2f) };
        return HandPose.Through(
            1,
            false,
            (0, ready),
            (.4f, back),
            (.82f, back with { Pitch = -48 }),
            (.95f, sawing with { Pitch = 26 }),
            (1, sawing)
        );
    }

    /// <summary>A finale puts the hand aside; the blade stays in the middle.</summary>
    static readonly HandPose sawing = new(5, 20, 29) { Place = new(-.25f, .6f, .45f) };

    static Motion Saw() =>
        HandPose.Through(
            .08f,
            true,
            (0, sawing),
            (.04f, sawing with { Lean = sawing.Lean + 1.6f, Pitch = sawing.Pitch + 1 }),
            (.08f, sawing)
        );

    /// <summary>The blade points up at what it climbs through.</summary>
    static Motion Climb()
    {
        var pose = new HandPose(2, -18, 20) { Place = new(0, .8f, .2f) };
        return HandPose.Through(
            .08f,
            true,
            (0, pose),
            (.04f, pose with { Lean = 3.5f }),
            (.08f, pose)
        );
    }

    /// <summary>The finger turns it about the road from here.</summary>
    static Motion Upright() => Breathe(new(0, -14));

    static Motion Grind()
    {
        var pose = new HandPose(-15.5f, 9.2f) { Place = new(0, 0, -.1f) };
        return HandPose.Through(
            .07f,
            true,
            (0, pose),
            (.035f, pose with { Lean = pose.Lean + .9f }),
            (.07f, pose)
        );
    }

    static Motion ThrowBack() =>
        HandPose.Through(
            .4f,
            false,
            (0, new(0, 22)),
            (.06f, new(26, -38) { Place = new(.1f, .22f, -.35f) }),
            (.16f, new(-14, -26) { Place = new(-.05f, .14f, -.25f) }),
            (.26f, new(8, -8) { Place = new(0, .06f, -.1f) }),
            (.4f, ready)
        );

    static Motion Raise()
    {
        var up = new HandPose(0, -24) { Place = new(0, .75f, .35f) };
        return HandPose.Through(
            1.1f,
            true,
            (0, up),
            (.28f, up with { Lean = 16, Place = new(0, .95f, .35f) }),
            (.55f, up),
            (.83f, up with { Lean = -16, Place = new(0, .95f, .35f) }),
            (1.1f, up)
        );
    }
}

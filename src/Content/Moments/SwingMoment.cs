using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Targets;

namespace Ashbrand.Content.Moments;

/// <summary>
/// A gate on one side of the road. Whoever goes through it sweeps over the whole road for the length of a
/// crowd that is wider than any other stroke.
/// </summary>
static class SwingMoment
{
    static readonly ModelFolder models = new("Swing gate");

    const float Aside = -1.5f;

    /// <summary>The blade is ahead of the player: it has met the last of the crowd, and no post behind it.</summary>
    const float End = 16.5f;

    /// <summary>It is narrower to the touch than to the eye.</summary>
    const float ChoiceWidth = 1.9f;

    const string SwingPath = "Motions/Swing gate";

    public static readonly Moment Whole = new(
        "swing",
        Build,
        [
            new(-2.2f, 11),
            new(2.2f, 11),
            new(0, 12.2f),
            new(-2.2f, 13.6f),
            new(2.2f, 13.6f),
            new(0, 15),
            new(-2.2f, 16.4f),
            new(2.2f, 16.4f),
        ]
    );

    static Entity Build()
    {
        models.Add("Frame", SwingGateModel.Frame);
        models.Add("Blade", SwingGateModel.Pendulum);
        Catalog.Add(SwingPath, Swing);
        var root = Entity.New("Swing");
        root.Add<ChunkTarget>();
        AddGate(root);
        var end = Entity.New("End", root);
        end.LocalPosition = Vector3.UnitZ * End;
        end.AddSensor(new Vector3(RoadModel.HalfWidth * 2, 3, .4f));
        end.Add<StanceChanger>();
        end.Add<FreesStrokes>();
        return root;
    }

    static void AddGate(Entity root)
    {
        var gate = Entity.New("Gate", root);
        gate.LocalPosition = new Vector3(Aside, 0, 5.5f);
        gate.Show("Frame", models["Frame"]).GroundShade = 1.2f;
        gate.Show("Blade", models["Blade"], Vector3.UnitY * SwingGateModel.BeamHeight);
        gate.Add<Animator>(it => it.Plan = Catalog.Load<AnimatorPlan>(SwingPath));
        var carpet = gate.Shine(
            LightKind.Pool,
            new Vector3(0, .03f, 0),
            new Vector2(3, 3),
            0xFF4FA0,
            0x7A4DFF,
            .7f
        );
        (carpet.Detail, carpet.Light) = (.8f, .1f);
        gate.Add<FadesNearEye>(it => (it.Whole, it.Gone) = (7.8f, 5.4f));
        // Farther out, so that nobody in the middle touches it.
        gate.AddSensor(new Vector3(ChoiceWidth, 3, .4f), MathF.Sign(Aside) * .2f);
        gate.Add<FreesStrokes>(it => it.Frees = true);
        gate.Add<StanceChanger>(it => it.targetSwingType = SwingTypes.Boomerang);
        gate.Add<GreetsPlayer>();
    }

    static AnimatorPlan Swing() =>
        AnimatorPlan.Of(
            new AnimatorState(
                "Swing",
                new Motion { Length = 1.4f, Loops = true }.Turn(
                    "Blade",
                    (0, 0, 0, -48),
                    (.7f, 0, 0, 48),
                    (1.4f, 0, 0, -48)
                )
            )
        );
}

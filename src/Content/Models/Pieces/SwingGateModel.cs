/*
 * Builds the two parts of a gate as separate meshes. Frame stands on the ground and calls AddPole
 * once for each side, while Pendulum is modelled downwards from its own origin, so that it can be
 * placed and turned apart from the frame. Both set a placement and a paint that hold for the
 * shapes after them, so the order of the calls matters.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// The gate behind which the sword sweeps over the whole road: two candy poles, a beam, and a blade that
/// swings below it as the one in the hand soon will.
/// </summary>
public static class SwingGateModel
{
    public const float Width = 2.9f;
    public const float BeamHeight = 3.7f;

    const int Pink = 0xFF4FA0;
    const int Violet = 0x7A4DFF;
    const int Gold = 0xFFC73A;
    const int White = 0xFFFFFF;

    public static MeshBuilder Frame()
    {
        var frame = new MeshBuilder();
        foreach (int side in new[] { -1, 1 })
            AddPole(frame, side * (Width / 2 - .16f));
        frame.Paint(White, .6f).At(0, BeamHeight).Box(Width + .2f, .4f, .5f, .18f, 4);
        frame.Paint(Violet, .6f).At(0, BeamHeight, .04f).Box(Width, .26f, .5f, .12f, 4);
        frame.Paint(Gold, .8f, .5f);
        // A cylinder is built along Y. The quarter turn lays it along Z and must come before the
        // lift, or it would turn the lift into a shift along Z.
        frame.At(
            Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, BeamHeight, 0)
        );
        frame.Cylinder(.27f, .27f, -.36f, .36f, .05f, 28);
        return frame.At();
    }

    static void AddPole(MeshBuilder frame, float x)
    {
        const int Bands = 7;
        const float Band = BeamHeight / Bands;
        // Seven bands of about .53 reach exactly up to the beam's middle, and the odd count makes
        // both ends pink.
        for (int band = 0; band < Bands; band++)
        {
            frame.At(x).Paint(band % 2 == 0 ? Pink : White, .6f);
            frame.Cylinder(.15f, .15f, band * Band, (band + 1) * Band, .02f, 20);
        }
        ProfilePoint[] foot =
        [
            new(0, 0),
            new(.42f, 0),
            new(.42f, .14f),
            new(.2f, .34f),
            new(0, .34f),
        ];
        // The foot has no placement of its own; it uses the x set in the loop.
        frame.Paint(Violet, .6f).Lathe(Profile.Round(foot, .05f, 3), 28);
        frame.Paint(Gold, .8f, .5f).At(x, BeamHeight + .3f).Sphere(.2f, 20, 14);
    }

    /// <summary>Hangs from the origin.</summary>
    public static MeshBuilder Pendulum()
    {
        const float Length = 1.55f;
        var blade = new MeshBuilder()
            .Paint(Gold, .8f, .5f)
            .Cylinder(.07f, .07f, -.62f, 0, .02f, 14);
        blade.At(0, -.62f).Box(.78f, .14f, .22f, .06f, 3);
        List<Vector2> edge =
        [
            new(-.25f, -.66f),
            new(-.3f, -Length + .3f),
            new(0, -Length - .1f),
            new(.3f, -Length + .3f),
            new(.25f, -.66f),
        ];
        blade.At().Paint(0x6FE9FF, .8f, .1f, glow: .25f);
        blade.Extrude(Outlines.Round(edge, .05f), .16f, .06f, 2);
        List<Vector2> heart =
        [
            new(-.08f, -.74f),
            new(-.1f, -Length + .36f),
            new(0, -Length + .16f),
            new(.1f, -Length + .36f),
            new(.08f, -.74f),
        ];
        // It is .04 deeper than the blade, so it stands out by .02 on both faces.
        blade.Paint(White, .6f, glow: .7f).Extrude(Outlines.Round(heart, .03f), .2f, .03f, 2);
        return blade;
    }
}

/*
 * Builds a hydrant with a foot, a domed body, three capped nozzles and a ring of bolts. AddNozzle
 * draws a nozzle along +Y and lets the given rotation point it, so front and sides share one
 * shape. It changes the builder's paint, which is why the bolts set theirs afterwards.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Hydrant()
    {
        const int Coat = 0xF0304A;
        ProfilePoint[] body =
        [
            new(0, .1f),
            new(.27f, .1f),
            new(.27f, .74f),
            new(.36f, .76f),
            new(.36f, .86f),
            new(.28f, .88f),
        ];
        ProfilePoint[] dome = Profile.Smooth(
            [new(.29f, .86f), new(.27f, 1f), new(.17f, 1.12f), new(0, 1.16f)],
            4
        );
        var hydrant = new MeshBuilder();
        hydrant.Paint(0x8E1B36, .5f).Cylinder(.42f, .38f, 0, .14f, .04f, 32);
        // Rounding is applied to the body alone; the dome is already smooth and continues the same
        // profile up to the axis.
        hydrant.Paint(Coat, .7f).Lathe([.. Profile.Round(body, .03f), .. dome], 32);
        hydrant.Paint(Yellow, .65f).At(0, 1.14f).Cylinder(.1f, .075f, 0, .12f, .025f, 6);
        hydrant.At();
        // A quarter turn about X points +Y to the front; in the loop, the turn about Z points it
        // to +X or -X.
        AddNozzle(hydrant, Matrix4x4.CreateRotationX(MathF.PI / 2), .17f, Coat);
        foreach (int side in new[] { -1, 1 })
            AddNozzle(hydrant, Matrix4x4.CreateRotationZ(-side * MathF.PI / 2), .125f, Coat);
        hydrant.Paint(Steel, .8f, .85f);
        for (int bolt = 0; bolt < 8; bolt++)
        {
            // The half step puts the bolts at 22.5, 67.5 degrees and so on, so none stands
            // straight below a nozzle at 0 or 90 degrees.
            var (sine, cosine) = MathF.SinCos((bolt + .5f) * MathF.Tau / 8);
            hydrant.At(.35f * sine, .13f, .35f * cosine).Cylinder(.04f, .04f, 0, .05f, .01f, 6);
        }
        return hydrant.At();
    }

    /// <summary>
    /// The rotation comes before the lift to .54; the other way round, the lift would be turned as
    /// well and the nozzle would leave its height.
    /// </summary>
    static void AddNozzle(MeshBuilder hydrant, Matrix4x4 direction, float radius, int coat)
    {
        hydrant.Placed(
            direction * Matrix4x4.CreateTranslation(0, .54f, 0),
            nozzle =>
            {
                // The pipe starts at .2, inside the body's radius of .27, so its open root is
                // hidden. The cap and nut overlap it in the same way, the cap from .34 and the nut
                // from .44.
                nozzle.Paint(coat, .7f).Cylinder(radius, radius, .2f, .38f, .02f, 22);
                nozzle
                    .Paint(Yellow, .65f)
                    .Cylinder(radius * 1.25f, radius * 1.2f, .34f, .45f, .025f, 22);
                nozzle.Cylinder(radius * .5f, radius * .45f, .44f, .51f, .015f, 6);
            }
        );
    }
}

/*
 * Builds the roller prop in one MeshBuilder: first the drum with hoops, spikes and axle, shaped
 * upright and laid over as a whole, then a stand and an axle cap for either side. PropLibrary
 * hands the method out as a shape to call, and a call gives a fresh mesh.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    /// <summary>A drum full of spikes between two stands; it lies across the road.</summary>
    public static MeshBuilder Roller()
    {
        const float Axle = .56f;
        // Turns first, then lifts: the upright axis comes to lie along X at axle height. The other
        // way round, the lift would be turned sideways too.
        var lying =
            Matrix4x4.CreateRotationZ(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, Axle, 0);
        var roller = new MeshBuilder();
        roller.Placed(
            lying,
            drum =>
            {
                drum.Paint(Iron, .6f, .2f).Cylinder(.3f, .3f, -.56f, .56f, .04f, 30);
                for (int band = -1; band <= 1; band++)
                {
                    float middle = band * .36f;
                    drum.Paint(band == 0 ? White : Warning, .6f);
                    drum.Placed(
                        0,
                        middle,
                        0,
                        hoop => hoop.Cylinder(.33f, .33f, -.1f, .1f, .03f, 30)
                    );
                    // Tips reach .31 + .22 = .53 from the axle, which is .56 high, so they clear
                    // the road by .03.
                    AddSpikes(drum, 8, .31f, middle, .22f);
                }
                drum.Paint(Steel, .8f, .8f).Cylinder(.09f, .09f, -.78f, .78f, .02f, 16);
            }
        );
        foreach (int side in new[] { -1, 1 })
        {
            List<Vector2> stand = [new(-.34f, 0), new(.34f, 0), new(.14f, .72f), new(-.14f, .72f)];
            var upright = Matrix4x4.CreateRotationY(MathF.PI / 2);
            roller
                .Paint(DarkIron, .6f, .3f)
                .At(upright * Matrix4x4.CreateTranslation(side * .68f, 0, 0));
            roller.Extrude(Outlines.Round(stand, .07f, 3), .13f, .03f, 2);
            roller.Paint(Yellow, .6f).At(Placing.At(side * .76f, Axle, 0, turnZ: MathF.PI / 2));
            roller.Cylinder(.12f, .12f, -.04f, .04f, .02f, 6);
        }
        return roller.At();
    }
}

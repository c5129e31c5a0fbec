/*
 * Builds a drum with two hoops, a zigzag cord and a pair of crossed sticks. The cord and sticks
 * are capsules between points in the drum's own coordinates, so they need a cleared placement.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Drum()
    {
        const int Shell = 0xF23A4E;
        const int Zigzags = 9;
        var drum = new MeshBuilder();
        drum.Paint(Shell, .6f).Cylinder(.5f, .5f, .06f, .74f, .02f, 40);
        drum.Paint(0xFFF6E3, .3f).Cylinder(.49f, .49f, .7f, .82f, .025f, 40);
        drum.Paint(Gold, .8f, .85f);
        foreach (float height in new[] { .08f, .72f })
            drum.At(0, height).Cylinder(.55f, .55f, -.07f, .07f, .03f, 40);
        drum.At().Paint(Cream, .4f);
        // A turn of 0 faces +Z. The shell's radius is .5, so a cord of .024 centred at .515 sinks
        // slightly into it.
        Vector3 OnShell(float turn, float height) =>
            new(.515f * MathF.Sin(turn), height, .515f * MathF.Cos(turn));
        // A step draws a V from one low point. Low points are 40 degrees apart and the arms end 20
        // degrees to either side, so they meet the arms of the neighbours and the zigzag closes.
        for (int i = 0; i < Zigzags; i++)
        {
            float turn = MathF.Tau * i / Zigzags;
            var low = OnShell(turn, .16f);
            drum.Capsule(low, OnShell(turn + MathF.PI / Zigzags, .64f), .024f, .024f, 7);
            drum.Capsule(low, OnShell(turn - MathF.PI / Zigzags, .64f), .024f, .024f, 7);
        }
        foreach (int side in new[] { -1, 1 })
        {
            // Tip and grip have opposite signs in X, so the sticks cross. The ball reaches down to
            // .785 and thus touches the skin, whose top is at .82.
            var tip = new Vector3(side * -.2f, .86f, .12f);
            var grip = new Vector3(side * .42f, .95f, -.3f);
            drum.Paint(0xE9A766, .35f).Capsule(grip, tip, .03f, .035f, 9);
            drum.Paint(Blue, .6f).At(tip.X, tip.Y, tip.Z).Sphere(.075f, 14, 9);
            // Without this the second stick would be drawn from the first ball's placement.
            drum.At();
        }
        return drum;
    }
}

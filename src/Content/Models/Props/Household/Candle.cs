/*
 * Builds a candle from the dish upwards, each part starting a little inside the one below.
 * AddFlame comes last and also resets the placement, which is why Candle can return the mesh as it
 * is.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Candle()
    {
        ProfilePoint[] dish =
        [
            new(0, 0),
            new(.34f, 0),
            new(.47f, .12f),
            new(.42f, .13f),
            new(.3f, .06f),
            new(0, .06f),
        ];
        ProfilePoint[] wax =
        [
            new(0, .05f),
            new(.29f, .05f),
            new(.27f, .94f),
            new(.2f, .94f),
            new(.14f, .86f),
            new(0, .86f),
        ];
        var candle = new MeshBuilder();
        candle.Paint(Gold, .8f, .85f).Lathe(Profile.Round(dish, .02f), 30);
        // The ring is built lying flat; the quarter turn stands it upright at the dish's rim as a
        // handle.
        candle
            .At(.5f, .12f)
            .Placed(Matrix4x4.CreateRotationX(MathF.PI / 2), ring => ring.Torus(.1f, .035f, 18, 8));
        candle.At().Paint(0xC98BFF, .55f).Lathe(Profile.Round(wax, .05f, 3), 28);
        candle.Paint(0xE3BFFF, .65f);
        (float Turn, float Length)[] drips =
        [
            (.2f, .34f),
            (1.2f, .2f),
            (2.3f, .42f),
            (3.4f, .25f),
            (4.5f, .36f),
            (5.5f, .18f),
        ];
        foreach (var (turn, length) in drips)
        {
            // Just inside the wax's radius of .27 to .29, so the drips are half sunk and bulge out
            // of it.
            var outwards = new Vector3(MathF.Sin(turn), 0, MathF.Cos(turn)) * .262f;
            var top = outwards + new Vector3(0, .9f, 0);
            candle.Capsule(top, top - new Vector3(0, length, 0), .055f, .07f);
        }
        candle.Paint(Dark, .2f).Cylinder(.022f, .022f, .84f, 1.04f, .005f, 8);
        // The wick ends at 1.04, so a foot at .98 lets the flame close around its tip.
        AddFlame(candle, new(0, .98f, 0), .42f);
        return candle;
    }

    /// <summary>A drop of fire with a bright heart.</summary>
    static void AddFlame(MeshBuilder mesh, Vector3 foot, float height)
    {
        void Drop(int colour, float size, float forwards)
        {
            ProfilePoint[] drop =
            [
                new(0, 0),
                new(.24f * size, .14f * size),
                new(.26f * size, .34f * size),
                new(.12f * size, .7f * size),
                new(0, size),
            ];
            mesh.Paint(colour, .3f, glow: 1).At(foot.X, foot.Y, foot.Z + forwards);
            mesh.Lathe(Profile.Smooth(drop, 3), 14);
        }

        Drop(0xFF8A1E, height, 0);
        // The heart is smaller and would vanish inside the outer drop. For a height of .42 it
        // moves forwards by .059, which brings its front to about .124, past the outer drop's
        // widest radius of .109.
        Drop(0xFFF0A0, height * .6f, height * .14f);
        mesh.At();
    }
}

/*
 * Stacks a cake from two tiers, with an iced cap over either, then sets cherries on the lower one
 * and lit candles on the upper.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Cake()
    {
        // Both caps are open below. They start at a radius of .5 and .34, inside the tiers of .55
        // and .37, so the open edge is hidden.
        ProfilePoint[] icing = [new(.5f, .2f), new(.58f, .24f), new(.58f, .38f), new(0, .38f)];
        ProfilePoint[] top = [new(.34f, .54f), new(.4f, .57f), new(.4f, .7f), new(0, .7f)];
        // A factor for the radius: twelve soft waves below .3, and 1 above, so only the hanging
        // rim is uneven.
        static float Drops(float angle, float height) =>
            height < .3f ? 1 + .015f * MathF.Sin(angle * 12) : 1;
        var cake = new MeshBuilder();
        cake.Paint(0xFFE3B8, .2f).Cylinder(.55f, .55f, 0, .34f, .04f, 36);
        cake.Paint(Pink, .5f).Lathe(Profile.Round(icing, .05f), 48, Drops);
        cake.Paint(White, .3f).Cylinder(.37f, .37f, .36f, .66f, .04f, 32);
        cake.Paint(Teal, .5f).Lathe(Profile.Round(top, .05f), 32);
        cake.Paint(Red, .8f);
        for (int cherry = 0; cherry < 8; cherry++)
        {
            var (sine, cosine) = MathF.SinCos(cherry * MathF.Tau / 8);
            cake.At(.47f * cosine, .42f, .47f * sine).Sphere(.06f, 12, 8);
        }
        int[] candles = [Yellow, Blue, Red];
        for (int i = 0; i < candles.Length; i++)
        {
            // The step is a third of a turn whatever the array's length, so a fourth candle would
            // stand in the first.
            var (sine, cosine) = MathF.SinCos(i * MathF.Tau / 3);
            cake.Paint(candles[i], .3f).At(.18f * cosine, .68f, .18f * sine);
            cake.Cylinder(.03f, .03f, 0, .24f, .01f, 8);
            cake.Paint(0xFFC04A, .2f, glow: 1).At(.18f * cosine, .98f, .18f * sine);
            cake.Lathe(Profile.Smooth([new(0, -.05f), new(.035f, 0), new(0, .1f)], 4), 8);
        }
        return cake.At();
    }
}

/*
 * Builds two stacked blocks of ice with snow, crystals around the foot and a forked crack on the
 * front. The upper block starts at .86, inside the lower one that ends at .91, so the turned
 * blocks leave no gap.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Ice()
    {
        const int Clear = 0x8FE2FF;
        var ice = new MeshBuilder();
        ice.Paint(Clear, .95f, glow: .1f)
            .At(Placing.At(0, .46f, 0, 0, .12f))
            .Box(.96f, .9f, .84f, .09f, 2);
        ice.Paint(0xC4F3FF, .95f, glow: .12f);
        ice.At(Placing.At(.08f, 1.08f, -.02f, 0, -.3f)).Box(.58f, .44f, .56f, .07f, 2);
        ice.Paint(White, .25f);
        ice.At(.08f, 1.29f, -.02f).Cylinder(.3f, .24f, 0, .09f, .045f, 18);
        ice.At(-.34f, .9f, .18f).Cylinder(.17f, .13f, 0, .08f, .04f, 14);
        ice.At(0, 0).Cylinder(.66f, .6f, 0, .07f, .035f, 26);
        (float X, float Z, float Lean, float Size)[] crystals =
        [
            (-.5f, .34f, .35f, .42f),
            (.52f, .3f, -.4f, .5f),
            (.36f, .46f, -.15f, .34f),
            (-.54f, -.2f, .45f, .38f),
        ];
        ice.At().Paint(0x5CC8FF, .95f, glow: .2f);
        // The lean has the opposite sign of x, which tips a crystal away from the block. Its first
        // measure is .24 of its size, so a size of .5 gives .12 and the proportions stay the same.
        foreach (var (x, z, lean, size) in crystals)
            ice.Placed(Placing.At(x, .02f, z, .1f, 0, lean), one => one.Crystal(size * .24f, size));
        // Cracks catch the light.
        ice.Paint(0xF2FDFF, .6f, glow: .35f);
        (Vector3 From, Vector3 To)[] cracks =
        [
            (new(-.2f, .78f, .47f), new(-.06f, .54f, .455f)),
            (new(-.06f, .54f, .455f), new(-.2f, .34f, .47f)),
            (new(-.06f, .54f, .455f), new(.16f, .44f, .43f)),
        ];
        foreach (var (from, to) in cracks)
            ice.Capsule(from, to, .014f, .014f, 6);
        return ice;
    }
}

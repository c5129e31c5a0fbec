/*
 * Builds a wrapped box with a lid, a crossed ribbon and a bow. The ribbon is .02 wider than the
 * lid and ends at .95, .01 above it, so it shows on the sides and on top.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Gift(int colour = Pink, int ribbon = Yellow)
    {
        var gift = new MeshBuilder();
        gift.Paint(colour, .4f).At(0, .42f).Box(.9f, .8f, .9f, .04f);
        gift.At(0, .84f).Box(.98f, .2f, .98f, .04f);
        gift.Paint(ribbon, .6f).At(0, .47f);
        gift.Box(.2f, .96f, 1.0f, .02f).Box(1.0f, .96f, .2f, .02f);
        foreach (int side in new[] { -1, 1 })
        {
            // The ring is flattened along its axis while it still lies flat, and then stood up;
            // scaling after the turn would squash its height instead.
            var upright =
                Matrix4x4.CreateScale(1, .7f, 1) * Matrix4x4.CreateRotationX(MathF.PI / 2);
            var lean = Matrix4x4.CreateRotationZ(side * .5f);
            gift.At(upright * lean * Matrix4x4.CreateTranslation(side * .17f, 1.08f, 0));
            gift.Torus(.14f, .05f, 20, 10);
        }
        return gift.At(0, 1.0f).Sphere(.08f, 12, 8).At();
    }
}

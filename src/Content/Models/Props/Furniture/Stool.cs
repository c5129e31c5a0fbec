/*
 * Sets a round seat on four splayed legs, which end inside the board below it and are joined by a
 * ring.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Stool(int colour = Teal)
    {
        var stool = new MeshBuilder();
        stool.Paint(colour).Cylinder(.46f, .46f, .72f, .9f, .07f, 32);
        stool.Paint(0xE9A766, .3f).Cylinder(.42f, .42f, .66f, .73f, .02f, 32);
        for (int leg = 0; leg < 4; leg++)
        {
            // Legs stand on the diagonals, a quarter turn apart. At the ring's height of .3 they
            // are about .38 from the middle, so a ring of .37 runs through them.
            var (sine, cosine) = MathF.SinCos(MathF.PI / 4 + leg * MathF.PI / 2);
            var foot = new Vector3(cosine * .44f, .05f, sine * .44f);
            var top = new Vector3(cosine * .28f, .7f, sine * .28f);
            stool.Capsule(foot, top, .045f, .06f);
        }
        return stool.At(0, .3f).Torus(.37f, .03f, ringSides: 8).At();
    }
}

/*
 * Stacks a foot, a pole, a glowing shade and a knob on one axis; the pole starts inside the foot
 * and ends within the shade, so neither end shows a gap.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Lamp()
    {
        ProfilePoint[] shade = [new(.34f, .98f), new(.42f, .98f), new(.25f, 1.5f), new(.2f, 1.5f)];
        var lamp = new MeshBuilder();
        lamp.Paint(0x4A3B7C, .5f).Cylinder(.28f, .26f, 0, .08f);
        lamp.Paint(Gold, .8f, 1).Cylinder(.035f, .035f, .06f, 1.1f, .01f, 10);
        lamp.Paint(0xFFD36B, .2f, glow: .55f).Lathe(Profile.Round(shade, .02f));
        lamp.Paint(Gold, .8f, 1).At(0, 1.52f).Sphere(.05f, 10, 8);
        return lamp.At();
    }
}

/*
 * Stacks three drawers on the front of a box that stands on four short legs, whose tops reach .04
 * into it.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Dresser()
    {
        int[] drawers = [Teal, Cream, Pink];
        var dresser = new MeshBuilder();
        dresser.Paint(0xF2B06A, .3f).At(0, .62f).Box(1.0f, 1.0f, .7f, .07f);
        for (int i = 0; i < drawers.Length; i++)
        {
            // Middles at .32, .62 and .92 leave .05 between drawers .25 high. Each knob starts
            // behind its drawer's front, so it does not float.
            float height = .32f + i * .3f;
            dresser.Paint(drawers[i]).At(0, height, .345f).Box(.84f, .25f, .06f, .025f, 2);
            dresser.Paint(Gold, .8f, 1).At(0, height, .4f).Sphere(.045f, 12, 8);
        }
        dresser.Paint(DarkWood, .25f);
        foreach (int x in new[] { -1, 1 })
        foreach (int z in new[] { -1, 1 })
            dresser.At(x * .38f, 0, z * .24f).Cylinder(.04f, .06f, 0, .16f, .015f, 10);
        return dresser.At();
    }
}

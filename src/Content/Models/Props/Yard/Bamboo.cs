/*
 * Builds a clump of three bamboo stalks with leaves near their tops. AddStalk derives a stalk's
 * height from its number of joints, but the leaves are placed by hand: five joints of .36 reach
 * 1.8, and the leaves there start at 1.78. Change both together.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Bamboo()
    {
        var bamboo = new MeshBuilder();
        AddStalk(bamboo, new(-.23f, 0, .08f), 4, .19f, -.05f);
        AddStalk(bamboo, new(.18f, 0, .17f), 3, .185f, .07f);
        AddStalk(bamboo, new(.05f, 0, -.24f), 5, .195f, .02f);
        AddLeaf(bamboo, Placing.At(.1f, 1.78f, -.2f, -.4f, 1f), .5f, .15f);
        AddLeaf(bamboo, Placing.At(.06f, 1.78f, -.2f, -.3f, -.9f), .48f, .15f, PaleLeaf);
        AddLeaf(bamboo, Placing.At(-.26f, 1.42f, .1f, -.3f, -1.3f), .42f, .14f);
        AddLeaf(bamboo, Placing.At(.26f, 1.06f, .16f, -.3f, 1.2f), .4f, .14f, PaleLeaf);
        return bamboo.At();
    }

    /// <summary>
    /// The stalk tips around its foot; a positive lean moves the top towards -X.
    /// </summary>
    static void AddStalk(MeshBuilder bamboo, Vector3 foot, int joints, float radius, float lean)
    {
        const float Joint = .36f;
        const int Light = 0x86D63F;
        const int Rim = 0x4FA12B;
        var stalk = new List<ProfilePoint> { new(0, 0), new(radius, 0, Light) };
        // A joint adds four points that go in, out, straight up and in again. The first joint
        // spans .3 to .42, and its last point brings back the light colour for the stretch above
        // it.
        for (int joint = 1; joint <= joints; joint++)
        {
            float height = joint * Joint;
            stalk.Add(new(radius * .92f, height - .06f, Rim));
            stalk.Add(new(radius * 1.13f, height - .02f, Rim));
            stalk.Add(new(radius * 1.13f, height + .02f, Rim));
            stalk.Add(new(radius * .92f, height + .06f, Light));
        }
        // This point has the height of the last joint's top, so the step inwards forms a flat cut
        // edge. The centre lies .03 lower and makes the end a shallow cup.
        stalk.Add(new(radius * .8f, joints * Joint + .06f, 0xE8F5B0));
        stalk.Add(new(0, joints * Joint + .03f));
        bamboo.Paint(Light, .6f).At(Placing.At(foot.X, foot.Y, foot.Z, turnZ: lean));
        bamboo.Lathe(Profile.Round([.. stalk], .02f, 1), 18);
    }
}

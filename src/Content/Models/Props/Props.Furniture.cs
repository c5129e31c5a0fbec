/*
 * Builds furniture, a barrel and a crate as meshes that stand on the origin. A public method
 * starts a new MeshBuilder, sets paint and placement, adds solids and returns the builder; both
 * settings hold until they are set again, so the order of calls matters. PropWorkshop measures one
 * build and cuts another, on several threads, so a method must give the same shape each time and
 * share no state.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Barrel()
    {
        const int Staves = 14;
        uint light = Tint.Of(0xD6813F);
        uint dark = Tint.Of(0xB9652E);
        ProfilePoint[] side = Profile.Smooth(
            [new(.40f, .02f), new(.5f, .35f), new(.53f, .62f), new(.5f, .9f), new(.40f, 1.24f)],
            4
        );
        var barrel = new MeshBuilder { Finish = Surface.Pack(.25f) };
        barrel.Recolour = (point, _, _) =>
        {
            // Atan2 gives -π to π, which becomes 0 to 1 round the barrel: +Z is at .5, so in stave
            // 7, a dark one. Staves must be even, or two of one colour meet where the count starts
            // again.
            float turn = (MathF.Atan2(point.X, point.Z) + MathF.PI) / MathF.Tau;
            return (int)MathF.Floor(turn * Staves) % 2 == 0 ? light : dark;
        };
        barrel.Lathe(
            [new(0, 0), new(.38f, 0), .. side, new(.36f, 1.24f), new(.36f, 1.18f), new(0, 1.18f)],
            42
        );
        // Left set, this would give the hoops stave colours too.
        barrel.Recolour = null;
        barrel.Paint(0x8FA3C8, .7f, .85f);
        AddHoop(barrel, .2f, .465f);
        AddHoop(barrel, .48f, .528f);
        AddHoop(barrel, .76f, .528f);
        AddHoop(barrel, 1.04f, .465f);
        return barrel.At();
    }

    /// <summary>
    /// The radius is roughly the wall's at that height: the band sinks .03 into the staves and
    /// stands out by .022. Its profile is open on the inner side, which the wood hides.
    /// </summary>
    static void AddHoop(MeshBuilder barrel, float height, float radius)
    {
        ProfilePoint[] hoop =
        [
            new(radius - .03f, -.05f),
            new(radius + .022f, -.05f),
            new(radius + .022f, .05f),
            new(radius - .03f, .05f),
        ];
        barrel.At(0, height).Lathe(Profile.Round(hoop, .012f), 36);
    }

    public static MeshBuilder Crate()
    {
        var crate = new MeshBuilder();
        crate.Paint(0xE9A55C, .15f).At(0, .5f).Box(.88f, .88f, .88f, .03f);
        crate.Paint(0xC47A3B, .2f);
        for (int axis = 0; axis < 3; axis++)
            foreach (int side in new[] { -1, 1 })
            foreach (int end in new[] { -1, 1 })
            {
                // Beams along one axis are shifted along the two others: for axis 0 they run along
                // X, at .5 ± .43 in height and ± .43 in depth. That makes four for each axis, 12
                // edges in all.
                var centre = new Vector3(0, .5f, 0);
                centre[(axis + 1) % 3] += side * .43f;
                centre[(axis + 2) % 3] += end * .43f;
                var size = new Vector3(.15f) { [axis] = 1 };
                crate.At(centre.X, centre.Y, centre.Z).Box(size.X, size.Y, size.Z, .03f);
            }
        for (int side = 0; side < 4; side++)
        {
            var slanted = Matrix4x4.CreateRotationZ(.785f);
            var turn = Matrix4x4.CreateRotationY(side * MathF.PI / 2);
            // The slat is slanted, moved out to the front and only then turned to its side. It
            // stays behind the beams, which reach .505.
            crate.At(slanted * Matrix4x4.CreateTranslation(0, .5f, .45f) * turn);
            crate.Box(.95f, .13f, .06f, .02f);
        }
        return crate.At();
    }

    public static MeshBuilder Stool(int colour = Teal)
    {
        var stool = new MeshBuilder();
        stool.Paint(colour).Cylinder(.46f, .46f, .72f, .9f, .07f, 32);
        stool.Paint(0xE9A766, .3f).Cylinder(.42f, .42f, .66f, .73f, .02f, 32);
        for (int leg = 0; leg < 4; leg++)
        {
            var (sine, cosine) = MathF.SinCos(MathF.PI / 4 + leg * MathF.PI / 2);
            var foot = new Vector3(cosine * .44f, .05f, sine * .44f);
            var top = new Vector3(cosine * .28f, .7f, sine * .28f);
            stool.Capsule(foot, top, .045f, .06f);
        }
        // At height .3 the slanting legs are about .378 from the middle, so a ring of .37 runs
        // through them.
        return stool.At(0, .3f).Torus(.37f, .03f, ringSides: 8).At();
    }

    public static MeshBuilder Chair(int colour = Purple)
    {
        var chair = new MeshBuilder();
        chair.Paint(colour).At(0, .55f).Box(.8f, .2f, .78f, .08f);
        chair.At(Placing.At(0, 1.02f, -.34f, -.1f)).Box(.8f, .85f, .16f, .08f);
        chair.Paint(0xFFE2A8, .3f).At(0, .66f, .02f).Box(.62f, .1f, .6f);
        // Leg ends are given in the chair's own space, so the cushion's placement has to go first.
        chair.Paint(0xD98B4A, .3f).At();
        foreach (int x in new[] { -1, 1 })
        foreach (int z in new[] { -1, 1 })
        {
            var foot = new Vector3(x * .34f, .04f, z * .33f);
            chair.Capsule(foot, new(x * .3f, .5f, z * .28f), .04f, .055f);
        }
        return chair;
    }

    public static MeshBuilder Dresser()
    {
        int[] drawers = [Teal, Cream, Pink];
        var dresser = new MeshBuilder();
        dresser.Paint(0xF2B06A, .3f).At(0, .62f).Box(1.0f, 1.0f, .7f, .07f);
        for (int i = 0; i < drawers.Length; i++)
        {
            // Centres lie at .32, .62 and .92, and fronts .25 high leave gaps of .05. A fourth
            // would need a taller body, as this one ends at 1.12.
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

    /// <summary>
    /// PropLibrary lists it without an Inside, so PropCutter gets null for it.
    /// </summary>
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

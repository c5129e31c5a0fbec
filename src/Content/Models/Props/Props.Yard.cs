/*
 * Builds what stands about a yard: bamboo, a drum, a practice dummy, a block of ice, a hydrant and
 * a milk churn. A public method fills a fresh MeshBuilder, partly through the helpers, and returns
 * it. Paint and placement stay in force until they are changed, so At() must clear the last
 * placement before a part is given in the prop's own coordinates. Placed adds its parts within the
 * current placement. Parts sink into one another to hide their seams, and decals take the same
 * profile that the lathe turned, so the two must change together.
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
        // The leaves are set by hand .02 below the top joints: 5 * .36 = 1.8 gives 1.78, 4 joints
        // give 1.42 and 3 give 1.06. Changing the joints of a stalk means moving its leaves too.
        AddLeaf(bamboo, Placing.At(.1f, 1.78f, -.2f, -.4f, 1f), .5f, .15f);
        AddLeaf(bamboo, Placing.At(.06f, 1.78f, -.2f, -.3f, -.9f), .48f, .15f, PaleLeaf);
        AddLeaf(bamboo, Placing.At(-.26f, 1.42f, .1f, -.3f, -1.3f), .42f, .14f);
        AddLeaf(bamboo, Placing.At(.26f, 1.06f, .16f, -.3f, 1.2f), .4f, .14f, PaleLeaf);
        return bamboo.At();
    }

    static void AddStalk(MeshBuilder bamboo, Vector3 foot, int joints, float radius, float lean)
    {
        const float Joint = .36f;
        const int Light = 0x86D63F;
        const int Rim = 0x4FA12B;
        var stalk = new List<ProfilePoint> { new(0, 0), new(radius, 0, Light) };
        // Adds a joint as four points from the bottom up: a pinch, the two edges of a swollen
        // ring, and a pinch again. The first joint lies at .36 and takes the heights .3, .34, .38
        // and .42. The order matters, as the lathe follows the points as one line.
        for (int joint = 1; joint <= joints; joint++)
        {
            float height = joint * Joint;
            stalk.Add(new(radius * .92f, height - .06f, Rim));
            stalk.Add(new(radius * 1.13f, height - .02f, Rim));
            stalk.Add(new(radius * 1.13f, height + .02f, Rim));
            stalk.Add(new(radius * .92f, height + .06f, Light));
        }
        // The rim steps inwards and the middle lies .03 lower, so the stalk ends in a shallow cup
        // as if cut off.
        stalk.Add(new(radius * .8f, joints * Joint + .06f, 0xE8F5B0));
        stalk.Add(new(0, joints * Joint + .03f));
        bamboo.Paint(Light, .6f).At(Placing.At(foot.X, foot.Y, foot.Z, turnZ: lean));
        bamboo.Lathe(Profile.Round([.. stalk], .02f, 1), 18);
    }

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
        // A turn of 0 points to +Z, the front. The radius of .515 keeps the cords just outside the
        // shell, which has .5.
        Vector3 OnShell(float turn, float height) =>
            new(.515f * MathF.Sin(turn), height, .515f * MathF.Cos(turn));
        // From a low point, two cords rise half a step to either side. With nine zigzags that is
        // 20 degrees, and the next low point is 40 degrees on, so neighbours meet at the top and
        // the ring closes. The cords are straight: halfway they come in to .515 * cos(10°) = .507.
        // Fewer zigzags would sink them into the shell.
        for (int i = 0; i < Zigzags; i++)
        {
            float turn = MathF.Tau * i / Zigzags;
            var low = OnShell(turn, .16f);
            drum.Capsule(low, OnShell(turn + MathF.PI / Zigzags, .64f), .024f, .024f, 7);
            drum.Capsule(low, OnShell(turn - MathF.PI / Zigzags, .64f), .024f, .024f, 7);
        }
        foreach (int side in new[] { -1, 1 })
        {
            // Tip and grip lie on opposite sides of X, so the sticks cross. A head reaches down to
            // .86 - .075 = .785, below the skin's top at .82, and so rests on the drum.
            var tip = new Vector3(side * -.2f, .86f, .12f);
            var grip = new Vector3(side * .42f, .95f, -.3f);
            drum.Paint(0xE9A766, .35f).Capsule(grip, tip, .03f, .035f, 9);
            drum.Paint(Blue, .6f).At(tip.X, tip.Y, tip.Z).Sphere(.075f, 14, 9);
            // The next stick is given in the drum's coordinates, so the placement of this head
            // must not carry over.
            drum.At();
        }
        return drum;
    }

    /// <summary>What swordsmen practise on.</summary>
    public static MeshBuilder Dummy()
    {
        const int Sack = 0xE8BE7A;
        const int Straw = 0xFFD64A;
        ProfilePoint[] chest = Profile.Smooth(
            [new(.2f, .5f), new(.36f, .64f), new(.4f, .9f), new(.34f, 1.14f), new(.16f, 1.24f)],
            4
        );
        ProfilePoint[] head = Profile.Smooth(
            [new(.13f, 1.2f), new(.25f, 1.34f), new(.27f, 1.5f), new(.16f, 1.68f), new(0, 1.73f)],
            4
        );
        var dummy = new MeshBuilder();
        dummy.Paint(0x8A5230, .2f).Cylinder(.4f, .34f, 0, .12f, .04f, 28);
        dummy.Paint(0xB87440, .2f).Cylinder(.09f, .08f, .08f, .6f, .01f, 14);
        // The bar is built upright, laid along X by the inner rotation and lifted to 1.06 by the
        // outer placement.
        dummy
            .At(0, 1.06f)
            .Placed(
                Matrix4x4.CreateRotationZ(MathF.PI / 2),
                bar => bar.Cylinder(.065f, .065f, -.66f, .66f, .02f, 14)
            );
        dummy.At().Paint(Sack, .12f);
        // The added points on the axis close the sack at both ends. The head already ends on the
        // axis, so it needs only a lower one.
        dummy.Lathe([new(0, .5f), .. chest, new(0, 1.24f)], 30);
        dummy.Lathe([new(0, 1.2f), .. head], 28);
        dummy.Paint(Straw, .25f);
        // Turning by -side * π/2 points the straw's +Y outwards. It starts at .6, inside the bar
        // that ends at .66, so the roots stay hidden.
        foreach (int side in new[] { -1, 1 })
            AddStraw(dummy, Placing.At(side * .6f, 1.06f, 0, turnZ: -side * MathF.PI / 2));
        AddStraw(dummy, Placing.At(0, .53f, 0, MathF.PI));
        dummy.Paint(0xC0392F, .3f).At(0, 1.22f).Torus(.17f, .045f, 26, 9);
        dummy.At();
        var target = new Decals(dummy, chest);
        int[] rings = [White, Red, White, Red];
        // The radii shrink as .26, .19, .12 and .05 while the height above the sack grows by .01,
        // so a smaller disc lies over the larger one instead of in the same surface. A fifth ring
        // would get a radius of -.02.
        for (int ring = 0; ring < rings.Length; ring++)
            target.Add(
                Outlines.Polygon(20, .26f - .07f * ring),
                0,
                .88f,
                rings[ring],
                .012f + .01f * ring
            );
        PaintStitches(new Decals(dummy, head));
        return dummy;
    }

    /// <summary>A bundle of straw that sticks out along +Y.</summary>
    static void AddStraw(MeshBuilder mesh, Matrix4x4 place)
    {
        // Placed works within the current placement, so whatever the caller left is cleared first.
        mesh.At();
        mesh.Placed(
            place,
            bundle =>
            {
                // Steps of 2.4 radians, close to the golden angle, with a distance that grows with
                // the square root spread the blades evenly. Blade 0 stands in the middle; blade 8
                // starts .099 out and ends .208 out, so the bundle fans open.
                for (int blade = 0; blade < 9; blade++)
                {
                    float turn = blade * 2.4f;
                    float away = .035f * MathF.Sqrt(blade);
                    var root = new Vector3(MathF.Sin(turn), 0, MathF.Cos(turn)) * away;
                    bundle.Capsule(root, root * 2.1f + new Vector3(0, .2f, 0), .026f, .012f, 6);
                }
            }
        );
    }

    static void PaintStitches(Decals face)
    {
        Vector2[] stitch =
        [
            new(-.055f, -.014f),
            new(.055f, -.014f),
            new(.055f, .014f),
            new(-.055f, .014f),
        ];
        Vector2[] Turned(float angle) =>
            [.. stitch.Select(point => Vector2.Transform(point, Matrix3x2.CreateRotation(angle)))];
        foreach (int side in new[] { -1, 1 })
        {
            face.Add(Turned(.785f), side * .11f, 1.5f, Dark, .012f);
            // Crosses the stitch before it, so it lies .002 higher to keep the two surfaces apart.
            face.Add(Turned(-.785f), side * .11f, 1.5f, Dark, .014f);
            face.Add(Turned(side * .35f), side * .05f, 1.35f, Dark, .012f);
        }
    }

    public static MeshBuilder Ice()
    {
        const int Clear = 0x8FE2FF;
        var ice = new MeshBuilder();
        ice.Paint(Clear, .95f, glow: .1f)
            .At(Placing.At(0, .46f, 0, 0, .12f))
            .Box(.96f, .9f, .84f, .09f, 2);
        ice.Paint(0xC4F3FF, .95f, glow: .12f);
        // Reaches down to .86 while the lower block ends at .91, so the two sink into each other.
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
        // The lean has the opposite sign of X, which tips the crystals away from the block. Size
        // sets both measures: .5 gives a width of .12 and a height of .5.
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
        // The three cracks meet in one point. Their Z falls from .47 to .43 as X grows, because
        // the lower block is turned by .12; if that turn changes, these points must follow.
        foreach (var (from, to) in cracks)
            ice.Capsule(from, to, .014f, .014f, 6);
        return ice;
    }

    public static MeshBuilder Hydrant()
    {
        const int Coat = 0xF0304A;
        ProfilePoint[] body =
        [
            new(0, .1f),
            new(.27f, .1f),
            new(.27f, .74f),
            new(.36f, .76f),
            new(.36f, .86f),
            new(.28f, .88f),
        ];
        ProfilePoint[] dome = Profile.Smooth(
            [new(.29f, .86f), new(.27f, 1f), new(.17f, 1.12f), new(0, 1.16f)],
            4
        );
        var hydrant = new MeshBuilder();
        hydrant.Paint(0x8E1B36, .5f).Cylinder(.42f, .38f, 0, .14f, .04f, 32);
        // One profile runs from the axis below to the axis on top. Only the body is rounded here,
        // as the dome is already smooth.
        hydrant.Paint(Coat, .7f).Lathe([.. Profile.Round(body, .03f), .. dome], 32);
        hydrant.Paint(Yellow, .65f).At(0, 1.14f).Cylinder(.1f, .075f, 0, .12f, .025f, 6);
        hydrant.At();
        AddNozzle(hydrant, Matrix4x4.CreateRotationX(MathF.PI / 2), .17f, Coat);
        foreach (int side in new[] { -1, 1 })
            AddNozzle(hydrant, Matrix4x4.CreateRotationZ(-side * MathF.PI / 2), .125f, Coat);
        hydrant.Paint(Steel, .8f, .85f);
        for (int bolt = 0; bolt < 8; bolt++)
        {
            // The half step keeps the bolts off the axes, so none stands straight below a nozzle.
            var (sine, cosine) = MathF.SinCos((bolt + .5f) * MathF.Tau / 8);
            hydrant.At(.35f * sine, .13f, .35f * cosine).Cylinder(.04f, .04f, 0, .05f, .01f, 6);
        }
        return hydrant.At();
    }

    /// <summary>
    /// Builds a nozzle along +Y, turns it by `direction` and only then lifts it to .54. The pipe
    /// begins at .2, inside the body's radius of .27, and the cap and its nut overlap the part
    /// before them by .04 and .01. Cap and nut scale with `radius`, but the lengths stay fixed.
    /// </summary>
    static void AddNozzle(MeshBuilder hydrant, Matrix4x4 direction, float radius, int coat)
    {
        hydrant.Placed(
            direction * Matrix4x4.CreateTranslation(0, .54f, 0),
            nozzle =>
            {
                nozzle.Paint(coat, .7f).Cylinder(radius, radius, .2f, .38f, .02f, 22);
                nozzle
                    .Paint(Yellow, .65f)
                    .Cylinder(radius * 1.25f, radius * 1.2f, .34f, .45f, .025f, 22);
                nozzle.Cylinder(radius * .5f, radius * .45f, .44f, .51f, .015f, 6);
            }
        );
    }

    /// <summary>The tall can in which milk travels.</summary>
    public static MeshBuilder Churn()
    {
        const int Tin = 0xA9BCE0;
        const int Brass = 0xF2B33C;
        ProfilePoint[] body = Profile.Smooth(
            [
                new(.38f, .08f),
                new(.41f, .4f),
                new(.41f, .74f),
                new(.32f, .94f),
                new(.22f, 1.04f),
                new(.22f, 1.16f),
            ],
            4
        );
        ProfilePoint[] lid =
        [
            new(0, 1.14f),
            new(.3f, 1.14f),
            new(.3f, 1.2f),
            new(.2f, 1.26f),
            new(.08f, 1.28f),
            new(0, 1.28f),
        ];
        var churn = new MeshBuilder();
        churn.Paint(0x5C6FA8, .7f, .6f).Cylinder(.43f, .43f, 0, .12f, .03f, 34);
        // The points on the axis close the can. They are not part of `body`, since the decals
        // below need just the outer wall.
        churn.Paint(Tin, .8f, .6f).Lathe([new(0, .06f), .. body, new(0, 1.16f)], 36);
        churn.Paint(Brass, .8f, .8f);
        foreach (float height in new[] { .3f, .72f })
            churn.At(0, height).Torus(.415f, .03f, 40, 8);
        churn.At().Paint(0x6E82BC, .8f, .6f).Lathe(Profile.Round(lid, .025f), 30);
        churn.Paint(Brass, .8f, .8f).At(0, 1.32f).Sphere(.07f, 14, 9);
        churn.At();
        // The handles stand out along X, which leaves the front free for the mark.
        foreach (int side in new[] { -1, 1 })
        {
            Vector3[] handle =
            [
                new(side * .24f, 1.06f, 0),
                new(side * .46f, 1.08f, 0),
                new(side * .52f, .9f, 0),
                new(side * .39f, .76f, 0),
            ];
            churn.Tube(Paths.Smooth(handle), _ => .035f, 9);
        }
        Vector2[] drop =
        [
            new(-.1f, -.06f),
            new(0, -.14f),
            new(.1f, -.06f),
            new(.06f, .04f),
            new(0, .17f),
            new(-.06f, .04f),
        ];
        var marks = new Decals(churn, body);
        // The disc spans .35 to .69 and just fits between the hoops, whose inner edges lie at .33
        // and .69. The drop lies twice as high above the tin, so the disc can't cover it.
        marks.Add(Outlines.Polygon(24, .17f), 0, .52f, Blue, .012f);
        marks.Add(Outlines.Round(drop, .03f, 2), 0, .51f, White, .024f);
        return churn;
    }
}

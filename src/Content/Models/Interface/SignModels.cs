/*
 * Builds small interface signs, each method returning a fresh MeshBuilder that the caller may
 * pose. A builder remembers its paint and its placing: both hold for the shapes that follow until
 * they are set again, so the order of calls matters. Matrices multiply from left to right, the
 * leftmost acting first. Most methods end with At() to leave the placing at the origin for whoever
 * adds to the mesh. The private helpers supply only paths and outlines, and ThingModels borrows
 * the internal colours and Shift.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// Small models made for the interface. Like the props they stand on the ground or float around the
/// origin.
/// </summary>
public static class SignModels
{
    internal const int GoldFace = 0xFFC021;
    const int GoldLight = 0xFFE070;
    const int DarkSteel = 0x8A97C8;
    internal const int Red = 0xFF3F56;
    internal const int Violet = 0x7A4DFF;
    internal const int Night = 0x352A86;

    internal static Matrix4x4 Shift(float x, float y, float z = 0) =>
        Matrix4x4.CreateTranslation(x, y, z);

    public static MeshBuilder Star()
    {
        var shape = new MeshBuilder();
        shape.Paint(GoldFace, .75f, .25f);
        shape.Extrude(Outlines.Round(Outlines.Star(5, .76f, .42f), .19f, 6), .34f, .1f, 4);
        shape.Paint(GoldLight, .8f, .15f);
        // Smaller but thicker than the star beneath, .42 against .34, so its faces stand clear of
        // the larger one instead of lying within it.
        shape.Extrude(Outlines.Round(Outlines.Star(5, .47f, .265f), .09f, 4), .42f, .05f, 3);
        return shape;
    }

    /// <summary>Two drops that share their tip, melted together.</summary>
    public static MeshBuilder Heart()
    {
        var shape = new MeshBuilder { Finish = Surface.Pack(.85f) };
        var tip = new Vector3(0, -.44f, 0);
        float Distance(Vector3 point)
        {
            // Stretching z flattens the heart: a radius of .38 ends at .38 / 1.25 = .304 in depth.
            // The factor of .8 below is 1 / 1.25 and keeps the field from overstating distances.
            // The point is a copy, so the caller's value is untouched.
            point.Z *= 1.25f;
            float left = Field.Limb(point, new Vector3(-.33f, .2f, 0), tip, .38f, .2f);
            float right = Field.Limb(point, new Vector3(.33f, .2f, 0), tip, .38f, .2f);
            return Field.Join(left, right, .14f) * .8f;
        }
        return shape.Field(
            Distance,
            _ => Tint.Of(Red),
            new Vector3(-.8f, -.8f, -.45f),
            new Vector3(.8f, .7f, .45f),
            48
        );
    }

    public static MeshBuilder Magnet()
    {
        var shape = new MeshBuilder();
        // The half ring is made lying flat; this turn stands it up with its opening below.
        shape.Paint(Red, .7f).At(Matrix4x4.CreateRotationX(-MathF.PI / 2));
        shape.Torus(.42f, .19f, 26, 16, MathF.PI);
        foreach (int side in new[] { -1, 1 })
        {
            // The red legs end at .02, just above the ends of the arch at 0, so no gap shows. The
            // pale tips run on from -.25 to -.55.
            shape.At(side * .42f, -.2f);
            shape.Paint(Red, .7f).Cylinder(.19f, .19f, -.05f, .22f, .01f, 16);
            shape.Paint(0xF2F5FF, .8f, .3f).Cylinder(.195f, .195f, -.35f, -.05f, sides: 16);
        }
        return shape.At();
    }

    public static MeshBuilder Lock()
    {
        var shape = new MeshBuilder();
        shape.Paint(DarkSteel, .85f, .8f);
        // Drawn before the body, which reaches up to .16; the ends of the shackle at .06 are sunk
        // in it.
        shape.Tube(Arch(.27f, .34f, .16f), _ => .085f, 14);
        shape.At(0, -.22f).Paint(GoldFace, .8f, .45f).Box(.98f, .76f, .4f, .15f, 5);
        // z .2 is the front face of the body, whose depth is .4. The slot below keeps this dark
        // paint, so disc and slot read as one keyhole.
        shape.At(0, -.16f, .2f).Paint(Night, .3f).Extrude(Outlines.Polygon(20, .1f), .05f, .01f);
        shape.At(0, -.3f, .2f).Box(.085f, .24f, .05f, .02f);
        return shape.At();
    }

    static Vector3[] Arch(float radius, float middle, float foot)
    {
        // A straight leg, fifteen points over half a circle and a second leg. With .27, .34 and
        // .16 the path starts at (.27, .06), peaks at .61 and ends at (-.27, .06). The extra .1
        // buries the feet.
        var points = new List<Vector3> { new(radius, foot - .1f, 0) };
        for (int i = 0; i <= 14; i++)
        {
            float angle = MathF.PI * i / 14;
            points.Add(
                new Vector3(radius * MathF.Cos(angle), middle + radius * MathF.Sin(angle), 0)
            );
        }
        points.Add(new Vector3(-radius, foot - .1f, 0));
        return points.ToArray();
    }

    public static MeshBuilder Speaker()
    {
        var shape = new MeshBuilder();
        shape.Paint(0x3FA8FF, .6f).At(-.42f).Box(.42f, .5f, .44f, .1f, 4);
        // The quarter turn lays the lathe's axis to the right, so the cone opens from x -.3 to its
        // rim at .2, where the sound waves have their centre.
        shape.Paint(0xFFFFFF, .6f).At(Matrix4x4.CreateRotationZ(-MathF.PI / 2) * Shift(-.3f, 0));
        shape.Lathe(
            Profile.Round(
                [new(0, 0), new(.2f, 0), new(.56f, .44f), new(.5f, .5f), new(0, .36f)],
                .05f,
                3
            ),
            30
        );
        shape.Paint(GoldFace, .6f);
        foreach (float radius in new[] { .34f, .6f })
            shape.At(Shift(.2f, 0)).Tube(Wave(radius), _ => .065f);
        return shape.At();
    }

    /// <summary>
    /// Thirteen points divided by 12 hit both ends exactly: -.75 radians for the first, 0 for the
    /// seventh and .75 for the last.
    /// </summary>
    static Vector3[] Wave(float radius) =>
        Enumerable
            .Range(0, 13)
            .Select(i => (i / 12f - .5f) * 1.5f)
            .Select(angle => new Vector3(radius * MathF.Cos(angle), radius * MathF.Sin(angle), 0))
            .ToArray();

    public static MeshBuilder Note()
    {
        var shape = new MeshBuilder();
        shape.Paint(0xF0459E, .7f);
        foreach (float x in new[] { -.42f, .34f })
        {
            // The right head and its stem sit .12 higher, which gives the beam its slope.
            float height = x < 0 ? 0 : .12f;
            // Squashed first, then tilted, then moved; another order would skew the oval or swing
            // it away from its stem.
            shape.At(
                Matrix4x4.CreateScale(1.25f, .92f, .8f)
                    * Matrix4x4.CreateRotationZ(.35f)
                    * Shift(x, -.5f + height)
            );
            shape.Sphere(.21f, 22);
            shape
                .At()
                .Capsule(
                    new Vector3(x + .2f, -.42f + height, 0),
                    new Vector3(x + .2f, .46f + height, 0),
                    .062f,
                    .062f,
                    12
                );
        }
        // Fits the stem tops at (-.22, .46) and (.54, .58): their midpoint is (.16, .52) and the
        // slope .12 / .76 is an angle of .157. Change the heads and this must follow.
        shape.At(Matrix4x4.CreateRotationZ(.157f) * Shift(.16f, .52f)).Box(.9f, .26f, .2f, .08f, 3);
        return shape.At();
    }

    public static MeshBuilder Phone()
    {
        var shape = new MeshBuilder();
        var lean = Matrix4x4.CreateRotationZ(-.2f);
        shape.At(lean).Paint(Violet, .6f).Box(.74f, 1.24f, .2f, .1f, 4);
        shape.At(lean * Shift(0, 0, .08f)).Paint(0xBFF3FF, .8f).Box(.58f, .94f, .07f, .03f, 2);
        shape.Paint(GoldFace, .6f);
        foreach (int side in new[] { -1, 1 })
        foreach (float distance in new[] { .56f, .76f })
        {
            // The near lines are .66 long, the far ones .4. Comparing with .6 avoids an exact test
            // of floats.
            float half = distance > .6f ? .2f : .33f;
            // The ends are turned here and the placing reset, so the lines lean with the phone
            // without being turned twice.
            var from = Vector3.Transform(new Vector3(side * distance, -half, 0), lean);
            var to = Vector3.Transform(new Vector3(side * distance, half, 0), lean);
            shape.At().Capsule(from, to, .052f, .052f);
        }
        return shape;
    }

    public static MeshBuilder Flame()
    {
        var shape = new MeshBuilder();
        // Three flames, smaller and thicker from red to yellow: .4, .48 and .56. The inner ones
        // thus show through on both faces, and their downward shifts keep them low in the fire.
        shape.Paint(0xFF4A1F, .5f, glow: .35f).Extrude(FlameOutline(1), .4f, .15f, 4);
        shape.Paint(0xFF9A1F, .5f, glow: .5f).At(0, -.1f).Extrude(FlameOutline(.7f), .48f, .1f, 3);
        shape
            .Paint(0xFFE95A, .5f, glow: .8f)
            .At(0, -.21f)
            .Extrude(FlameOutline(.4f), .56f, .07f, 3);
        return shape.At();
    }

    static List<Vector2> FlameOutline(float size)
    {
        List<Vector2> corners =
        [
            new(.1f, .9f),
            new(-.2f, .34f),
            new(-.44f, .5f),
            new(-.6f, -.1f),
            new(-.46f, -.56f),
            new(0, -.76f),
            new(.46f, -.56f),
            new(.6f, -.1f),
            new(.46f, .4f),
            new(.28f, .3f),
        ];
        // The rounding shrinks with the corners, so a small flame keeps the form of the large one;
        // at .4 it is .08.
        return Outlines.Round(corners.Select(corner => corner * size).ToList(), .2f * size, 5);
    }
}

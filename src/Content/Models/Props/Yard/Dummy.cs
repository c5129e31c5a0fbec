/*
 * Builds a sack figure on a post, with a crossbar for arms, straw at its openings, a target on the
 * chest and a stitched face. Chest and head are separate smoothed profiles, and each gets its own
 * Decals, since marks follow the profile they are given. AddStraw places one bundle and is used
 * three times; PaintStitches draws eyes and mouth.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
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
        // Placed works within the current placement, so the upright cylinder is turned to lie
        // along X around a point 1.06 high.
        dummy
            .At(0, 1.06f)
            .Placed(
                Matrix4x4.CreateRotationZ(MathF.PI / 2),
                bar => bar.Cylinder(.065f, .065f, -.66f, .66f, .02f, 14)
            );
        dummy.At().Paint(Sack, .12f);
        // The added points on the axis close the sack at both ends. The head starts at 1.2, below
        // the chest's end at 1.24, and the red ring hides the seam.
        dummy.Lathe([new(0, .5f), .. chest, new(0, 1.24f)], 30);
        dummy.Lathe([new(0, 1.2f), .. head], 28);
        dummy.Paint(Straw, .25f);
        // The quarter turn about Z points a bundle's +Y outwards on either side; the third bundle
        // below uses a half turn about X and hangs down.
        foreach (int side in new[] { -1, 1 })
            AddStraw(dummy, Placing.At(side * .6f, 1.06f, 0, turnZ: -side * MathF.PI / 2));
        AddStraw(dummy, Placing.At(0, .53f, 0, MathF.PI));
        dummy.Paint(0xC0392F, .3f).At(0, 1.22f).Torus(.17f, .045f, 26, 9);
        dummy.At();
        var target = new Decals(dummy, chest);
        int[] rings = [White, Red, White, Red];
        // The radii are .26, .19, .12 and .05, and the lifts rise from .012 to .042, so a smaller
        // ring lies on top of the larger one.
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
        // The place is meant from the origin, and Placed would add it to whatever placement was
        // left set.
        mesh.At();
        mesh.Placed(
            place,
            bundle =>
            {
                for (int blade = 0; blade < 9; blade++)
                {
                    // Steps of 2.4 radians, near the golden angle, with a distance that grows by
                    // the square root spread the roots evenly: blade 0 is in the middle, blade 8
                    // about .1 out. Tips lie 2.1 times as far out, so the bundle flares.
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
        // A new array comes back from every call, so the stitch itself stays unturned for the next
        // one.
        Vector2[] Turned(float angle) =>
            [.. stitch.Select(point => Vector2.Transform(point, Matrix3x2.CreateRotation(angle)))];
        foreach (int side in new[] { -1, 1 })
        {
            // The two strokes of an eye cross, so the second is lifted .002 more to keep them from
            // sharing a surface.
            face.Add(Turned(.785f), side * .11f, 1.5f, Dark, .012f);
            face.Add(Turned(-.785f), side * .11f, 1.5f, Dark, .014f);
            // Turning by the sign of the side raises the outer ends, which makes a smile.
            face.Add(Turned(side * .35f), side * .05f, 1.35f, Dark, .012f);
        }
    }
}

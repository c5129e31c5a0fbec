/*
 * Builds a toy robot that faces +Z from rounded boxes, spheres and capsules. The builder keeps its
 * paint and placement from one call to the next, so the order of calls matters: Paint and At set
 * up what the shapes after them use.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Robot()
    {
        const int Joint = 0x8FA3C8;
        var robot = new MeshBuilder();
        robot.Paint(0xBFD2F2, .75f, .5f).At(0, .55f).Box(.7f, .6f, .5f, .1f);
        robot.Paint(Teal, .6f).At(0, 1.12f).Box(.62f, .46f, .5f, .14f);
        robot.Paint(0x2B2450, .8f).At(0, 1.12f, .23f).Box(.46f, .26f, .08f, .04f, 2);
        robot.Paint(0x8CFFF2, .3f, glow: 1);
        foreach (int side in new[] { -1, 1 })
            robot.At(side * .11f, 1.13f, .27f).Sphere(.055f, 12, 8);
        robot.Paint(Joint, .8f, .9f).At(0, 1.34f).Cylinder(.02f, .02f, 0, .14f, .005f, 8);
        robot.Paint(Red, .4f, glow: .8f).At(0, 1.52f).Sphere(.06f, 12, 8);
        robot.Paint(Yellow, .5f).At(0, .58f, .26f);
        robot.Extrude(Outlines.Star(5, .14f, .065f), .05f, .015f);
        // The limbs are given in the robot's own coordinates, so the star's placement has to be
        // cleared first.
        robot.Paint(Joint, .8f, .9f).At();
        foreach (int side in new[] { -1, 1 })
        {
            var hand = new Vector3(side * .52f, .42f, .08f);
            // The shoulder lies .03 outside the body's side at .35, and the arm's radius of .07
            // bridges that. The legs end at .3, which is .05 inside the body.
            robot.Capsule(new(side * .38f, .72f, 0), hand, .07f, .08f);
            robot.Capsule(new(side * .18f, .08f, 0), new(side * .18f, .3f, 0), .1f, .08f);
        }
        return robot;
    }
}

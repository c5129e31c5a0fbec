/*
 * Builds vessels and packages for the kitchen, each as a new MeshBuilder standing on the origin.
 * Bodies are turned from profiles that run from the foot upwards, save for the carton, which is
 * made of boxes and a loft. Later parts overlap earlier ones or stand out a little from them, so
 * that joints stay closed and surfaces don't share a plane. Those small distances depend on each
 * other: whoever changes a body's radius must also look at its label, print and decals.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    /// <summary>
    /// As this has a parameter, it can't serve as a shape directly, default or not; PropLibrary
    /// wraps the call in a lambda. The same goes for Can.
    /// </summary>
    public static MeshBuilder Bottle(int glass = 0x27B56B)
    {
        ProfilePoint[] body = Profile.Smooth([
            new(.34f, .04f),
            new(.4f, .12f),
            new(.41f, .8f),
            new(.38f, 1.0f),
            new(.2f, 1.25f),
            new(.14f, 1.45f),
            new(.135f, 1.66f),
        ]);
        // Starts and ends at .3, inside the glass, so the label's edges close against the bottle.
        // The colours change at .40 and .66, and the star below sits halfway, at .53.
        ProfilePoint[] label =
        [
            new(.3f, .3f),
            new(.43f, .32f, Cream),
            new(.43f, .40f, Red),
            new(.43f, .66f, Cream),
            new(.43f, .75f),
            new(.3f, .77f),
        ];
        // Covers the neck, which is left open at 1.66: the cap begins below that, at 1.58, and
        // closes at the axis.
        ProfilePoint[] cap = [new(.1f, 1.58f), new(.18f, 1.58f), new(.18f, 1.78f), new(0, 1.78f)];
        var bottle = new MeshBuilder();
        bottle.Paint(glass, .85f).Lathe([new(0, 0), new(.3f, 0), .. body]);
        bottle.Paint(Cream, .25f).Lathe(Profile.Round(label, .02f));
        new Decals(bottle, .435f).Add(Outlines.Star(5, .12f, .055f), 0, .53f, Yellow, .01f);
        bottle.Paint(Red, .5f).Lathe(Profile.Round(cap, .04f));
        return bottle;
    }

    public static MeshBuilder Ketchup()
    {
        ProfilePoint[] body =
        [
            new(0, 0),
            new(.38f, 0),
            new(.42f, .5f),
            new(.36f, 1.0f),
            new(.2f, 1.12f),
            new(0, 1.12f),
        ];
        ProfilePoint[] cap =
        [
            new(0, 1.08f),
            new(.22f, 1.08f),
            new(.2f, 1.25f),
            new(.07f, 1.32f),
            new(.05f, 1.58f),
            new(0, 1.6f),
        ];
        var ketchup = new MeshBuilder();
        ketchup.Paint(Red, .7f).Lathe(Profile.Round(body, .12f, 5));
        ketchup.Paint(White, .5f).Lathe(Profile.Round(cap, .04f));
        Vector2[] square = [new(-.2f, -.2f), new(.2f, -.2f), new(.2f, .2f), new(-.2f, .2f)];
        // The body is .42 wide at .5 and narrower above and below, so marks on a radius of .42
        // don't sink in anywhere.
        var label = new Decals(ketchup, .42f);
        label.Add(Outlines.Round(square, .12f, 5), 0, .5f, White, .012f);
        // Marks that lie on each other need growing heights, .012, .022 and .03; equal ones would
        // fight for the same surface.
        label.Add(Outlines.Polygon(16, .12f), 0, .5f, Red, .022f);
        label.Add(Outlines.Star(5, .07f, .03f), 0, .6f, Leaf, .03f);
        return ketchup;
    }

    public static MeshBuilder Carton()
    {
        // Corners of one level of the gable. Loft joins them by position, so the levels must list
        // them in the same order.
        static Vector3[] Ring(float height, float depth) =>
            [
                new(.35f, height, depth),
                new(.35f, height, -depth),
                new(-.35f, height, -depth),
                new(-.35f, height, depth),
            ];
        var carton = new MeshBuilder();
        carton.Paint(White).At(0, .55f).Box(.72f, 1.1f, .72f);
        carton.Paint(Blue).At(0, .3f).Box(.735f, .42f, .735f);
        // Narrows from .7 to .1 in depth while the width stays. It ends at 1.1 + .32 = 1.42, a
        // little inside the ridge, which starts at 1.4.
        carton.At(0, 1.1f).Loft([Ring(0, .35f), Ring(.32f, .05f)]);
        carton.Paint(White, .3f).At(0, 1.5f).Box(.7f, .2f, .08f, .03f);
        carton.Paint(Dark, .3f);
        (float X, float Y, float Radius)[] spots =
        [
            (-.12f, .72f, .1f),
            (.14f, .84f, .07f),
            (.06f, .62f, .05f),
        ];
        // Spots sit on the white front at .36 and above the blue band, which ends at .51.
        foreach (var (x, y, radius) in spots)
            carton.At(x, y, .365f).Extrude(Outlines.Polygon(14, radius), .02f, .005f);
        return carton.At();
    }

    public static MeshBuilder Can(int colour = Purple)
    {
        ProfilePoint[] tin =
        [
            new(0, .0f),
            new(.28f, 0),
            new(.36f, .08f),
            new(.36f, .98f),
            new(.28f, 1.08f),
            new(.28f, 1.1f),
            new(.25f, 1.06f),
            new(0, 1.06f),
        ];
        // Lies .005 to .007 outside the tin's wall of .36 and within its straight part, from .08
        // to .98. Both have 30 sides, so their flat faces run parallel.
        ProfilePoint[] print =
        [
            new(.365f, .1f, colour),
            new(.367f, .3f, Yellow),
            new(.367f, .37f, colour),
            new(.367f, .75f, Pink),
            new(.367f, .8f, colour),
            new(.365f, .96f),
        ];
        var can = new MeshBuilder();
        can.Paint(Steel, .8f, .9f).Lathe(Profile.Round(tin, .02f), 30);
        can.Paint(colour, .8f, .25f).Lathe(print, 30);
        new Decals(can, .367f).Add(Outlines.Star(6, .16f, .08f), 0, .56f, Yellow, .01f);
        // The ring pull lies between the lid at 1.06 and the rim at 1.1, so it doesn't stick out
        // of the can.
        can.Paint(Steel, .8f, .9f).At(0, 1.08f, .06f).Box(.1f, .02f, .2f, .008f);
        return can.At();
    }

    public static MeshBuilder Vase()
    {
        const int DarkBlue = 0x2A5BD7;
        ProfilePoint[] body = Profile.Smooth(
            [
                new(.2f, 0),
                new(.36f, .2f),
                new(.46f, .52f),
                new(.34f, .85f),
                new(.17f, 1.05f),
                new(.19f, 1.2f),
                new(.28f, 1.3f),
            ],
            6
        );
        // Bands by height, set on the smoothed points before Lathe copies them. The stars fit the
        // blue one: .52 ± .09 lies between .38 and .66.
        Paint(
            body,
            height =>
                height switch
                {
                    < .12f => DarkBlue,
                    < .3f => White,
                    < .38f => Teal,
                    < .66f => 0x2F6BF0,
                    < .74f => Teal,
                    < .95f => White,
                    _ => DarkBlue,
                }
        );
        var vase = new MeshBuilder().Paint(White, .85f);
        // Goes over the lip and ends inside the neck at 1.1, so the vase looks open from above.
        // These inner points are added after the bands and get no colour from them.
        vase.Lathe([new(0, 0), .. body, new(.24f, 1.3f), new(.14f, 1.1f)], 30);
        var stars = new Decals(vase, body);
        for (int i = 0; i < 7; i++)
            stars.Add(Outlines.Star(4, .09f, .04f), 0, .52f, Yellow, .012f, i * MathF.Tau / 7);
        return vase;
    }

    public static MeshBuilder Teapot()
    {
        const int Glaze = 0xFF6F7D;
        ProfilePoint[] side =
        [
            new(.26f, .0f),
            new(.46f, .22f),
            new(.48f, .42f),
            new(.34f, .68f),
            new(.2f, .74f),
        ];
        ProfilePoint[] lid = [new(.28f, .7f), new(.24f, .78f), new(.06f, .86f), new(0, .86f)];
        Vector3[] spout =
        [
            new(.4f, .3f, 0),
            new(.56f, .38f, 0),
            new(.64f, .56f, 0),
            new(.76f, .7f, 0),
        ];
        Vector3[] handle =
        [
            new(-.36f, .6f, 0),
            new(-.6f, .62f, 0),
            new(-.68f, .42f, 0),
            new(-.56f, .24f, 0),
            new(-.42f, .22f, 0),
        ];
        var teapot = new MeshBuilder();
        // The foot's middle is added here alone. Decals below gets the side without it, since two
        // radii at height 0 would leave open which one counts.
        teapot.Paint(Glaze, .85f).Lathe(Profile.Smooth([new(0, 0), .. side]), 32);
        teapot.Paint(Cream, .7f).Lathe(Profile.Round(lid, .03f), 26);
        teapot.Paint(Gold, .8f, 1).At(0, .9f).Sphere(.07f, 12, 8);
        // At() takes back the knob's placement, as the spout's points are the teapot's own. The
        // tube is .1 thick at its root, which lies inside the belly, and thins as `along` grows.
        teapot.Paint(Glaze, .85f).At().Tube(Paths.Smooth(spout), along => .1f - .05f * along);
        teapot.Tube(Paths.Smooth(handle), _ => .045f, 10);
        // Smoothed like the body, so that the dots at .42 follow the curve and not the straight
        // lines between its points.
        var dots = new Decals(teapot, Profile.Smooth(side));
        for (int i = 0; i < 12; i++)
            dots.Add(Outlines.Polygon(10, .045f), 0, .42f, White, .012f, i * MathF.Tau / 12);
        return teapot;
    }
}

/*
 * Builds small household props, from the candle to the jug, each in a MeshBuilder of its own that
 * the method returns. Round bodies are turned from profiles of radius and height, flat ones
 * extruded from outlines, and Decals lays marks on a wall whose radius it is told. Paint and
 * placement hold until they are set again, so a step that gives its points in the prop's own space
 * needs At() before it. Flame, soap bar and blossom have helpers, which clear the placement
 * themselves where they need to.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Candle()
    {
        ProfilePoint[] dish =
        [
            new(0, 0),
            new(.34f, 0),
            new(.47f, .12f),
            new(.42f, .13f),
            new(.3f, .06f),
            new(0, .06f),
        ];
        ProfilePoint[] wax =
        [
            new(0, .05f),
            new(.29f, .05f),
            new(.27f, .94f),
            new(.2f, .94f),
            new(.14f, .86f),
            new(0, .86f),
        ];
        var candle = new MeshBuilder();
        candle.Paint(Gold, .8f, .85f).Lathe(Profile.Round(dish, .02f), 30);
        // Placed works from the point that At has set: the ring is stood upright about its own
        // middle and so ends up at the dish's edge.
        candle
            .At(.5f, .12f)
            .Placed(Matrix4x4.CreateRotationX(MathF.PI / 2), ring => ring.Torus(.1f, .035f, 18, 8));
        // The wax starts at .05, just under the dish's floor at .06, so no gap shows between them.
        // At() drops the ring's placement, which would carry the wax to the edge.
        candle.At().Paint(0xC98BFF, .55f).Lathe(Profile.Round(wax, .05f, 3), 28);
        candle.Paint(0xE3BFFF, .65f);
        (float Turn, float Length)[] drips =
        [
            (.2f, .34f),
            (1.2f, .2f),
            (2.3f, .42f),
            (3.4f, .25f),
            (4.5f, .36f),
            (5.5f, .18f),
        ];
        foreach (var (turn, length) in drips)
        {
            // Turn counts from +Z towards +X. The wax is about .271 wide where drips start, so at
            // .262 their middle lies just under its surface and they stand out as half-round runs.
            var outwards = new Vector3(MathF.Sin(turn), 0, MathF.Cos(turn)) * .262f;
            var top = outwards + new Vector3(0, .9f, 0);
            candle.Capsule(top, top - new Vector3(0, length, 0), .055f, .07f);
        }
        // Starts at .84, below the hollow's floor at .86, and ends inside the flame, whose foot is
        // at .98.
        candle.Paint(Dark, .2f).Cylinder(.022f, .022f, .84f, 1.04f, .005f, 8);
        AddFlame(candle, new(0, .98f, 0), .42f);
        return candle;
    }

    /// <summary>A drop of fire with a bright heart.</summary>
    static void AddFlame(MeshBuilder mesh, Vector3 foot, float height)
    {
        // The numbers of the profile are shares of the size, so both drops have one shape: a size
        // of .42 gives a widest radius of .26 * .42 = .109.
        void Drop(int colour, float size, float forwards)
        {
            ProfilePoint[] drop =
            [
                new(0, 0),
                new(.24f * size, .14f * size),
                new(.26f * size, .34f * size),
                new(.12f * size, .7f * size),
                new(0, size),
            ];
            mesh.Paint(colour, .3f, glow: 1).At(foot.X, foot.Y, foot.Z + forwards);
            mesh.Lathe(Profile.Smooth(drop, 3), 14);
        }

        Drop(0xFF8A1E, height, 0);
        // The heart must come forwards or the outer drop would hide it. For a height of .42 it is
        // .252 high, .066 wide at most and moved by .059, so it reaches .125 in front, past the
        // outer drop's .109, while its back stays hidden.
        Drop(0xFFF0A0, height * .6f, height * .14f);
        // Leaves the mesh at the origin, so Candle can return it as it is.
        mesh.At();
    }

    public static MeshBuilder Soap()
    {
        var soap = new MeshBuilder();
        AddBar(soap, Placing.At(0, .22f, 0, 0, .22f), 0x37D6C4, 0xA8FFF2);
        AddBar(soap, Placing.At(.02f, .6f, 0, 0, -.3f, .04f), Pink, 0xFFD0EA);
        soap.Paint(0xE9FBFF, .95f);
        (float X, float Y, float Z, float Radius)[] bubbles =
        [
            (-.42f, .78f, .16f, .15f),
            (-.26f, .9f, .22f, .1f),
            (.4f, .86f, .12f, .12f),
            (.5f, .42f, .3f, .1f),
            (-.52f, .42f, .28f, .12f),
            (.1f, 1.02f, -.05f, .13f),
        ];
        // A placement replaces the one before and doesn't add to it, so these are places in the
        // whole prop.
        foreach (var (x, y, z, radius) in bubbles)
            soap.At(x, y, z).Sphere(radius, 16, 10);
        return soap.At();
    }

    static void AddBar(MeshBuilder soap, Matrix4x4 place, int colour, int mark)
    {
        // Placed starts from the current placement; cleared, `place` counts from the origin.
        soap.At();
        soap.Placed(
            place,
            bar =>
            {
                bar.Paint(colour, .75f).Box(1.04f, .4f, .72f, .18f, 5);
                var star = Outlines.Round(Outlines.Star(5, .2f, .1f), .03f, 2);
                // Outlines are extruded along Z. This turns Z upwards, so the star lies flat
                // before it is lifted to the top face, at half the bar's height of .4.
                var flat = Matrix4x4.CreateRotationX(-MathF.PI / 2);
                bar.Paint(mark, .6f)
                    .Placed(
                        flat * Matrix4x4.CreateTranslation(0, .2f, 0),
                        top => top.Extrude(star, .05f, .015f)
                    );
                bar.Placed(
                    0,
                    0,
                    .36f,
                    front => front.Extrude(Outlines.Polygon(18, .09f), .04f, .01f)
                );
            }
        );
    }

    public static MeshBuilder Bread()
    {
        const int Crust = 0xD98236;
        List<Vector2> slice = Outlines.Round(
            Outlines.Mirrored(
                1,
                new(.36f, 0),
                new(.36f, .54f),
                new(.5f, .66f),
                new(.46f, .94f),
                new(.2f, 1.06f)
            ),
            .14f,
            4
        );
        var centre = new Vector2(0, .52f);
        // Shrinks the slice towards a point near its middle, not towards the origin at its foot,
        // so that crust remains below as well: the foot at 0 moves to .52 - .52 * .86 = .073.
        List<Vector2> crumb = [.. slice.Select(point => centre + (point - centre) * .86f)];
        var bread = new MeshBuilder();
        bread.Paint(Crust, .3f).Extrude(slice, .86f, .05f, 2);
        // Deeper than the crust by .04, so the crumb shows at the ends and doesn't share a plane
        // with it.
        bread.Paint(0xFFE6B4, .12f).Extrude(crumb, .9f, .015f);
        bread.Paint(0xFFD391, .2f);
        for (int cut = -1; cut <= 1; cut++)
            bread.At(Placing.At(0, 1.035f, cut * .26f, 0, .45f)).Box(.46f, .05f, .07f, .022f, 2);
        bread.Paint(0xF3C781, .12f);
        (float X, float Y)[] holes = [(-.16f, .3f), (.12f, .42f), (-.05f, .66f), (.2f, .74f)];
        foreach (var (x, y) in holes)
            bread.At(x, y, .445f).Extrude(Outlines.Polygon(10, .035f), .02f, .004f);
        return bread.At();
    }

    public static MeshBuilder Lantern()
    {
        const int Paper = 0xFF5A3C;
        const int Ribs = 7;
        var paper = new List<ProfilePoint>();
        // Runs to 14 inclusive, so there are 15 points. Even ones are folds, pulled in by .03, and
        // odd ones bulge; both ends are folds.
        for (int rib = 0; rib <= Ribs * 2; rib++)
        {
            float share = rib / (Ribs * 2f);
            // An arc over the height: 1 in the middle, √.22 = .47 at either end. So the paper is
            // .5 wide at rib 7 and .235 - .03 = .205 at the ends, which fits into the gold collar
            // of .24.
            float bow = MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow(2 * share - 1, 2) * .78f));
            float radius = .5f * bow - (rib % 2 == 0 ? .03f : 0);
            paper.Add(new ProfilePoint(radius, .2f + .86f * share));
        }
        ProfilePoint[] cap = [new(0, 0), new(.27f, 0), new(.2f, .1f), new(0, .1f)];
        var lantern = new MeshBuilder();
        lantern.Paint(0x5A2A3C, .5f).Cylinder(.32f, .28f, 0, .12f, .04f, 28);
        lantern.Paint(Gold, .8f, .85f).Cylinder(.24f, .24f, .1f, .22f, .03f, 24);
        lantern.Paint(Paper, .3f, glow: .42f).Lathe([new(0, .2f), .. paper, new(0, 1.06f)], 36);
        lantern.Paint(Gold, .8f, .85f).At(0, 1.05f).Lathe(Profile.Round(cap, .025f), 26);
        lantern
            .At(0, 1.23f)
            .Placed(Matrix4x4.CreateRotationX(MathF.PI / 2), ring => ring.Torus(.1f, .03f, 20, 8));
        lantern.At();
        var sign = Outlines.Round(Outlines.Star(4, .2f, .09f), .02f, 2);
        // Follows the folds and adds .012 to keep the signs off the paper. At .63 the share is .5,
        // so the radius is .5 + .012 = .512. Paper has to be filled by then.
        float RadiusAt(float height) => Decals.RadiusAt([.. paper], height) + .012f;
        var marks = new Decals(lantern, RadiusAt);
        for (int side = 0; side < 4; side++)
            marks.Add(sign, 0, .63f, 0xFFE27A, .012f, side * MathF.PI / 2);
        return lantern;
    }

    public static MeshBuilder Jelly()
    {
        ProfilePoint[] mould =
        [
            new(0, .08f),
            new(.5f, .08f),
            new(.47f, .34f),
            new(.41f, .4f),
            new(.38f, .64f),
            new(.31f, .7f),
            new(.24f, .86f),
            new(0, .9f),
        ];
        // Scales the radius with nine waves that fade upwards: up to .15 high they have their full
        // 6.5 %, at .9 a quarter of it. The foot of .5 so swings between about .47 and .53. Lathe
        // gets 54 sides, six for each wave; with a number that nine doesn't divide, the flutes
        // would differ.
        static float Flutes(float angle, float height) =>
            1 + .065f * MathF.Cos(angle * 9) * Math.Clamp(1.15f - height, 0, 1);
        var jelly = new MeshBuilder();
        jelly.Paint(Cream, .8f).Cylinder(.42f, .62f, 0, .09f, .035f, 36);
        jelly.Paint(0x5FD93C, .95f, glow: .08f).Lathe(Profile.Round(mould, .07f, 3), 54, Flutes);
        jelly.Paint(0xFFFDF4, .5f);
        // Six on a ring of .12 are .12 apart, less than the .17 that each is wide, so they run
        // together into a wreath.
        for (int dollop = 0; dollop < 6; dollop++)
        {
            var (sine, cosine) = MathF.SinCos(dollop * MathF.Tau / 6);
            jelly.At(.12f * sine, .92f, .12f * cosine).Sphere(.085f, 12, 8);
        }
        jelly.Paint(Red, .85f).At(0, 1.04f).Sphere(.13f, 18, 12);
        jelly.Paint(Leaf, .4f).At();
        // The stalk starts at 1.14, inside the cherry, which reaches 1.17.
        jelly.Tube([new(0, 1.14f, 0), new(.03f, 1.26f, 0), new(.12f, 1.34f, 0)], _ => .018f, 7);
        return jelly;
    }

    public static MeshBuilder Flowerpot()
    {
        ProfilePoint[] pot =
        [
            new(0, 0),
            new(.26f, 0),
            new(.37f, .42f),
            new(.44f, .42f),
            new(.45f, .58f),
            new(.37f, .58f),
            new(.35f, .5f),
            new(0, .5f),
        ];
        var plant = new MeshBuilder();
        plant.Paint(0x1FB8D6, .6f).Lathe(Profile.Round(pot, .03f), 32);
        plant.Paint(0x6B4430, .1f).Cylinder(.36f, .34f, .46f, .53f, .02f, 24);
        // Gets the slanting wall alone, since the rim above would add other radii. At .23 it finds
        // .26 + .11 * .23 / .42 = .32. Change this together with the pot's profile.
        var dots = new Decals(plant, [new(.26f, 0), new(.37f, .42f)]);
        for (int dot = 0; dot < 8; dot++)
            dots.Add(Outlines.Polygon(12, .05f), 0, .23f, White, .01f, dot * MathF.Tau / 8);
        plant.Paint(Leaf, .35f).At();
        // Rooted at .5, beneath the top of the earth at .53, so its open end can't be seen.
        plant.Tube([new(0, .5f, 0), new(.03f, .8f, .02f), new(0, 1.1f, .04f)], _ => .04f, 10);
        AddLeaf(plant, Placing.At(.02f, .7f, 0, -.5f, 1.5f), .42f, .26f);
        AddLeaf(plant, Placing.At(0, .62f, 0, -.5f, -1.4f), .4f, .25f, PaleLeaf);
        AddBlossom(plant, Placing.At(0, 1.18f, .06f, -.35f));
        return plant;
    }

    /// <summary>A flower that looks along +Z.</summary>
    static void AddBlossom(MeshBuilder plant, Matrix4x4 place)
    {
        const int Petals = 9;
        List<Vector2> petal = Outlines.Round(
            [new(-.05f, .08f), new(.05f, .08f), new(.12f, .34f), new(0, .43f), new(-.12f, .34f)],
            .05f,
            3
        );
        plant.At();
        plant.Placed(
            place,
            flower =>
            {
                flower.Paint(0xFFD02E, .45f);
                for (int i = 0; i < Petals; i++)
                {
                    var turn = Matrix4x4.CreateRotationZ(i * MathF.Tau / Petals);
                    // Tilts the petal about its own foot line first, which brings the tip forwards
                    // by about .07, then turns it to its place. In the other order all petals
                    // would lean one way, and the flower would be no cup.
                    var bowed = Matrix4x4.CreateRotationX(.16f) * turn;
                    flower.Placed(bowed, one => one.Extrude(petal, .06f, .025f, 2));
                }
                var flat = Matrix4x4.CreateScale(1, 1, .55f);
                flower.Paint(0x8A4A24, .3f);
                // Flattened before it is moved, so the .03 stays whole. The eye is wider than the
                // hole of .08 that the petals leave in the middle.
                flower.Placed(
                    flat * Matrix4x4.CreateTranslation(0, 0, .03f),
                    eye => eye.Sphere(.16f, 20, 12)
                );
            }
        );
    }

    public static MeshBuilder Jug()
    {
        const int Clay = 0xE8743A;
        ProfilePoint[] side = Profile.Smooth(
            [
                new(.26f, .02f),
                new(.42f, .22f),
                new(.45f, .46f),
                new(.32f, .78f),
                new(.2f, .95f),
                new(.22f, 1.1f),
                new(.3f, 1.2f),
            ],
            5
        );
        // Colours the smoothed points by height; the first limit that fits wins, so .5 is Cream
        // and exactly .12 is Clay. It has to come before the points are copied into Lathe below.
        Paint(
            side,
            height =>
                height switch
                {
                    < .12f => 0xB8502A,
                    < .34f => Clay,
                    < .6f => Cream,
                    < .66f => Teal,
                    _ => Clay,
                }
        );
        // The lip is drawn out to a spout.
        static float Spout(float angle, float height) =>
            1
            + .5f
                * MathF.Pow(MathF.Max(0, MathF.Sin(angle)), 6)
                * Math.Clamp((height - .98f) * 5, 0, 1);
        var jug = new MeshBuilder().Paint(Clay, .6f);
        // Spout changes the radius from .98 upwards, in full from 1.18. The sixth power keeps it
        // narrow: a quarter turn round, the lip of .3 becomes .45, but at half that angle it grows
        // by just 6 %. The points inside the lip are scaled too, so the wall keeps going along
        // with it.
        jug.Lathe(
            [new(0, 0), new(.24f, 0), .. side, new(.25f, 1.2f), new(.15f, 1.02f), new(0, 1)],
            36,
            Spout
        );
        Vector3[] handle =
        [
            new(-.18f, 1.04f, 0),
            new(-.44f, 1.1f, 0),
            new(-.58f, .86f, 0),
            new(-.52f, .62f, 0),
            new(-.38f, .54f, 0),
        ];
        // Both ends lie inside the body's wall, which hides where the tube stops.
        jug.Paint(Clay, .6f).Tube(Paths.Smooth(handle), _ => .055f, 10);
        var marks = new Decals(jug, side);
        Vector2[] tooth = [new(-.1f, -.09f), new(.1f, -.09f), new(0, .1f)];
        // An even number keeps blue and yellow alternating all the way round. The teeth reach from
        // .37 to .56 and so stay in the Cream band.
        for (int i = 0; i < 12; i++)
            marks.Add(tooth, 0, .46f, i % 2 == 0 ? Blue : Yellow, .012f, i * MathF.Tau / 12);
        return jug;
    }
}

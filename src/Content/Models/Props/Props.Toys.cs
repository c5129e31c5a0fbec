/*
 * Builds toys and small goods as new MeshBuilder objects, from turned profiles, boxes, lofted
 * rings and flat decals. Doll and Pin colour a smoothed profile by height before turning it, and
 * Doll then passes that same profile to Decals so that face and flower follow its surface. Books
 * stacks four volumes and puts a half-size Apple on top. Paint and placement stay on the builder
 * between calls, so each must be set before the shape that needs it.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Pencil(int colour = Yellow)
    {
        ProfilePoint[] ferrule =
        [
            new(0, .2f),
            new(.235f, .2f),
            new(.235f, .26f),
            new(.22f, .28f),
            new(.22f, .34f),
            new(.235f, .36f),
            new(.235f, .44f),
            new(0, .44f),
        ];
        uint light = Tint.Of(colour);
        uint pale = Tint.MixPacked(light, uint.MaxValue, .22f);
        var pencil = new MeshBuilder();
        pencil.Paint(Pink, .25f).Cylinder(.2f, .2f, 0, .26f, .07f, 20);
        pencil.Paint(Steel, .7f, .9f).Lathe(Profile.Round(ferrule, .015f), 20);
        pencil.Paint(colour, .55f);
        // Six sides with two alternating shades meet evenly all round. The wooden tip starts from
        // the same ring, radius .235 at 1.62, so the two parts join without a step.
        pencil.Loft(
            [Hexagon(.235f, .42f), Hexagon(.235f, 1.62f)],
            (_, side) => side % 2 == 0 ? light : pale
        );
        pencil.Paint(0xFFD9A0, .2f).Loft([Hexagon(.235f, 1.62f), Hexagon(.075f, 2.02f)]);
        pencil.Paint(Dark, .5f).Loft([Hexagon(.078f, 2.02f), Hexagon(.02f, 2.18f)]);
        return pencil;
    }

    /// <summary>
    /// Corner 0 lies on +X and the next ones follow at -60 degree steps, so corner 1 is at (.5,
    /// -.87) times the radius in X and Z. Rings made here share start and direction, which lets
    /// Loft join equal corners without a twist.
    /// </summary>
    static Vector3[] Hexagon(float radius, float height)
    {
        var corners = new Vector3[6];
        for (int i = 0; i < corners.Length; i++)
        {
            var (sine, cosine) = MathF.SinCos(-MathF.Tau * i / 6);
            corners[i] = new(radius * cosine, height, radius * sine);
        }
        return corners;
    }

    public static MeshBuilder Doll(int scarf = Red, int dress = Blue)
    {
        ProfilePoint[] body = Profile.Smooth(
            [
                new(.34f, .03f),
                new(.5f, .25f),
                new(.54f, .5f),
                new(.46f, .82f),
                new(.33f, 1.0f),
                new(.36f, 1.2f),
                new(.34f, 1.42f),
                new(.2f, 1.6f),
                new(.0f, 1.66f),
            ],
            6
        );
        // Works on the array itself, so it has to run before the profile is turned. The first
        // matching line wins: height .5 takes the dress colour, .9 the yellow belt, and 1.2 the
        // scarf colour.
        Paint(
            body,
            height =>
                height switch
                {
                    < .16f => Yellow,
                    < .86f => dress,
                    < .93f => Yellow,
                    _ => scarf,
                }
        );
        var doll = new MeshBuilder().Paint(dress, .75f);
        // The flat base is added here and not in the body, since the decals need just the curved
        // side.
        doll.Lathe([new(0, 0, Yellow), new(.3f, 0, Yellow), .. body], 32);
        var marks = new Decals(doll, body);
        PaintFace(marks);
        PaintFlower(marks, scarf);
        return doll;
    }

    /// <summary>
    /// The last number of each mark is its distance from the surface, and it orders the layers:
    /// hair .01, face .02, cheeks .027, eyes and mouth .03, glints .036. Marks that overlap need
    /// different distances, or they would flicker through each other. The face sits .03 lower than
    /// the hair, which leaves a dark rim at the top.
    /// </summary>
    static void PaintFace(Decals marks)
    {
        marks.Add(Outlines.Polygon(24, .235f), 0, 1.25f, 0x5A3422, .01f);
        marks.Add(Outlines.Polygon(24, .215f), 0, 1.22f, 0xFFE0C2, .02f);
        foreach (int side in new[] { -1, 1 })
        {
            marks.Add(Outlines.Polygon(12, .034f), side * .085f, 1.25f, Dark, .03f);
            // Shifted the same way on both eyes, not mirrored, so the light seems to come from one
            // side.
            marks.Add(Outlines.Polygon(8, .012f), side * .085f + .012f, 1.262f, White, .036f);
            marks.Add(Outlines.Polygon(12, .045f), side * .135f, 1.17f, 0xFF9A9A, .027f);
        }
        Vector2[] mouth =
        [
            new(-.05f, .018f),
            new(-.03f, -.02f),
            new(.03f, -.02f),
            new(.05f, .018f),
        ];
        marks.Add(Outlines.Round(mouth, .02f), 0, 1.13f, Red, .03f);
    }

    static void PaintFlower(Decals marks, int colour)
    {
        Vector2[] leaf = [new(-.02f, -.05f), new(.05f, -.02f), new(.06f, .04f), new(0, .03f)];
        marks.Add(Outlines.Polygon(24, .25f), 0, .5f, Cream, .012f);
        // The petals' centres form a circle of radius .1 round (0, .52), where the yellow middle
        // goes on top at a larger distance.
        for (int petal = 0; petal < 6; petal++)
        {
            var (sine, cosine) = MathF.SinCos(petal * MathF.Tau / 6);
            marks.Add(Outlines.Polygon(10, .065f), .1f * cosine, .52f + .1f * sine, colour, .024f);
        }
        marks.Add(Outlines.Polygon(12, .055f), 0, .52f, Yellow, .034f);
        marks.Add(leaf, -.14f, .33f, Leaf, .024f);
        marks.Add(leaf, .12f, .33f, Leaf, .024f);
    }

    public static MeshBuilder Cone()
    {
        ProfilePoint[] stripes =
        [
            new(.36f, .08f, Orange),
            new(.27f, .42f, White),
            new(.2f, .68f, Orange),
            new(.15f, .86f, White),
            new(.11f, 1.02f, Orange),
            new(.07f, 1.18f),
            new(0, 1.2f),
        ];
        var cone = new MeshBuilder().Paint(Orange);
        // The plate reaches up to .1 and the stripes start at .08, so the cone grows out of it.
        // Its heights count from the ground, hence the bare At() before Lathe.
        cone.At(0, .05f).Box(.86f, .1f, .86f, .04f);
        return cone.At().Lathe(Profile.Round(stripes, .02f), 26);
    }

    public static MeshBuilder Pin()
    {
        ProfilePoint[] body = Profile.Smooth(
            [
                new(.18f, 0),
                new(.26f, .2f),
                new(.31f, .45f),
                new(.22f, .85f),
                new(.13f, 1.08f),
                new(.18f, 1.35f),
                new(.12f, 1.52f),
                new(0, 1.58f),
            ],
            6
        );
        // Each red band is just .06 high, so the smoothed profile needs steps shorter than that; a
        // coarser one could skip a band.
        Paint(
            body,
            height => height is (> .98f and < 1.04f) or (> 1.1f and < 1.16f) ? Red : 0xFFFBF2
        );
        return new MeshBuilder().Paint(White, .85f).Lathe([new(0, 0), .. body]);
    }

    public static MeshBuilder Gift(int colour = Pink, int ribbon = Yellow)
    {
        var gift = new MeshBuilder();
        gift.Paint(colour, .4f).At(0, .42f).Box(.9f, .8f, .9f, .04f);
        gift.At(0, .84f).Box(.98f, .2f, .98f, .04f);
        gift.Paint(ribbon, .6f).At(0, .47f);
        // Both ribbons are 1.0 long against the lid's .98 and end at .95, above its top at .94, so
        // they stand out on each face.
        gift.Box(.2f, .96f, 1.0f, .02f).Box(1.0f, .96f, .2f, .02f);
        foreach (int side in new[] { -1, 1 })
        {
            // Squashes the ring along its own axis while it still lies flat, then stands it up. In
            // the other order the bow would lose height instead of thickness.
            var upright =
                Matrix4x4.CreateScale(1, .7f, 1) * Matrix4x4.CreateRotationX(MathF.PI / 2);
            var lean = Matrix4x4.CreateRotationZ(side * .5f);
            gift.At(upright * lean * Matrix4x4.CreateTranslation(side * .17f, 1.08f, 0));
            gift.Torus(.14f, .05f, 20, 10);
        }
        return gift.At(0, 1.0f).Sphere(.08f, 12, 8).At();
    }

    public static MeshBuilder Books()
    {
        int[] colours = [Red, Teal, Yellow, Purple];
        var books = new MeshBuilder();
        // Holds the upper face of the stack so far. A book's centre goes half its thickness above
        // it, and the apple rests on the final value, .86.
        float top = 0;
        for (int i = 0; i < colours.Length; i++)
        {
            float thickness = .2f + .03f * (i % 2);
            // A fixed fan in place of chance: the remainders 0, 2, 4, 6 less 3 give turns of -.21,
            // -.07, .07 and .21 radians.
            var turn = Matrix4x4.CreateRotationY((i * 37 % 7 - 3) * .07f);
            var place = turn * Matrix4x4.CreateTranslation(0, top + thickness / 2, 0);
            AddBook(books, place, thickness, colours[i]);
            top += thickness;
        }
        var small = Matrix4x4.CreateScale(.5f);
        return books.Append(Apple(Green), small * Matrix4x4.CreateTranslation(.05f, top, 0));
    }

    static void AddBook(MeshBuilder books, Matrix4x4 place, float thickness, int colour)
    {
        // Moves within the book first and then applies the book's own place, so the parts turn
        // together. It returns the shared builder, which still holds the paint set just before.
        MeshBuilder At(float x, float y, float z) =>
            books.At(Matrix4x4.CreateTranslation(x, y, z) * place);
        books.Paint(0xFFF6E3, .1f);
        At(0, 0, 0).Box(.82f, thickness - .05f, .6f, .01f);
        books.Paint(colour, .4f);
        // The cover's outer face lies exactly at half the thickness. For .2 it spans .06 to .1,
        // while the pages end at .075, so the two overlap without a gap.
        At(0, thickness / 2 - .02f, 0).Box(.9f, .04f, .68f, .015f);
        At(0, -thickness / 2 + .02f, 0).Box(.9f, .04f, .68f, .015f);
        At(0, 0, .325f).Box(.9f, thickness, .045f, .02f, 2);
        books.Paint(Gold, .7f, 1);
        At(-.25f, 0, .335f).Box(.07f, thickness * .96f, .05f, .01f);
    }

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
        // The limbs give their ends in whole-robot coordinates, so the star's placement must be
        // cleared first.
        robot.Paint(Joint, .8f, .9f).At();
        foreach (int side in new[] { -1, 1 })
        {
            var hand = new Vector3(side * .52f, .42f, .08f);
            robot.Capsule(new(side * .38f, .72f, 0), hand, .07f, .08f);
            robot.Capsule(new(side * .18f, .08f, 0), new(side * .18f, .3f, 0), .1f, .08f);
        }
        return robot;
    }

    /// <summary>It stands upright around the origin, for it floats.</summary>
    public static MeshBuilder Coin() => Coin(0xFFC22E, 0xFFDF6B);

    public static MeshBuilder Coin(int metal, int starMetal)
    {
        ProfilePoint[] rim =
        [
            new(0, -.04f),
            new(.24f, -.04f),
            new(.26f, -.065f),
            new(.32f, -.065f),
            new(.34f, 0),
            new(.32f, .065f),
            new(.26f, .065f),
            new(.24f, .04f),
            new(0, .04f),
        ];
        var coin = new MeshBuilder().Paint(metal, .75f, .85f);
        // The profile is turned round the upright axis and then tipped, so that the faces look
        // along Z. Its edge is .065 thick to each side against .04 in the middle, which frames the
        // star.
        coin.At(Matrix4x4.CreateRotationX(MathF.PI / 2)).Lathe(Profile.Round(rim, .012f), 30);
        coin.Paint(starMetal, .75f, .85f);
        var star = Outlines.Round(Outlines.Star(5, .17f, .085f), .02f, 2);
        foreach (int side in new[] { -1, 1 })
        {
            // The back star is turned by half a circle, so its front looks outwards as well. The
            // move follows the turn, and therefore needs the sign of the side.
            var turn = Matrix4x4.CreateRotationY(side > 0 ? 0 : MathF.PI);
            coin.At(turn * Matrix4x4.CreateTranslation(0, 0, side * .045f));
            coin.Extrude(star, .04f, .012f);
        }
        return coin.At();
    }
}

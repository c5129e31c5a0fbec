/*
 * Builds a lathed doll with coloured bands, a face and a flower. Doll smooths one profile and uses
 * it twice: turned, it becomes the body, and Decals takes it to lay flat marks on that body.
 * PaintFace and PaintFlower both add to the same Decals. Where marks of different colours overlap,
 * the last number passed to Add is larger for the one on top.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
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
            MeshBuilder.Detail < .6f ? 3 : 6
        );
        // Paint returns nothing that is kept: it colours the points of the array in place, so it
        // must run before Lathe reads them. A point at .9 falls between .86 and .93 and joins the
        // yellow belt; one at 1.2 takes the scarf's colour.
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
        // The two added points at height 0 close the bottom; body itself stays without them for
        // the Decals.
        doll.Lathe([new(0, 0, Yellow), new(.3f, 0, Yellow), .. body], 32);
        var marks = new Decals(doll, body);
        PaintFace(marks);
        PaintFlower(marks, scarf);
        return doll;
    }

    static void PaintFace(Decals marks)
    {
        int round = MeshBuilder.Detail < .6f ? 12 : 24;
        // The dark disc is larger and sits .03 higher than the face. Their tops, 1.485 and 1.435,
        // leave a fringe of .05, while at the chin the face reaches 1.005 and covers the dark edge
        // at 1.015.
        marks.Add(Outlines.Polygon(round, .235f), 0, 1.25f, 0x5A3422, .01f);
        marks.Add(Outlines.Polygon(round, .215f), 0, 1.22f, 0xFFE0C2, .02f);
        foreach (int side in new[] { -1, 1 })
        {
            marks.Add(Outlines.Polygon(12, .034f), side * .085f, 1.25f, Dark, .03f);
            // The shift of .012 is not multiplied by side, so both glints sit on the same side of
            // their eyes, as if lit from one direction.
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
        // Petals stand 60 degrees apart on a circle of .1. With a radius of .065 neighbours
        // overlap, which does not show on one layer because they share a colour.
        for (int petal = 0; petal < 6; petal++)
        {
            var (sine, cosine) = MathF.SinCos(petal * MathF.Tau / 6);
            marks.Add(Outlines.Polygon(10, .065f), .1f * cosine, .52f + .1f * sine, colour, .024f);
        }
        marks.Add(Outlines.Polygon(12, .055f), 0, .52f, Yellow, .034f);
        marks.Add(leaf, -.14f, .33f, Leaf, .024f);
        marks.Add(leaf, .12f, .33f, Leaf, .024f);
    }
}

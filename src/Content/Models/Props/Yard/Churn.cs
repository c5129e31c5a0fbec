/*
 * Builds a milk can with foot, hoops, lid, two handles and a badge with a drop. The smoothed body
 * profile shapes the wall and later tells Decals where that wall is. Placement stays set in the
 * builder, so a bare At() precedes the parts that are given in the can's own coordinates.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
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
        // The points on the axis at .06 and 1.16 close the wall at both ends; the lid, from 1.14
        // upwards, hides the upper one.
        churn.Paint(Tin, .8f, .6f).Lathe([new(0, .06f), .. body, new(0, 1.16f)], 36);
        churn.Paint(Brass, .8f, .8f);
        // The wall is about .41 wide here, so rings of radius .415 are half sunk in it.
        foreach (float height in new[] { .3f, .72f })
            churn.At(0, height).Torus(.415f, .03f, 40, 8);
        churn.At().Paint(0x6E82BC, .8f, .6f).Lathe(Profile.Round(lid, .025f), 30);
        churn.Paint(Brass, .8f, .8f).At(0, 1.32f).Sphere(.07f, 14, 9);
        churn.At();
        foreach (int side in new[] { -1, 1 })
        {
            // The handle starts at .24 by the neck of .22 and ends at .39 by a wall of about .41.
            // Both ends are within the tube's radius of the surface, so no gap shows.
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
        // The disc spans .35 to .69 and so fits between the hoops, whose edges are at .33 and .69.
        // The drop needs the larger lift to show on top of it.
        marks.Add(Outlines.Polygon(24, .17f), 0, .52f, Blue, .012f);
        marks.Add(Outlines.Round(drop, .03f, 2), 0, .51f, White, .024f);
        return churn;
    }
}

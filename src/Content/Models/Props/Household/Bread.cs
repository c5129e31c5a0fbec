/*
 * Extrudes a loaf from the outline of one slice, then adds a paler crumb, three slanted cuts on
 * top and small spots on the front.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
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
        // Shrinks the slice towards its middle, which leaves a border of crust. The crumb is also
        // .04 longer than the loaf, so it shows at both ends.
        List<Vector2> crumb = [.. slice.Select(point => centre + (point - centre) * .86f)];
        var bread = new MeshBuilder();
        bread.Paint(Crust, .3f).Extrude(slice, .86f, .05f, 2);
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
}

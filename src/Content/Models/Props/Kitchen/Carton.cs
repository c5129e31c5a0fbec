using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Carton()
    {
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
        carton.At(0, 1.1f).Loft([Ring(0, .35f), Ring(.32f, .05f)]);
        carton.Paint(White, .3f).At(0, 1.5f).Box(.7f, .2f, .08f, .03f);
        carton.Paint(Dark, .3f);
        (float X, float Y, float Radius)[] spots =
        [
            (-.12f, .72f, .1f),
            (.14f, .84f, .07f),
            (.06f, .62f, .05f),
        ];
        foreach (var (x, y, radius) in spots)
            carton.At(x, y, .365f).Extrude(Outlines.Polygon(14, radius), .02f, .005f);
        return carton.At();
    }
}

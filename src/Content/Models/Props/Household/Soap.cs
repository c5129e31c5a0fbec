using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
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
        foreach (var (x, y, z, radius) in bubbles)
            soap.At(x, y, z).Sphere(radius, 16, 10);
        return soap.At();
    }

    static void AddBar(MeshBuilder soap, Matrix4x4 place, int colour, int mark)
    {
        soap.At();
        soap.Placed(
            place,
            bar =>
            {
                bar.Paint(colour, .75f).Box(1.04f, .4f, .72f, .18f, 5);
                var star = Outlines.Round(Outlines.Star(5, .2f, .1f), .03f, 2);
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
}

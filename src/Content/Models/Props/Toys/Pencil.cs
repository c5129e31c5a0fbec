/*
 * Builds a pencil that stands on its rubber with the point up: round parts below, six-sided lofts
 * above. The parts run into each other, the rubber to .26 where the ferrule starts at .2, and the
 * shaft from .42 where the ferrule ends at .44.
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
        // The second shade is the colour moved .22 of the way to white. Six sides are an even
        // number, so light and pale alternate all the way round.
        uint pale = Tint.MixPacked(light, uint.MaxValue, .22f);
        var pencil = new MeshBuilder();
        pencil.Paint(Pink, .25f).Cylinder(.2f, .2f, 0, .26f, .07f, 20);
        pencil.Paint(Steel, .7f, .9f).Lathe(Profile.Round(ferrule, .015f), 20);
        pencil.Paint(colour, .55f);
        pencil.Loft(
            [Hexagon(.235f, .42f), Hexagon(.235f, 1.62f)],
            (_, side) => side % 2 == 0 ? light : pale
        );
        pencil.Paint(0xFFD9A0, .2f).Loft([Hexagon(.235f, 1.62f), Hexagon(.075f, 2.02f)]);
        // The lead starts at .078 where the wood ends at .075, so it covers the cut end.
        pencil.Paint(Dark, .5f).Loft([Hexagon(.078f, 2.02f), Hexagon(.02f, 2.18f)]);
        return pencil;
    }

    /// <summary>
    /// Corner i lies at -60 * i degrees. Rings that are lofted together need the same corner order,
    /// which one method for them guarantees. The radius reaches to the corners; the flats lie at
    /// about .87 of it.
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
}

/*
 * Builds a striped cone on a square foot; the cone starts at .08, inside the foot that ends at .1,
 * so no gap shows between them.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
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
        cone.At(0, .05f).Box(.86f, .1f, .86f, .04f);
        return cone.At().Lathe(Profile.Round(stripes, .02f), 26);
    }
}

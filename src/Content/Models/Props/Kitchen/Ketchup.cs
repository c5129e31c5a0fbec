using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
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
        var label = new Decals(ketchup, .42f);
        label.Add(Outlines.Round(square, .12f, 5), 0, .5f, White, .012f);
        label.Add(Outlines.Polygon(16, .12f), 0, .5f, Red, .022f);
        label.Add(Outlines.Star(5, .07f, .03f), 0, .6f, Leaf, .03f);
        return ketchup;
    }
}

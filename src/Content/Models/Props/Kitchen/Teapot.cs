using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Teapot()
    {
        const int Glaze = 0xFF6F7D;
        ProfilePoint[] side =
        [
            new(.26f, .0f),
            new(.46f, .22f),
            new(.48f, .42f),
            new(.34f, .68f),
            new(.2f, .74f),
        ];
        ProfilePoint[] lid = [new(.28f, .7f), new(.24f, .78f), new(.06f, .86f), new(0, .86f)];
        Vector3[] spout =
        [
            new(.4f, .3f, 0),
            new(.56f, .38f, 0),
            new(.64f, .56f, 0),
            new(.76f, .7f, 0),
        ];
        Vector3[] handle =
        [
            new(-.36f, .6f, 0),
            new(-.6f, .62f, 0),
            new(-.68f, .42f, 0),
            new(-.56f, .24f, 0),
            new(-.42f, .22f, 0),
        ];
        var teapot = new MeshBuilder();
        teapot.Paint(Glaze, .85f).Lathe(Profile.Smooth([new(0, 0), .. side]), 32);
        teapot.Paint(Cream, .7f).Lathe(Profile.Round(lid, .03f), 26);
        teapot.Paint(Gold, .8f, 1).At(0, .9f).Sphere(.07f, 12, 8);
        teapot.Paint(Glaze, .85f).At().Tube(Paths.Smooth(spout), along => .1f - .05f * along);
        teapot.Tube(Paths.Smooth(handle), _ => .045f, 10);
        var dots = new Decals(teapot, Profile.Smooth(side));
        for (int i = 0; i < 12; i++)
            dots.Add(Outlines.Polygon(10, .045f), 0, .42f, White, .012f, i * MathF.Tau / 12);
        return teapot;
    }
}

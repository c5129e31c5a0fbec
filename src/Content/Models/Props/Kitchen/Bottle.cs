using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Bottle(int glass = 0x27B56B)
    {
        ProfilePoint[] body = Profile.Smooth([
            new(.34f, .04f),
            new(.4f, .12f),
            new(.41f, .8f),
            new(.38f, 1.0f),
            new(.2f, 1.25f),
            new(.14f, 1.45f),
            new(.135f, 1.66f),
        ]);
        ProfilePoint[] label =
        [
            new(.3f, .3f),
            new(.43f, .32f, Cream),
            new(.43f, .40f, Red),
            new(.43f, .66f, Cream),
            new(.43f, .75f),
            new(.3f, .77f),
        ];
        ProfilePoint[] cap = [new(.1f, 1.58f), new(.18f, 1.58f), new(.18f, 1.78f), new(0, 1.78f)];
        var bottle = new MeshBuilder();
        bottle.Paint(glass, .85f).Lathe([new(0, 0), new(.3f, 0), .. body]);
        bottle.Paint(Cream, .25f).Lathe(Profile.Round(label, .02f));
        new Decals(bottle, .435f).Add(Outlines.Star(5, .12f, .055f), 0, .53f, Yellow, .01f);
        bottle.Paint(Red, .5f).Lathe(Profile.Round(cap, .04f));
        return bottle;
    }
}

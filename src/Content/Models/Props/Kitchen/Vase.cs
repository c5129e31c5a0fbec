using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Vase()
    {
        const int DarkBlue = 0x2A5BD7;
        ProfilePoint[] body = Profile.Smooth(
            [
                new(.2f, 0),
                new(.36f, .2f),
                new(.46f, .52f),
                new(.34f, .85f),
                new(.17f, 1.05f),
                new(.19f, 1.2f),
                new(.28f, 1.3f),
            ],
            6
        );
        Paint(
            body,
            height =>
                height switch
                {
                    < .12f => DarkBlue,
                    < .3f => White,
                    < .38f => Teal,
                    < .66f => 0x2F6BF0,
                    < .74f => Teal,
                    < .95f => White,
                    _ => DarkBlue,
                }
        );
        var vase = new MeshBuilder().Paint(White, .85f);
        vase.Lathe([new(0, 0), .. body, new(.24f, 1.3f), new(.14f, 1.1f)], 30);
        var stars = new Decals(vase, body);
        for (int i = 0; i < 7; i++)
            stars.Add(Outlines.Star(4, .09f, .04f), 0, .52f, Yellow, .012f, i * MathF.Tau / 7);
        return vase;
    }
}

using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Jug()
    {
        const int Clay = 0xE8743A;
        ProfilePoint[] side = Profile.Smooth(
            [
                new(.26f, .02f),
                new(.42f, .22f),
                new(.45f, .46f),
                new(.32f, .78f),
                new(.2f, .95f),
                new(.22f, 1.1f),
                new(.3f, 1.2f),
            ],
            5
        );
        Paint(
            side,
            height =>
                height switch
                {
                    < .12f => 0xB8502A,
                    < .34f => Clay,
                    < .6f => Cream,
                    < .66f => Teal,
                    _ => Clay,
                }
        );
        // The lip is drawn out to a spout.
        static float Spout(float angle, float height) =>
            1
            + .5f
                * MathF.Pow(MathF.Max(0, MathF.Sin(angle)), 6)
                * Math.Clamp((height - .98f) * 5, 0, 1);
        var jug = new MeshBuilder().Paint(Clay, .6f);
        jug.Lathe(
            [new(0, 0), new(.24f, 0), .. side, new(.25f, 1.2f), new(.15f, 1.02f), new(0, 1)],
            36,
            Spout
        );
        Vector3[] handle =
        [
            new(-.18f, 1.04f, 0),
            new(-.44f, 1.1f, 0),
            new(-.58f, .86f, 0),
            new(-.52f, .62f, 0),
            new(-.38f, .54f, 0),
        ];
        jug.Paint(Clay, .6f).Tube(Paths.Smooth(handle), _ => .055f, 10);
        var marks = new Decals(jug, side);
        Vector2[] tooth = [new(-.1f, -.09f), new(.1f, -.09f), new(0, .1f)];
        for (int i = 0; i < 12; i++)
            marks.Add(tooth, 0, .46f, i % 2 == 0 ? Blue : Yellow, .012f, i * MathF.Tau / 12);
        return jug;
    }
}

using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Jelly()
    {
        ProfilePoint[] mould =
        [
            new(0, .08f),
            new(.5f, .08f),
            new(.47f, .34f),
            new(.41f, .4f),
            new(.38f, .64f),
            new(.31f, .7f),
            new(.24f, .86f),
            new(0, .9f),
        ];
        static float Flutes(float angle, float height) =>
            1 + .065f * MathF.Cos(angle * 9) * Math.Clamp(1.15f - height, 0, 1);
        var jelly = new MeshBuilder();
        jelly.Paint(Cream, .8f).Cylinder(.42f, .62f, 0, .09f, .035f, 36);
        jelly.Paint(0x5FD93C, .95f, glow: .08f).Lathe(Profile.Round(mould, .07f, 3), 54, Flutes);
        jelly.Paint(0xFFFDF4, .5f);
        for (int dollop = 0; dollop < 6; dollop++)
        {
            var (sine, cosine) = MathF.SinCos(dollop * MathF.Tau / 6);
            jelly.At(.12f * sine, .92f, .12f * cosine).Sphere(.085f, 12, 8);
        }
        jelly.Paint(Red, .85f).At(0, 1.04f).Sphere(.13f, 18, 12);
        jelly.Paint(Leaf, .4f).At();
        jelly.Tube([new(0, 1.14f, 0), new(.03f, 1.26f, 0), new(.12f, 1.34f, 0)], _ => .018f, 7);
        return jelly;
    }
}

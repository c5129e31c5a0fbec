using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Log()
    {
        const int Bark = 0x9C5A33;
        const int Wood = 0xFFDFA8;
        uint dark = Tint.Of(Bark);
        uint light = Tint.Of(0xB97040);
        static float Uneven(float angle, float height) =>
            1 + .03f * MathF.Sin(angle * 7) + .02f * MathF.Sin(angle * 11 + height * 2);
        ProfilePoint[] trunk =
        [
            new(0, -.8f),
            new(.42f, -.8f),
            new(.40f, 0),
            new(.43f, .8f),
            new(0, .8f),
        ];
        var upright = new MeshBuilder { Finish = Surface.Pack(.1f) };
        upright.Recolour = (point, _, _) =>
        {
            float stripe = MathF.Atan2(point.X, point.Z) * 9 + BarkNoise(point * 2) * 1.6f;
            return MathF.Sin(stripe) > .25f ? dark : light;
        };
        upright.Lathe(Profile.Round(trunk, .05f), 36, Uneven);
        upright.Recolour = null;
        foreach (int end in new[] { -1, 1 })
            for (int ring = 0; ring < 4; ring++)
            {
                float radius = .37f - .09f * ring;
                upright.Paint(ring % 2 == 0 ? Wood : 0xE8B06E, .15f);
                upright.At(0, end * (.795f + .008f * ring));
                upright.Cylinder(radius, radius, -.01f, .01f, .004f, 26);
            }
        upright.At(Placing.At(.36f, .25f, .1f, turnZ: -.9f));
        upright.Paint(Bark, .1f).Cylinder(.1f, .08f, 0, .25f, sides: 12);
        upright.Paint(Wood, .1f).Cylinder(.06f, .06f, .2f, .262f, .01f, 12);

        var lying = Matrix4x4.CreateRotationZ(MathF.PI / 2);
        var log = new MeshBuilder();
        log.Append(upright, lying * Matrix4x4.CreateTranslation(0, .43f, 0));
        AddLeaf(log, Placing.At(-.2f, .84f, .05f, turnY: .8f), .34f, .2f);
        return log;
    }

    static float BarkNoise(Vector3 point)
    {
        float across = point.X * 2.1f + 1.3f * MathF.Sin(point.Y * 1.7f);
        float deep = point.Z * 2.3f + MathF.Sin(point.X * 1.9f);
        return MathF.Sin(across) * MathF.Cos(deep);
    }
}

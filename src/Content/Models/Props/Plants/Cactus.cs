using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Cactus()
    {
        ProfilePoint[] pot =
        [
            new(0, 0),
            new(.32f, 0),
            new(.42f, .42f),
            new(.5f, .42f),
            new(.5f, .58f),
            new(.4f, .58f),
            new(.38f, .5f),
            new(0, .5f),
        ];
        var cactus = new MeshBuilder();
        cactus.Paint(0xE8703F, .25f).Lathe(Profile.Round(pot, .03f));
        cactus.Paint(Stalk, .05f).Cylinder(.39f, .39f, .48f, .53f, .01f);
        cactus.Finish = Surface.Pack(.3f);
        cactus.Field(
            point => CactusBody(point) - .015f * CactusRib(point),
            CactusColour,
            new(-.7f, .42f, -.4f),
            new(.75f, 1.75f, .4f),
            32
        );
        for (int petal = 0; petal < 6; petal++)
        {
            var (sine, cosine) = MathF.SinCos(petal * MathF.Tau / 6);
            cactus.At(.07f * cosine, 1.67f, .07f * sine).Paint(Pink, .3f).Sphere(.07f, 10, 7);
        }
        cactus.At(0, 1.7f).Paint(Yellow, .3f).Sphere(.05f, 10, 7);
        return cactus.At();
    }

    static float CactusBody(Vector3 point)
    {
        float trunk = Field.Limb(point, new(0, .5f, 0), new(0, 1.4f, 0), .26f, .24f);
        float right = Field.Limb(point, new(.2f, .85f, 0), new(.46f, .95f, 0), .12f, .13f);
        float rightUp = Field.Limb(point, new(.48f, .95f, 0), new(.5f, 1.25f, 0), .13f, .125f);
        float left = Field.Limb(point, new(-.2f, 1.05f, 0), new(-.42f, 1.1f, 0), .11f, .12f);
        float leftUp = Field.Limb(point, new(-.43f, 1.1f, 0), new(-.45f, 1.42f, 0), .12f, .11f);
        float body = Field.Join(Field.Join(trunk, right, .08f), rightUp, .06f);
        return Field.Join(Field.Join(body, left, .08f), leftUp, .06f);
    }

    /// <summary>1 on the ribs, -1 between them; they run around the trunk and around both arms.</summary>
    static float CactusRib(Vector3 point)
    {
        float middle =
            point.X > .33f ? .49f
            : point.X < -.33f ? -.44f
            : 0;
        return MathF.Cos(MathF.Atan2(point.X - middle, point.Z) * 8);
    }

    static uint CactusColour(Vector3 point)
    {
        float light = MathF.Max(0, CactusRib(point) - .35f) * .9f;
        return Tint.MixPacked(Tint.Of(0x2FBE6A), Tint.Of(0x8BE88A), light);
    }
}

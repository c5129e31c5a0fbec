using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Flowerpot()
    {
        ProfilePoint[] pot =
        [
            new(0, 0),
            new(.26f, 0),
            new(.37f, .42f),
            new(.44f, .42f),
            new(.45f, .58f),
            new(.37f, .58f),
            new(.35f, .5f),
            new(0, .5f),
        ];
        var plant = new MeshBuilder();
        plant.Paint(0x1FB8D6, .6f).Lathe(Profile.Round(pot, .03f), 32);
        plant.Paint(0x6B4430, .1f).Cylinder(.36f, .34f, .46f, .53f, .02f, 24);
        var dots = new Decals(plant, [new(.26f, 0), new(.37f, .42f)]);
        for (int dot = 0; dot < 8; dot++)
            dots.Add(Outlines.Polygon(12, .05f), 0, .23f, White, .01f, dot * MathF.Tau / 8);
        plant.Paint(Leaf, .35f).At();
        plant.Tube([new(0, .5f, 0), new(.03f, .8f, .02f), new(0, 1.1f, .04f)], _ => .04f, 10);
        AddLeaf(plant, Placing.At(.02f, .7f, 0, -.5f, 1.5f), .42f, .26f);
        AddLeaf(plant, Placing.At(0, .62f, 0, -.5f, -1.4f), .4f, .25f, PaleLeaf);
        AddBlossom(plant, Placing.At(0, 1.18f, .06f, -.35f));
        return plant;
    }

    /// <summary>A flower that looks along +Z.</summary>
    static void AddBlossom(MeshBuilder plant, Matrix4x4 place)
    {
        const int Petals = 9;
        List<Vector2> petal = Outlines.Round(
            [new(-.05f, .08f), new(.05f, .08f), new(.12f, .34f), new(0, .43f), new(-.12f, .34f)],
            .05f,
            3
        );
        plant.At();
        plant.Placed(
            place,
            flower =>
            {
                flower.Paint(0xFFD02E, .45f);
                for (int i = 0; i < Petals; i++)
                {
                    var turn = Matrix4x4.CreateRotationZ(i * MathF.Tau / Petals);
                    var bowed = Matrix4x4.CreateRotationX(.16f) * turn;
                    flower.Placed(bowed, one => one.Extrude(petal, .06f, .025f, 2));
                }
                var flat = Matrix4x4.CreateScale(1, 1, .55f);
                flower.Paint(0x8A4A24, .3f);
                flower.Placed(
                    flat * Matrix4x4.CreateTranslation(0, 0, .03f),
                    eye => eye.Sphere(.16f, 20, 12)
                );
            }
        );
    }
}

using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Carrot()
    {
        ProfilePoint[] body =
        [
            new(0, 0),
            new(.07f, .08f),
            new(.2f, .5f),
            new(.3f, 1.0f),
            new(.3f, 1.2f),
            new(.16f, 1.3f),
            new(0, 1.28f),
        ];
        var carrot = new MeshBuilder().Paint(0xFF7A1F, .4f);
        carrot.Lathe(Profile.Smooth(body), 22, (_, height) => 1 + .03f * MathF.Sin(height * 26));
        for (int i = 0; i < 6; i++)
        {
            var place = Placing.At(0, 1.26f, 0, -1.05f, i * MathF.Tau / 6);
            AddLeaf(carrot, place, .55f, .16f, i % 2 == 0 ? Leaf : PaleLeaf, -.1f);
        }
        return carrot;
    }
}

using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Apple(int colour = Red)
    {
        ProfilePoint[] body =
        [
            new(0, .09f),
            new(.16f, .02f),
            new(.34f, .12f),
            new(.46f, .42f),
            new(.42f, .72f),
            new(.24f, .85f),
            new(.08f, .77f),
            new(0, .72f),
        ];
        var apple = new MeshBuilder().Paint(colour, .75f);
        apple.Lathe(Profile.Smooth(body), 30, (angle, _) => 1 + .02f * MathF.Cos(angle * 5));
        apple.Paint(Stalk, .2f);
        apple.Tube([new(0, .7f, 0), new(.02f, .9f, 0), new(.08f, 1.0f, 0)], _ => .035f, 8);
        AddLeaf(apple, Placing.At(.04f, .9f, 0, turnY: 1.2f), .36f, .24f);
        return apple;
    }
}

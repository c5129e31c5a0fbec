using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Pumpkin()
    {
        ProfilePoint[] body =
        [
            new(0, .05f),
            new(.3f, .0f),
            new(.58f, .18f),
            new(.62f, .42f),
            new(.5f, .68f),
            new(.2f, .76f),
            new(0, .68f),
        ];
        static float Ribs(float angle, float height) =>
            .9f + .12f * MathF.Sqrt(MathF.Abs(MathF.Sin(angle * 4)));
        var pumpkin = new MeshBuilder().Paint(0xFF8A1F, .45f);
        pumpkin.Lathe(Profile.Smooth(body), 64, Ribs);
        Vector3[] stalk = [new(0, .66f, 0), new(.01f, .85f, 0), new(.1f, .98f, .02f)];
        pumpkin.Paint(0x4B9B3F, .3f).Tube(stalk, along => .085f - .03f * along, 9);
        AddLeaf(pumpkin, Placing.At(.05f, .74f, 0, turnY: .5f), .42f, .34f);
        return pumpkin;
    }
}

using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Lantern()
    {
        const int Paper = 0xFF5A3C;
        const int Ribs = 7;
        var paper = new List<ProfilePoint>();
        for (int rib = 0; rib <= Ribs * 2; rib++)
        {
            float share = rib / (Ribs * 2f);
            float bow = MathF.Sqrt(MathF.Max(0, 1 - MathF.Pow(2 * share - 1, 2) * .78f));
            float radius = .5f * bow - (rib % 2 == 0 ? .03f : 0);
            paper.Add(new ProfilePoint(radius, .2f + .86f * share));
        }
        ProfilePoint[] cap = [new(0, 0), new(.27f, 0), new(.2f, .1f), new(0, .1f)];
        var lantern = new MeshBuilder();
        lantern.Paint(0x5A2A3C, .5f).Cylinder(.32f, .28f, 0, .12f, .04f, 28);
        lantern.Paint(Gold, .8f, .85f).Cylinder(.24f, .24f, .1f, .22f, .03f, 24);
        lantern.Paint(Paper, .3f, glow: .42f).Lathe([new(0, .2f), .. paper, new(0, 1.06f)], 36);
        lantern.Paint(Gold, .8f, .85f).At(0, 1.05f).Lathe(Profile.Round(cap, .025f), 26);
        lantern
            .At(0, 1.23f)
            .Placed(Matrix4x4.CreateRotationX(MathF.PI / 2), ring => ring.Torus(.1f, .03f, 20, 8));
        lantern.At();
        var sign = Outlines.Round(Outlines.Star(4, .2f, .09f), .02f, 2);
        float RadiusAt(float height) => Decals.RadiusAt([.. paper], height) + .012f;
        var marks = new Decals(lantern, RadiusAt);
        for (int side = 0; side < 4; side++)
            marks.Add(sign, 0, .63f, 0xFFE27A, .012f, side * MathF.PI / 2);
        return lantern;
    }
}

using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Mushroom()
    {
        ProfilePoint[] stem =
        [
            new(0, 0),
            new(.2f, 0),
            new(.24f, .2f),
            new(.17f, .5f),
            new(.18f, .75f),
        ];
        ProfilePoint[] cap = Profile.Smooth([
            new(.5f, .6f),
            new(.56f, .68f),
            new(.5f, .95f),
            new(.28f, 1.18f),
            new(0, 1.25f),
        ]);
        var mushroom = new MeshBuilder().Paint(Cream, .2f).Lathe(Profile.Smooth(stem));
        mushroom.Paint(Red, .6f).Lathe([new(.1f, .68f, Cream), .. cap], 32);
        var dots = new Decals(mushroom, cap);
        foreach (
            var (across, height, size) in new[]
            {
                (0f, .86f, .09f),
                (.34f, .8f, .06f),
                (-.33f, .82f, .075f),
                (.14f, 1.08f, .055f),
                (-.2f, 1.06f, .05f),
                (1.1f, .85f, .08f),
                (-1.1f, .9f, .08f),
                (1.7f, .8f, .07f),
            }
        )
            dots.Add(Outlines.Polygon(14, size), across, height, White, .016f);
        return mushroom;
    }
}

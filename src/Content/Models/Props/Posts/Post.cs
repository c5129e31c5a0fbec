using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Post()
    {
        ProfilePoint[] pole =
        [
            new(0, .1f, Iron),
            new(.25f, .1f, Iron),
            new(.25f, .4f, Warning),
            new(.25f, .62f, White),
            new(.25f, .84f, Warning),
            new(.25f, 1.06f, White),
            new(.25f, 1.28f, Iron),
            new(.25f, 1.5f, Iron),
            new(0, 1.5f),
        ];
        var post = new MeshBuilder();
        post.Paint(DarkIron, .6f, .4f).Cylinder(.46f, .4f, 0, .16f, .05f, 30);
        post.Paint(Iron, .6f).Lathe(Profile.Round(pole, .03f), 28);
        post.Paint(Steel, .8f, .8f);
        foreach (float height in new[] { .32f, 1.38f })
            post.At(0, height).Cylinder(.3f, .3f, -.06f, .06f, .03f, 28);
        post.At()
            .Rising(
                0x8FA3D8,
                0xF4F8FF,
                spikes =>
                    spikes
                        .Paint(White, .8f, .6f)
                        .Lathe([new(0, 1.46f), new(.2f, 1.48f), new(0, 1.86f)], 8)
            );
        foreach (float height in new[] { .32f, 1.38f })
            AddSpikes(post, 8, .28f, height, .2f);
        return post.At();
    }
}

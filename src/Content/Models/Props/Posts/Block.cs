using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

public static partial class Props
{
    public static MeshBuilder Block()
    {
        var block = new MeshBuilder();
        block.Paint(Iron, .55f, .2f).At(0, .62f).Box(1.04f, 1.2f, .92f, .08f, 3);
        block.Paint(DarkIron, .6f, .4f);
        foreach (float height in new[] { .1f, 1.14f })
            block.At(0, height).Box(1.14f, .2f, 1.02f, .06f, 3);
        // Slanted stripes on a plate at the front and at the back.
        foreach (int side in new[] { -1, 1 })
        {
            var turn = Matrix4x4.CreateRotationY(side > 0 ? 0 : MathF.PI);
            block.Paint(White, .5f).At(Matrix4x4.CreateTranslation(0, .62f, .455f) * turn);
            block.Box(.86f, .56f, .06f, .02f, 2);
            block.Paint(Warning, .55f);
            for (int stripe = -1; stripe <= 1; stripe++)
            {
                float x = stripe * .29f;
                List<Vector2> slant =
                [
                    new(x - .17f, -.26f),
                    new(x - .03f, -.26f),
                    new(x + .17f, .26f),
                    new(x + .03f, .26f),
                ];
                block
                    .At(Matrix4x4.CreateTranslation(0, .62f, .48f) * turn)
                    .Extrude(slant, .03f, .006f);
            }
        }
        block.Paint(Steel, .8f, .8f);
        foreach (int x in new[] { -1, 1 })
        foreach (int z in new[] { -1, 1 })
        {
            block.At(x * .44f, 1.22f, z * .38f).Sphere(.07f, 12, 8);
            block.At(x * .44f, 1.14f, z * .51f).Sphere(.05f, 10, 7);
            block.At(x * .44f, .1f, z * .51f).Sphere(.05f, 10, 7);
        }
        block
            .At(0, 1.22f)
            .Rising(
                0x8FA3D8,
                0xF4F8FF,
                spike =>
                    spike.Paint(White, .8f, .6f).Lathe([new(0, 0), new(.17f, 0), new(0, .34f)], 8)
            );
        return block.At();
    }
}

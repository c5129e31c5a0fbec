/*
 * Builds a post, a spiked roller and a block, and hands each back as a new MeshBuilder. Post and
 * Roller share AddSpikes, which sets a ring of cones round the upright axis; Roller calls it
 * inside a placement that lays the whole drum on its side. Paint and At change the builder for the
 * shapes that follow, so their order matters, and a bare At() returns to the origin.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// What one should steer around. All of it is dark iron with red and white warning stripes.
/// </summary>
public static partial class Props
{
    const int Iron = 0x4A4378;
    const int DarkIron = 0x332C5C;
    const int Warning = 0xFF2F4A;

    public static MeshBuilder Post()
    {
        // The colour changes every .22 from .4 to 1.28, which makes four equal bands. The pole
        // starts at .1, inside the foot that ends at .16, so no gap shows.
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
        // The spike rings further down use these same two heights and start at radius .28, inside
        // the collars' .3. Move both together, or the spikes lose their seat.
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

    /// <summary>Spikes point outwards all round the upright axis.</summary>
    static void AddSpikes(MeshBuilder mesh, int count, float radius, float height, float length)
    {
        // This paint stays on the builder afterwards, so a caller must paint again before its next
        // shape, as Roller does.
        mesh.Paint(0xE4ECFF, .8f, .7f);
        // Read from the inside out: a cone built upwards is tipped to point along +Z, Around
        // repeats it at the given radius, and the outer placement lifts the ring. Inside Roller's
        // drum the result is turned once more with the drum.
        mesh.Placed(
            0,
            height,
            0,
            ring =>
                ring.Around(
                    count,
                    radius,
                    (spike, _) =>
                        spike.Placed(
                            Matrix4x4.CreateRotationX(MathF.PI / 2),
                            cone =>
                                cone.Lathe([new(0, 0), new(length * .36f, 0), new(0, length)], 8)
                        )
                )
        );
    }

    /// <summary>A drum full of spikes between two stands; it lies across the road.</summary>
    public static MeshBuilder Roller()
    {
        // Spikes reach .31 + .22 = .53 from the axle, so this height keeps them .03 above the
        // ground. Longer spikes need a higher axle and taller stands.
        const float Axle = .56f;
        var lying =
            Matrix4x4.CreateRotationZ(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, Axle, 0);
        var roller = new MeshBuilder();
        roller.Placed(
            lying,
            drum =>
            {
                drum.Paint(Iron, .6f, .2f).Cylinder(.3f, .3f, -.56f, .56f, .04f, 30);
                for (int band = -1; band <= 1; band++)
                {
                    float middle = band * .36f;
                    drum.Paint(band == 0 ? White : Warning, .6f);
                    drum.Placed(
                        0,
                        middle,
                        0,
                        hoop => hoop.Cylinder(.33f, .33f, -.1f, .1f, .03f, 30)
                    );
                    AddSpikes(drum, 8, .31f, middle, .22f);
                }
                drum.Paint(Steel, .8f, .8f).Cylinder(.09f, .09f, -.78f, .78f, .02f, 16);
            }
        );
        foreach (int side in new[] { -1, 1 })
        {
            List<Vector2> stand = [new(-.34f, 0), new(.34f, 0), new(.14f, .72f), new(-.14f, .72f)];
            var upright = Matrix4x4.CreateRotationY(MathF.PI / 2);
            roller
                .Paint(DarkIron, .6f, .3f)
                .At(upright * Matrix4x4.CreateTranslation(side * .68f, 0, 0));
            roller.Extrude(Outlines.Round(stand, .07f, 3), .13f, .03f, 2);
            // A six-sided nut, turned to lie along the axle. It spans .72 to .80 and so covers the
            // axle's end at .78.
            roller.Paint(Yellow, .6f).At(Placing.At(side * .76f, Axle, 0, turnZ: MathF.PI / 2));
            roller.Cylinder(.12f, .12f, -.04f, .04f, .02f, 6);
        }
        return roller.At();
    }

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
            // Multiplied in after the move to the front, so for the back it carries plate and
            // stripes round to the other side, facing outwards.
            var turn = Matrix4x4.CreateRotationY(side > 0 ? 0 : MathF.PI);
            block.Paint(White, .5f).At(Matrix4x4.CreateTranslation(0, .62f, .455f) * turn);
            block.Box(.86f, .56f, .06f, .02f, 2);
            block.Paint(Warning, .55f);
            for (int stripe = -1; stripe <= 1; stripe++)
            {
                float x = stripe * .29f;
                // Corners run anticlockwise. The middle stripe goes from -.17 to -.03 at the
                // bottom and from .03 to .17 at the top: .14 wide, leaning .2 to the right.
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
            // Centred just under the upper plate's top at 1.24, so about half of each rivet shows.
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

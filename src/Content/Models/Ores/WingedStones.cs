/*
 * Adds the more elaborate stones to the caller's MeshBuilder, which carries the result. A method
 * first places a local space for the whole stone and builds inside it, so the inner numbers are
 * relative to the stone's own middle or foot. The order inside matters: setting Gem or Gold
 * affects the parts that follow, so the main body is mostly built first, in the caller's material,
 * and coloured details come after it.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>Levels 17 to 24: treasures between golden wings.</summary>
public static class WingedStones
{
    public static void Shell(MeshBuilder mesh)
    {
        mesh.Placed(
            OreModel.Facing(.3f),
            shell =>
            {
                for (int rib = -3; rib <= 3; rib++)
                {
                    // The ribs shorten with the square of their distance from the middle: .62 for
                    // rib 0, .60 for 1, .54 for 2 and .44 for 3. That rounds the edge of the fan.
                    float length = .62f - .02f * rib * rib;
                    // Outer ribs also lie up to .03 further back, so that neighbours overlap in
                    // steps and don't share one plane. The turn reaches .93 radians on either
                    // side.
                    var place = Placing.At(0, 0, -.01f * MathF.Abs(rib), turnZ: -rib * .31f);
                    shell.Placed(
                        place,
                        part => part.Plate(Outlines.Rib(length), .2f, new(0, length * .65f), .35f)
                    );
                }

                shell.Gem(0xFFF4FA, .5f).Placed(0, .16f, .13f, pearl => pearl.Sphere(.12f, 16, 10));
            }
        );
    }

    public static void DragonEgg(MeshBuilder mesh)
    {
        mesh.Placed(
            Placing.At(0, .48f, 0, -.2f),
            egg =>
            {
                const int Rows = 8;
                for (int row = 0; row < Rows; row++)
                {
                    // The half step takes the middle of each row, so share runs from .0625 to
                    // .9375 and the radius never falls to 0 at the ends.
                    float share = (row + .5f) / Rows;
                    // The exponent below 1 moves the widest place down: the sine peaks where share
                    // is about .45, not .5, which gives the egg its heavier lower half.
                    float radius = .33f * MathF.Sin(MathF.PI * MathF.Pow(share, .86f));
                    float height = -.38f + .82f * share;
                    // The first and last rows are narrow, so 4 scales go round them instead of 8.
                    int scales = row is 0 or Rows - 1 ? 4 : 8;
                    // Odd rows start half a step later, as the step is a full circle divided by
                    // scales. The scales of one row thus cover the gaps of its neighbour; with 8
                    // scales the shift is PI / 8.
                    egg.Around(
                        scales,
                        radius * .8f,
                        (part, _) => Scale(part, height, share),
                        row % 2 * MathF.PI / scales
                    );
                }
            }
        );
    }

    static void Scale(MeshBuilder mesh, float height, float share)
    {
        // Goes from .875 in the lowest row through 0 at half height to -.875 in the highest, so
        // that the scales follow the curve of the egg.
        float tilt = (share - .5f) * -2f;
        mesh.Placed(
            Placing.At(0, height, 0, tilt),
            scale =>
                scale.Plate(
                    Outlines.Mirrored(
                        .27f,
                        new(0, -.5f),
                        new(.42f, -.1f),
                        new(.4f, .3f),
                        new(0, .55f)
                    ),
                    .16f
                )
        );
    }

    public static void StepCut(MeshBuilder mesh)
    {
        mesh.Placed(
            OreModel.Facing(.48f),
            gem =>
            {
                var outline = Outlines.Mirrored(
                    1,
                    new(.0f, -.46f),
                    new(.22f, -.46f),
                    new(.36f, -.32f),
                    new(.36f, .32f),
                    new(.22f, .46f),
                    new(0, .46f)
                );
                gem.Plate(outline, .2f, table: .74f);
                // Reuses the outline at .72 of its size, so the half width .36 becomes about .26.
                // The outline is centred on the origin, so scaling keeps the step even on opposite
                // sides.
                gem.Placed(
                    0,
                    0,
                    .03f,
                    table =>
                        table.Plate([.. outline.Select(point => point * .72f)], .34f, table: .62f)
                );
            }
        );
    }

    public static void CrystalBall(MeshBuilder mesh)
    {
        mesh.Placed(
            OreModel.Facing(.5f),
            ball =>
            {
                ball.Sphere(.35f, 26, 16);
                ball.Gem(0xFFE23D, .8f);
                ball.Placed(0, 0, .31f, star => star.Plate(Outlines.Star(4, .24f, .07f), .14f));
            }
        );
    }

    public static void Hourglass(MeshBuilder mesh)
    {
        mesh.Placed(
            Placing.At(0, .47f, 0, -.45f),
            glass =>
            {
                // The glass ends at heights of .34 above and below the middle. The lids added
                // later cover .33 to .43, so its end faces are hidden inside them.
                glass.Turned(
                    10,
                    new(0, -.34f),
                    new(.26f, -.33f),
                    new(.25f, -.2f),
                    new(.06f, 0),
                    new(.25f, .2f),
                    new(.26f, .33f),
                    new(0, .34f)
                );
                glass.Gold();
                foreach (int end in new[] { -1, 1 })
                    glass.Placed(
                        0,
                        end * .38f,
                        0,
                        lid => lid.Cylinder(.33f, .33f, -.05f, .05f, .02f, 18)
                    );
                // The posts reach .36, far enough to sink into the lids that begin at .33. At
                // distance .29 with radius .03 they stay within the lid radius of .33 and just
                // clear the glass, whose widest radius is .26.
                glass.Around(
                    3,
                    .29f,
                    (part, _) => part.Cylinder(.03f, .03f, -.36f, .36f, .01f, 8),
                    .5f
                );
            }
        );
    }

    public static void Diamond(MeshBuilder mesh) =>
        mesh.Placed(
            OreModel.Facing(.54f),
            gem =>
                gem.Turned(
                    9,
                    new(0, -.42f),
                    new(.26f, -.14f),
                    new(.47f, .12f),
                    new(.32f, .3f),
                    new(0, .31f)
                )
        );

    public static void Blossom(MeshBuilder mesh)
    {
        mesh.Placed(
            OreModel.Facing(.46f),
            flower =>
            {
                flower.Rayed(
                    5,
                    .03f,
                    (petal, _) => petal.Plate(Outlines.Wing(.47f), .18f, new(0, .28f))
                );
                flower.Gem(0xFFE23D, .7f).Placed(0, 0, .08f, middle => middle.Sphere(.1f, 12, 8));
            }
        );
    }

    public static void Crown(MeshBuilder mesh)
    {
        mesh.Placed(
            Placing.At(0, .22f, 0, -.25f),
            crown =>
            {
                // The last point repeats the first. The profile doesn't touch the axis, so it has
                // to close on itself to give the band an inner wall as well as an outer one.
                crown.Lathe(
                    [new(.27f, 0), new(.33f, 0), new(.37f, .2f), new(.31f, .2f), new(.27f, 0)],
                    20
                );
                crown.Around(
                    8,
                    .33f,
                    (part, number) =>
                    {
                        part.Placed(
                            Placing.At(0, .17f, 0, .2f),
                            spike => spike.Crystal(.09f, .34f, 4)
                        );
                        part.Gem(number % 2 == 0 ? 0xFF3D6A : 0x3DD8FF, .6f);
                        part.Placed(0, .1f, .03f, stone => stone.Sphere(.055f, 8, 6));
                        // Back to white after the coloured stone, because the next spike sets no
                        // material of its own.
                        part.Gem(0xFFFFFF);
                    }
                );
            }
        );
    }
}

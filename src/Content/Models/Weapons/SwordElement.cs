/*
 * Lists the elements a sword can have, with the metal and light of each and a method that adds
 * shapes around the blade. A caller picks an entry and invokes its `Company` with a builder and
 * the sword's levels; the shapes are placed in the coordinates of the whole sword. Apart from
 * `Rays`, which builds a single halo, these methods hang shapes on the blade through `AlongEdges`.
 * They narrow their placing by `SwordModel.AsideOf`, so that shapes do not spread too far on
 * blades of high power.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>An element gives the sword its own metal and something that lives around the blade.</summary>
public readonly record struct SwordElement(
    string Name,
    MetalAge Look,
    int Light,
    Action<MeshBuilder, SwordLevels> Company
)
{
    /// <summary>
    /// The order is the order of earning, since `LookOf` counts from 1: index 1 gives FIRE and 6
    /// gives SHADOW. Higher numbers stay at the last entry; 0 and below give null. An entry put in
    /// the middle shifts those after it.
    /// </summary>
    public static readonly SwordElement[] All =
    [
        new(
            "FIRE",
            new(0x9A0A1A, 0xFF7A1F, 0xFFC43D, 0xFFF07A, 0xFF9A1F, 0x7A1420),
            0xFF6A1F,
            Flames
        ),
        new(
            "ICE",
            new(0x1A62E8, 0x9CEBFF, 0xF2FFFF, 0xE0FFFF, 0xBFE4FF, 0x2A62C8),
            0x4AC8FF,
            Icicles
        ),
        new(
            "LIGHTNING",
            new(0x2A1AA8, 0x7A5CFF, 0xFFE23D, 0xFFFF8A, 0xFFC233, 0x3A2AA0),
            0xFFE23D,
            Bolts
        ),
        new(
            "POISON",
            new(0x1A5A1A, 0x6ADC2A, 0xC8FF6A, 0xE8FF5C, 0x8A5CE0, 0x3A2A6A),
            0x6AFF3D,
            Drops
        ),
        new(
            "LIGHT",
            new(0xFFB43D, 0xFFFBE8, 0xFFFFFF, 0xFFF6A8, 0xFFC233, 0xF0E4FF),
            0xFFE28A,
            Rays
        ),
        new(
            "SHADOW",
            new(0x140A34, 0x5A1FC0, 0xB45CFF, 0xFF5CF0, 0x4A3A8A, 0x1A1040),
            0xA03DFF,
            Orbits
        ),
    ];

    /// <summary>Counted as the player earns them: 0 is the plain sword.</summary>
    public static MetalAge? LookOf(int index) =>
        index > 0 ? All[Math.Min(index, All.Length) - 1].Look : null;

    /// <summary>Calls `add` at points along both edges, with +Y pointing up and outwards by `lean`.</summary>
    static void AlongEdges(
        MeshBuilder mesh,
        SwordLevels levels,
        int count,
        float lean,
        float depth,
        Action<MeshBuilder, int> add
    )
    {
        // These must be the measures the blade itself is built with, or the roots would float
        // beside its edge.
        float width = SwordModel.WidthOf(levels.Width);
        float length = SwordModel.LengthOf(levels.Length);
        foreach (int side in new[] { -1, 1 })
            for (int index = 0; index < count; index++)
            {
                // The share of the blade's length, between .06 and .9. The sides have different
                // offsets so that shapes do not stand in pairs: with a count of 6 the first sits
                // at .095 for side 1 and at .144 for side -1.
                float along = .06f + .84f * (index + (side > 0 ? .25f : .6f)) / count;
                var root = BladeModel.EdgeAt(levels.Power, width, length, along, side);
                // The matrices act from left to right: lean, narrow, then move. Narrowing after
                // the move would pull the root away from the edge. For side 1 the negative angle
                // tips +Y towards +X, thus outwards; `depth` replaces the root's own Z, and a
                // negative one lies behind the middle of the blade.
                var place =
                    Matrix4x4.CreateRotationZ(-side * lean)
                    * Matrix4x4.CreateScale(SwordModel.AsideOf(levels.Power), 1, 1)
                    * Matrix4x4.CreateTranslation(root with { Z = depth });
                // A `for` loop has one variable for all its rounds, so the lambda captures a copy
                // that belongs to this round.
                int number = index;
                mesh.Placed(place, part => add(part, number));
            }
    }

    static void Flames(MeshBuilder mesh, SwordLevels levels)
    {
        AlongEdges(
            mesh,
            levels,
            6,
            .42f,
            -.06f,
            (flame, number) =>
            {
                // Three sizes take turns: .62, .78 and .94.
                float size = .62f + .16f * (number % 3);
                // The outline reaches down to -.42 of its size and is raised by .3, so the foot of
                // the flame stays .12 of its size behind the edge and no gap opens.
                flame
                    .Light(0xFF5A14)
                    .Placed(
                        0,
                        size * .3f,
                        0,
                        tongue => tongue.Plate(Tongue(size), .05f, new(0, -size * .12f), .8f)
                    );
                // The inner tongue has .62 of the size and lies .04 further forward, so its face
                // stands out in front of the outer one.
                flame
                    .Light(0xFFC22E)
                    .Placed(
                        0,
                        size * .2f,
                        .04f,
                        tongue => tongue.Plate(Tongue(size * .62f), .05f, new(0, -size * .08f), .8f)
                    );
            }
        );
    }

    /// <summary>
    /// Points for a size of 1, from -.42 to .6 in height. The tip at x = .12 is off the middle,
    /// which bends the flame.
    /// </summary>
    static List<Vector2> Tongue(float size) =>
        Outlines.Of(
            size,
            new(-.08f, -.42f),
            new(.14f, -.4f),
            new(.27f, -.18f),
            new(.24f, .06f),
            new(.1f, .28f),
            new(.12f, .6f),
            new(-.1f, .34f),
            new(-.24f, .06f),
            new(-.25f, -.2f)
        );

    static void Icicles(MeshBuilder mesh, SwordLevels levels)
    {
        AlongEdges(
            mesh,
            levels,
            5,
            1.0f,
            0,
            (ice, number) =>
            {
                // Icicles shorten towards the tip, from .5 to .3 for the fifth. A count above 10
                // would bring the length down to zero.
                float length = .5f - .05f * number;
                ice.Gem(0xA8F0FF, .4f).Crystal(.1f, length);
                ice.Gem(0xE8FFFF, .5f)
                    .Placed(
                        Placing.At(.05f, 0, .06f, turnZ: -.55f),
                        shard => shard.Crystal(.065f, length * .6f)
                    );
            }
        );
    }

    /// <summary>A bolt runs up on either side, in front of the blade, and throws sparks.</summary>
    static void Bolts(MeshBuilder mesh, SwordLevels levels)
    {
        const int Corners = 8;
        float reach = BladeModel.Length * SwordModel.LengthOf(levels.Length);
        float aside = SwordModel.AsideOf(levels.Power);
        foreach (int side in new[] { -1, 1 })
        {
            var path = new Vector3[Corners];
            for (int corner = 0; corner < Corners; corner++)
            {
                float share = corner / (Corners - 1f);
                // Corners swing between far out and near, and the factor narrows the zigzag as the
                // blade does: it is .92 at the foot and .50 * .45 = .225 at the top.
                float swing = (corner % 2 == 0 ? .92f : .50f) * (1 - .55f * share * share);
                path[corner] = new(side * swing * aside, .66f + reach * 1.02f * share, .28f);
            }

            // The radius shrinks from about .064 at the foot to .017 at the top.
            mesh.Light(0xFFF27A).Tube(path, share => .058f * (1.1f - .8f * share), 5);
        }

        // With a lean of 1.2 the sparks point almost sideways; moving them .50 along their own Y
        // sets them off from the edge.
        AlongEdges(
            mesh,
            levels,
            3,
            1.2f,
            .05f,
            (spark, number) =>
                spark
                    .Light(0xFFD23D)
                    .Placed(
                        0,
                        .50f,
                        0,
                        bolt => bolt.Plate(Outlines.Bolt(.40f - .05f * number), .06f)
                    )
        );
    }

    static void Drops(MeshBuilder mesh, SwordLevels levels)
    {
        AlongEdges(
            mesh,
            levels,
            5,
            0,
            .02f,
            (drop, number) =>
            {
                float size = .10f + .03f * (number % 3);
                // This paint serves for both the drop and the bubble below.
                drop.Gem(0x8CFF2E, .5f);
                // The profile runs from -1.1 to 2.2 times the size, and the shift makes that -2.2
                // to 1.1, so the drop hangs from the edge. Its first and last radius are 0, which
                // closes it at both ends.
                drop.Placed(
                    0,
                    -size * 1.1f,
                    0,
                    part =>
                        part.Lathe(
                            Profile.Smooth(
                                [
                                    new(0, -size * 1.1f),
                                    new(size * .9f, -size * .55f),
                                    new(size * .6f, size * .5f),
                                    new(size * .22f, size * 1.6f),
                                    new(0, size * 2.2f),
                                ],
                                3
                            ),
                            12
                        )
                );
                // The first factor is -1 for even numbers and 1 for odd ones, so the bubbles
                // change sides.
                drop.Placed(
                    (number % 2 * 2 - 1) * .3f,
                    size * 2,
                    .1f,
                    bubble => bubble.Sphere(size * .5f, 12, 8)
                );
            }
        );
    }

    static void Rays(MeshBuilder mesh, SwordLevels levels)
    {
        float middle =
            BladeModel.Foot + BladeModel.Length * SwordModel.LengthOf(levels.Length) * .56f;
        // The halo is narrowed around its own middle first, then raised and set .2 behind the
        // blade.
        var place =
            Matrix4x4.CreateScale(SwordModel.AsideOf(levels.Power), 1, 1)
            * Matrix4x4.CreateTranslation(0, middle, -.2f);
        mesh.Placed(
            place,
            halo =>
            {
                // Long and short rays alternate, so their count must stay even, or two long ones
                // would meet where the circle closes.
                halo.Light(0xFFE07A)
                    .Rayed(
                        14,
                        .74f,
                        (ray, number) => ray.Crystal(.035f, number % 2 == 0 ? .46f : .26f, 4)
                    );
                // A torus lies flat around Y; the quarter turn stands it up to face the viewer.
                halo.Light(0xFFD24A)
                    .Placed(
                        Placing.At(0, 0, 0, MathF.PI / 2),
                        ring => ring.Torus(.72f, .035f, 40, 6)
                    );
            }
        );
    }

    /// <summary>Three tilted rings around the blade, each with a small moon, and stars.</summary>
    static void Orbits(MeshBuilder mesh, SwordLevels levels)
    {
        float reach = BladeModel.Length * SwordModel.LengthOf(levels.Length);
        for (int ring = 0; ring < 3; ring++)
        {
            float radius = .98f - .14f * ring;
            float lean = ring % 2 == 0 ? .22f : -.22f;
            // The rings sit at .26, .51 and .76 of the blade's length, and their radii shrink from
            // .98 to .70.
            var place =
                Placing.At(0, 0, 0, .34f, turnZ: lean)
                * Matrix4x4.CreateScale(SwordModel.AsideOf(levels.Power), 1, 1)
                * Matrix4x4.CreateTranslation(0, BladeModel.Foot + reach * (.26f + .25f * ring), 0);
            float moon = ring % 2 == 0 ? radius : -radius;
            mesh.Placed(
                place,
                orbit =>
                {
                    orbit.Light(0xC05CFF).Torus(radius, .028f, 40, 6);
                    // The moon sits exactly on its ring, because .8 and .6 are the sides of a
                    // right triangle whose long side is 1. The sign of `moon` puts it on alternate
                    // sides.
                    orbit
                        .Gem(0xFF8AF4, .7f)
                        .Placed(moon * .8f, 0, radius * .6f, part => part.Sphere(.11f, 12, 8));
                }
            );
        }

        AlongEdges(
            mesh,
            levels,
            3,
            1.3f,
            .1f,
            (star, number) =>
                star.Light(0xFF9CF6)
                    .Placed(0, .52f, 0, part => part.Plate(Outlines.Star(4, .14f, .04f), .04f))
        );
    }
}

/*
 * Shapes the stones that OreModel lists for levels 25 to 31, and the one for its super level. Each
 * method receives a builder that already holds the setting and is switched to a white gem, and
 * adds its parts around a centre at y .5 to .6. What is added while the gem is white takes the
 * level's blend of colours; Gem and Gold change the material for the parts after them, so moving
 * such a call recolours the stone. The private methods supply outlines and profiles, or place a
 * single feather. Levels above 31 come round to these stones as well: level 41 shows Planet.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>Levels 25 to 31 and the super ore: they float above a golden lotus.</summary>
public static class FloatingStones
{
    public static void Planet(MeshBuilder mesh)
    {
        mesh.Placed(
            OreModel.Facing(.54f),
            planet =>
            {
                planet.Sphere(.3f, 26, 16);
                planet.Gem(0xFFB03D, .4f);
                // The ring's inner radius of .38 leaves a gap of .08 around the sphere, and the
                // two tilts keep it from lying level.
                planet.Placed(
                    Placing.At(0, 0, 0, .36f, turnZ: .38f),
                    ring => ring.Lathe(RingProfile(.38f, .54f), 36)
                );
            }
        );
    }

    /// <summary>
    /// A flat rectangle, .04 high, to be turned round the axis. The first point is repeated at the
    /// end to close the loop; without it the ring would lack its inner wall.
    /// </summary>
    static ProfilePoint[] RingProfile(float inner, float outer) =>
        [
            new(inner, -.02f),
            new(outer, -.02f),
            new(outer, .02f),
            new(inner, .02f),
            new(inner, -.02f),
        ];

    public static void Comet(MeshBuilder mesh)
    {
        mesh.Placed(
            OreModel.Facing(.5f),
            comet =>
            {
                for (int tail = 0; tail < 3; tail++)
                {
                    // Tails 0, 1 and 2 get lengths .58, .74 and .58 and turns -1.2, -.78 and -.36:
                    // the longest in the middle, with a shorter one fanned out to either side.
                    float length = .74f - .16f * MathF.Abs(tail - 1);
                    var place = Placing.At(-.12f, -.14f, -.05f, turnZ: -.78f + .42f * (tail - 1));
                    comet.Placed(
                        place,
                        part => part.Plate(Tail(length), .16f, new(0, length * .3f))
                    );
                }

                // The head sits in front of the tails and covers the spot where all three start.
                comet
                    .Gem(0xFFE86A, .7f)
                    .Placed(
                        -.14f,
                        -.16f,
                        .05f,
                        core =>
                            core.Turned(
                                7,
                                new(0, -.2f),
                                new(.17f, -.1f),
                                new(.2f, .06f),
                                new(.1f, .18f),
                                new(0, .2f)
                            )
                    );
            }
        );
    }

    /// <summary>
    /// Half an outline in shares of the length; Mirrored adds the other half. It begins a little
    /// below the origin, so the tail's blunt end stays under the head.
    /// </summary>
    static List<Vector2> Tail(float length) =>
        Outlines.Mirrored(
            length,
            new(0, -.1f),
            new(.2f, .05f),
            new(.2f, .3f),
            new(.08f, .7f),
            new(0, 1)
        );

    public static void Atom(MeshBuilder mesh)
    {
        mesh.Placed(
            OreModel.Facing(.54f),
            atom =>
            {
                atom.Turned(
                    7,
                    new(0, -.22f),
                    new(.18f, -.12f),
                    new(.22f, .06f),
                    new(.12f, .2f),
                    new(0, .22f)
                );
                // A distance of 0 gives the three orbits one centre, so they differ only in their
                // turn.
                atom.Rayed(
                    3,
                    0,
                    (orbit, number) =>
                    {
                        orbit
                            .Gold()
                            .Placed(
                                Placing.At(0, 0, 0, .32f),
                                ring => ring.Torus(.5f, .028f, 34, 7)
                            );
                        // The ring's radius is .5 and its tilt is about the X axis, so a point at
                        // x .5 or -.5 stays on it. Change the radius and these offsets together.
                        orbit
                            .Gem(0xFFF06A, .8f)
                            .Placed(
                                number == 1 ? -.5f : .5f,
                                0,
                                0,
                                electron => electron.Sphere(.085f, 10, 8)
                            );
                    },
                    .5f
                );
            }
        );
    }

    public static void Galaxy(MeshBuilder mesh)
    {
        mesh.Placed(
            OreModel.Facing(.52f),
            galaxy =>
            {
                // Both borders have eleven points, so they pair up. An arm is 1.25 radians wide at
                // its root, less than the quarter turn between arms, which leaves gaps between
                // them.
                galaxy.Rayed(4, 0, (arm, _) => arm.Band(Swirl(1.25f), Swirl(0), .16f));
                // The sphere's radius of .17 covers the arms' roots, which begin .12 from the
                // centre.
                galaxy.Gem(0xFFE88A, .9f).Sphere(.17f, 16, 10);
            }
        );
    }

    /// <summary>One border of a spiral arm; both borders meet at the arm's tip.</summary>
    static List<Vector2> Swirl(float width)
    {
        const int Points = 10;
        var line = new List<Vector2>();
        for (int index = 0; index <= Points; index++)
        {
            // The cast matters: whole-number division would give 0 for every point but the last.
            float share = index / (float)Points;
            // The width fades as the share grows. Halfway, the borders stand at turns .325 and
            // .95, both at radius .34; at the tip both reach 1.9 and meet.
            float turn = 1.9f * share - width * (1 - share);
            float radius = .12f + .44f * share;
            // Sine for x and cosine for y measure the turn from straight up, clockwise.
            line.Add(new Vector2(MathF.Sin(turn), MathF.Cos(turn)) * radius);
        }

        return line;
    }

    public static void Phoenix(MeshBuilder mesh)
    {
        mesh.Placed(
            OreModel.Facing(.54f),
            bird =>
            {
                // Four feathers a side fan out from near upright to just past level, at turns .42,
                // .82, 1.22 and 1.62, while their lengths fall from .60 to .39.
                foreach (int side in new[] { -1, 1 })
                    for (int feather = 0; feather < 4; feather++)
                        PhoenixFeather(
                            bird,
                            side * .05f,
                            .02f,
                            side * (.42f + .40f * feather),
                            .60f - .07f * feather
                        );
                // Adding half a turn points these three down as the tail, with the middle one
                // longest.
                foreach (int side in new[] { -1, 0, 1 })
                    PhoenixFeather(
                        bird,
                        side * .02f,
                        -.08f,
                        MathF.PI + side * .42f,
                        side == 0 ? .42f : .34f
                    );
                // Set after the feathers, so that they keep the level's colours; body and head
                // share this gem and lie in front of the feathers' roots.
                bird.Gem(0xFFE23D, .6f);
                bird.Placed(
                    0,
                    -.16f,
                    .05f,
                    body => body.Plate(Outlines.Rib(.4f), .2f, new(0, .26f))
                );
                bird.Placed(
                    0,
                    .25f,
                    .07f,
                    head =>
                        head.Plate(
                            Outlines.Mirrored(
                                .17f,
                                new(0, -.5f),
                                new(.5f, 0),
                                new(.2f, .4f),
                                new(0, 1.1f)
                            ),
                            .16f
                        )
                );
            }
        );
    }

    /// <summary>
    /// Takes the turn as clockwise from upright, hence the minus sign, so a positive side leans
    /// right.
    /// </summary>
    static void PhoenixFeather(MeshBuilder mesh, float x, float y, float turn, float length) =>
        mesh.Placed(
            Placing.At(x, y, 0, turnZ: -turn),
            feather => feather.Plate(Outlines.Feather(length), .12f, new(0, length * .6f))
        );

    public static void Tesseract(MeshBuilder mesh)
    {
        // Does not use Facing: a flat stone should face the viewer, but this cube is turned by
        // about 45 degrees to show a corner.
        mesh.Placed(
            Placing.At(0, .54f, 0, -.5f, .78f),
            cube =>
            {
                cube.Placed(
                    Placing.At(0, 0, 0, .4f, .5f),
                    core => core.Box(.27f, .27f, .27f, .04f)
                );
                cube.Gem(0xBFF4FF, .5f);
                // Each of the four sign pairs places one edge along each axis, which makes the
                // twelve edges of a cube. An edge is .57 long, the .5 between opposite edges plus
                // one thickness of .07, so the ends fill the corners exactly.
                foreach (int a in new[] { -1, 1 })
                foreach (int b in new[] { -1, 1 })
                {
                    cube.Placed(a * .25f, b * .25f, 0, edge => edge.Box(.07f, .07f, .57f, .02f));
                    cube.Placed(a * .25f, 0, b * .25f, edge => edge.Box(.07f, .57f, .07f, .02f));
                    cube.Placed(0, a * .25f, b * .25f, edge => edge.Box(.57f, .07f, .07f, .02f));
                }
            }
        );
    }

    public static void Nova(MeshBuilder mesh)
    {
        mesh.Placed(
            OreModel.Facing(.56f),
            nova =>
            {
                nova.Rayed(6, .06f, (ray, _) => ray.Crystal(.13f, .52f, 5));
                // The shorter rays start half a step later, at 30 degrees, and so fill the gaps
                // between the long ones.
                nova.Rayed(
                    6,
                    .06f,
                    (ray, _) => ray.Placed(0, 0, .05f, part => part.Crystal(.1f, .32f, 5)),
                    MathF.PI / 6
                );
                nova.Gem(0xFFE86A, .8f)
                    .Placed(0, 0, .12f, core => core.Plate(Outlines.Star(6, .17f, .1f), .2f));
            }
        );
    }

    public static void SuperStar(MeshBuilder mesh)
    {
        mesh.Placed(
            OreModel.Facing(.6f, 1.12f),
            star =>
            {
                // Long and short rays alternate by number. The count must stay even, or two rays
                // of the same length would end up side by side.
                star.Rayed(
                    8,
                    .2f,
                    (ray, number) =>
                        ray.Placed(
                            0,
                            0,
                            -.06f,
                            part => part.Crystal(.09f, number % 2 == 0 ? .5f : .36f, 4)
                        )
                );
                // The golden star is larger but shallower than the white one and set back, so it
                // shows as a rim around it.
                star.Gold()
                    .Placed(
                        0,
                        0,
                        -.03f,
                        rim => rim.Plate(Outlines.Star(5, .54f, .29f), .2f, table: .8f)
                    );
                // White has to be set again after the gold, so that the front star takes the
                // level's colours.
                star.Gem(0xFFFFFF).Plate(Outlines.Star(5, .46f, .24f), .34f, table: .45f);
            }
        );
    }
}

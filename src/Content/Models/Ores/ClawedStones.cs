/*
 * Shapes the stones that OreModel lists for levels 9 to 16. OreModel.Make adds the setting,
 * switches to a white gem and then calls one of these methods inside Rising, which gives the stone
 * its level's colours from foot to tip. Parts added before any Gem or Gold call therefore stay
 * white for that blend, while later ones use the new material. The flat stones are drawn upright
 * and leaned back by OreModel.Facing; Drop alone sets its own, smaller lean. Higher levels come
 * round to these stones too: level 49 shows Drop.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>Levels 9 to 16: signs of the sky and of luck, held by claws.</summary>
public static class ClawedStones
{
    /// <summary>
    /// The profile runs from foot to tip as distance from the axis and height. It starts and ends
    /// at distance 0, which closes the solid at both ends.
    /// </summary>
    public static void Drop(MeshBuilder mesh) =>
        mesh.Placed(
            Placing.At(0, .5f, 0, -.35f),
            drop =>
                drop.Turned(
                    9,
                    new(0, -.33f),
                    new(.2f, -.3f),
                    new(.31f, -.14f),
                    new(.28f, .08f),
                    new(.15f, .3f),
                    new(.05f, .46f),
                    new(0, .56f)
                )
        );

    public static void Flame(MeshBuilder mesh)
    {
        mesh.Placed(
            OreModel.Facing(.46f),
            flame =>
            {
                // Comes before the Gem call, so that the outer flame keeps the white that takes
                // the level's colours.
                flame.Plate(FlameOutline(.92f), .26f, new(-.02f, -.16f), .6f);
                flame.Gem(0xFFE23D, .7f);
                // The same outline at about half the size, brought forward so that it shows in
                // front of the large flame.
                flame.Placed(
                    .0f,
                    -.12f,
                    .09f,
                    core => core.Plate(FlameOutline(.5f), .2f, new(-.01f, -.09f))
                );
            }
        );
    }

    /// <summary>
    /// One loop around an uneven flame, in shares of the size: at .92 the tip stands at y .552. The
    /// sides differ, so the points cannot be mirrored from one half.
    /// </summary>
    public static List<Vector2> FlameOutline(float size) =>
        Outlines.Of(
            size,
            new(-.12f, -.46f),
            new(.14f, -.46f),
            new(.32f, -.3f),
            new(.38f, -.08f),
            new(.32f, .2f),
            new(.2f, .06f),
            new(.14f, .3f),
            new(.0f, .6f),
            new(-.06f, .34f),
            new(-.18f, .16f),
            new(-.24f, .3f),
            new(-.36f, .02f),
            new(-.37f, -.16f),
            new(-.28f, -.36f)
        );

    public static void Clover(MeshBuilder mesh)
    {
        mesh.Placed(
            OreModel.Facing(.46f),
            clover =>
            {
                // Starting at an eighth of a turn, half the step between four leaves, sets them on
                // the diagonals.
                clover.Rayed(
                    4,
                    .23f,
                    (leaf, _) => leaf.Plate(Outlines.Heart(.44f), .24f, new(0, .01f)),
                    MathF.PI / 4
                );
                clover.Gold().Placed(0, 0, .07f, middle => middle.Sphere(.08f, 12, 8));
            }
        );
    }

    public static void Moon(MeshBuilder mesh)
    {
        mesh.Placed(
            OreModel.Facing(.48f),
            sky =>
            {
                // The two arcs have the same number of points and nearly meet at their ends, about
                // (.41, .25) and (.41, .26), which makes the horns pointed. A change to one
                // radius, offset or gap needs a matching change to the others.
                sky.Band(Arc(.48f, 0, .55f, 16), Arc(.34f, .19f, .86f, 16), .28f);
                sky.Gem(0xFFE23D, .6f);
                sky.Placed(.19f, .05f, 0, star => star.Plate(Outlines.Star(5, .2f, .09f), .16f));
            }
        );
    }

    /// <summary>Points around a circle that is open to the right by `gap` on either side.</summary>
    static List<Vector2> Arc(float radius, float x, float gap, int points)
    {
        var arc = new List<Vector2>();
        for (int index = 0; index <= points; index++)
        {
            // Runs from just below the opening, round the left, to just above it. With 16 points,
            // index 8 gives half a turn, the leftmost point. Points must be at least 1, as 0 would
            // divide zero by zero and give NaN.
            float turn = MathF.Tau - gap - (MathF.Tau - 2 * gap) * index / points;
            arc.Add(new(x + radius * MathF.Cos(turn), radius * MathF.Sin(turn)));
        }

        return arc;
    }

    public static void Sun(MeshBuilder mesh)
    {
        mesh.Placed(
            OreModel.Facing(.47f),
            sun =>
            {
                sun.Rayed(10, .27f, (ray, _) => ray.Crystal(.075f, .24f, 4));
                // The disc's radius of .3 is larger than the .27 at which the rays begin, so it
                // hides their feet.
                sun.Gem(0xFFD23D, .5f).Plate(Outlines.Polygon(12, .3f), .34f, table: .6f);
            }
        );
    }

    public static void Snowflake(MeshBuilder mesh)
    {
        mesh.Placed(
            OreModel.Facing(.48f),
            flake =>
            {
                flake.Rayed(
                    6,
                    .04f,
                    (arm, _) =>
                    {
                        arm.Crystal(.065f, .5f, 4);
                        // Placed within the arm, the twigs follow it round the flake. They leave
                        // it .2 from its foot, about 52 degrees to either side.
                        arm.Placed(
                            Placing.At(0, .2f, 0, turnZ: .9f),
                            twig => twig.Crystal(.045f, .22f, 4)
                        );
                        arm.Placed(
                            Placing.At(0, .2f, 0, turnZ: -.9f),
                            twig => twig.Crystal(.045f, .22f, 4)
                        );
                    }
                );
                flake.Gem(0xF0FCFF, .5f).Plate(Outlines.Polygon(6, .13f), .2f);
            }
        );
    }

    public static void Butterfly(MeshBuilder mesh)
    {
        mesh.Placed(
            OreModel.Facing(.46f),
            butterfly =>
            {
                foreach (int side in new[] { -1, 1 })
                {
                    // The side flips the offset and both turns, so the wings mirror each other.
                    // This pair leans about 54 degrees from upright; the lower pair's 126 degrees
                    // point it down and outwards.
                    var upper = Placing.At(
                        side * .04f,
                        .02f,
                        0,
                        turnY: side * .25f,
                        turnZ: side * -.95f
                    );
                    butterfly.Placed(
                        upper,
                        wing => wing.Plate(Outlines.Wing(.58f), .14f, new(0, .3f))
                    );
                    var lower = Placing.At(
                        side * .04f,
                        -.02f,
                        0,
                        turnY: side * .25f,
                        turnZ: side * -2.2f
                    );
                    butterfly.Placed(
                        lower,
                        wing => wing.Plate(Outlines.Wing(.42f), .14f, new(0, .22f))
                    );
                }

                // The golden body lies slightly forward, over the seam where the four wings meet.
                butterfly.Gold().Placed(0, -.2f, .04f, body => body.Crystal(.055f, .46f));
            }
        );
    }

    public static void Bolt(MeshBuilder mesh)
    {
        // With no material set here, the whole bolt keeps the white that takes the level's
        // colours.
        mesh.Placed(
            OreModel.Facing(.48f),
            bolt => bolt.Plate(Outlines.Bolt(.72f), .3f, new(.0f, .02f), .5f)
        );
    }
}

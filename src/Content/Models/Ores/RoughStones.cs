/*
 * Adds the stones themselves to the caller's MeshBuilder, from loose nuggets to cut gems. Most
 * shapes set no colour, so they take the material that the mesh has when it comes in. Nuggets and
 * Lotus share out their repeated parts to the helpers Nugget and Petals; the other methods place
 * crystals, turned profiles or plates directly.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>Levels 1 to 8: what lies in the rock, and the first cut stones.</summary>
public static class RoughStones
{
    public static void Nuggets(MeshBuilder mesh)
    {
        mesh.Around(
            6,
            .24f,
            (part, number) =>
            {
                // The size goes through .11, .135 and .16 while the height below alternates
                // between .17 and .23. Because 3 and 2 share no factor, the six nuggets have six
                // different pairs of size and height.
                float size = .11f + .025f * (number % 3);
                part.Placed(0, .17f + .06f * (number % 2), 0, nugget => Nugget(nugget, size));
            }
        );
        mesh.Placed(0, .32f, 0, nugget => Nugget(nugget, .16f));
    }

    /// <summary>
    /// The points are radius and height, from the bottom up. The first and last have radius 0,
    /// which closes the nugget at both ends. The widest point, at size * .2, lies above the origin,
    /// and the top stops at .85 of size.
    /// </summary>
    static void Nugget(MeshBuilder mesh, float size) =>
        mesh.Turned(
            6,
            new(0, -size),
            new(size * .9f, -size * .3f),
            new(size, size * .2f),
            new(size * .5f, size * .8f),
            new(0, size * .85f)
        );

    public static void TwinCrystals(MeshBuilder mesh)
    {
        mesh.Placed(Placing.At(-.07f, .16f, 0, turnZ: .12f), part => part.Crystal(.17f, .72f));
        mesh.Placed(
            Placing.At(.16f, .14f, .06f, .15f, turnZ: -.55f),
            part => part.Crystal(.12f, .46f)
        );
    }

    public static void ThreeCrystals(MeshBuilder mesh)
    {
        mesh.Placed(Placing.At(0, .16f, -.04f), part => part.Crystal(.16f, .78f));
        // This crystal and the next are mirror images: X and turnZ change sign together. Change
        // both places alike to keep the group even.
        mesh.Placed(
            Placing.At(.16f, .14f, .06f, .2f, turnZ: -.62f),
            part => part.Crystal(.13f, .55f)
        );
        mesh.Placed(
            Placing.At(-.16f, .14f, .06f, .2f, turnZ: .62f),
            part => part.Crystal(.13f, .55f)
        );
    }

    public static void CrystalCrown(MeshBuilder mesh)
    {
        mesh.Around(
            6,
            .2f,
            (part, _) => part.Placed(Placing.At(0, .14f, 0, .55f), spike => spike.Crystal(.1f, .5f))
        );
        mesh.Placed(0, .16f, 0, part => part.Crystal(.15f, .85f));
    }

    /// <summary>
    /// The profile runs from -.42 to .34 around a middle at .5, so the gem stands between heights
    /// .08 and .84.
    /// </summary>
    public static void Spindle(MeshBuilder mesh) =>
        mesh.Placed(
            0,
            .5f,
            0,
            gem =>
                gem.Turned(
                    8,
                    new(0, -.42f),
                    new(.22f, -.2f),
                    new(.33f, .02f),
                    new(.27f, .2f),
                    new(.15f, .32f),
                    new(0, .34f)
                )
        );

    public static void Heart(MeshBuilder mesh) =>
        mesh.Placed(
            OreModel.Facing(.46f),
            heart => heart.Plate(Outlines.Heart(.86f), .36f, new(0, .02f))
        );

    public static void Lotus(MeshBuilder mesh)
    {
        Petals(mesh, 8, 1.05f, .52f, 0);
        // The inner ring leans less, .58 against 1.05, and has its own count and start angle, so
        // its petals don't line up with the outer ones.
        Petals(mesh, 6, .58f, .52f, .3f);
        // Gem changes the material of the mesh for what follows, so the yellow heart comes after
        // the petals, which keep the material of the caller.
        mesh.Gem(0xFFE66A, .6f).Placed(0, .26f, 0, heart => heart.Crystal(.1f, .46f));
    }

    static void Petals(MeshBuilder mesh, int count, float lean, float length, float start) =>
        mesh.Around(
            count,
            .05f,
            (part, _) =>
                part.Placed(Placing.At(0, .2f, 0, lean), petal => petal.Crystal(.11f, length, 5)),
            start
        );

    public static void Star(MeshBuilder mesh)
    {
        mesh.Placed(
            OreModel.Facing(.48f),
            star =>
            {
                star.Plate(Outlines.Star(5, .52f, .26f), .3f, table: .4f);
            }
        );
    }
}

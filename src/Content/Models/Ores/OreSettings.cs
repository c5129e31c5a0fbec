/*
 * Adds the bases that hold an ore's stone to a MeshBuilder handed in by the caller. Nothing is
 * returned and no state is kept here, so the mesh itself carries the result. Claws and Wings both
 * start with Ring and set their own parts around it, while Rock and Lotus build a complete base
 * alone.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>What holds the stone of an ore. Each is richer than the one before.</summary>
public static class OreSettings
{
    public static void Rock(MeshBuilder mesh)
    {
        mesh.Rising(
            0x2A1D4C,
            0x8674B4,
            rock =>
            {
                rock.Matte(0xFFFFFF);
                rock.Lathe(
                    [
                        new(0, 0),
                        new(.34f, 0),
                        new(.42f, .1f),
                        new(.31f, .25f),
                        new(.12f, .31f),
                        new(0, .3f),
                    ],
                    8,
                    Lump
                );
            }
        );
    }

    /// <summary>
    /// Swings between .9 and 1.1. The whole number 3 before turn makes the value after a full
    /// circle equal to the first one, so the lumps meet without a seam; the height term twists them
    /// on the way up.
    /// </summary>
    static float Lump(float turn, float height) => 1 + .1f * MathF.Sin(turn * 3 + height * 9);

    public static void Ring(MeshBuilder mesh)
    {
        mesh.Gold().Placed(0, .06f, 0, ring => ring.Torus(.27f, .055f, 22, 8));
    }

    public static void Claws(MeshBuilder mesh)
    {
        Ring(mesh);
        mesh.Around(
            6,
            .29f,
            (part, _) =>
            {
                part.Gold();
                part.Placed(Placing.At(0, .08f, 0, .55f), claw => claw.Crystal(.055f, .24f, 4));
            },
            start: .52f
        );
    }

    public static void Wings(MeshBuilder mesh)
    {
        Ring(mesh);
        foreach (int side in new[] { -1, 1 })
            for (int feather = 0; feather < 3; feather++)
                AddFeather(mesh, side, feather);
    }

    static void AddFeather(MeshBuilder mesh, int side, int feather)
    {
        float length = .50f - .09f * feather;
        // Feathers 0, 1 and 2 get lengths .50, .41 and .32 and leans .62, 1.04 and 1.46, so the
        // shorter ones lie flatter. The sign of side mirrors the lean.
        float lean = side * (.62f + .42f * feather);
        // Factors apply from left to right: the feather turns about its own origin first and moves
        // out to the ring last. With the translation in front, the turns would swing it around the
        // middle of the ore.
        var place =
            Matrix4x4.CreateRotationZ(-lean)
            * Matrix4x4.CreateRotationX(-.45f)
            * Matrix4x4.CreateTranslation(side * .24f, .14f, .06f);
        mesh.Metal(feather == 1 ? 0xFFE9B8 : 0xFFC84A);
        mesh.Placed(
            place,
            wing => wing.Plate(Outlines.Feather(length), .07f, new(0, length * .5f))
        );
    }

    /// <summary>Eight golden petals; the stone floats above them.</summary>
    public static void Lotus(MeshBuilder mesh)
    {
        mesh.Gold().Placed(0, .05f, 0, foot => foot.Cylinder(.22f, .26f, -.04f, .05f, .02f, 16));
        mesh.Around(
            8,
            .17f,
            (part, number) =>
            {
                part.Metal(number % 2 == 0 ? Materials.GoldColour : 0xFFDF8A);
                part.Placed(
                    Placing.At(0, .06f, 0, 1.12f),
                    petal => petal.Plate(Outlines.Feather(.36f), .07f, new(0, .2f))
                );
            }
        );
    }
}

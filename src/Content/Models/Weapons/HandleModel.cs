/*
 * Builds the part below the guard, around the middle of the grip as origin. AddGrip depends on the
 * metal alone, so its measures are the same at every level; AddPommel takes the age and the growth
 * within it, and works around its own middle, which Make moves to the grip's lower end.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>The handle: a wound grip that always fits the same hand, and a pommel that grows.</summary>
public static class HandleModel
{
    const float Radius = .115f;

    public static MeshBuilder Make(int level, MetalAge age)
    {
        var mesh = new MeshBuilder();
        AddGrip(mesh, age);
        mesh.Placed(
            0,
            -.5f,
            0,
            pommel => AddPommel(pommel, age, MetalAge.IndexOf(level), MetalAge.GrowthOf(level))
        );
        return mesh.Creased(BladeModel.Crease);
    }

    static void AddGrip(MeshBuilder mesh, MetalAge age)
    {
        const int Turns = 7;
        mesh.Paint(Tint.Deeper(age.Grip, .25f)).Cylinder(Radius, Radius, -.46f, .42f, .02f, 16);
        mesh.Paint(Tint.Lighter(age.Grip, .08f), .45f);
        // Separate tilted rings, not a spiral. Seven steps of .13 run from -.4 to .38, within the
        // ends of the grip; another count needs another step.
        for (int turn = 0; turn < Turns; turn++)
            mesh.Placed(
                Placing.At(0, -.4f + .13f * turn, 0, .22f),
                winding => winding.Torus(Radius, .03f, 16, 7)
            );
    }

    static void AddPommel(MeshBuilder mesh, MetalAge age, int index, float growth)
    {
        // Growth starts again with each metal, so the size drops back a little: .2 on level 6,
        // .162 on level 7, and .26 on level 36.
        float size = .15f + .012f * index + .05f * growth;
        mesh.Metal(age.Trim);
        mesh.Lathe(
            Profile.Round(
                [
                    new(0, -size * .8f),
                    new(size * .8f, -size * .6f),
                    new(size * 1.15f, 0),
                    new(size * .75f, size * .6f),
                    new(0, size * .6f),
                ],
                .04f
            ),
            18
        );
        mesh.Gem(age.Core, .5f);
        float drop = size * (.8f + .25f * index * growth);
        // The first metal has no stone to be seen, but the shape is still added at scale 0. The
        // claws below do the same up to level 18, which keeps the number of parts equal at all
        // levels.
        var stonePlace = Matrix4x4.CreateScale(index > 0 ? 1 : 0);
        mesh.Placed(
            stonePlace * Matrix4x4.CreateTranslation(0, -size * .7f, 0),
            stone =>
                stone.Turned(
                    6,
                    new(0, -drop * 1.3f),
                    new(size * .62f, -drop * .35f),
                    new(size * .5f, 0)
                )
        );
        mesh.Metal(age.Trim);
        float claws = index < 3 ? 0 : 1;
        mesh.Around(
            4,
            size * .9f,
            (part, _) =>
                part.Placed(
                    Placing.At(0, -size * .2f, 0, 2.5f, scale: claws),
                    claw => claw.Crystal(.04f, size * (1 + growth), 4)
                )
        );
    }
}

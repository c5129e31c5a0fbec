/*
 * Builds the bar between grip and blade from a level, which sets the form, and a metal, which sets
 * the colours. Of blends the measures for the level out of the table; Make then adds the arms, the
 * feathers and the stone around the guard's own middle and lifts the whole to Height. The colour
 * set last on the builder holds for the shapes that follow, so AddArms relies on the metal that
 * Make sets just before.
 */
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>The guard: a forged bar with a stone in its middle. It grows arms, then feathers.</summary>
public static class GuardModel
{
    /// <summary>Height of the guard's middle above the middle of the grip.</summary>
    public const float Height = .47f;

    /// <summary>On each arm; those that have not grown yet are there without a size.</summary>
    const int MostFeathers = 4;

    /// <summary>
    /// Reach and lift of the arms, their thickness in the middle and at the end, and how many
    /// feathers stand on each.
    /// </summary>
    readonly record struct Form(float Reach, float Lift, float Middle, float End, float Feathers);

    /// <summary>
    /// One row for each metal, picked by MetalAge.IndexOf, so there must be six. A row need not
    /// begin where the last one ended: reach closes the first metal at .64 on level 6 and starts
    /// the second at .56 on level 7. Level 9 is two fifths into its row: .56 + .4 * .22 = .648.
    /// </summary>
    static readonly (Form First, Form Last)[] Ages =
    [
        (new(.46f, 0, .11f, .09f, 0), new(.64f, .04f, .13f, .13f, 0)),
        (new(.56f, .18f, .14f, .05f, 0), new(.78f, .38f, .17f, .04f, 0)),
        (new(.66f, .16f, .18f, .06f, 0), new(.92f, .36f, .22f, .04f, .6f)),
        (new(.62f, -.14f, .17f, .06f, .5f), new(.90f, -.26f, .20f, .04f, 1.4f)),
        (new(.68f, .20f, .18f, .06f, 1), new(.98f, .36f, .22f, .04f, 2.2f)),
        (new(.70f, .24f, .19f, .06f, 2), new(1.05f, .46f, .24f, .05f, 4)),
    ];

    static Form Of(int level)
    {
        var (first, last) = Ages[MetalAge.IndexOf(level)];
        float share = MetalAge.GrowthOf(level);
        return new(
            float.Lerp(first.Reach, last.Reach, share),
            float.Lerp(first.Lift, last.Lift, share),
            float.Lerp(first.Middle, last.Middle, share),
            float.Lerp(first.End, last.End, share),
            float.Lerp(first.Feathers, last.Feathers, share)
        );
    }

    public static MeshBuilder Make(int level, MetalAge age)
    {
        var form = Of(level);
        var mesh = new MeshBuilder();
        mesh.Placed(
            0,
            Height,
            0,
            guard =>
            {
                AddArms(guard.Metal(age.Trim), form);
                // The whole part of the count gives full feathers and the rest a smaller one:
                // level 30 has 2.2, so the sizes are 1, 1, .2 and 0. As four are added at any
                // level, the number of parts stays the same.
                for (int feather = 0; feather < MostFeathers; feather++)
                    AddFeathers(guard, form, feather, Math.Clamp(form.Feathers - feather, 0, 1));
                AddStone(guard, age, .10f + .0022f * level);
            }
        );
        return mesh.Creased(BladeModel.Crease);
    }

    static void AddArms(MeshBuilder mesh, Form form)
    {
        const int Points = 16;
        var upper = new List<Vector2>();
        var lower = new List<Vector2>();
        for (int index = 0; index <= Points; index++)
        {
            float across = 1 - 2f * index / Points;
            float outwards = MathF.Abs(across);
            // The power keeps the bar flat near the stone and bends it towards the tips.
            // AddFeathers repeats this curve to find its roots, so change both together.
            var middle = new Vector2(across * form.Reach, form.Lift * MathF.Pow(outwards, 2.2f));
            float thickness = form.Middle + (form.End - form.Middle) * outwards * outwards;
            upper.Add(middle + new Vector2(0, thickness));
            lower.Add(middle - new Vector2(0, thickness));
        }

        mesh.Band(lower, upper, .30f);
    }

    static void AddFeathers(MeshBuilder mesh, Form form, int feather, float size)
    {
        float outwards = .92f - .2f * feather;
        float length = .52f - .05f * feather;
        foreach (int side in new[] { -1, 1 })
        {
            var root = new Vector3(
                side * outwards * form.Reach,
                form.Lift * MathF.Pow(outwards, 2.2f),
                .02f * feather
            );
            // Scaling comes first, about the feather's foot, so a small feather still stands on
            // the arm. The turn leans it outwards, the inner ones less: .95, .73, .51 and .29.
            var place =
                Matrix4x4.CreateScale(size)
                * Matrix4x4.CreateRotationZ(-side * (.95f - .22f * feather))
                * Matrix4x4.CreateTranslation(root);
            mesh.Placed(
                place,
                part => part.Plate(Outlines.Feather(length), .12f, new(0, length * .5f))
            );
        }
    }

    static void AddStone(MeshBuilder mesh, MetalAge age, float radius)
    {
        foreach (int side in new[] { -1, 1 })
        {
            mesh.Metal(Tint.Lighter(age.Trim, .25f));
            mesh.Placed(
                Placing.At(0, .01f, side * .12f, MathF.PI / 2),
                rim => rim.Torus(radius, radius * .28f, 18, 7)
            );
            mesh.Gem(age.Core, .6f);
            // Flattened before it is moved, or the distance from the middle would shrink as well.
            mesh.Placed(
                Matrix4x4.CreateScale(1, 1, .6f)
                    * Matrix4x4.CreateTranslation(0, .01f, side * .13f),
                stone => stone.Sphere(radius, 14, 9)
            );
        }
    }
}

/*
 * Makes one sword for each set of colours in a fixed list. Register stores a mesh and a template
 * under the index of the set, and All loads the templates by the same index, so Register has to
 * come first. The template in turn loads its mesh by path.
 */
using Ashbrand.Content.Models;
using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Run;

/// <summary>The swords at the end of the finales, won one after another.</summary>
static class PrizeSwords
{
    static readonly SwordColours[] looks =
    [
        new(0xE0284F, 0xFFE9B8, 0xFFC93A, 0xFFB52E),
        new(0x1FB89A, 0xE2FFF4, 0xFFD23D, 0x5BFFD0),
        new(0x8A3DFF, 0xF1E2FF, 0xFF8AD8, 0xE9A6FF),
        new(0xFF8A1E, 0xFFF3CF, 0x5B3BE0, 0xFFE14D),
        new(0x2747C9, 0xDCEBFF, 0xE9F2FF, 0x35DDFF),
    ];

    public static List<Entity> All =>
        [.. looks.Select((_, i) => Catalog.Load<Entity>($"Swords/Prize/{i}")!)];

    public static void Register()
    {
        for (int i = 0; i < looks.Length; i++)
        {
            // The functions run later and would share the loop variable, which by then equals
            // looks.Length and lies outside the array. The copy gives each its own number.
            int index = i;
            MadeOnce.Add($"Models/PrizeSwords/{index}", () => Build(index));
            Catalog.Template($"Swords/Prize/{index}", () => BuildTemplate(index));
        }
    }

    static Mesh Build(int index)
    {
        var colours = looks[index];
        return SwordParts
            .Pommel(colours)
            .Append(SwordParts.Grip(colours), Matrix4x4.Identity)
            .Append(SwordParts.Guard(colours), Matrix4x4.Identity)
            .Append(SwordParts.BladeLow(colours), Matrix4x4.Identity)
            .Append(SwordParts.BladeTip(colours), Matrix4x4.Identity)
            .ToMesh($"prize {index}");
    }

    /// <summary>The sword lies along z, as every sword does.</summary>
    static Entity BuildTemplate(int index)
    {
        var sword = Entity.New($"Prize {index + 1}");
        var model = Entity.New("Model", sword);
        // The parts are joined along y; a quarter turn about x lays them along z. The child takes
        // it, so the sword's own angles stay at rest.
        model.LocalAngles = new Vector3(90, 0, 0);
        model.Add<Renderer>(renderer =>
            renderer.Mesh = Catalog.Load<Mesh>($"Models/PrizeSwords/{index}")
        );
        return sword;
    }
}

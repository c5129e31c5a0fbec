using Ashbrand.Content.Shaping;

namespace Ashbrand.Content.Models;

/// <summary>
/// The blend shapes of the parts of swords and axes; they have the same numbers on all parts.
/// </summary>
public static class PartShapes
{
    public const int FirstMelt = 3;
    public const int SecondMelt = 4;
    public const int Break = 5;
    public const int Wear = 14;

    /// <summary>The forms with which each age of metal begins and ends.</summary>
    public static readonly int[] Growth = [0, 1, 2, 6, 7, 8, 9, 10, 11, 12, 13, 15];

    public const int Count = 16;

    const float BeforeGrowth = -.6f;

    /// <summary>Also for the shadow.</summary>
    const float FarDetail = .5f;
    const float FarFrom = 12;

    /// <summary>Weights that give any model of a part the form of a level.</summary>
    public static Dictionary<int, float> WeightsOf(int level)
    {
        var weights = Growth.ToDictionary(index => index, _ => 0f);
        int age = MetalAge.IndexOf(level);
        // Raw metal is what the first growth would have started from.
        float grown = level > 0 ? MetalAge.GrowthOf(level) : BeforeGrowth;
        weights[Growth[age * 2]] = 100 * (1 - grown);
        weights[Growth[age * 2 + 1]] = 100 * grown;
        return weights;
    }

    /// <summary>For parts that neither break nor wear.</summary>
    public static Mesh Melting(string name, int level, Func<int, MeshBuilder> make)
    {
        var own = make(level);
        var far = Meshes.AtDetail(FarDetail, () => make(level));
        return Growing(
                name,
                own,
                make,
                new() { [FirstMelt] = Melt.Soft(own), [SecondMelt] = Melt.Puddle(own) }
            )
            .With(far.ToLevel(FarFrom));
    }

    /// <summary>Shapes that a part does not need leave it as it is.</summary>
    public static Mesh Growing(
        string name,
        MeshBuilder own,
        Func<int, MeshBuilder> atLevel,
        Dictionary<int, MeshBuilder> others
    )
    {
        var blends = new (string, MeshBuilder)[Count];
        for (int index = 0; index < Count; index++)
        {
            int form = Array.IndexOf(Growth, index);
            blends[index] =
                form >= 0 ? ($"level {LevelOf(form)}", atLevel(LevelOf(form)))
                : others.TryGetValue(index, out var shape) ? ($"shape {index}", shape)
                : ($"shape {index}", own);
        }
        return own.ToMesh(name, blends: blends);
    }

    /// <summary>1, 6, 7, 12, 13 and so on.</summary>
    static int LevelOf(int form) =>
        form / 2 * MetalAge.Levels + (form % 2 == 0 ? 1 : MetalAge.Levels);
}

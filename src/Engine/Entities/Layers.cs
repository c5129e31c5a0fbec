namespace Ashbrand.Engine;

/// <summary>Names of layers. Masks are made from them.</summary>
public static class Layers
{
    public const int Default = 0;

    /// <summary>Models that stand in panels; the cameras of the world don't see them.</summary>
    public const int Showroom = 13;
    public const int Count = 31;
    public const uint All = uint.MaxValue;

    static readonly string?[] names = new string?[Count];

    static Layers() => Clear();

    public static void Name(int layer, string name) => names[layer] = name;

    /// <summary>0 with a warning when nobody named a layer so.</summary>
    public static int Of(string name)
    {
        int layer = Array.IndexOf(names, name);
        if (layer < 0)
            Log.Warning($"There is no layer \"{name}\".");
        return Math.Max(layer, 0);
    }

    public static uint Mask(params ReadOnlySpan<string> layers)
    {
        uint mask = 0;
        foreach (string name in layers)
            mask |= 1u << Of(name);
        return mask;
    }

    public static bool Holds(uint mask, int layer) => (mask >> layer & 1) != 0;

    [OnReset]
    static void Clear()
    {
        Array.Clear(names);
        names[Default] = "Default";
        names[Showroom] = "Showroom";
    }
}

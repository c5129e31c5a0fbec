namespace Ashbrand.Engine;

/// <summary>What all cameras of the world share.</summary>
public static class World
{
    internal readonly record struct MarkedLine(Vector3 From, Vector3 To, Colour Colour);

    internal static List<MarkedLine> DebugLines { get; } = [];

    public static Sky Sky { get; set; } = new();

    /// <summary>Tints the fog; white leaves it as the sky has it.</summary>
    public static Colour Fog { get; set; } = Colour.White;

    /// <summary>The main camera, also while it is hidden.</summary>
    public static Camera? Camera { get; set; }

    /// <summary>Shows for one frame.</summary>
    public static void DebugLine(Vector3 from, Vector3 to, Colour colour) =>
        DebugLines.Add(new(from, to, colour));

    [OnReset]
    static void Clear()
    {
        Sky = new Sky();
        Fog = Colour.White;
        Camera = null;
        DebugLines.Clear();
    }
}

namespace Ashbrand.Engine;

/// What all cameras of the world share.
public static class World
{
    internal readonly record struct MarkedLine(Vector3 From, Vector3 To, Colour Colour);

    internal static List<MarkedLine> DebugLines { get; } = [];

    public static Sky Sky { get; set; } = new();

    /// Tints the fog; white leaves it as the sky has it.
    public static Colour Fog { get; set; } = Colour.White;

    /// The main camera, also while it is hidden.
    public static Camera? Camera { get; set; }

    /// Height at which soft shades lie below things.
    public static float GroundHeight { get; set; }

    /// Shows for one frame.
    public static void DebugLine(Vector3 from, Vector3 to, Colour colour) =>
        DebugLines.Add(new(from, to, colour));

    [OnReset]
    static void Clear()
    {
        Sky = new Sky();
        Fog = Colour.White;
        Camera = null;
        GroundHeight = 0;
        DebugLines.Clear();
    }
}

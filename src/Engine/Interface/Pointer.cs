namespace Ashbrand.Engine;

public enum FingerPhase
{
    Began,
    Moved,
    Still,
    Ended,
}

public readonly record struct Finger(int Index, Vector2 Position, FingerPhase Phase);

/// The first finger or the mouse, in interface units, the same in every phase of a frame.
public static class Pointer
{
    public static Vector2 Position { get; private set; }
    public static bool WentDown { get; private set; }
    public static bool IsDown { get; private set; }
    public static bool WentUp { get; private set; }

    public static IReadOnlyList<Finger> Fingers => throw new NotImplementedException();

    /// Whether the lists below hear anything.
    public static bool Tracking { get; set; }
    public static Listeners<Finger> FingerBegan { get; } = new();
    public static Listeners<Finger> FingerGoesOn { get; } = new();
    public static Listeners<Finger> FingerEnded { get; } = new();

    /// Hosts and tests say where a finger is.
    public static void Feed(int finger, Vector2 position, bool down) { }

    internal static void BeginFrame() { }
}

/// Keys answer only with the developer switch: they give away progress.
public static class Keys
{
    public static bool DeveloperSwitch { get; set; }

    public static bool WentDown(string key) => false;
}

namespace Ashbrand.Engine;

/// <summary>Keys answer only with the developer switch: they give away progress.</summary>
public static class Keys
{
    static readonly HashSet<string> waiting = new(StringComparer.OrdinalIgnoreCase);
    static readonly HashSet<string> pressed = new(StringComparer.OrdinalIgnoreCase);

    public static bool DeveloperSwitch { get; set; }

    /// <summary>The way back, which every player has.</summary>
    public const string Escape = "Escape";

    public static bool WentDown(string key) =>
        (DeveloperSwitch || key == Escape) && pressed.Contains(key);

    /// <summary>Hosts and tests say which key went down, "Space" or "K".</summary>
    public static void Feed(string key) => waiting.Add(key);

    internal static void BeginFrame()
    {
        pressed.Clear();
        pressed.UnionWith(waiting);
        waiting.Clear();
    }

    [OnReset]
    static void Clear()
    {
        waiting.Clear();
        pressed.Clear();
        DeveloperSwitch = false;
    }
}

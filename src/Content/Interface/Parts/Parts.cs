namespace Ashbrand.Content.Interface;

/// <summary>Measures that parts of the kit share.</summary>
public static class Parts
{
    public const float HeaderHeight = 156;
    public const float TabHeight = 124;

    /// <summary>What a titled panel keeps free for tabs.</summary>
    public const float TabRoom = TabHeight - 16;
}

namespace Ashbrand.Content.Interface;

/// Measures that parts of the kit share.
public static class Parts
{
    public const float HeaderHeight = 156;
    public const float TabHeight = 124;

    /// What a titled panel keeps free for tabs.
    public const float TabRoom = TabHeight - 16;
}

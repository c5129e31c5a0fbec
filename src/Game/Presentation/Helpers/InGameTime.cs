namespace Ashbrand.Game.Presentation;

/// <summary>The player's own time: it can run at another pace than the world's.</summary>
public static class InGameTime
{
    public static float PlayerTimeScale { get; set; } = 1;

    public static float PlayerDeltaTime => Clock.Delta * PlayerTimeScale;

    [OnReset]
    static void Clear() => PlayerTimeScale = 1;
}

namespace Ashbrand.Game.Store;

/// <summary>Remembers whether somebody has paused the game. Nobody calls it.</summary>
public static class GameLauncher
{
    public static bool IsGamePaused { get; private set; }

    public static bool SetGameStatus(bool isPaused) => IsGamePaused = isPaused;

    [OnReset]
    static void Clear() => IsGamePaused = false;
}

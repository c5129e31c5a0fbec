namespace Ashbrand.Game.Shell;

/// <summary>Whether a loading screen is up; steering ignores every touch while it is.</summary>
public static partial class LoadingStateHandler
{
    public static bool InLoadingScreen { get; private set; }

    public static event Action<bool>? OnLoadingStatusChanged;

    [OnReset]
    static void Clear()
    {
        InLoadingScreen = false;
        OnLoadingStatusChanged = null;
    }
}

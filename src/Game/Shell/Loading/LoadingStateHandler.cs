namespace Ashbrand.Game.Shell;

/// <summary>Whether a loading screen is up; steering ignores every touch while it is.</summary>
public static class LoadingStateHandler
{
    public static bool InLoadingScreen { get; private set; }

    public static event Action<bool>? OnLoadingStatusChanged;

    public static void ChangeLoadingStatus(bool isLoading)
    {
        InLoadingScreen = isLoading;
        OnLoadingStatusChanged?.Invoke(isLoading);
    }

    [OnReset]
    static void Clear()
    {
        InLoadingScreen = false;
        OnLoadingStatusChanged = null;
    }
}

/*
 * Stores the loading state before telling listeners, so they read the new value.
 */
namespace Ashbrand.Game.Shell;

public static partial class LoadingStateHandler
{
    /// <summary>
    /// Listeners are told on every call, even when the status is unchanged.
    /// </summary>
    public static void ChangeLoadingStatus(bool isLoading)
    {
        InLoadingScreen = isLoading;
        OnLoadingStatusChanged?.Invoke(isLoading);
    }
}

/*
 * Fetches the core save data, and throws if there is no game manager.
 */
namespace Ashbrand.Game.Shell;

public static class BindingsHelper
{
    public static CoreSaveData GetCoreSaveData() =>
        (
            Singleton.Get<GameManager>()
            ?? throw new InvalidOperationException("Game Manager is not found")
        ).CoreSaveData;
}

/*
 * Reaches the core save data through the GameManager singleton and throws when there is none.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

public static class BindingsHelper
{
    public static CoreSaveData GetCoreSaveData() =>
        (
            Singleton.Get<GameManager>()
            ?? throw new InvalidOperationException("Game Manager is not found")
        ).CoreSaveData;
}

using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game;

public static class BindingsHelper
{
    public static CoreSaveData GetCoreSaveData() =>
        (
            Singleton.Get<GameManager>()
            ?? throw new InvalidOperationException("Game Manager is not found")
        ).CoreSaveData;
}

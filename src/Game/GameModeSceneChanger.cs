using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game;

/// <summary>Lets a button of the content go to another runner with another weapon.</summary>
public sealed class GameModeSceneChanger : Component
{
    public GameModesType targetGameMode;
    public SwordModeTypes swordModeType;

    public void ChangeScene()
    {
        GameModeHelper.ChangeGameMode(targetGameMode);
        SwordModeHelper.ChangeSwordMode(swordModeType);
        if (targetGameMode is GameModesType.Shooter or GameModesType.Sword)
            GameModeHelper.ChangeTargetGameMode(targetGameMode);
        Singleton.Get<GameModeManager>()?.ChangeScene();
    }
}

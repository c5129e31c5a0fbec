using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Flow;

/// <summary>A button of a mode; it hides until the tutorial is over.</summary>
public sealed class GameModeButton : Component
{
    public Button? button;
    public GameModesType targetGameMode;
    public Entity? root;

    protected override void OnFirstFrame()
    {
        bool isEarly =
            GameModeHelper.IsTargetGameMode(GameModesType.Sword)
            && Singleton.Get<GameManager>() is { CoreSaveData.IsTutorialComplete: false };
        if (isEarly && root != null)
            root.Shown = false;
    }
}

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

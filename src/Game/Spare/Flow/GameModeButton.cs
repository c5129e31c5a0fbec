namespace Ashbrand.Game.Flow;

/// <summary>A button of a mode; it hides until the tutorial is over. Nobody calls it.</summary>
public sealed class GameModeButton : Component
{
    public Button? button;
    public GameModesType targetGameMode;
    public Entity? root;

    protected override void OnFirstFrame()
    {
        bool isEarly =
            GameModeHelper.IsTargetGameMode(GameModesType.Sword)
            && !Records.Core.IsTutorialComplete;
        if (isEarly && root != null)
            root.Shown = false;
    }
}

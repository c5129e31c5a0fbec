using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

/// <summary>
/// The root of every level template. It announces how the level ended; who reacts is wired to the
/// game manager's lists.
/// </summary>
public abstract partial class LevelRoot : Component
{
    static GameManagerBase? Game => Singleton.Get<GameManagerBase>();

    public void FireLevelFailStartedCase()
    {
        Game?.OnLevelFailStarted.Raise();
        FireLevelFailEndedCase();
    }

    public void FireLevelFailEndedCase()
    {
        Game?.OnLevelFailEnded.Raise();
        SetLastLevelCompleteValues();
    }

    public void SetLastLevelCompleteValues() => Game?.OnLevelComplete.Raise();
}

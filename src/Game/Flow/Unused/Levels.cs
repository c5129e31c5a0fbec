/*
 * Adds ways to load the current, next, random or one specific level, and to raise the events of a
 * won level in their order.
 */
namespace Ashbrand.Game.Flow;

public abstract partial class LevelManagerBase
{
    public bool PlaySpecificLevel => playSpecificLevel;
    public int LevelToPlay => levelToPlay;

    public void LoadLevel() => LoadLevel(playSpecificLevel ? levelToPlay : CurrentLevelIndex);

    public void LoadNextLevel()
    {
        if (!playSpecificLevel)
        {
            if (CurrentLevelIndex + 1 >= levelList.Count)
                throw new ArgumentException("There is no next level.");
            CurrentLevelIndex++;
        }
        LoadLevel();
    }

    public void LoadRandom() => LoadLevel(playSpecificLevel ? levelToPlay : RandomizeLevelIndex());
}

public abstract partial class LevelRoot
{
    /// <summary>
    /// Runs the end of the win too, so a caller of this method must not call FireLevelWinEndedCase
    /// again for the same win.
    /// </summary>
    public void FireLevelWinStartedCase()
    {
        Game?.OnLevelWinStarted.Raise();
        FireLevelWinEndedCase();
    }

    public void FireLevelWinEndedCase()
    {
        Game?.OnLevelWinEnded.Raise();
        SetLastLevelCompleteValues();
    }
}

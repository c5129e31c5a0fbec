using Ashbrand.Game.Presentation;

namespace Ashbrand.Game.Shell;

/// From level to level within a scene, behind the fader.
public sealed partial class GameManager
{
    const float SecondsWithoutFader = 1;

    static Fader? Fader => Singleton.Get<UIManager>()?.Fader;

    /// Which level comes is up to what the last one has left in the save.
    public void NextLevelButtonClicked() => Run(ReloadLevel());

    public void RestartLevelClicked() => Run(ReloadLevel());

    IEnumerator<Wait?> ReloadLevel()
    {
        Fader?.Fade();
        yield return Wait.Seconds(Fader?.FadeInDuration ?? SecondsWithoutFader);
        Levels?.LoadSavedLevel(CoreSaveData);
    }

    /// Uncovers the screen if the load has left it covered.
    public void LevelLoadFadeOut() => Run(FadeBack());

    static IEnumerator<Wait?> FadeBack()
    {
        yield return Wait.Seconds(Fader?.WaitDuration ?? 0);
        if (Presentation.Fader.IsFadeIn)
            Fader?.Fade();
    }
}

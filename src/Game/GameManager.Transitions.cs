using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game;

/// <summary>From level to level within a scene, behind the fader.</summary>
public sealed partial class GameManager
{
    const float SecondsWithoutFader = 1;

    static Fader? Fader => Singleton.Get<UIManager>()?.Fader;

    /// <summary>Which level comes is up to what the last one has left in the save.</summary>
    public void NextLevelButtonClicked() => Run(ReloadLevel());

    public void RestartLevelClicked() => Run(ReloadLevel());

    IEnumerator<Wait?> ReloadLevel()
    {
        Fader?.Fade();
        yield return Wait.RealSeconds(Fader?.FadeInDuration ?? SecondsWithoutFader);
        // A loaded level uncovers the screen by itself.
        if (Levels is { } levels)
            levels.LoadSavedLevel(CoreSaveData);
        else
            LevelLoadFadeOut();
    }

    /// <summary>Uncovers the screen if the load has left it covered.</summary>
    public void LevelLoadFadeOut() => Run(FadeBack());

    static IEnumerator<Wait?> FadeBack()
    {
        yield return Wait.RealSeconds(Fader?.WaitDuration ?? 0);
        if (Flow.Fader.IsFadeIn)
            Fader?.Fade();
    }
}

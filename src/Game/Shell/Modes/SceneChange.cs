using Ashbrand.Game.Presentation;

namespace Ashbrand.Game.Shell;

/// Changes the scene behind the fader, in real time: a paused game changes scenes too.
static class SceneChange
{
    const float CoverSeconds = .5f;

    public static void To(string scene, Action? atLoad = null)
    {
        Singleton.Get<UIManager>()?.Fader?.Fade();
        Tween.Delay(
            CoverSeconds,
            () =>
            {
                atLoad?.Invoke();
                Scenes.Load(scene);
            }
        );
    }
}

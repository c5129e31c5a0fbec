using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

/// <summary>Changes the scene behind the fader, in real time: a paused game changes scenes too.</summary>
static class SceneChange
{
    const float CoverSeconds = .5f;

    public static void To(string scene, Action? atLoad = null)
    {
        Singleton.Get<UIManager>()?.Fader?.Fade();
        Tween
            .Delay(
                CoverSeconds,
                () =>
                {
                    atLoad?.Invoke();
                    Scenes.Load(scene);
                }
            )
            .RealTime();
    }
}

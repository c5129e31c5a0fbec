using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

/// <summary>Changes the scene behind the fader, in real time: a paused game changes scenes too.</summary>
public static class SceneChange
{
    const float CoverSeconds = .5f;

    public static void To(string scene, Action? atLoad = null)
    {
        Singleton.Get<Fader>()?.Fade();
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

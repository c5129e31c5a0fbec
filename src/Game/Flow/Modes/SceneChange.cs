using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

/// <summary>Changes the scene behind the fader, in real time: a paused game changes scenes too.</summary>
public static class SceneChange
{
    const float CoverSeconds = .5f;

    static Tween? leaving;

    /// <summary>The player has left this scene, though he still sees it go dark.</summary>
    public static bool IsUnderWay => leaving is { IsRunning: true };

    public static void To(string scene, Action? atLoad = null)
    {
        Singleton.Get<Fader>()?.Fade();
        leaving = Tween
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

    [OnReset]
    static void Clear() => leaving = null;
}

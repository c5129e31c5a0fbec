using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

/// <summary>Changes the scene behind the fader, in real time: a paused game changes scenes too.</summary>
public static class SceneChange
{
    const float CoverSeconds = .5f;

    const int Nowhere = -1;

    /// <summary>The number of the scene that the player leaves.</summary>
    static int left = Nowhere;

    /// <summary>Until another scene stands, though he still sees this one go dark.</summary>
    public static bool IsUnderWay => left == Scenes.Entries;

    public static void To(string scene, Action? atLoad = null)
    {
        Singleton.Get<Fader>()?.Fade();
        left = Scenes.Entries;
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

    [OnReset]
    static void Clear() => left = Nowhere;
}

namespace Ashbrand.Game.Shell;

/// <summary>
/// Survives its scene, so that the loading flag can fall a little after the loading scene has gone.
/// Nobody outside of this folder calls it.
/// </summary>
public sealed class BetweenScenesValueSetter : Component
{
    Routine? waiting;
    bool pending;

    public static BetweenScenesValueSetter? Instance { get; private set; }

    protected override void OnCreated()
    {
        if (Instance.IsAlive())
        {
            Remove();
            return;
        }
        Instance = this;
        Entity.Survive();
    }

    /// <summary>Nothing stays pending when the component goes.</summary>
    protected override void OnSwitchedOff()
    {
        if (waiting == null)
            return;
        waiting.Stop();
        LoadingStateHandler.ChangeLoadingStatus(pending);
    }

    public void SetLoadingScreenValueLate(float duration, bool loadingStatus)
    {
        pending = loadingStatus;
        waiting?.Stop();
        waiting = Run(ChangeAfter(duration));
    }

    IEnumerator<Wait?> ChangeAfter(float duration)
    {
        yield return Wait.Seconds(duration);
        LoadingStateHandler.ChangeLoadingStatus(pending);
    }

    [OnReset]
    static void Clear() => Instance = null;
}

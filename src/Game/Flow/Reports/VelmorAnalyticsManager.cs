/*
 * Drives the event queues of `VelmorInGameEventManager` from a coroutine on an entity that
 * survives scene changes. `Init` must be called once after creation; it hands over the account
 * before the loop starts, since each batch carries it.
 */
namespace Ashbrand.Game.Flow;

/// <summary>Sends the studio's events in batches as long as the process lives.</summary>
public sealed class VelmorAnalyticsManager : Component
{
    public static VelmorAnalyticsManager? Instance { get; private set; }

    public void Init(VelmorPlatformSettings settings)
    {
        // A living instance already runs the loop, so the newcomer removes itself.
        if (Instance.IsAlive())
        {
            Remove();
            return;
        }
        Instance = this;
        Entity.Survive();
        VelmorInGameEventManager.SetAccount(settings.AppID, settings.AuthorizationKey);
        Run(Send());
    }

    static IEnumerator<Wait?> Send()
    {
        while (!VelmorInGameEventManager.ShouldStop)
        {
            VelmorInGameEventManager.CheckExpirations();
            // After a batch it looks again at the end of the frame; with nothing to send it rests
            // a second.
            if (VelmorInGameEventManager.ConsumeQueues())
                yield return Wait.FrameEnd;
            else
                yield return Wait.Seconds(1);
        }
    }

    protected override void OnQuit() =>
        VelmorInGameEventManager.ForceAllEventsToFinish("OnApplicationQuit", "From ComManager");

    [OnReset]
    static void Clear() => Instance = null;
}

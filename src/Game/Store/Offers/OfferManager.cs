using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// Knows which offer is open, and lets those that wait come one by one, some seconds after another one
/// was closed. Offers that the player asked for never wait.
public sealed class OfferManager : ManagerBase
{
    /// Offers that follow a closed one stand here.
    public Entity? cooldownOfferSpawnRoot;

    /// How many may wait.
    public int maxCooldownCount = 3;

    /// Seconds.
    public int popupShowDelay = 5;

    bool isQueueStopped;
    bool isRequestAttempt;

    /// One is on its way.
    bool isQueueFilled;

    public Queue<Action> WaitingPopupsQueue { get; } = [];
    public PopupBase? CurrentShownPopup { get; set; }

    /// Small offers wait meanwhile.
    public bool IsHidden { get; set; }

    public Entity? CooldownOfferSpawnRoot => cooldownOfferSpawnRoot;

    public int MaxCooldownCount =>
        PublisherExtension.GetRemoteInt(
            OfferRemoteKeys.MultipleOfferMaxOfferCount,
            maxCooldownCount
        );

    public int PopupShowDelay =>
        PublisherExtension.GetRemoteInt(OfferRemoteKeys.MultipleOfferDelayDuration, popupShowDelay);

    public override void Construct() => MakeSingleton<OfferManager>();

    /// One too many is dropped.
    public void QueuePopup(Action open)
    {
        if (WaitingPopupsQueue.Count < MaxCooldownCount)
            WaitingPopupsQueue.Enqueue(open);
    }

    public void ShowQueuePop()
    {
        if (WaitingPopupsQueue.Count == 0 || isQueueFilled)
            return;
        if (isQueueStopped)
        {
            isRequestAttempt = true;
            return;
        }
        isQueueFilled = true;
        var open = WaitingPopupsQueue.Dequeue();
        new VelmorTimer(this, PopupShowDelay).OnTickingEndAction = () =>
        {
            isQueueFilled = false;
            open();
        };
    }

    public void StopQueue() => isQueueStopped = true;

    public void StartQueue()
    {
        isQueueStopped = false;
        if (isRequestAttempt)
            ShowQueuePop();
        isRequestAttempt = false;
    }
}

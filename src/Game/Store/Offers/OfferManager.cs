using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>
/// Knows which offer is open, and lets those that wait come one by one, some seconds after another one
/// was closed. Offers that the player asked for never wait.
/// </summary>
public sealed partial class OfferManager : ManagerBase
{
    /// <summary>Offers that follow a closed one stand here.</summary>
    public Entity? cooldownOfferSpawnRoot;

    /// <summary>How many may wait.</summary>
    public int maxCooldownCount = 3;

    /// <summary>Seconds.</summary>
    public int popupShowDelay = 5;

    bool isQueueStopped;
    bool isRequestAttempt;

    /// <summary>One is on its way.</summary>
    bool isQueueFilled;

    public Queue<Action> WaitingPopupsQueue { get; } = [];
    public PopupBase? CurrentShownPopup { get; set; }

    /// <summary>Small offers wait meanwhile.</summary>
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

    /// <summary>One too many is dropped.</summary>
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
}

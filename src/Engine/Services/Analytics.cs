namespace Ashbrand.Engine;

/// Shows the makers how the game is played.
public interface IAnalytics : IEventLog
{
    bool Collects { get; set; }

    /// None as long as nobody asked the player.
    bool? HasConsent { get; set; }

    void Start(Action onReady);

    /// One for each installation; empty when there is none.
    void GetInstanceId(Action<string> onAnswer);
}

public sealed class LocalAnalytics : LocalEventLog, IAnalytics
{
    public bool Collects { get; set; }
    public bool? HasConsent { get; set; }

    public void Start(Action onReady) => Loop.Post(onReady);

    public void GetInstanceId(Action<string> onAnswer) => Loop.Post(() => onAnswer(""));
}

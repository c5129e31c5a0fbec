namespace Ashbrand.Engine;

/// <summary>Shows the makers how the game is played.</summary>
public interface IAnalytics : IEventLog
{
    bool Collects { get; set; }

    /// <summary>None as long as nobody asked the player.</summary>
    bool? HasConsent { get; set; }

    void Start(Action onReady);

    /// <summary>One for each installation; empty when there is none.</summary>
    void GetInstanceId(Action<string> onAnswer);
}

public sealed class LocalAnalytics : LocalEventLog, IAnalytics
{
    public bool Collects { get; set; }
    public bool? HasConsent { get; set; }

    public void Start(Action onReady) => Loop.Post(onReady);

    public void GetInstanceId(Action<string> onAnswer) => Loop.Post(() => onAnswer(""));
}

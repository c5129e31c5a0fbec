namespace Ashbrand.Engine;

/// Collects the player's consent where the law asks for it.
public interface IConsent
{
    /// None as long as nobody asked.
    bool? ForAnalytics { get; }
    bool? ForCrashReports { get; }

    /// Says whether the service works, and whether consent was given.
    void Collect(Action<bool, bool> onAnswer);
}

/// Nothing leaves the machine, so nothing needs consent.
public sealed class LocalConsent : IConsent
{
    public bool? ForAnalytics => null;
    public bool? ForCrashReports => null;

    public void Collect(Action<bool, bool> onAnswer) => Loop.Post(() => onAnswer(true, true));
}

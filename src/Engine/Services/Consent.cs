namespace Ashbrand.Engine;

/// <summary>Collects the player's consent where the law asks for it.</summary>
public interface IConsent
{
    /// <summary>None as long as nobody asked.</summary>
    bool? ForAnalytics { get; }
    bool? ForCrashReports { get; }

    /// <summary>Says whether the service works, and whether consent was given.</summary>
    void Collect(Action<bool, bool> onAnswer);
}

/// <summary>Nothing leaves the machine, so nothing needs consent.</summary>
public sealed class LocalConsent : IConsent
{
    public bool? ForAnalytics => null;
    public bool? ForCrashReports => null;

    public void Collect(Action<bool, bool> onAnswer) => Loop.Post(() => onAnswer(true, true));
}

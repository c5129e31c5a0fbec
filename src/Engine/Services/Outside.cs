namespace Ashbrand.Engine;

/// The services outside the game, each behind one small interface. What stands here at first is good
/// enough to play and to test with; a build that has the real service puts it in its place. Every
/// answer comes on the game's thread, in the next frame at the earliest.
public static class Outside
{
    public static IAttribution Attribution { get; set; } = new LocalAttribution();
    public static IEventLog Analytics { get; set; } = new LocalEventLog();
    public static IEventLog SocialNetwork { get; set; } = new LocalEventLog();
    public static ICrashReports CrashReports { get; set; } = new LocalCrashReports();
    public static IConsent Consent { get; set; } = new LocalConsent();
    public static IPlayerQuestions Questions { get; set; } = new LocalQuestions();

    /// There may be none; the game then sells nothing.
    public static IStore? Store { get; set; }

    [OnReset]
    static void Clear()
    {
        Attribution = new LocalAttribution();
        Analytics = new LocalEventLog();
        SocialNetwork = new LocalEventLog();
        CrashReports = new LocalCrashReports();
        Consent = new LocalConsent();
        Questions = new LocalQuestions();
        Store = null;
    }
}

/// Tells advertisers which of them a player came from.
public interface IAttribution
{
    string DeviceId { get; }
    void Track(string token);

    /// The player's data stays with the service.
    void RestrictSharing();
}

/// Collects events with a name and a few values.
public interface IEventLog
{
    bool IsReady { get; }
    void Log(string name, IReadOnlyDictionary<string, object> values);
}

/// Keeps what happened before a crash.
public interface ICrashReports
{
    bool IsReady { get; }
    void Breadcrumb(string text);
    void Key(string key, string value);
    void NonFatal(string text);
}

/// Collects the player's consent where the law asks for it.
public interface IConsent
{
    /// Says whether the service works, and whether consent was given.
    void Collect(Action<bool, bool> onAnswer);
}

/// What the machine itself asks the player.
public interface IPlayerQuestions
{
    void AllowNotifications(Action<bool> onAnswer);
    void Review(Action<bool> onAnswer);
}

/// Sells for real money.
public interface IStore
{
    /// Its products can be listed and bought.
    bool IsReady { get; }
}

/*
 * Answers for outside services within the process: what is tracked, logged or reported stays in
 * memory, and questions get fixed answers. Only the device id goes through Preferences. Answers
 * are posted to the Loop rather than given inside the call, so a caller must not count on having
 * one when the call returns.
 */
namespace Ashbrand.Engine;

public sealed class LocalAttribution : IAttribution
{
    const string IdKey = "ATTRIBUTION_ID";

    readonly List<string> tracked = [];

    public IReadOnlyList<string> Tracked => tracked;
    public bool IsSharingRestricted { get; private set; }

    /// Drawn once and kept.
    public string DeviceId
    {
        get
        {
            // The first read draws the id, 32 hex digits without hyphens, and stores it; later
            // reads find it, so it lasts as long as the preferences do.
            if (!Preferences.Has(IdKey))
                Preferences.Set(IdKey, Guid.NewGuid().ToString("N"));
            return Preferences.GetText(IdKey);
        }
    }

    public void Track(string token) => tracked.Add(token);

    public void RestrictSharing() => IsSharingRestricted = true;
}

/// Remembers the last events, for whoever wants to look.
public sealed class LocalEventLog : IEventLog
{
    public readonly record struct Event(string Name, IReadOnlyDictionary<string, object> Values);

    const int Kept = 200;
    readonly Queue<Event> events = new();

    public IEnumerable<Event> Events => events;
    public bool IsReady => true;

    public void Log(string name, IReadOnlyDictionary<string, object> values)
    {
        if (events.Count == Kept)
            events.Dequeue();
        // The dictionary is kept by reference: a caller that changes it afterwards changes the
        // logged event too.
        events.Enqueue(new Event(name, values));
    }
}

public sealed class LocalCrashReports : ICrashReports
{
    const int Kept = 200;
    readonly Queue<string> breadcrumbs = new();

    public IEnumerable<string> Breadcrumbs => breadcrumbs;
    public Dictionary<string, string> Keys { get; } = [];
    public bool IsReady => true;

    public void Breadcrumb(string text)
    {
        if (breadcrumbs.Count == Kept)
            breadcrumbs.Dequeue();
        breadcrumbs.Enqueue(text);
    }

    public void Key(string key, string value) => Keys[key] = value;

    /// <summary>
    /// Shares the queue, so it counts toward the 200 and can push out older breadcrumbs.
    /// </summary>
    public void NonFatal(string text) => Breadcrumb(text);
}

/// Nothing leaves the machine, so nothing needs consent.
public sealed class LocalConsent : IConsent
{
    public void Collect(Action<bool, bool> onAnswer) => Loop.Post(() => onAnswer(true, true));
}

/// There is nobody to ask: the answer is no.
public sealed class LocalQuestions : IPlayerQuestions
{
    public void AllowNotifications(Action<bool> onAnswer) => Loop.Post(() => onAnswer(false));

    public void Review(Action<bool> onAnswer) => Loop.Post(() => onAnswer(false));
}

/*
 * Turns events into text lines, gathers them in two queues and posts both as one batch. Single
 * events become a line at once, while spanning events wait in a dictionary until they finish or
 * expire. `VelmorAnalyticsManager` calls `CheckExpirations` and then `ConsumeQueues` in its loop,
 * so lines from expired spans leave with the same batch. At quitting, `ForceAllEventsToFinish`
 * closes what is open and sends the rest.
 */
using System.Globalization;

namespace Ashbrand.Game.Flow;

/// <summary>Collects the studio's events: some happen once, others begin and end.</summary>
public static partial class VelmorInGameEventManager
{
    /// <summary>The fields are the members on the wire, in their order.</summary>
    sealed class VelmorInGameEventDto
    {
        public string AppId = "";
        public string UserId = "";
        public int Level;
        public string OsType = "android";
        public List<string> OneTimeEvents = [];
        public List<string> SpanningEvents = [];
    }

    /// <summary>
    /// A span without an expiry never times out; it stays open until something else ends it.
    /// </summary>
    sealed record Span(string Value, string Description, DateTime Start, DateTime? Expiry);

    const string Separator = "#!!#";
    /// <summary>
    /// Must equal the key under which `PublisherEvents` stores the level.
    /// </summary>
    const string LevelKey = "CURRENT_LEVEL";

    static readonly List<string> oneTimeLines = [];
    static readonly List<string> spanningLines = [];
    static readonly Dictionary<string, Span> spans = [];
    static string appId = "";
    static string token = "";
    /// <summary>
    /// The level at the last level event, and 0 before the first one. It is sent once for a whole
    /// batch, not for each line.
    /// </summary>
    static int level;

    /// <summary>Ends the sending.</summary>
    public static bool ShouldStop { get; private set; }

    public static void SetAccount(string appID, string authorizationKey)
    {
        appId = appID;
        token = authorizationKey;
    }

    // ---- levels ----

    public static void LevelStarted(string value = "") => LevelHappened("level_started", value);

    public static void LevelCompleted(string value = "") => LevelHappened("level_completed", value);

    public static void LevelFailed(string value = "") => LevelHappened("level_failed", value);

    static void LevelHappened(string key, string value)
    {
        // Read before the event is queued, so the batch that takes this line has the level that
        // `PublisherEvents` has just stored.
        level = Preferences.GetInt(LevelKey);
        EventHappened(key, value);
    }

    // ---- events that happen once, and events with a beginning and an end ----

    public static void EventHappened(
        string eventKey,
        string eventValue = "",
        string eventDescription = ""
    )
    {
        // Without somebody who sends them the lines would only pile up.
        if (VelmorAnalyticsManager.Instance.IsAlive())
            oneTimeLines.Add(Line(eventKey, eventValue, Text(Clock.Local), eventDescription));
    }

    /// <summary>An end that never came is written as a day before the start.</summary>
    static void Abandon(string key, Span span, string endValue, string endDescription) =>
        Finish(key, span, endValue, span.Start.AddDays(-1), endDescription);

    /// <summary>
    /// Seven parts in a fixed order: key, start value, start time, end value, end time, start
    /// description, end description. Whoever reads the lines depends on that order.
    /// </summary>
    static void Finish(string key, Span span, string endValue, DateTime end, string description) =>
        spanningLines.Add(
            Line(
                key,
                span.Value,
                Text(span.Start),
                endValue,
                Text(end),
                span.Description,
                description
            )
        );

    public static void CheckExpirations()
    {
        if (spans.Count == 0)
            return;
        // Walks a copy, because expired spans are removed from the dictionary on the way.
        foreach (var (key, span) in spans.ToArray())
        {
            // A span whose expiry is exactly now stays open until the next check.
            if (span.Expiry is not { } expiry || expiry >= Clock.Local)
                continue;
            // This is the time the span was allowed, not the time that passed. Started at 10:00
            // with an expiry at 10:05, it is described as "Timeout after 300", with an end at
            // 10:00 the day before.
            double seconds = (expiry - span.Start).TotalSeconds;
            spans.Remove(key);
            Abandon(
                key,
                span,
                "",
                string.Create(CultureInfo.InvariantCulture, $"Timeout after {seconds}")
            );
        }
    }

    public static void ForceAllEventsToFinish(string endValue, string endDescription)
    {
        foreach (var (key, span) in spans)
            Abandon(key, span, endValue, endDescription);
        spans.Clear();
        // Sent right here, since the loop may not get another turn when the game quits.
        ConsumeQueues();
    }

    /// <summary>Sends what there is as one batch; false when there is nothing.</summary>
    public static bool ConsumeQueues()
    {
        if (oneTimeLines.Count + spanningLines.Count == 0)
            return false;
        // The lists are copied into the batch, so clearing the queues below doesn't empty it.
        var batch = new VelmorInGameEventDto
        {
            AppId = appId,
            UserId = StudioHttp.PlayerId,
            Level = level,
            OneTimeEvents = [.. oneTimeLines],
            SpanningEvents = [.. spanningLines],
        };
        oneTimeLines.Clear();
        spanningLines.Clear();
        StudioHttp.Post("/api/installations/level_event_occured", FieldJson.Write(batch), token);
        return true;
    }

    /// <summary>
    /// Nothing is escaped: a value that contains the separator would shift the parts after it.
    /// </summary>
    static string Line(params ReadOnlySpan<string> parts) => string.Join(Separator, parts!);

    /// <summary>Local moments travel as world time.</summary>
    static string Text(DateTime moment) =>
        DateTime
            .SpecifyKind(moment - Clock.UtcOffset, DateTimeKind.Utc)
            .ToString("O", CultureInfo.InvariantCulture);

    /// <summary>
    /// Puts the static state back to its beginning, so no lines, spans or account carry over.
    /// </summary>
    [OnReset]
    static void Clear()
    {
        oneTimeLines.Clear();
        spanningLines.Clear();
        spans.Clear();
        appId = token = "";
        level = 0;
        ShouldStop = false;
    }
}

/*
 * Opens and closes timed spans by key: a start is kept until EventFinished removes it and hands it
 * to Finish.
 */
namespace Ashbrand.Game.Flow;

public static partial class VelmorInGameEventManager
{
    public static void EventStarted(
        string eventKey,
        string eventStartValue = "",
        string eventStartDescription = "",
        float expiresAfterXSeconds = 0
    )
    {
        // Only a positive number of seconds gives an expiry; the default of zero leaves it null.
        DateTime? expiry =
            expiresAfterXSeconds > 0 ? Clock.Local.AddSeconds(expiresAfterXSeconds) : null;
        spans.TryAdd(
            eventKey,
            new Span(eventStartValue, eventStartDescription, Clock.Local, expiry)
        );
    }

    public static void EventFinished(
        string eventKey,
        string eventEndValue = "",
        string eventEndDescription = ""
    )
    {
        // A key that was not started, or is already finished, is passed over without a report.
        if (spans.Remove(eventKey, out var span))
            Finish(eventKey, span, eventEndValue, Clock.Local, eventEndDescription);
    }

    public static void StopImmediately() => ShouldStop = true;
}

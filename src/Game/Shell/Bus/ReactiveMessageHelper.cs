using R3;

namespace Ashbrand.Game.Shell;

/// The bus: one stream for each kind of message. It is emptied with every scene, so a subscription
/// needs no end of its own unless its owner leaves earlier.
public static class ReactiveMessageHelper
{
    static readonly Dictionary<Type, object> streams = [];

    /// Reaches everyone who listens to exactly this type, before the call returns.
    public static void Publish<T>(T message)
        where T : ReactiveGameEvent
    {
        if (streams.TryGetValue(typeof(T), out var stream))
            ((Subject<T>)stream).OnNext(message);
    }

    public static Observable<T> OnEvent<T>()
        where T : ReactiveGameEvent
    {
        if (streams.TryGetValue(typeof(T), out var known))
            return (Subject<T>)known;
        var stream = new Subject<T>();
        streams.Add(typeof(T), stream);
        return stream;
    }

    /// Drops every subscription, and deliveries that still wait for their frame.
    [OnReset]
    public static void ClearSubs()
    {
        streams.Clear();
        Streams.DropWaiting();
    }
}

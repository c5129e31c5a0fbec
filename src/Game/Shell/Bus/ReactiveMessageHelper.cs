using R3;

namespace Ashbrand.Game.Shell;

/// <summary>
/// The bus: one stream for each kind of message. It is emptied with every scene. Components listen
/// with a `BusListener`, which ends with them.
/// </summary>
public static class ReactiveMessageHelper
{
    static readonly Dictionary<Type, object> streams = [];

    /// <summary>Reaches everyone who listens to exactly this type, before the call returns.</summary>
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

    /// <summary>Drops every subscription, and deliveries that still wait for their frame.</summary>
    [OnReset]
    public static void ClearSubs()
    {
        streams.Clear();
        Streams.DropWaiting();
    }
}

namespace Ashbrand.Engine;

/// <summary>Collects events with a name and a few values.</summary>
public interface IEventLog
{
    bool IsReady { get; }
    void Log(string name, IReadOnlyDictionary<string, object> values);
}

/// <summary>Remembers the last events, for whoever wants to look.</summary>
public class LocalEventLog : IEventLog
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
        events.Enqueue(new Event(name, values));
    }
}

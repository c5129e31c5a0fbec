namespace Ashbrand.Engine;

/// A call that comes again and again.
public sealed class Repeat
{
    public float Interval { get; set; }

    public void Stop() => throw new NotImplementedException();
}

/// Calls by the clock.
static class Calls
{
    public static void Later(Component owner, float seconds, Action method) =>
        throw new NotImplementedException();

    public static Repeat Every(Component owner, float first, float interval, Action method) =>
        throw new NotImplementedException();

    public static void Cancel(Component owner, Action method) { }

    public static void Run() { }
}

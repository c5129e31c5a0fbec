/*
 * Keeps one-time and repeated calls in one list. Run first collects what is due, then calls it,
 * latest first, and at last removes what is over.
 */
namespace Ashbrand.Engine;

/// <summary>Calls by the clock. They end with the removal of their component, not with hiding.</summary>
static class Calls
{
    static readonly List<Repeat> waiting = [];
    static readonly DueOrder<Repeat> due = new();
    static readonly Action<Repeat> run = call => call.Call();

    public static void Later(Component owner, float seconds, Action method) =>
        waiting.Add(new Repeat(owner, method, seconds, 0, isOnce: true));

    public static Repeat Every(Component owner, float first, float interval, Action method)
    {
        var repeat = new Repeat(owner, method, first, interval, isOnce: false);
        waiting.Add(repeat);
        return repeat;
    }

    public static void Cancel(Component owner, Action method)
    {
        // Only marks them: one already collected in this Run is skipped by its own check, and the
        // list stays whole.
        foreach (var call in waiting)
            if (call.Calls(owner, method))
                call.Stop();
    }

    public static void Run()
    {
        // Nothing is called in this loop, so methods may add calls; those wait for the next Run.
        foreach (var call in waiting)
            if (call.IsDue())
                due.Add(call.Late, call);
        due.Run(run);
        waiting.RemoveAll(call => call.IsOver);
    }

    [OnReset]
    static void Clear()
    {
        waiting.Clear();
        due.Clear();
    }
}

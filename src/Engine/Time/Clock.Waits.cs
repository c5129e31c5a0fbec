namespace Ashbrand.Engine;

/// <summary>Waits for tasks. They end after the routines of a frame and go on there at once.</summary>
public static partial class Clock
{
    sealed class Awaited(Wait wait, CancellationToken token)
    {
        readonly Moment start = Moment.Current;
        readonly TaskCompletionSource source = new();

        public Task Task => source.Task;
        public bool IsOver => source.Task.IsCompleted;

        public void Check()
        {
            if (token.IsCancellationRequested)
                source.TrySetCanceled(token);
            else if (IsOverNow())
                source.TrySetResult();
        }

        bool IsOverNow()
        {
            try
            {
                return wait.IsOver(start);
            }
            catch (Exception failure)
            {
                source.TrySetException(failure);
                return false;
            }
        }

        public void Cancel() => source.TrySetCanceled();
    }

    static readonly List<Awaited> awaited = [];

    /// <summary>Game time.</summary>
    public static Task Delay(float seconds, CancellationToken token = default) =>
        Await(Wait.Seconds(seconds), token);

    public static Task NextFrame(CancellationToken token = default) => Await(Wait.Frame, token);

    static Task Await(Wait wait, CancellationToken token)
    {
        var entry = new Awaited(wait, token);
        awaited.Add(entry);
        return entry.Task;
    }

    internal static void RunAwaited()
    {
        int count = awaited.Count;
        if (count == 0)
            return;
        for (int i = 0; i < count && i < awaited.Count; i++)
            awaited[i].Check();
        awaited.RemoveAll(entry => entry.IsOver);
    }

    /// <summary>
    /// The process begins anew or ends. What is awaited in answer to this is never heard of again.
    /// </summary>
    internal static void CancelAwaited()
    {
        int count = awaited.Count;
        for (int i = 0; i < count; i++)
            awaited[i].Cancel();
        awaited.Clear();
    }
}

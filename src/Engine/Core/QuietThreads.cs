using System.Collections.Concurrent;
using System.Runtime.InteropServices;

namespace Ashbrand.Engine;

/// <summary>Threads that work when no other has to.</summary>
sealed class QuietThreads : TaskScheduler
{
    /// <summary>Of 0 to 19; a thread with this one gets a tenth of what others get.</summary>
    const int Niceness = 10;

    readonly BlockingCollection<Task> waiting = [];

    public QuietThreads(int count)
    {
        for (int i = 0; i < count; i++)
            new Thread(Work)
            {
                Name = "Background",
                IsBackground = true,
                Priority = ThreadPriority.BelowNormal,
            }.Start();
    }

    void Work()
    {
        // There .NET leaves all threads alike. Elsewhere the same call would slow down the whole game.
        if (OperatingSystem.IsLinux())
            _ = SetPriority(0, 0, Niceness);
        foreach (var task in waiting.GetConsumingEnumerable())
            TryExecuteTask(task);
    }

    protected override void QueueTask(Task task) => waiting.Add(task);

    /// <summary>Whoever waits for it does it himself, if nobody has begun.</summary>
    protected override bool TryExecuteTaskInline(Task task, bool taskWasPreviouslyQueued) =>
        TryExecuteTask(task);

    protected override IEnumerable<Task> GetScheduledTasks() => waiting;

    [DllImport("libc", EntryPoint = "setpriority")]
    static extern int SetPriority(int which, int who, int priority);
}

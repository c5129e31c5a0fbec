namespace Ashbrand.Engine;

/// <summary>
/// Makes on other threads what is needed later. Half of the cores stay free for those that draw what is seen now.
/// </summary>
public static class Background
{
    static readonly TaskFactory factory = new(
        new ConcurrentExclusiveSchedulerPair(
            TaskScheduler.Default,
            Math.Max(1, Environment.ProcessorCount / 2)
        ).ConcurrentScheduler
    );

    public static Task Run(Action work) => factory.StartNew(work);
}

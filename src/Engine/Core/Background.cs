namespace Ashbrand.Engine;

/// <summary>
/// Makes on other threads what is needed later. Half of the cores stay free for those that draw what is seen now,
/// and the others give way to them as well.
/// </summary>
public static class Background
{
    static readonly TaskFactory factory = new(
        new QuietThreads(Math.Max(1, Environment.ProcessorCount / 2))
    );

    public static Task Run(Action work) => factory.StartNew(work);

    /// <summary>
    /// Shares the steps of one work among threads. Those of work in the background stay there: the game keeps its
    /// cores.
    /// </summary>
    public static void Share(int steps, Action<int> step) =>
        Parallel.For(0, steps, new ParallelOptions { TaskScheduler = TaskScheduler.Current }, step);
}

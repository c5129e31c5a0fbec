namespace Ashbrand.Engine;

/// <summary>
/// Brings awaited tasks back to the thread that runs the frames. What was started before a reset never
/// comes back.
/// </summary>
sealed class MainThread : SynchronizationContext
{
    static MainThread context = new();
    volatile bool isClosed;

    public static void Install()
    {
        if (Current != context)
            SetSynchronizationContext(context);
    }

    /// <summary>From now on nothing that was started before goes on.</summary>
    public static void Renew()
    {
        context.isClosed = true;
        context = new MainThread();
        Install();
    }

    public override void Post(SendOrPostCallback work, object? state)
    {
        if (!isClosed)
            Loop.Post(() => Run(work, state));
    }

    void Run(SendOrPostCallback work, object? state)
    {
        if (isClosed)
            return;
        try
        {
            work(state);
        }
        catch (OperationCanceledException)
        {
            // Nobody waits for it any more.
        }
    }

    public override void Send(SendOrPostCallback work, object? state)
    {
        if (Current != this)
            throw new NotSupportedException("No other thread may wait for the main one.");
        work(state);
    }

    public override SynchronizationContext CreateCopy() => this;
}

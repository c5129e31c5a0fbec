namespace Ashbrand.Game.Runner;

/// <summary>
/// Lets things happen one after the other, round and round: a post that moves, a gate that blinks.
/// Nobody calls it.
/// </summary>
public sealed class Looper : Component
{
    public bool loopOnEnable;

    /// <summary>Seconds.</summary>
    public float betweenActionTime;
    public List<Listeners> actionsForLoop = [];
    public Listeners endLoopAction = new();

    Routine? loop;
    int next;

    protected override void OnSwitchedOn()
    {
        if (loopOnEnable)
            StartLoop();
    }

    protected override void OnRemoved() => EndLoop();

    public void StartLoop()
    {
        if (actionsForLoop.Count == 0)
            return;
        EndLoop();
        loop = Run(Loop());
    }

    public void EndLoop()
    {
        if (actionsForLoop.Count == 0)
            return;
        if (loop != null)
        {
            loop.Stop();
            loop = null;
            next = 0;
        }
        endLoopAction.Raise();
    }

    IEnumerator<Wait?> Loop()
    {
        while (true)
        {
            actionsForLoop[next].Raise();
            next = (next + 1) % actionsForLoop.Count;
            yield return Wait.Seconds(betweenActionTime);
        }
    }
}

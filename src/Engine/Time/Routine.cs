namespace Ashbrand.Engine;

/// <summary>A chain of steps with waits between them. It ends silently with its owner.</summary>
public sealed class Routine
{
    readonly IEnumerator<Wait?> steps;
    readonly Component? component;
    readonly Entity? entity;
    Moment start;
    bool isRunning;

    internal Routine(Component owner, IEnumerator<Wait?> steps)
    {
        component = owner;
        this.steps = steps;
    }

    internal Routine(Entity owner, IEnumerator<Wait?> steps)
    {
        entity = owner;
        this.steps = steps;
    }

    public bool IsDone { get; private set; }

    internal Wait Wait { get; private set; } = Wait.Frame;

    public void Stop()
    {
        if (IsDone)
            return;
        IsDone = true;
        // One that ends itself is still in the middle of a step.
        if (!isRunning)
            Close();
    }

    void Close()
    {
        try
        {
            steps.Dispose();
        }
        catch (Exception failure)
        {
            Log.Error(failure, Name);
        }
    }

    string Name => $"Routine of {component?.ToString() ?? entity?.Name}";

    internal bool BelongsTo(Component owner) => component == owner;

    internal bool BelongsBelow(Entity owner) => entity?.IsBelow(owner) ?? false;

    bool OwnerRuns =>
        component is { IsRunning: true, IsSilenced: false } || entity is { ShownInTree: true };

    /// <summary>Whether it may go on now.</summary>
    internal bool IsReady()
    {
        if (!OwnerRuns)
        {
            Stop();
            return false;
        }
        try
        {
            return Wait.IsOver(start);
        }
        catch (Exception failure)
        {
            Log.Error(failure, Name);
            Stop();
            return false;
        }
    }

    /// <summary>Runs up to the next wait. False when there is none.</summary>
    internal bool GoOn()
    {
        isRunning = true;
        bool waits = false;
        try
        {
            waits = steps.MoveNext();
        }
        catch (Exception failure)
        {
            Log.Error(failure, Name);
        }
        isRunning = false;
        if (!waits || IsDone)
        {
            IsDone = true;
            Close();
            return false;
        }
        Wait = steps.Current ?? Wait.Frame;
        start = Moment.Current;
        return true;
    }
}

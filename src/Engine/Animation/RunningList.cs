/*
 * Calls its components in the order they were added, skipping those that are not running or are
 * silenced.
 */
namespace Ashbrand.Engine;

/// <summary>
/// Components that have their turn once a frame. Whoever comes or goes meanwhile disturbs nobody.
/// </summary>
sealed class RunningList<T>(Action<T> call)
    where T : Component
{
    readonly List<T> running = [];
    readonly List<T> called = [];

    public void Add(T component) => running.Add(component);

    public void Remove(T component) => running.Remove(component);

    public void Run()
    {
        called.Clear();
        // Looping over a copy lets a call add or remove components; one added meanwhile waits for
        // the next run.
        called.AddRange(running);
        foreach (var component in called)
        {
            if (!component.IsRunning || component.IsSilenced)
                continue;
            // One failing component must not cost the others their turn.
            try
            {
                call(component);
            }
            catch (Exception failure)
            {
                Log.Error(failure, $"{component}");
            }
        }
    }

    public void Clear()
    {
        running.Clear();
        called.Clear();
    }
}

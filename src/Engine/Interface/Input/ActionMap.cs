/*
 * Finds actions by name and passes switching and the per-frame run on to them, in the order they
 * were added.
 */
namespace Ashbrand.Engine;

/// <summary>Actions that are switched together.</summary>
public sealed class ActionMap(string name)
{
    readonly List<InputAction> actions = [];

    public string Name { get; } = name;

    public InputAction Action(string name) =>
        actions.Find(action => action.Name == name)
        ?? throw new KeyNotFoundException($"{Name} has no action {name}.");

    public void Enable() => actions.ForEach(action => action.Enable());

    public void Disable() => actions.ForEach(action => action.Disable());

    internal void Add(InputAction action) => actions.Add(action);

    internal void Run()
    {
        // Listeners run in here; an index, unlike an enumerator, survives an action added
        // meanwhile.
        for (int i = 0; i < actions.Count; i++)
            actions[i].Run();
    }
}

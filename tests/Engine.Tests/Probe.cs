/*
 * Lets a test hook into the callbacks of a component without a class of its own. Each override
 * calls the delegate of the same name, and a delegate left null makes its callback do nothing.
 * Tell builds an entity with such a component and turns its callbacks into lines of a shared list,
 * so that the order among several entities can be compared.
 */
namespace Ashbrand.Engine.Tests;

/// <summary>A component that does what a test tells it to.</summary>
sealed class Probe : Component
{
    public Action? Created;
    public Action? SwitchedOn;
    public Action? FirstFrame;
    public Action? Step;
    public Action? Frame;
    public Action? LateFrame;
    public Action? SwitchedOff;
    public Action? Removed;
    public Action? Quit;

    protected internal override void OnCreated() => Created?.Invoke();

    protected internal override void OnSwitchedOn() => SwitchedOn?.Invoke();

    protected internal override void OnFirstFrame() => FirstFrame?.Invoke();

    protected internal override void OnStep() => Step?.Invoke();

    protected internal override void OnFrame() => Frame?.Invoke();

    protected internal override void OnLateFrame() => LateFrame?.Invoke();

    protected internal override void OnSwitchedOff() => SwitchedOff?.Invoke();

    protected internal override void OnRemoved() => Removed?.Invoke();

    protected internal override void OnQuit() => Quit?.Invoke();

    /// <summary>Writes every callback into a list.</summary>
    public static Probe Tell(string name, List<string> told, Entity? under = null) =>
        Entity
            .New(name, under)
            .Add<Probe>(probe =>
            {
                // Step, Frame and LateFrame stay unset here, so the list doesn't grow with the
                // number of frames run.
                probe.Created = () => told.Add($"{name} created");
                probe.SwitchedOn = () => told.Add($"{name} on");
                probe.FirstFrame = () => told.Add($"{name} first");
                probe.SwitchedOff = () => told.Add($"{name} off");
                probe.Removed = () => told.Add($"{name} removed");
                probe.Quit = () => told.Add($"{name} quits");
            });
}

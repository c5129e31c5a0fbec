namespace Ashbrand.Engine;

/// A press and a release on it are a click, as long as it is usable all the while.
public sealed class Button : Element
{
    /// Whether a click does anything.
    public bool Usable = true;
    public Listeners Clicked = new();

    public Button() => TakesHits = true;

    /// A finger holds it down and is still above it.
    public bool IsHeld { get; internal set; }

    internal bool CanBeUsed => IsRunning && Usable;

    /// Runs the listeners whatever its state.
    public void Press() => Clicked.Raise();

    protected internal override void OnSwitchedOff() => IsHeld = false;
}

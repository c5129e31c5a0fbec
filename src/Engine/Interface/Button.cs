namespace Ashbrand.Engine;

/// <summary>A press and a release on it are a click, as long as it is usable all the while.</summary>
public sealed class Button : Element
{
    /// <summary>Whether a click does anything.</summary>
    public bool Usable = true;
    public Listeners Clicked = new();

    public Button() => TakesHits = true;

    /// <summary>A finger holds it down and is still above it.</summary>
    public bool IsHeld { get; internal set; }

    internal bool CanBeUsed => IsRunning && Usable;

    /// <summary>Runs the listeners whatever its state.</summary>
    public void Press() => Clicked.Raise();

    protected internal override void OnSwitchedOff() => IsHeld = false;
}

namespace Ashbrand.Engine;

/// <summary>
/// Without a rig: beside a camera it shows the shot whose entity is shown, the latest one first.
/// </summary>
public sealed class ShotView : Component
{
    Shot? live;

    protected internal override void OnSwitchedOn() => Rigs.Views.Add(this);

    protected internal override void OnSwitchedOff() => Rigs.Views.Remove(this);

    internal void Run()
    {
        var next = Rigs.Shots.Count > 0 ? Rigs.Shots[Rigs.Shots.Count - 1] : null;
        if (next == null || Get<Camera>() is not { } camera)
            return;
        if (next != live)
            live?.Rest();
        live = next;
        next.Update(null, null, Clock.Delta);
        next.View.ShowIn(camera);
    }
}

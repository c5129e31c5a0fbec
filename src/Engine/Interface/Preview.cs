namespace Ashbrand.Engine;

/// <summary>
/// Shows the models below it inside its area, with their own light and above its background. The
/// world's cameras don't draw them.
/// </summary>
public sealed class Preview : Component
{
    protected internal override void OnSwitchedOn() => Stage.Previews.Add(this);

    protected internal override void OnSwitchedOff() => Stage.Previews.Remove(this);
}

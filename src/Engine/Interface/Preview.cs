namespace Ashbrand.Engine;

/// Shows the models below it inside its area, with their own light and above its background. The
/// world's cameras don't draw them.
public sealed class Preview : Component
{
    /// From where the models are seen, in degrees.
    public float Yaw = 20;
    public float Pitch = 12;

    /// How much of the area the models fill.
    public float Share = .86f;

    protected internal override void OnSwitchedOn() => Stage.Previews.Add(this);

    protected internal override void OnSwitchedOff() => Stage.Previews.Remove(this);
}

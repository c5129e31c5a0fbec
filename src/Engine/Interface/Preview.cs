namespace Ashbrand.Engine;

/// <summary>
/// Shows the models below it inside its area, with their own light and above its background. The
/// world's cameras don't draw them.
/// </summary>
public sealed class Preview : Component
{
    /// <summary>
    /// So many metres are seen, upwards from the ground, so that figures side by side have one scale. With
    /// 0 whatever is there fills the area.
    /// </summary>
    public float Height;

    protected internal override void OnSwitchedOn() => Stage.Previews.Add(this);

    protected internal override void OnSwitchedOff() => Stage.Previews.Remove(this);
}

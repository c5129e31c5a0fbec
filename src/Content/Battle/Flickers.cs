namespace Ashbrand.Content.Battle;

/// A flame that grows and shrinks.
public sealed class Flickers : Component
{
    const float Width = .8f;
    const float Pace = 13;
    const float Height = .18f;

    /// Of two flames side by side each has its own.
    public float Phase;

    protected override void OnFrame() =>
        Entity.LocalScale = new Vector3(
            Width,
            1 + Height * MathF.Sin(Clock.Now * Pace + Phase),
            Width
        );
}

namespace Ashbrand.Content.Battle;

/// <summary>A flame that grows and shrinks.</summary>
public sealed class Flickers : Component
{
    const float Width = .8f;
    const float Pace = 13;
    const float Height = .18f;

    public float Size = 1;

    /// <summary>Two flames side by side have different phases.</summary>
    public float Phase;

    protected override void OnFrame() =>
        Entity.LocalScale =
            Size * new Vector3(Width, 1 + Height * MathF.Sin(Clock.Now * Pace + Phase), Width);
}

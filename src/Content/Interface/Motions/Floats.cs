/*
 * Adds a sine wave of 8 units to the offset that the area had when it was switched on, and
 * restores that offset when switched off.
 */
namespace Ashbrand.Content.Interface;

/// <summary>A thing in a showcase bobs softly.</summary>
public sealed class Floats : Component
{
    const float Height = 8;

    Vector2 rest;

    protected override void OnSwitchedOn() => rest = Get<Area>()!.Offset;

    protected override void OnFrame() =>
        Get<Area>()!.Offset = rest + new Vector2(0, Height * MathF.Sin(Clock.RealNow * 2));

    protected override void OnSwitchedOff() => Get<Area>()!.Offset = rest;
}

/*
 * Each switch-on starts a wait, then a shrink to nothing that ends in removal; switching off
 * earlier stops the running tween.
 */
namespace Ashbrand.Game.Presentation;

/// <summary>Shrinks away after a while. Nobody calls it.</summary>
public sealed class AutoFader : Component
{
    const float ShrinkSeconds = .2f;

    public float delayDuration = 1;

    Tween? fade;

    protected override void OnSwitchedOn() =>
        fade = Tween.Scale(Entity, 0, ShrinkSeconds).After(delayDuration).WhenDone(Entity.Remove);

    protected override void OnSwitchedOff() => fade.Stop();
}

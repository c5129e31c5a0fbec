/*
 * Being switched on starts a tween that waits out the delay, scales the entity to zero and then
 * removes it; being switched off stops it.
 */
namespace Ashbrand.Game.Presentation;

/// Shrinks away after a while.
public sealed class AutoFader : Component
{
    const float ShrinkSeconds = .2f;

    public float delayDuration = 1;

    Tween? fade;

    protected override void OnSwitchedOn() =>
        fade = Tween.Scale(Entity, 0, ShrinkSeconds).After(delayDuration).WhenDone(Entity.Remove);

    protected override void OnSwitchedOff() => fade.Stop();
}

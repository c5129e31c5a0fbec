using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Forge;

/// <summary>A slot pulses while an ore is held that would fit in, and bounces when one comes in.</summary>
public sealed class SlotLife : Component
{
    const float PulsesPerSecond = 2.2f;

    public Entity? Look;

    /// <summary>The light that says that there is room.</summary>
    public Entity? Light;

    OreSlotBase? slot;
    OreBase? known;
    Tween? bounce;

    protected override void OnCreated() => slot = Get<OreSlotBase>();

    protected override void OnSwitchedOff() => bounce.Stop();

    protected override void OnFrame()
    {
        if (slot == null || Light == null || Look == null)
            return;
        if (slot.CurrentOre != known)
        {
            known = slot.CurrentOre;
            if (known != null && bounce is not { IsRunning: true })
                bounce = Tween.PunchScale(Look, new Vector3(.14f, -.3f, .14f), .35f, 3, .5f);
        }
        bool isFree = known == null && !slot.IsLocked;
        if (Light.Shown != isFree)
            Light.Shown = isFree;
        bool isWanted = isFree && HeldOre.Current is { } ore && ore.isSuperOre == slot.isSuper;
        float swell = isWanted
            ? 1.35f + .35f * MathF.Sin(Clock.Now * PulsesPerSecond * MathF.Tau)
            : 1;
        if (Light.LocalScale.X != swell)
            Light.LocalScale = new Vector3(swell);
    }
}

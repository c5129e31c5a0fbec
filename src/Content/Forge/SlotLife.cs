using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;

namespace Ashbrand.Content.Forge;

/// <summary>
/// A slot pulses while an ore is held that would fit in, and bounces when one comes in. A full one tells who
/// brings a better ore what to do.
/// </summary>
public sealed class SlotLife : Component
{
    const float PulsesPerSecond = 2.2f;
    const float SecondsOfAdvice = 2;

    public Entity? Look;

    /// <summary>The light that says that there is room.</summary>
    public Entity? Light;

    /// <summary>That the ore in it must go out first.</summary>
    public Entity? Advice;

    readonly BusListener bus = new();
    OreSlotBase? slot;
    OreBase? known;
    Tween? bounce;
    Tween? advising;

    protected override void OnCreated()
    {
        slot = Get<OreSlotBase>();
        bus.Hear<OnOreRejectedREvent>(message =>
        {
            // A super ore has a slot of its own.
            bool isBetter =
                !message.Ore.isSuperOre && message.Ore.oreLevel > slot?.CurrentOre?.oreLevel;
            if (message.OreSlot == slot && isBetter)
                Advise();
        });
    }

    protected override void OnSwitchedOff()
    {
        bounce.Stop();
        advising.Stop();
    }

    void Advise()
    {
        if (Advice is not { } words)
            return;
        words.Shown = true;
        advising.Stop();
        advising = Sequence
            .New()
            .Then(Tween.PunchScale(words, new Vector3(.25f), .35f, 3, .5f))
            .Wait(SecondsOfAdvice)
            .Do(() => words.Shown = false);
    }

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

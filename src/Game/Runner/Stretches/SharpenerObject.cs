/*
 * Turns sensor contacts into a single repair of the run sword, with sound, sparks and a floating
 * text. The sensor callbacks pass on the entity's id, and contacts that don't resolve to a Slicer
 * are ignored. Two flags let entry and exit take effect once each, while messages about a held
 * contact go out repeatedly.
 */
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Sword;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Runner;

/// <summary>A grinding wheel beside the road. The first touch of a blade repairs the run sword.</summary>
public sealed class SharpenerObject : Component
{
    public SfxData? sfxData;

    /// <summary>Flies while the blade touches.</summary>
    public Particles? sparkleParticle;

    /// <summary>A factor: 0.25 repairs a quarter of the sword.</summary>
    public float healPercent;
    public FloatingNumber? sharpenerNumber;
    public string sharpenerNumberText = "+Health";

    /// <summary>Told after a repair.</summary>
    public Listeners onSharpedEvent = new();

    // Told in every physics step of the contact.
    readonly SlicerStayToSharpener stay = new();

    bool isEntered;
    bool isExited;

    /// <summary>
    /// The player's sideways offset rather than degrees; 0 without a player.
    /// </summary>
    static float Angle => Singleton.Get<Player>()?.PlayerHorizontalTransform?.LocalPosition.X ?? 0;

    protected override void OnSensorBegan(in Contact contact) => TriggerEnter(contact.Entity.Id);

    protected override void OnSensorHeld(in Contact contact) => TriggerStay(contact.Entity.Id);

    protected override void OnSensorEnded(in Contact contact) => TriggerExit(contact.Entity.Id);

    public void TriggerEnter(int id)
    {
        if (isEntered || !VelmorObjectHelper.TryToGetObj<Slicer>(id, out var slicer))
            return;
        if (slicer.isHelper)
        {
            // Returns before isEntered is set, so a helper's blade doesn't use up the repair.
            slicer.swordBullet?.Trigger(false);
            return;
        }
        isEntered = true;
        sfxData?.PlaySfx();
        sparkleParticle?.Play();
        sharpenerNumber?.Show(sharpenerNumberText, Entity.Position);
        if (Singleton.Get<Player>()?.MeltedSword is { } sword && sword.IsAlive())
        {
            // The cast drops the fraction: a Durability of 10 with healPercent 0.25 adds 2, not
            // 2.5.
            sword.IncreaseDurability((int)(sword.Durability * healPercent), false);
            onSharpedEvent.Raise();
        }
        // Goes out even when there was no living sword to repair.
        ReactiveMessageHelper.Publish(new SlicerEnterToSharpener(Angle));
    }

    public void TriggerStay(int id)
    {
        if (!VelmorObjectHelper.TryToGetObj<Slicer>(id, out _) || Singleton.Get<Player>() == null)
            return;
        // The same message object is reused for each step, so a listener that needs the value
        // later must copy it.
        stay.Angle = Angle;
        ReactiveMessageHelper.Publish(stay);
    }

    public void TriggerExit(int id)
    {
        if (isExited || !VelmorObjectHelper.TryToGetObj<Slicer>(id, out _))
            return;
        isExited = true;
        sparkleParticle?.Stop();
    }
}

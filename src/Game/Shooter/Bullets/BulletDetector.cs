/*
 * Finds the bullet behind a contact by the entity id that it registered under when launched, ends
 * its flight and passes its damage to the listeners.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

/// <summary>Stops bullets and tells how hard they hit.</summary>
public sealed class BulletDetector : Component
{
    /// <summary>With the damage of the bullet.</summary>
    public Listeners<float> TriggerEnter = new();
    public Listeners<float> TriggerExit = new();

    protected override void OnSensorBegan(in Contact contact) => Take(TriggerEnter, contact);

    protected override void OnSensorEnded(in Contact contact) => Take(TriggerExit, contact);

    static void Take(Listeners<float> listeners, in Contact contact)
    {
        if (
            contact.Body is not { } body
            || !VelmorObjectHelper.TryToGetObj<Bullet>(body.Entity.Id, out var bullet)
        )
            return;
        // A bullet back in its pool keeps its damage until its next launch, so it can still be
        // read afterwards.
        bullet.Trigger();
        listeners.Raise(bullet.Damage);
    }
}

/*
 * Turns sensor contacts into news about the player: the begin and end calls both go through Tell,
 * which raises the matching listeners.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

/// <summary>Notices the player. It stands on the entity whose sensor he touches.</summary>
public class PlayerDetector : Component
{
    public Listeners<PlayerManager> TriggerEnter = new();
    public Listeners<PlayerManager> TriggerExit = new();

    protected override void OnSensorBegan(in Contact contact) => Tell(TriggerEnter, contact);

    protected override void OnSensorEnded(in Contact contact) => Tell(TriggerExit, contact);

    static void Tell(Listeners<PlayerManager> listeners, in Contact contact)
    {
        // A contact without a body, or with a body whose entity has no PlayerManager, is dropped
        // silently.
        if (
            contact.Body is { } body
            && VelmorObjectHelper.TryToGetObj<PlayerManager>(body.Entity.Id, out var player)
        )
            listeners.Raise(player);
    }
}

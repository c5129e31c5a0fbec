/*
 * Publishes an event that carries its own entity when the player's contact with the sensor begins;
 * other contacts are ignored. Subscribers tell from `Trigger` which changer was entered.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>Nobody calls it.</summary>
public sealed class PlayerHorizontalHighScoreMoveDirectionChanger : Component
{
    protected override void OnSensorBegan(in Contact contact)
    {
        if (contact.IsPlayer())
            ReactiveMessageHelper.Publish(
                new HorizontalHighScoreMoveDirectionChangerEnterREvent(Entity)
            );
    }
}

public sealed record HorizontalHighScoreMoveDirectionChangerEnterREvent(Entity Trigger)
    : ReactiveGameEvent;

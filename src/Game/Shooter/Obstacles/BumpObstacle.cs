/*
 * Passes damageValue on without throwing the player back, then drops its listeners to act once.
 */
namespace Ashbrand.Game.Shooter;

/// <summary>Makes the player hop, once.</summary>
public sealed class BumpObstacle : BaseObstacle
{
    protected override void PlayerTriggerEnter(PlayerManager player)
    {
        player.TakeDamage(damageValue, goBack: false);
        player.Bump();
        RemoveAllListener();
        Remove();
    }
}

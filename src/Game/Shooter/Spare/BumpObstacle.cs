namespace Ashbrand.Game.Shooter;

/// <summary>Makes the player hop, once. Nobody calls it.</summary>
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

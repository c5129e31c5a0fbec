using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

/// <summary>Something that one should not drive into. Sparks fly when a bullet hits it.</summary>
public abstract class BaseObstacle : BaseInteractable
{
    static readonly Quaternion towardsPlayer = Entity.RotationOf(0, 180, 0);

    public float damageValue;
    public bool haveHitParticle;
    public List<Entity> hitParticleList = [];
    public Entity? particlePoint;

    /// <summary>How far the sparks are pulled towards the camera, as a share of the way.</summary>
    public float particleZAxisOffset;

    protected override void BulletTriggerEnter(float damage)
    {
        if (!haveHitParticle || particlePoint == null)
            return;
        var camera = Singleton.Get<StateDrivenCameraManager>()?.MainCamera ?? World.Camera;
        var point = particlePoint.Position;
        if (camera.IsAlive())
            point = Mix.Of(point, camera.Entity.Position, particleZAxisOffset);
        foreach (var particle in hitParticleList)
            particle.Copy(Entity.Parent, point, towardsPlayer);
    }
}

/// <summary>Throws the player back whenever he drives into it, and costs the gun power.</summary>
public sealed class DefaultObstacle : BaseObstacle
{
    protected override void PlayerTriggerEnter(PlayerManager player)
    {
        player.TakeDamage(damageValue, goBack: true);
        player.PlayDecreaseDamageEffect();
    }
}

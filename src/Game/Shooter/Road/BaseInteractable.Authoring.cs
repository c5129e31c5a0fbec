namespace Ashbrand.Game.Shooter;

/// <summary>Finds the sensors of a thing that was placed by hand. Nobody calls it.</summary>
public abstract partial class BaseInteractable
{
    public void FindPlayerDetector() => playerDetector = Get<PlayerDetector>();

    public void FindBulletDetector() => bulletDetector = Get<BulletDetector>();
}

/*
 * Looks up the two detectors and stores them, replacing those held before.
 */
namespace Ashbrand.Game.Shooter;

public abstract partial class BaseInteractable
{
    public void FindPlayerDetector() => playerDetector = Get<PlayerDetector>();

    public void FindBulletDetector() => bulletDetector = Get<BulletDetector>();
}

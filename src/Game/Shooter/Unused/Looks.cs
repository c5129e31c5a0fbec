/*
 * Hands out the container's trail and renderer lists without copying them here.
 */
namespace Ashbrand.Game.Shooter;

public sealed partial class ThrowerWeaponBulletContainer
{
    public List<Trail> TrailList => trailList;
    public List<Renderer> RendererList => rendererList;
}

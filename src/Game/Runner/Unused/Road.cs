/*
 * Hands out the road's side renderer and transform, either of which may be null.
 */
namespace Ashbrand.Game.Runner;

public sealed partial class RoadBase
{
    public Renderer? SideRenderer => sideRenderer;
    public Entity? RoadTransform => roadTransform;
}

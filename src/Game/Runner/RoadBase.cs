namespace Ashbrand.Game.Runner;

/// One piece of the road.
public class RoadBase : Component
{
    public Renderer? sideRenderer;
    public Entity? roadTransform;

    public Renderer? SideRenderer => sideRenderer;
    public Entity? RoadTransform => roadTransform;
}

namespace Ashbrand.Game.Runner;

/// <summary>One piece of the road.</summary>
public class RoadBase : Component
{
    public Renderer? sideRenderer;
    public Entity? roadTransform;

    public Renderer? SideRenderer => sideRenderer;
    public Entity? RoadTransform => roadTransform;
}

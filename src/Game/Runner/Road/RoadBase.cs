namespace Ashbrand.Game.Runner;

/// <summary>One piece of the road.</summary>
public sealed class RoadBase : Component
{
    public Renderer? sideRenderer;
    public Entity? roadTransform;

    public Renderer? SideRenderer => sideRenderer;
    public Entity? RoadTransform => roadTransform;
}

namespace Ashbrand.Game.Runner;

/// <summary>One piece of the road.</summary>
public sealed partial class RoadBase : Component
{
    public Renderer? sideRenderer;
    public Entity? roadTransform;
}

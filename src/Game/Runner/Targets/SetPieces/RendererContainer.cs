namespace Ashbrand.Game.Targets;

/// <summary>A material slot of a renderer.</summary>
public sealed class RendererContainer
{
    public int index;
    public Renderer? mRenderer;

    public void SetMaterial(Material target) => mRenderer?.Own[index] = target;
}

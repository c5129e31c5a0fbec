namespace Ashbrand.Game.Sword;

public static class RendererWear
{
    /// <summary>
    /// Puts one material on the whole model. To count its slots would make a model that may not be seen yet.
    /// </summary>
    public static void Wear(this Renderer renderer, Material material) =>
        renderer.Shared = [material];

    /// <summary>Also on what is hidden.</summary>
    public static void WearAll(this Entity root, Material material)
    {
        foreach (var renderer in root.AllBelow<Renderer>(hidden: true))
            renderer.Wear(material);
    }
}

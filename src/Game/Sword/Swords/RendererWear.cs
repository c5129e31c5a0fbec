namespace Ashbrand.Game.Sword;

public static class RendererWear
{
    /// <summary>Puts one material on the whole model.</summary>
    public static void Wear(this Renderer renderer, Material material)
    {
        int slots = Math.Max(renderer.Mesh?.SlotCount ?? 1, 1);
        renderer.Shared = [.. Enumerable.Repeat(material, slots)];
    }

    /// <summary>Also on what is hidden.</summary>
    public static void WearAll(this Entity root, Material material)
    {
        foreach (var renderer in root.AllBelow<Renderer>(hidden: true))
            renderer.Wear(material);
    }
}

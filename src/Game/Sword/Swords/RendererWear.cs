namespace Ashbrand.Game.Sword;

public static class RendererWear
{
    /// <summary>Puts one material on the whole model.</summary>
    public static void Wear(this Renderer renderer, Material material)
    {
        int slots = Math.Max(renderer.Mesh?.SlotCount ?? 1, 1);
        renderer.Shared = [.. Enumerable.Repeat(material, slots)];
    }
}

using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

/// <summary>Gives each copy of a target another colour. Nobody calls it.</summary>
public sealed class SliceTargetMaterialSetter : Component
{
    public List<SliceTargetMaterialContainer> rendererList = [];
    public List<Material> materialList = [];
    public bool haveOverrideMaterial;
    public Material? overrideMaterial;

    // Take its colour too.
    public List<Particles> particleList = [];
    public List<Trail> trailList = [];

    protected override void OnCreated()
    {
        var current = haveOverrideMaterial ? overrideMaterial : Any(materialList);
        if (current == null)
            return;
        int index = materialList.IndexOf(current);
        foreach (var container in rendererList)
        {
            if (container.useSwapMaterials)
                current = Swap(container, index) ?? current;
            if (
                container is { rendererRef: { } renderer, targetIndex: >= 0 and var slot }
                && slot < renderer.Shared.Count
            )
                renderer.Shared[slot] = current;
        }
        foreach (var particle in particleList)
            particle.StartColour = current.Colour;
        foreach (var trail in trailList)
            trail.Material = current;
    }

    static Material? Any(List<Material> list) => list.Count == 0 ? null : list.VlRandomItem();

    /// <summary>None when the list has no fitting entry: then the colour stays.</summary>
    static Material? Swap(SliceTargetMaterialContainer container, int index)
    {
        var list = container.swapMaterialList;
        if (!container.useRandomIndexSwapMaterial)
            return index >= 0 && index < list.Count ? list[index] : null;
        int others = index >= 0 && index < list.Count ? list.Count - 1 : list.Count;
        if (others == 0)
            return null;
        int place = Dice.Int(0, others);
        return list[others < list.Count && place >= index ? place + 1 : place];
    }
}

/// <summary>A slot of a renderer that takes the colour of its target, or one that goes with it.</summary>
public sealed class SliceTargetMaterialContainer
{
    public Renderer? rendererRef;

    /// <summary>The material slot.</summary>
    public int targetIndex;

    /// <summary>Takes one of `swapMaterialList` instead, at the same place or at another one.</summary>
    public bool useSwapMaterials;
    public bool useRandomIndexSwapMaterial;
    public List<Material> swapMaterialList = [];
}

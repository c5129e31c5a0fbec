using Ashbrand.Game.Shell;
using Ashbrand.Game.Targets;

namespace Ashbrand.Game.Presentation;

// Another look for each copy.

/// <summary>Gives all its renderers the same random hue. Nobody calls it.</summary>
public sealed class HueRandomizeSetter : Component
{
    /// <summary>The slot that takes it.</summary>
    public int materialIndex;
    public List<float> hueValueList = [];
    public List<Renderer> rendererList = [];

    protected override void OnCreated()
    {
        if (hueValueList.Count == 0)
            return;
        float hue = hueValueList.VlRandomItem();
        foreach (var renderer in rendererList)
            if (materialIndex < renderer.Own.Count)
                renderer.Own[materialIndex].Set(Material.HueId, hue);
    }
}

/// <summary>
/// Gives all parts of a group of targets the same random material.
/// Nobody calls it.
/// </summary>
public sealed class MaterialGroup : Component
{
    public List<Material> materialList = [];
    public List<RigidMaterialSetter> setterList = [];

    protected override void OnCreated()
    {
        if (materialList.Count == 0)
            return;
        var material = materialList.VlRandomItem();
        foreach (var setter in setterList)
            setter.SetSpecificMaterial(material);
    }
}

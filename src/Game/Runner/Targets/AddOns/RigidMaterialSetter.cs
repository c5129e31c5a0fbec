using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Targets;

/// <summary>
/// Gives one material to a slot of its renderers: one by chance, one that somebody names, or that of
/// another renderer. Others can follow it with the same material, or with their own at the same place
/// of the list.
/// </summary>
public sealed class RigidMaterialSetter : SliceTargetComponentBase
{
    public List<Renderer> rendererList = [];
    public List<Material> targetMaterialList = [];

    /// <summary>The material slot that is written.</summary>
    public int innerIndex = 1;

    /// <summary>It waits until content asks for a material.</summary>
    public bool manuelUpdate;
    public bool enableConnectedParticle;
    public List<SliceTargetParticleColorSetter> connectedParticleColorSetterList = [];
    public bool enableConnectedSetter;
    public List<RigidMaterialSetter> connectedMaterialSetterList = [];

    /// <summary>Those who follow take another one, as far as chance allows.</summary>
    public bool excludeSelected;
    public Material? specificMaterial;
    public Renderer? copyRenderer;
    public Listeners onMaterialSetEvent = new();

    /// <summary>As a follower it takes the one at the same place of this list.</summary>
    public bool useSwapMaterials;
    public List<Material> swapMaterialList = [];

    /// <summary>Content may have let two setters follow each other.</summary>
    bool isWriting;

    /// <summary>Its material comes from another setter.</summary>
    public bool IsConnected { get; set; }
    public Material? SelectedMaterial { get; set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (copyRenderer != null)
            SetSpecificMaterial(copyRenderer.Own[0]);
        if (enableConnectedSetter)
            foreach (var setter in connectedMaterialSetterList)
                setter.IsConnected = true;
    }

    protected override void OnFirstFrame()
    {
        if (!manuelUpdate)
            UpdateMaterial();
    }

    public void SetSpecificMaterial(Material? material)
    {
        specificMaterial = material;
        if (material != null)
            UpdateMaterial(material);
    }

    public void UpdateMaterial()
    {
        if (IsConnected || targetMaterialList.Count == 0)
            return;
        SelectedMaterial = specificMaterial ?? targetMaterialList.VlRandomItem();
        UpdateMaterial(SelectedMaterial);
    }

    public void UpdateMaterial(Material targetMat)
    {
        if (isWriting)
            return;
        isWriting = true;
        foreach (var renderer in rendererList)
            if (renderer.IsAlive() && innerIndex < renderer.Shared.Count)
                renderer.Shared[innerIndex] = targetMat;
        onMaterialSetEvent.Raise();
        CheckConnect(targetMat);
        isWriting = false;
    }

    public void CheckConnect(Material targetMat)
    {
        CheckConnectedParticle(targetMat);
        if (!enableConnectedSetter)
            return;
        var next =
            excludeSelected && targetMaterialList.Count > 0
                ? targetMaterialList.VlRandomItem()
                : targetMat;
        int index = targetMaterialList.IndexOf(next);
        foreach (var setter in connectedMaterialSetterList)
            setter.UpdateMaterial(setter.SwapFor(index) ?? next);
    }

    Material? SwapFor(int index) =>
        useSwapMaterials && index >= 0 && index < swapMaterialList.Count
            ? swapMaterialList[index]
            : null;

    public void CheckConnectedParticle(Material targetMat)
    {
        if (!enableConnectedParticle)
            return;
        int index = targetMaterialList.IndexOf(targetMat);
        foreach (var setter in connectedParticleColorSetterList)
            setter.SetColor(index);
    }
}

/// <summary>Colours what sprays out of a target like the target.</summary>
public sealed class SliceTargetParticleColorSetter : Component
{
    public List<Particles> particleList = [];

    /// <summary>A colour for each material, in the same order.</summary>
    public List<Colour> colorList = [];

    /// <summary>A material that is not in the list has no place, and no colour.</summary>
    public void SetColor(int index)
    {
        if (index < 0 || colorList.Count == 0)
            return;
        var colour = colorList[Math.Min(index, colorList.Count - 1)];
        foreach (var particles in particleList)
            particles.StartColour = colour with { A = particles.StartColour.A };
    }
}

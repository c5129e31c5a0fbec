using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Sword;

/// <summary>The looks that a player earns on top of the levels.</summary>
public sealed partial class SwordPartBase
{
    const int ImplantShapes = 8;

    /// <summary>From here on an implant has a shape of its own.</summary>
    const int FirstShapedImplant = 2;

    /// <summary>What takes the material of an element.</summary>
    public List<Renderer> elementalRendererList = [];
    public ElementalSwordCatalog? elementalSwordCatalog;

    /// <summary>Shows what an element lets live around the blade.</summary>
    public Renderer? companyRenderer;

    /// <summary>The level of the blade that it has to fit.</summary>
    public int companyLevel;

    public Entity? implantRoot;
    public List<ImplantRoot> implantRootList = [];
    public ImplantDataCatalog? implantCatalog;

    ElementalSwordData? element;

    public static bool EnableImplants => SwordRemote.EnableSwordImplants;

    /// <summary>The element of that index, or the saved one for an index below 0.</summary>
    public ElementalSwordData? CheckElemental(int bypassLevel)
    {
        int index = bypassLevel >= 0 ? bypassLevel : Records.Ore.ElementalLevel;
        if (elementalRendererList.Count == 0 || EntryAt(ElementList, index) is not { } data)
            return null;
        var look = swordPartType == SwordPartsType.Power ? data.swordMaterial : data.handleMaterial;
        if (look != null)
            ChangeElementalMaterials(look);
        ShowCompany(data.companyFolder);
        return element = data;
    }

    void ShowCompany(string folder)
    {
        if (companyRenderer is not { } company)
            return;
        company.Entity.Shown = folder != "";
        if (folder != "")
            company.Mesh = Catalog.Load<Mesh>($"{folder}/{companyLevel}");
    }

    /// <summary>For a blade that melts, breaks or is still to be made.</summary>
    public void HideCompany() => companyRenderer?.Entity.Shown = false;

    public void ChangeElementalMaterials(Material material)
    {
        foreach (var renderer in elementalRendererList)
            renderer.Wear(material);
    }

    /// <summary>The implant of that level, or the saved one for a level below 0. Level 0 has none.</summary>
    public ImplantDataBase? CheckImplant(int bypassLevel)
    {
        int level = bypassLevel >= 0 ? bypassLevel : Records.Ore.ImplantLevel;
        if (implantRootList.Count == 0 || EntryAt(ImplantList, level) is not { } data)
            return null;
        implantRoot?.Shown = level > 0 && EnableImplants;
        if (data.implantMaterial != null)
            ChangeImplantMaterials(data.implantMaterial);
        // It belongs to the blade that it grows on.
        if (element?.swordMaterial != null)
            ChangeImplantMaterials(element.swordMaterial);
        foreach (var root in implantRootList)
            root.SetShape(
                ImplantShapes,
                level >= FirstShapedImplant ? data.implantBlendLevelIndex : -1
            );
        return data;
    }

    List<ElementalSwordData> ElementList => elementalSwordCatalog?.elementalSwordDataList ?? [];
    List<ImplantDataBase> ImplantList => implantCatalog?.implantDataList ?? [];

    /// <summary>Past the end the last one stays.</summary>
    static T? EntryAt<T>(List<T> entries, int index)
        where T : class =>
        entries.Count == 0 ? null : entries[Math.Clamp(index, 0, entries.Count - 1)];

    public void ChangeImplantMaterials(Material material)
    {
        foreach (var root in implantRootList)
        {
            root.implantRenderer?.Wear(material);
            root.trailRenderer?.Colours = Gradient.Of((0, Colour.White), (1, Colour.White.Fade(0)));
        }
    }

    public void ActivateImplantEffect()
    {
        foreach (var root in implantRootList)
            root.ActivateImplantEffect();
    }

    public void HideImplants()
    {
        foreach (var root in implantRootList)
            root.Entity.Shown = false;
    }
}

using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Sword;

/// <summary>What a sword looks like that is made of fire, ice and the like.</summary>
public sealed class ElementalSwordData : DataAsset
{
    public string id = "";

    /// <summary>Written for the sword; an axe reads it with its own name.</summary>
    public string displayName = "";
    public string storeName = "";
    public Material? swordMaterial;
    public Material? handleMaterial;

    /// <summary>
    /// Where its flames, icicles and the like are found, one model for each level of the blade. Empty for none.
    /// </summary>
    public string companyFolder = "";

    /// <summary>Only shown, in percent.</summary>
    public float displayPowerValue;

    /// <summary>A share of what the blade is worth.</summary>
    public float increasePowerPercentValue;

    static bool IsAxe => SwordModeHelper.IsCurrentSwordMode(SwordModeTypes.Axe);

    public string DisplayName => IsAxe ? displayName.Replace("Sword", "Axe") : displayName;
    public string StoreName => IsAxe ? storeName.Replace("SWORD", "AXE") : storeName;
}

/// <summary>In the order in which they are reached.</summary>
public sealed class ElementalSwordCatalog : DataAsset
{
    public List<ElementalSwordData> elementalSwordDataList = [];
}

namespace Ashbrand.Game.Sword;

/// What a sword looks like that is made of fire, ice and the like.
public sealed class ElementalSwordData : DataAsset
{
    public string id = "";

    /// Written for the sword; an axe reads it with its own name.
    public string displayName = "";
    public string storeName = "";
    public Material? swordMaterial;
    public Material? handleMaterial;

    /// Only shown.
    public float displayPowerValue;

    /// A share of what the blade is worth.
    public float increasePowerPercentValue;

    static bool IsAxe => SwordModeHelper.IsCurrentSwordMode(SwordModeTypes.Axe);

    public string DisplayName => IsAxe ? displayName.Replace("Sword", "Axe") : displayName;
    public string StoreName => IsAxe ? storeName.Replace("SWORD", "AXE") : storeName;
}

/// In the order in which they are reached.
public sealed class ElementalSwordCatalog : DataAsset
{
    public List<ElementalSwordData> elementalSwordDataList = [];
}

using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Store;

/// <summary>One costume, hand or trinket.</summary>
public class CosmeticData : DataAsset
{
    const int GiftOrder = 99999;

    /// <summary>Its key in the save.</summary>
    public string cosmeticName = "";
    public string storeName = "";

    /// <summary>Place in the row of free ones; the last is a gift of money.</summary>
    public int offerOrder;
    public List<BonusContainer> bonusContainerList = [];

    /// <summary>Stands in panels.</summary>
    public Entity? shopBlueprint;
    public object? cosmeticSprite;
    public object? outlineSprite;

    public bool IsGift => offerOrder == GiftOrder;
}

/// <summary>A trinket of the sword.</summary>
public class AccessoryData : CosmeticData;

/// <summary>What wearing it adds to one part of the sword.</summary>
public sealed class BonusContainer
{
    public SwordPartsType bonusType;

    /// <summary>The figure that is shown.</summary>
    public float bonusValue;

    /// <summary>The share of the part's value.</summary>
    public float actualPercentageValue;
}

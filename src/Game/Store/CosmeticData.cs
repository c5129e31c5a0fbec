using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Store;

/// One costume, hand or trinket.
public class CosmeticData : DataAsset
{
    const int GiftOrder = 99999;

    /// Its key in the save.
    public string cosmeticName = "";
    public string storeName = "";

    /// Place in the row of free ones; the last is a gift of money.
    public int offerOrder;
    public List<BonusContainer> bonusContainerList = [];

    /// Stands in panels.
    public Entity? shopBlueprint;
    public object? cosmeticSprite;
    public object? outlineSprite;

    public bool IsGift => offerOrder == GiftOrder;
}

/// A trinket of the sword.
public class AccessoryData : CosmeticData;

/// What wearing it adds to one part of the sword.
public sealed class BonusContainer
{
    public SwordPartsType bonusType;

    /// The figure that is shown.
    public float bonusValue;

    /// The share of the part's value.
    public float actualPercentageValue;
}

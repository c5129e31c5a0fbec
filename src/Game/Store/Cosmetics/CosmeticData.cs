using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Store;

/// <summary>One look: an outfit, a hand or a trinket.</summary>
public class CosmeticData : DataAsset
{
    const int GiftOrder = 99999;

    /// <summary>Its key in the save and in remote texts, unique among all kinds.</summary>
    public string cosmeticName = "";

    /// <summary>Place in the row of free ones; the last is a gift of money.</summary>
    public int offerOrder;
    public List<BonusContainer> bonusContainerList = [];

    /// <summary>Worn in play.</summary>
    public CosmeticObject? cosmeticBlueprint;
    public string storeName = "";
    public string storeDescription = "";

    // On the podium and in panels; a locked one is a dark outline of itself.
    public Entity? shopBlueprint;
    public Entity? siluetShopBlueprint;
    public object? cosmeticSprite;
    public object? siluetSprite;
    public object? outlineSprite;

    /// <summary>In money of the game.</summary>
    public int cost;
    public CosmeticFlags flags;

    /// <summary>Opens with a level instead of a price.</summary>
    public bool endGameReward;

    /// <summary>That level, counted from 1.</summary>
    public int endGameRewardOrder;

    public bool IsGift => offerOrder == GiftOrder;

    /// <summary>The player sees that it is there, but not yet what it is.</summary>
    public bool IsLocked => flags is { showed: true, unlocked: false, purchased: false };
}

/// <summary>Replaces hand and sleeve.</summary>
public sealed class CostumeData : CosmeticData;

public sealed class HandCostumeData : CosmeticData;

/// <summary>A trinket of the sword, or in the shooter the look of a gun.</summary>
public sealed class AccessoryData : CosmeticData;

/// <summary>What wearing it adds to one part of the sword.</summary>
public sealed class BonusContainer
{
    public SwordPartsType bonusType;

    /// <summary>The figure that is shown.</summary>
    public float bonusValue;

    /// <summary>The share of the part's value.</summary>
    public float actualPercentageValue;
}

using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Store;

/// One costume, hand or trinket.
public class CosmeticData : DataAsset
{
    public List<BonusContainer> bonusContainerList = [];
}

/// What wearing it adds to one part of the sword.
public sealed class BonusContainer
{
    public SwordPartsType bonusType;

    /// The figure that is shown.
    public float bonusValue;

    /// The share of the part's value.
    public float actualPercentageValue;
}

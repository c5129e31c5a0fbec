using Ashbrand.Game.Store;

namespace Ashbrand.Game.Sword;

// What the buttons of the melt board give for an advertisement.

public sealed class PurchaseOreAdReward(OreController board)
    : AdReward(
        "RW_Purchase_Ore",
        "RW_ore_purchased",
        RewardedAdCategoryTypes.Upgrade,
        RewardedAdSourceTypes.Meta
    )
{
    protected override void Grant() => board.ClaimRewardedOreButton();
}

public sealed class PurchaseSuperOreAdReward(OreController board)
    : AdReward(
        "RW_Super_Ore_Purchased",
        "RW_Super_Ore_Purchased",
        RewardedAdCategoryTypes.Booster,
        RewardedAdSourceTypes.Meta
    )
{
    protected override void Grant() => board.ClaimSuperOre();
}

/// <summary>The level of the ores that can be bought.</summary>
public sealed class OreLevelUpAdReward(MergeUI board)
    : AdReward(
        "RW_OreLevelUpButton",
        "RW_OreLevelUpButton",
        RewardedAdCategoryTypes.Upgrade,
        RewardedAdSourceTypes.Meta
    )
{
    protected override void Grant() => board.LevelUpMinimumOre();
}

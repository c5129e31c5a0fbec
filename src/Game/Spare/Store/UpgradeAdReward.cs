/*
 * Turns two callbacks into an AdReward: Grant runs the first and Refuse the second, and a null one
 * is skipped.
 */
namespace Ashbrand.Game.Store;

/// <summary>Runs what it was given. Nobody calls it.</summary>
public sealed class UpgradeAdReward(
    Action? onUpgradeAction,
    Action? onFailedAction,
    string upgradeName
)
    : AdReward(
        $"RW_{upgradeName}",
        $"RW_{upgradeName}",
        RewardedAdCategoryTypes.Upgrade,
        RewardedAdSourceTypes.NormalLevel
    )
{
    protected override bool TellsTokens => false;

    protected override void Grant() => onUpgradeAction?.Invoke();

    protected override void Refuse() => onFailedAction?.Invoke();
}

/*
 * Reports one sum of money as its worth and pays out that same sum.
 */
namespace Ashbrand.Game.Progression;

/// <summary>Nobody calls it.</summary>
public sealed class BigRewardMoney : BigRewardBase
{
    public int rewardValue;

    public override QuestReward Worth => new() { rewardValue = rewardValue };

    public override void GiveReward() => QuestPayment.Money(rewardValue);
}

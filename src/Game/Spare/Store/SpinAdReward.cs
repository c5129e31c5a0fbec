namespace Ashbrand.Game.Store;

/// <summary>Pays a spin without its offer. Nobody calls it.</summary>
public sealed class SpinAdReward(SpinController spinController)
    : AdReward(
        "RW_Spin_Claimed",
        "",
        RewardedAdCategoryTypes.Income,
        RewardedAdSourceTypes.NormalLevel
    )
{
    protected override void Grant() => spinController.OnReward();
}

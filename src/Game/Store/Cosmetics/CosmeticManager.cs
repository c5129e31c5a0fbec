using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>
/// Knows what can be worn and what the player wears, and lets the sword feel it. A scene without one
/// dresses nobody.
/// </summary>
public sealed partial class CosmeticManager : ManagerBase
{
    const string RewardKey = "v1_shop_end_game_reward";

    public CosmeticResources cosmeticResources = new();

    public CosmeticKind Costumes { get; private set; } = null!;
    public CosmeticKind HandCostumes { get; private set; } = null!;
    public CosmeticKind Accessories { get; private set; } = null!;

    public IEnumerable<CosmeticKind> Kinds => [Costumes, HandCostumes, Accessories];

    /// <summary>Whether looks make the blade stronger, too.</summary>
    public static bool EnableCosmeticPowers => StoreRemote.EnableCosmeticPowers;

    public override void Construct()
    {
        MakeSingleton<CosmeticManager>();
        Costumes = new Costumes(cosmeticResources.costumeContainer);
        HandCostumes = new HandCostumes(cosmeticResources.handCostumeContainer);
        Accessories = new Accessories(cosmeticResources.accessoryContainerContainer);
    }

    public override void StartInitialization()
    {
        var rewards = CosmeticEncoder.TryGetVariationOrder(
            PublisherExtension.GetRemoteString(
                RewardKey,
                cosmeticResources.SetAndGetLocalEndGameRemoteKey()
            )
        );
        foreach (var kind in Kinds)
        {
            kind.RepairCurrent();
            kind.TakeFromSave();
            kind.TakeFromRemote(rewards);
        }
        Records.Store.Save();
        UnlockRewards();
    }

    /// <summary>All levels before the one that is played now have paid.</summary>
    void UnlockRewards()
    {
        int next = Records.Core.ActiveLevelNumber + 1;
        foreach (var kind in Kinds)
        foreach (var item in kind.Items)
            if (item.endGameReward && item.endGameRewardOrder < next)
                kind.Unlock(item);
    }

    public CosmeticKind KindOf(CosmeticData item) =>
        item switch
        {
            CostumeData => Costumes,
            HandCostumeData => HandCostumes,
            _ => Accessories,
        };

    public CosmeticData? GetCurrentHandCostumeData() => HandCostumes.Current;

    public CosmeticData? GetCurrentAccessoryData() => Accessories.Current;

    public IReadOnlyList<CosmeticData> GetAccessoryDataList() => Accessories.GetList();

    /// <summary>What hands and trinkets add to the parts of a sword; outfits add nothing.</summary>
    public IEnumerable<BonusContainer> GetBonuses()
    {
        foreach (var worn in (CosmeticData?[])[HandCostumes.Current, Accessories.Current])
        foreach (var bonus in worn?.bonusContainerList ?? [])
            if (EnableCosmeticPowers || bonus.bonusType != SwordPartsType.Power)
                yield return bonus;
    }
}

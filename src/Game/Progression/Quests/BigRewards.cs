using System.Diagnostics.CodeAnalysis;
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Runner;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;
using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Progression;

/// <summary>What a day pays once all of its quests but one are done.</summary>
public abstract class BigRewardBase : DataAsset
{
    public Entity? rewardMDL;

    /// <summary>The holder of the panel that shows the model; 0 is that of the sword with spikes.</summary>
    public int parentIndex;

    /// <summary>Saves what it grants.</summary>
    public abstract void GiveReward();

    /// <summary>In numbers; null when it shows itself as it is given.</summary>
    public virtual QuestReward? Worth => null;

    /// <summary>There is no better one to give.</summary>
    public virtual bool IsLastOwned => false;

    public virtual Entity? GetRewardMdl(bool isBigRewardComplete) => rewardMDL;

    public virtual int GetParentIndex() => parentIndex;

    public virtual string GetName() => Name;
}

public sealed class BigRewardForgeLevel : BigRewardBase
{
    public int rewardLevel;

    public override QuestReward Worth =>
        new() { rewardType = QuestRewardType.ForgeLevel, rewardValue = rewardLevel };

    public override void GiveReward() => QuestPayment.ForgeLevels(rewardLevel);
}

public sealed class BigRewardOre : BigRewardBase
{
    public int rewardAmount;
    public int oreLevel;

    public override QuestReward Worth =>
        new()
        {
            rewardType = QuestRewardType.Ore,
            rewardValue = oreLevel,
            rewardAmount = rewardAmount,
        };

    public override void GiveReward() => QuestPayment.Ores(oreLevel, rewardAmount);
}

/// <summary>The next spikes for the blade, shown on the player's own sword.</summary>
public sealed class BigRewardImplant : BigRewardBase
{
    /// <summary>After the last one it goes on here: the first ones are too weak by then.</summary>
    const int FirstOfRound = 2;

    /// <summary>Out of sight until the panel takes it.</summary>
    const float Aside = 999;

    public SwordTemplateCatalog? swordTemplateCatalog;
    public ImplantDataCatalog? swordImplantCatalog;
    public PopupDataOffer? implantPresentData;

    int shownLevel;

    static OreSaveData Saved => Records.Ore;

    int Count => swordImplantCatalog?.implantDataList.Count ?? 0;

    public override bool IsLastOwned => Saved.ImplantLevel >= Count - 1;

    public override string GetName() =>
        swordImplantCatalog?.implantDataList.ElementAtOrDefault(shownLevel)?.displayName ?? Name;

    public override Entity? GetRewardMdl(bool isBigRewardComplete)
    {
        if (TryGetImplantSword(out var sword, isBigRewardComplete))
            return sword.Entity;
        DebugTool.LogMessage("Big reward not found");
        return rewardMDL;
    }

    public bool TryGetImplantSword(
        [NotNullWhen(true)] out SwordBase? sword,
        bool isBigRewardComplete
    )
    {
        sword = null;
        if (Count == 0)
            return false;
        int level = Saved.ImplantLevel + (isBigRewardComplete ? 0 : 1);
        shownLevel = level < Count ? level : FirstOfRound;
        sword = MeltSword(null);
        sword?.CheckImplant(shownLevel, false);
        sword?.ActivateImplantEffect();
        return sword != null;
    }

    public SwordBase? MeltSword(Entity? targetParent)
    {
        if (swordTemplateCatalog?.GetSwordModeTemplate is not { } template)
            return null;
        var sword = template.Copy(targetParent);
        sword.Entity.Position = sword.Entity.Position with { X = Aside };
        sword.IsDisplaySword = true;
        sword.DisposeREvents();
        sword.BuildSword(ignoreBuiltEvent: true, useDefault: true, ignoreSuper: true);
        sword.Entity.MoveToShowroom();
        return sword;
    }

    public override void GiveReward()
    {
        int next = Saved.ImplantLevel + 1;
        Saved.ImplantLevel = next < Count ? next : FirstOfRound;
        shownLevel = Saved.ImplantLevel;
        ShowPresent();
        if (GameModeHelper.CurrentGameMode == GameModesType.Sword)
            Singleton.Get<Player>()?.MeltedSword?.CheckImplant(-1, false);
        Records.Ore.Save();
    }

    void ShowPresent()
    {
        if (implantPresentData?.OpenPopup(null) is not { } popup)
            return;
        popup.SetDescription(GetName());
        if (new ModelView(popup).Thing is not { } root || MeltSword(root) is not { } sword)
            return;
        sword.CheckElemental(-1, false);
        sword.CheckImplant(-1, false);
        sword.ActivateImplantEffect();
        sword.Entity.LocalPosition = Vector3.Zero;
        sword.Entity.LocalRotation = Quaternion.Identity;
        sword.Entity.LocalScale = Vector3.One;
    }
}

using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Sword;

/// <summary>The forge gathers experience and opens slots, weapons and more with its levels.</summary>
public sealed class ForgeManager : ManagerBase
{
    public ForgeSlider? forgeSlider;
    public SfxData? levelUpSfx;

    /// <summary>Experience that it takes to leave a level.</summary>
    public Curve expCurve = new();

    /// <summary>By player level: where players start who came before the forge did.</summary>
    public Curve oldUserForgeLevel = new();
    public Listeners OnLevelUp = new();

    /// <summary>The slots of the board open one by one; the tutorial decides it.</summary>
    public bool EnableLocks { get; set; }

    readonly BusListener bus = new();

    public override void Construct()
    {
        MakeSingleton<ForgeManager>();
        bus.Hear<ForgeLevelsEarnedREvent>(message => LevelUpForge(message.Levels));
        bus.Hear<RoadmapOpenedREvent>(_ => ShowSlider(false));
        bus.Hear<RoadmapClosedREvent>(_ => ShowSlider(true));
        bus.Hear<LevelRoadmapREvent>(message => ShowSlider(!message.IsOpen));
    }

    void ShowSlider(bool isShown) => forgeSlider?.Entity.Shown = isShown;

    public override void EndInitialization()
    {
        SeedOldPlayer();
        forgeSlider?.ResetSlider();
        forgeSlider?.Build();
    }

    void SeedOldPlayer()
    {
        if (Records.Upgrade is not { ForgeLevel: < 1 } upgrade)
            return;
        int level = Records.Core.ActiveLevelNumber;
        if (level > 0)
            upgrade.ForgeLevel = Numbers.Round(oldUserForgeLevel.At(level + 1));
    }

    protected override void OnSwitchedOff() => Records.Upgrade.Save();

    public int GetForgeLevel() => Records.Upgrade.ForgeLevel;

    public int GetForgeExp() => Records.Upgrade.ForgeExp;

    public int GetTargetExp() => Numbers.Round(expCurve.At(GetForgeLevel()));

    /// <summary>One level at most; what is left over counts for the next one.</summary>
    public void IncreaseForgeExp(int exp)
    {
        var upgrade = Records.Upgrade;
        upgrade.ForgeExp += exp;
        int target = GetTargetExp();
        if (upgrade.ForgeExp < target)
            return;
        upgrade.ForgeExp -= target;
        LevelUpForge(1);
        forgeSlider?.ResetSlider();
    }

    /// <summary>Only changes the record: saving it is up to the caller.</summary>
    public void LevelUpForge(int levelCount)
    {
        var upgrade = Records.Upgrade;
        upgrade.ForgeLevel += levelCount;
        forgeSlider?.SetForgeLevelText();
        OnLevelUp.Raise();
        levelUpSfx?.PlaySfx();
        ReactiveMessageHelper.Publish(new QuestEvent(QuestType.ForgeLevelUp, levelCount));
    }
}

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

    static GameManagerBase? Game => Singleton.Get<GameManagerBase>();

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
        if (Game is not { UpgradeSaveData: { ForgeLevel: < 1 } upgrade } game)
            return;
        int level = game.CoreSaveData.ActiveLevelNumber;
        if (level > 0)
            upgrade.ForgeLevel = Numbers.Round(oldUserForgeLevel.At(level + 1));
    }

    protected override void OnSwitchedOff() => Game?.SaveUpgrade();

    public int GetForgeLevel() => Game?.UpgradeSaveData.ForgeLevel ?? 0;

    public int GetForgeExp() => Game?.UpgradeSaveData.ForgeExp ?? 0;

    public int GetTargetExp() => Numbers.Round(expCurve.At(GetForgeLevel()));

    /// <summary>One level at most; what is left over counts for the next one.</summary>
    public void IncreaseForgeExp(int exp)
    {
        if (Game?.UpgradeSaveData is not { } upgrade)
            return;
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
        if (Game?.UpgradeSaveData is not { } upgrade)
            return;
        upgrade.ForgeLevel += levelCount;
        forgeSlider?.SetForgeLevelText();
        OnLevelUp.Raise();
        levelUpSfx?.PlaySfx();
        ReactiveMessageHelper.Publish(new QuestEvent(QuestType.ForgeLevelUp, levelCount));
    }
}

using Ashbrand.Game.Sword;

namespace Ashbrand.Game.Battle;

/// <summary>The reels of the versus popup, and what stands around them.</summary>
public sealed class SlotMachine : Component
{
    public Label? bossNameTextField;
    public Picture? bossCountryImage;

    /// <summary>"&lt;name&gt;" becomes the boss's.</summary>
    public Label? challengeTextField;
    public LeaderDataContainer? leaderDataContainer;
    public List<OreBase> oreTemplateList = [];

    /// <summary>The boss's: health, power, speed, width, length.</summary>
    public List<SlotMachineBox> slotMachineBoxList = [];

    /// <summary>The player's; each names its part.</summary>
    public List<SlotMachineBox> slotMachineBoxList2 = [];

    /// <summary>Templates by level. The last one stands for levels that have none.</summary>
    public Dictionary<int, OreBase> OreDict { get; } = [];

    public void InitOresDict()
    {
        foreach (var ore in oreTemplateList)
            OreDict.TryAdd(ore.oreLevel, ore);
    }
}

using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using R3;

namespace Ashbrand.Game.Runner;

/// <summary>What the run sword is worth in a finale: the segments that it cuts consume its heat.</summary>
public sealed partial class HeatManager : ManagerBase
{
    const int HeatByBladeLevel = 20;
    const int HeatByPartLevel = 4;
    const int PartCount = 5;

    /// <summary>No part of a sword of an old record counts for more.</summary>
    const int HighestOldLevel = 61;

    /// <summary>The heat that the sword brings along.</summary>
    public int currentHeat;

    /// <summary>Heat on top of the sword's; may be overdrawn while segments consume it.</summary>
    public int increasedHeat;

    bool isInitialized;

    public int CurrentPower => increasedHeat + 2 * currentHeat;

    public override void Construct()
    {
        base.Construct();
        MakeSingleton<HeatManager>();
        ReactiveMessageHelper.OnEvent<OnHighScoreEndedREvent>().Subscribe(_ => ResetInit());
    }

    /// <summary>Weighs the sword once for each finale.</summary>
    public void Init()
    {
        if (isInitialized)
            return;
        LimitOldLevels(Records.Core.HighScoreOldSwordLevels);
        if (Singleton.Get<Player>()?.MeltedSword is not { } sword)
            return;
        currentHeat = 0;
        foreach (var (type, part) in sword.SwordPartsDict)
        {
            int level = part.partLevel;
            // A super part's own level is a mark, no measure.
            if (SessionStatic.IsSuperOreEquipped && Records.Ore.GetOreSlotSave(type) is { } slot)
                level = slot.OreLevel;
            currentHeat +=
                level * (type == SwordPartsType.Power ? HeatByBladeLevel : HeatByPartLevel);
        }
        isInitialized = true;
    }

    static void LimitOldLevels(List<int> levels)
    {
        if (levels.Count == 0)
            levels.AddRange(Enumerable.Repeat(0, PartCount));
        for (int i = 0; i < levels.Count; i++)
            levels[i] = Math.Min(levels[i], HighestOldLevel);
    }

    public void ResetInit()
    {
        currentHeat = increasedHeat = 0;
        isInitialized = false;
    }

    public void AddHeat(int count) => increasedHeat += count;

    /// <summary>
    /// The extra heat goes first, whole calls at a time; what it was overdrawn by comes with the next
    /// call.
    /// </summary>
    public void RemoveHeat(int count)
    {
        if (increasedHeat >= 1)
        {
            increasedHeat -= count;
            return;
        }
        currentHeat -= count + Math.Abs(increasedHeat);
        increasedHeat = 0;
    }
}

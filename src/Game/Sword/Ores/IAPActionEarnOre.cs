/*
 * Grants the ores of a purchase one by one. At the forge, with its board present, they go to the
 * board at once; otherwise they are added to the ore records and saved.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;
using Ashbrand.Game.Store;

namespace Ashbrand.Game.Sword;

/// <summary>Ores on the board, or for the next visit there.</summary>
public sealed class IAPActionEarnOre : IAPProductActionBase
{
    public int oreLevel = 1;
    public bool isSuperOre;
    public int count = 1;

    protected override string FailureEvent => "IAPActionEarnOre cant apply";

    protected override void Apply()
    {
        // A count of 0 or less gives nothing.
        for (int i = 0; i < count; i++)
            if (isSuperOre)
                GiveSuperOre();
            else
                GiveOre();
    }

    static bool IsAtForge => GameModeHelper.IsCurrentGameMode(GameModesType.Melt);

    void GiveOre()
    {
        if (IsAtForge && Singleton.Get<OreController>() is { } board)
        {
            board.SpawnOre(oreLevel);
            return;
        }
        Records.Ore.ActiveTotalEarnedOreSlotsByLevelList.Add(oreLevel);
        Records.Ore.Save();
    }

    static void GiveSuperOre()
    {
        if (IsAtForge && Singleton.Get<MergeController>() is { } board)
        {
            board.TakeSuperOre();
            return;
        }
        // Checked for each ore: with a maximum of 3 and 2 claimed, just one more is counted.
        if (Records.Ore.ClaimedSuperOreCount >= SessionStatic.MaxSuperOreCount)
            return;
        Records.Ore.ClaimedSuperOreCount++;
        Records.Ore.Save();
    }
}

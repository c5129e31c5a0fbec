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

    protected override void Apply(GameManagerBase game)
    {
        for (int i = 0; i < count; i++)
            if (isSuperOre)
                GiveSuperOre(game);
            else
                GiveOre(game);
    }

    static bool IsAtForge => GameModeHelper.IsCurrentGameMode(GameModesType.Melt);

    void GiveOre(GameManagerBase game)
    {
        if (IsAtForge && Singleton.Get<OreController>() is { } board)
        {
            board.SpawnOre(oreLevel);
            return;
        }
        game.OreSaveData.ActiveTotalEarnedOreSlotsByLevelList.Add(oreLevel);
        game.SaveOre();
    }

    static void GiveSuperOre(GameManagerBase game)
    {
        if (IsAtForge && Singleton.Get<MergeController>() is { } board)
        {
            board.TakeSuperOre();
            return;
        }
        if (game.OreSaveData.ClaimedSuperOreCount >= SessionStatic.MaxSuperOreCount)
            return;
        game.OreSaveData.ClaimedSuperOreCount++;
        game.SaveOre();
    }
}

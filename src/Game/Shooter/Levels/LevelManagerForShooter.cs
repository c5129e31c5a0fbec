using Ashbrand.Game.Flow;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Shooter;

/// <summary>The levels of the gun's road.</summary>
public sealed class LevelManagerForShooter : LevelManagerBase
{
    /// <summary>The designed levels are over.</summary>
    public static bool IsRandomLevel => Records.Core.IsRandomForShooter;

    /// <summary>How often the repeating levels were all played.</summary>
    public static int RoundOfRandomLevels
    {
        get
        {
            if (
                Singleton.Get<LevelManagerForShooter>() is not { randomLevelList.Count: > 0 } levels
            )
                return 0;
            int played = levels.Core?.LevelNumberForShooter ?? 0;
            return (played - levels.levelList.Count + 1) / levels.randomLevelList.Count;
        }
    }

    public override void Construct() => MakeSingleton<LevelManagerForShooter>();

    public override ref int SavedLevelIndex(CoreSaveData core) => ref core.LevelIndexForShooter;

    public override ref bool SavedIsRandom(CoreSaveData core) => ref core.IsRandomForShooter;

    protected override ref Queue<int> SavedPreviousList(CoreSaveData core) =>
        ref core.PreviousLevelIndexListForShooter;

    /// <summary>A lost level has left the state at its end, and only a new one waits for a touch.</summary>
    protected override void OnLevelLeaving() =>
        GameStateHandler.Instance?.ChangeGameState(GameState.Init);

    protected override void OnLevelPlaced(LevelRoot level) =>
        Singleton.AddEngineObject<Level>(level);
}

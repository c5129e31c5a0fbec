/*
 * Points the level handling of LevelManagerBase at the shooter's fields of the save. They are
 * handed out by ref, so a write through them lands in the save itself.
 */
using Ashbrand.Game.Flow;

namespace Ashbrand.Game.Shooter;

/// <summary>The levels of the shooter's runner.</summary>
public sealed class LevelManagerForShooter : LevelManagerBase
{
    public override void Construct() => MakeSingleton<LevelManagerForShooter>();

    public override ref int SavedLevelIndex(CoreSaveData core) => ref core.LevelIndexForShooter;

    public override ref bool SavedIsRandom(CoreSaveData core) => ref core.IsRandomForShooter;

    protected override ref Queue<int> SavedPreviousList(CoreSaveData core) =>
        ref core.PreviousLevelIndexListForShooter;
}

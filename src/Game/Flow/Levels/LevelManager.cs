using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

/// <summary>The levels of the sword's runner, with a place of its own for each track.</summary>
public sealed class LevelManager : LevelManagerBase
{
    public override void Construct() => MakeSingleton<LevelManager>();

    public override ref int SavedLevelIndex(CoreSaveData core) => ref core.ActiveLevelIndex;

    public override ref bool SavedIsRandom(CoreSaveData core) => ref core.ActiveIsRandom;

    protected override ref Queue<int> SavedPreviousList(CoreSaveData core) =>
        ref core.PreviousLevelIndexList;

    protected override void OnLevelPlaced(LevelRoot level) =>
        Singleton.AddEngineObject<Level>(level);

    /// <summary>Who plays a level has come today.</summary>
    protected override void OnLevelLoaded() =>
        ReactiveMessageHelper.Publish(new QuestEvent(QuestType.Login, 1));
}

/*
 * Sets the world's sky from the level number, once at the end of initialization and again whenever
 * SectorManager reports a change of level.
 */
using Ashbrand.Game.Flow;
using Ashbrand.Game.Presentation;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Runner;

/// <summary>Another sky every few levels.</summary>
public sealed class SkyboxChangeManager : ManagerBase
{
    public List<Sky> materialList = [];

    public override void EndInitialization()
    {
        ChangeLevel(Records.Core.ActiveLevelNumber);
        Singleton.Get<SectorManager>()?.OnChangeLevel.Add(ChangeLevel);
    }

    /// <summary>So many levels share a sky.</summary>
    public static int GetLevelCount() => RunnerRemote.SkyboxChangeLevelCount;

    public void ChangeLevel(int level)
    {
        int count = GetLevelCount();
        // With 6 levels to a sky, level 13 gives 13 / 6 = 2, the third sky; a list of two wraps
        // round to the first. A count of 0 would divide by zero, so it keeps the first sky.
        int index = count > 0 ? Math.Max(level, 0) / count : 0;
        if (materialList.Count > 0)
            World.Sky = materialList[index % materialList.Count];
    }
}

using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

/// <summary>What every room may know of the road; how it goes on is up to `SectorManager`.</summary>
public abstract class SectorManagerBase : ManagerBase
{
    /// <summary>How often a boss may win before he is made easier.</summary>
    public int BossBattleTryCountMax = 3;

    /// <summary>The road on which everything is cut with one stroke.</summary>
    public static bool IsInBonusSector =>
        Singleton.Get<SectorManagerBase>() is { IsBonusSector: true };

    public abstract bool IsBonusSector { get; }

    /// <summary>For reports. Before the first sector stands, the name that it is going to have.</summary>
    public abstract string SectorName { get; }
}

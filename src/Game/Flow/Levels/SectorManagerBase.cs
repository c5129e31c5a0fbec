using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Flow;

/// <summary>What every room may know of the road; how it goes on is up to `SectorManager`.</summary>
public abstract class SectorManagerBase : ManagerBase
{
    /// <summary>After so many lost runs the sword gets all the help against a boss that there is.</summary>
    public int BossBattleTryCountMax = 3;

    /// <summary>The road on which everything is cut with one stroke.</summary>
    public static bool IsInBonusSector =>
        Singleton.Get<SectorManagerBase>() is { IsBonusSector: true };

    public static bool IsInBossSector =>
        Singleton.Get<SectorManagerBase>() is { IsBossSector: true };

    public abstract bool IsBonusSector { get; }
    public abstract bool IsBossSector { get; }

    /// <summary>For reports. Before the first sector stands, the name that it is going to have.</summary>
    public abstract string SectorName { get; }
}

using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>Gives the player a costume every few runs. A scene without one gives none.</summary>
public abstract class CosmeticOfferManager : ManagerBase
{
    /// <summary>The next one, if there is any left.</summary>
    public abstract CosmeticData? CurrentCosmeticData { get; }

    /// <summary>How near it is, from 0 to 100: now, and before the last run.</summary>
    public abstract float CurrentPercent { get; }
    public abstract float OldPercent { get; }

    /// <summary>The one of its kind that comes before it.</summary>
    public abstract CosmeticData? GetOldData();

    /// <summary>Hands it out.</summary>
    public abstract void OfferClaimed();
}

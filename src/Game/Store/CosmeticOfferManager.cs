using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// Gives the player a costume every few runs. A scene without one gives none.
public abstract class CosmeticOfferManager : ManagerBase
{
    /// The next one, if there is any left.
    public abstract CosmeticData? CurrentCosmeticData { get; }

    /// How near it is, from 0 to 100: now, and before the last run.
    public abstract float CurrentPercent { get; }
    public abstract float OldPercent { get; }

    /// The one of its kind that comes before it.
    public abstract CosmeticData? GetOldData();

    /// Hands it out.
    public abstract void OfferClaimed();
}

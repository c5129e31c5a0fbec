using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>Shows the advertisements. A scene without one shows none.</summary>
public abstract class AdsManager : ManagerBase
{
    public abstract void PlayInterAd(InterAdSourceTypes source);

    /// <summary>Without an advertisement to show nothing is granted.</summary>
    public abstract void PlayRewardedAd(IAdReward adReward);
}

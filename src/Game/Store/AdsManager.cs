using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// Shows the advertisements. A scene without one shows none.
public abstract class AdsManager : ManagerBase
{
    public abstract void PlayInterAd(InterAdSourceTypes source);

    /// Without an advertisement to show nothing is granted.
    public abstract void PlayRewardedAd(IAdReward adReward);
}

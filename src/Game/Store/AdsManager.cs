using Ashbrand.Game.Shell;

namespace Ashbrand.Game.Store;

/// <summary>Shows the advertisements. A scene without one shows none.</summary>
public abstract class AdsManager : ManagerBase
{
    /// <summary>One to be paid for can be watched.</summary>
    public virtual bool IsRewardedAdsReady => true;

    /// <summary>The player has bought them away, except for those that pay him.</summary>
    public virtual bool IsAdsDisabled => false;

    public virtual void DisableAds() { }

    public abstract void PlayInterAd(InterAdSourceTypes source);

    /// <summary>Without an advertisement to show nothing is granted.</summary>
    public abstract void PlayRewardedAd(IAdReward adReward);
}

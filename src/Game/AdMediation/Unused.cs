using System.Globalization;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.AdMediation;

// What the classes of this room can do and nobody asks of them.

public sealed partial class PostBidConfig
{
    public static PostBidConfig Empty =>
        new(
            enabled: false,
            units: null,
            disableUnitAfterConsecutiveFailCycles: false,
            failApplyNextCycle: false,
            midMultRetries: false
        );
}

public sealed partial class PQAdvertisementManager
{
    public void SetAdaptiveBannerEnabled(bool isEnabled) => _isAdaptiveBannerEnabled = isEnabled;

    /// <summary>In pixels; -1 as long as nobody knows.</summary>
    public float GetBannerHeight() =>
        IsMediationReady() ? Services.Ads.Banners.Height * Device.WindowScale : -1;

    /// <summary>The game has its own questions for a review; this one stays off.</summary>
    public static void ShowRateUs() =>
        QuendalLog.Log("RATE-US", "Rate Us disabled via remote config");
}

using Ashbrand.Game.Shell;

namespace Ashbrand.Game.AdMediation;

public sealed partial class PQAdvertisementManager
{
    /// <summary>Of this layer.</summary>
    public const string SDK_VERSION = "2026.07.22";

    public void SetAdaptiveBannerEnabled(bool isEnabled) => _isAdaptiveBannerEnabled = isEnabled;

    /// <summary>In pixels; -1 as long as nobody knows.</summary>
    public float GetBannerHeight() =>
        IsMediationReady() ? Services.Ads.Banners.Height * Device.WindowScale : -1;

    /// <summary>The game has its own questions for a review; this one stays off.</summary>
    public static void ShowRateUs() =>
        QuendalLog.Log("RATE-US", "Rate Us disabled via remote config");

    public static event Action<string> OnTamselAdsInterstitialExpiredEvent
    {
        add { }
        remove { }
    }

    public static event Action<string> OnTamselAdsRewardedVideoLeavingApplicationEvent
    {
        add { }
        remove { }
    }

    public static void StartAdManager() => _ = Instance;

    public void init(bool isDebugEnabled) => Init(null);
}

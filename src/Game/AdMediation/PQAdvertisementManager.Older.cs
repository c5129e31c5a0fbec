namespace Ashbrand.Game.AdMediation;

/// <summary>What older games call and hear. The events accept everybody and never come.</summary>
public sealed partial class PQAdvertisementManager
{
    /// <summary>Of this layer.</summary>
    public const string SDK_VERSION = "2026.07.22";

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

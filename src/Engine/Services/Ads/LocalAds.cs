namespace Ashbrand.Engine;

/// <summary>Make-believe advertisements: a card that counts down, and a strip.</summary>
public sealed class LocalAds : IAds
{
    readonly LocalFullScreenAds interstitials;
    readonly LocalFullScreenAds rewarded;

    public LocalAds()
    {
        interstitials = new LocalFullScreenAds(this, "INTERSTITIAL", hasReward: false);
        rewarded = new LocalFullScreenAds(this, "REWARDED", hasReward: true);
    }

    /// <summary>How long a card stays; at 0 none is shown and it counts as watched.</summary>
    public float Seconds { get; set; } = 5;

    /// <summary>Cards of both kinds, so that each looks different from the one before.</summary>
    internal int Shown { get; set; }

    public AdSettings Settings { get; } = new();
    public IFullScreenAds Interstitials => interstitials;
    public IFullScreenAds Rewarded => rewarded;
    public IBanners Banners { get; } = new LocalBanners();

    public void Start(Action onReady) => Loop.Post(onReady);

    public void ShowDebugger() => Log.Info("Make-believe advertisements have no debugger.");
}

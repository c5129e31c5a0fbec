namespace Ashbrand.Game.AdMediation;

/// <summary>What is loaded as soon as the service has started.</summary>
public sealed class AdInitConfig
{
    public bool loadInterstitial = true;
    public bool loadRewarded = true;
    public bool loadBanner;
}

/// <summary>How an advertisement with a reward ended.</summary>
public enum PQRewardedAdResult
{
    Failed = 0,

    /// <summary>Closed early.</summary>
    Skipped = 1,
    Finished = 2,
}

/// <summary>The kinds of advertisements as reports name them.</summary>
public static class PQAdFormat
{
    public const string Interstitial = "Fullscreen";
    public const string RewardedAd = "Rewarded Video";
    public const string Banner = "Banner";
}

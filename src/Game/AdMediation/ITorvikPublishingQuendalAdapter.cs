namespace Ashbrand.Game.AdMediation;

/// <summary>The kinds of advertisements as the parent publisher numbers them.</summary>
public enum QJAdFormat
{
    Unknown = 0,
    Banner = 1,
    Interstitial = 2,
    Rewarded = 3,
}

/// <summary>
/// The parent publisher's own analytics: an adapter of the SDK core that not every build has. Times are
/// milliseconds, money is dollars.
/// </summary>
public interface ITorvikPublishingQuendalAdapter
{
    void LogAdLoadEvent(string adUnitId);
    void LogAdLoadedEvent(string impressionId, string creativeId, long loadMs);
    void LogAdLoadedDetailsEvent(
        string adUnitId,
        string impressionId,
        string networkName,
        QJAdFormat adFormat,
        double revenue
    );
    void LogAdLoadFailedEvent(
        string impressionId,
        long loadMs,
        string errorCode,
        string errorMessage
    );
    void LogAdClickEvent(string impressionId, string creativeId, long loadMs);
    void LogAdFailedEvent(
        string impressionId,
        string creativeId,
        long loadMs,
        string errorCode,
        string errorMessage
    );
    void LogAdImpressionEvent(
        string adUnitId,
        string impressionId,
        QJAdFormat adFormat,
        string networkName,
        string networkPlacement,
        double revenue,
        string precision
    );
}

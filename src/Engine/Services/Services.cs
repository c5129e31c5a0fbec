namespace Ashbrand.Engine;

/// <summary>
/// The services outside the game, each behind one small interface. What stands here at first is good
/// enough to play and to test with; a build that has the real service puts it in its place. Every
/// answer comes on the game's thread, in the next frame at the earliest: callers may ask first and
/// listen then.
/// </summary>
public static class Services
{
    public static IAds Ads { get; set; } = new LocalAds();
    public static IHeaderBidding HeaderBidding { get; set; } = new NoHeaderBidding();
    public static IAttribution Attribution { get; set; } = new LocalAttribution();
    public static IAnalytics Analytics { get; set; } = new LocalAnalytics();
    public static ISocialNetwork SocialNetwork { get; set; } = new LocalSocialNetwork();
    public static ICrashReports CrashReports { get; set; } = new LocalCrashReports();
    public static IConsent Consent { get; set; } = new LocalConsent();
    public static IPlayerQuestions Questions { get; set; } = new LocalQuestions();

    /// <summary>There may be none; the game then sells nothing.</summary>
    public static IStore? Store { get; set; }

    [OnReset]
    static void Clear()
    {
        Ads = new LocalAds();
        HeaderBidding = new NoHeaderBidding();
        Attribution = new LocalAttribution();
        Analytics = new LocalAnalytics();
        SocialNetwork = new LocalSocialNetwork();
        CrashReports = new LocalCrashReports();
        Consent = new LocalConsent();
        Questions = new LocalQuestions();
        Store = null;
    }
}

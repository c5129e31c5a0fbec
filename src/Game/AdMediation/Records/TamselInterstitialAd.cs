/*
 * Carries one interstitial placement from request to close and reports its stages. Apart from
 * RefreshAd, the static methods change the record they are given, and those that return one hand
 * back that same instance. Note stores the event name and result and logs them; Fire then sends
 * whatever the fields hold. VideoShown and Impression stop after Note, and the two load callbacks
 * use neither.
 */
using System.Runtime.Serialization;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.AdMediation;

/// <summary>The placement of an interstitial.</summary>
public sealed class TamselInterstitialAd : AdPlacementRecord
{
    public enum InterstitialAdSource
    {
        [EnumMember(Value = "in_level")]
        InLevel = 0,

        [EnumMember(Value = "level_complete")]
        LevelComplete = 1,

        [EnumMember(Value = "level_fail")]
        LevelFail = 2,

        [EnumMember(Value = "restart")]
        Restart = 3,

        [EnumMember(Value = "in_meta")]
        InMeta = 4,

        [EnumMember(Value = "in_side_loop")]
        InSideLoop = 5,

        [EnumMember(Value = "other")]
        Other = 6,
    }

    const string Tag = "TamselInterstitialAd";
    const string Prefix = "ad_placement_interstitial_ad_";

    public static TamselInterstitialAd RefreshAd()
    {
        QuendalLog.Log(Tag, "RefreshAd");
        return new TamselInterstitialAd();
    }

    public static TamselInterstitialAd ShowCalled(
        TamselInterstitialAd ad,
        InterstitialAdSource source
    )
    {
        ad._source = Utils.GetEnumMemberValue(source);
        // The stored result goes back in unchanged, so a show called after VideoFailedToLoad is
        // still reported with LoadFailed.
        return ad.Note("ShowCalled ", "show_called", ad._result).Fire();
    }

    public static TamselInterstitialAd VideoAdReady(TamselInterstitialAd ad, Ilrd ilrd)
    {
        ad.TakeMediation(ilrd);
        return ad;
    }

    public static TamselInterstitialAd VideoFailedToLoad(TamselInterstitialAd ad)
    {
        ad._result = LoadFailed;
        return ad;
    }

    /// <summary>
    /// The null keeps the earlier event name: after ShowCalled the log line still says
    /// ad_placement_interstitial_ad_show_called, now with Success, and nothing is sent.
    /// </summary>
    public static TamselInterstitialAd VideoShown(TamselInterstitialAd ad) =>
        ad.Note("VideoShown ", null, Success);

    public static void VideoFailedToPlay(TamselInterstitialAd ad) =>
        ad.Note("VideoFailedToPlay ", "show_failed", ShowFailed).Fire();

    public static void VideoClosed(TamselInterstitialAd ad) =>
        ad.Note("VideoClosed ", "closed", Success).Fire();

    /// <summary>For the report of what it earned.</summary>
    public static TamselInterstitialAd Impression(TamselInterstitialAd ad) =>
        ad.Note("Impression ", "impression", Success);

    TamselInterstitialAd Note(string what, string? eventType, int result)
    {
        if (eventType != null)
            _eventType = Prefix + eventType;
        _result = result;
        // Logged after both assignments, because ToString reads _eventType and _result.
        QuendalLog.Log(Tag, what + this);
        return this;
    }

    TamselInterstitialAd Fire()
    {
        // Takes no arguments and sends the stored state, so Note has to run first.
        Quendal.InterstitialEvent(_eventType, Level, _source, adUuid, _result, mediation_info);
        return this;
    }

    public override string ToString() =>
        $"_source: {_source}, adUuid: {adUuid}, _eventType: {_eventType}, _result: {_result}";
}

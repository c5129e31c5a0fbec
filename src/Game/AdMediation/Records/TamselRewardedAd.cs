/*
 * Follows one rewarded placement from the tap on its button to its outcome. RefreshAd makes the
 * record; the other static methods change it in place, so the caller must pass the same one along
 * for the details of the tap to reach later events. Note records the event name and result and
 * logs them, and Fire sends them with category, source and item. A shown video and an impression
 * are only noted here, not sent.
 */
using System.Runtime.Serialization;
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.AdMediation;

/// <summary>The placement of an advertisement with a reward.</summary>
public sealed class TamselRewardedAd : AdPlacementRecord
{
    public enum RewardedAdCategory
    {
        [EnumMember(Value = "upgrade")]
        Upgrade = 0,

        [EnumMember(Value = "cosmetic")]
        Cosmetic = 1,

        [EnumMember(Value = "booster")]
        Booster = 2,

        [EnumMember(Value = "income")]
        Income = 3,

        [EnumMember(Value = "gotcha")]
        Gatcha = 4,

        [EnumMember(Value = "level")]
        Level = 5,

        [EnumMember(Value = "other")]
        Other = 6,
    }

    public enum RewardedAdSource
    {
        [EnumMember(Value = "normal_level")]
        NormalLevel = 0,

        [EnumMember(Value = "shop")]
        Shop = 1,

        [EnumMember(Value = "special_level")]
        SpecialLevel = 2,

        [EnumMember(Value = "meta")]
        Meta = 3,

        [EnumMember(Value = "iap_store")]
        IapStore = 4,

        [EnumMember(Value = "live_event")]
        LiveEvent = 5,

        [EnumMember(Value = "other")]
        Other = 6,
    }

    const string Tag = "TamselRewardedAd";
    const string Prefix = "ad_placement_rewarded_ad_";

    /// <summary>
    /// Empty until ShowTapped fills them; later events repeat what the last tap stored.
    /// </summary>
    string _category = "";
    string _item = "";

    public string Category => _category;
    public string Item => _item;

    public static TamselRewardedAd RefreshAd()
    {
        QuendalLog.Log(Tag, "RefreshAd");
        return new TamselRewardedAd();
    }

    public static TamselRewardedAd ShowTapped(
        TamselRewardedAd ad,
        RewardedAdCategory category,
        RewardedAdSource source,
        string item
    )
    {
        // All three are set before Note and Fire, since the log line and the event read them from
        // the record.
        ad._category = Utils.GetEnumMemberValue(category);
        ad._source = Utils.GetEnumMemberValue(source);
        ad._item = item;
        // A tap decides no outcome, so the result that the record already has is passed back in.
        return ad.Note("ShowTapped ", "tapped", ad._result).Fire();
    }

    public static TamselRewardedAd VideoShown(TamselRewardedAd ad, Ilrd ilrd)
    {
        // The mediation data is taken when the video is shown, so a tapped event fired earlier
        // goes out without it.
        ad.TakeMediation(ilrd);
        return ad.Note("VideoShown ", null, Success);
    }

    public static void VideoFailedToPlay(TamselRewardedAd ad) =>
        ad.Note("VideoFailedToPlay ", "show_failed", ShowFailed).Fire();

    /// <summary>Closed before it had earned its reward.</summary>
    public static void VideoSkipped(TamselRewardedAd ad) =>
        ad.Note("VideoSkipped ", "skipped", Success).Fire();

    /// <summary>For the report of what it earned.</summary>
    public static TamselRewardedAd Impression(TamselRewardedAd ad) =>
        ad.Note("Impression ", "impression", Success);

    TamselRewardedAd Note(string what, string? eventType, int result)
    {
        // Null means no new event name: VideoShown after a tap leaves
        // ad_placement_rewarded_ad_tapped in place and changes only the result.
        if (eventType != null)
            _eventType = Prefix + eventType;
        _result = result;
        QuendalLog.Log(Tag, what + this);
        return this;
    }

    TamselRewardedAd Fire()
    {
        // Called without a Note before it, this would send the previous event name and result once
        // more.
        Quendal.RewardedEvent(
            _eventType,
            Level,
            _category,
            _source,
            _item,
            adUuid,
            _result,
            mediation_info
        );
        return this;
    }

    public override string ToString() =>
        $"_category: {_category}, _source: {_source}, _item: {_item}, adUuid: {adUuid}, "
        + $"_eventType: {_eventType}, _result: {_result}";
}

/*
 * Spreads the revenue of one paid impression to attribution, the revenue utilities, the
 * crash-report listeners, the social network and the publisher adapter. The handler only queues
 * the work, so LogRevenue runs later out of OnFrame. AddPlacement goes before TellPublisher
 * because it may replace the record whose adUuid TellPublisher reads. An interstitial that was
 * shown in place of a rewarded advertisement is known by its unit and reported under the rewarded
 * placement.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.AdMediation;

/// <summary>Tells everybody who counts it what an advertisement has earned.</summary>
public sealed partial class PQAdvertisementManager
{
    const string Platform = "mediation";

    RevenueForwardingUtils? _revenueForwardingUtils;

    /// <summary>Comes from any thread.</summary>
    void OnImpressionTrackedEvent(AdInfo ad, string adFormat) =>
        ExecuteOnMainThread(() => LogRevenue(ad, adFormat));

    void LogRevenue(AdInfo ad, string adFormat)
    {
        var more = new Dictionary<string, string>
        {
            ["ad_format"] = adFormat,
            ["network_placement"] = ad.NetworkPlacement,
            ["creative_id"] = ad.Creative,
        };
        AddPlacement(more, ad, adFormat);
        Services.Attribution.TrackRevenue(Platform, ad, more);
        // Stays null until InitInternal has set it; the other receivers hear of the revenue all
        // the same.
        _revenueForwardingUtils?.UpdateRevenue(ad);
        LtvManager.GetInstance().UpdateRevenue(ad.Revenue);
        CrashReportController.Impressions.Raise(
            new ImpressionData(ad.Network, ad.Unit, adFormat, ad.Revenue, ad.Precision)
        );
        Services.SocialNetwork.LogAdImpression(ad.Revenue);
        TellPublisher(ad, adFormat);
    }

    /// <summary>
    /// Adds its keys to the caller's dictionary. Banners and unknown formats leave at the early
    /// return and carry just the three keys set by LogRevenue.
    /// </summary>
    void AddPlacement(Dictionary<string, string> more, AdInfo ad, string adFormat)
    {
        if (adFormat == PQAdFormat.RewardedAd)
        {
            _tamselRewardedAd = TamselRewardedAd.Impression(_tamselRewardedAd);
            Add(
                _tamselRewardedAd.adUuid,
                _tamselRewardedAd.Category,
                _tamselRewardedAd.Source,
                _tamselRewardedAd.Item
            );
        }
        else if (adFormat != PQAdFormat.Interstitial)
            return;
        else if (_activeReplacementImpression is { } replaced && replaced.adUnitId == ad.Unit)
        {
            // The stored impression is kept after the show for late revenue, so the unit decides:
            // the category and item come from the rewarded tap, which an interstitial record
            // doesn't give.
            more["is_rewarded_replacement"] = "true";
            Add(replaced.adUuid, replaced.category, replaced.source, replaced.item);
        }
        else
        {
            _tamselInterstitialAd = TamselInterstitialAd.Impression(_tamselInterstitialAd);
            more["ad_uuid"] = _tamselInterstitialAd.adUuid;
            more["ad_placement_source"] = _tamselInterstitialAd.Source;
        }

        void Add(string uuid, string category, string source, string item)
        {
            more["ad_uuid"] = uuid;
            more["ad_placement_category"] = category;
            more["ad_placement_source"] = source;
            more["ad_placement_item"] = item;
        }
    }

    void TellPublisher(AdInfo ad, string adFormat)
    {
        // Banners and unknown formats have no record here, so their id is empty.
        var (format, id) = adFormat switch
        {
            PQAdFormat.Interstitial => (QJAdFormat.Interstitial, _tamselInterstitialAd.adUuid),
            PQAdFormat.RewardedAd => (QJAdFormat.Rewarded, _tamselRewardedAd.adUuid),
            PQAdFormat.Banner => (QJAdFormat.Banner, ""),
            _ => (QJAdFormat.Unknown, ""),
        };
        _torvikPublishingAdapter?.LogAdImpressionEvent(
            ad.Unit,
            id,
            format,
            ad.Network,
            ad.NetworkPlacement,
            ad.Revenue,
            ad.Precision
        );
    }
}

/*
 * Carries interstitials from the question of readiness to their dismissal, and lets one stand in
 * for a rewarded advertisement. The units in interstitials are set up as a chain, as three floors
 * or as a single default, and the methods branch on that, the chain first. While a replacement
 * runs, _isRewardedReplacementInFlight, _replacementRequestedUnitId and
 * _activeReplacementImpression decide whether listeners hear the rewarded events or the
 * interstitial ones. These have to be in place before showInterstitial is called, which otherwise
 * clears the impression.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.AdMediation;

/// <summary>
/// Interstitials: shown between two levels, or in the place of one with a reward. Then everybody hears of
/// them as if they were that one.
/// </summary>
public sealed partial class PQAdvertisementManager
{
    const string ReplacementTag = "RW-REPLACEMENT";

    static readonly AdWords interstitialWords = new(
        PQAdFormat.Interstitial,
        "Interstitial",
        "OnInterstitial",
        "RequestInterstitial"
    );

    /// <summary>
    /// The figure from the latest load of each unit; a new load overwrites it.
    /// </summary>
    readonly Dictionary<string, double> _loadedEcpmByAdUnit = [];
    TamselInterstitialAd _tamselInterstitialAd = new();
    /// <summary>
    /// Speaks for the default unit alone. With floors or a chain, readiness is asked of
    /// interstitials instead.
    /// </summary>
    bool _isInterstitialReady;
    /// <summary>
    /// When the show was asked for; the dismissal measures the duration from it and then clears it.
    /// </summary>
    DateTime? _interstitialShowRequestedAt;

    void RefreshInterstitial() => _tamselInterstitialAd = TamselInterstitialAd.RefreshAd();

    void HearInterstitials()
    {
        var events = Services.Ads.Interstitials.Events;
        events.Loaded.Add(OnInterstitialLoadedEvent);
        events.LoadFailed.Add(OnInterstitialFailedEvent);
        events.Displayed.Add(OnInterstitialShownEvent);
        events.DisplayFailed.Add(OnInterstitialFailedToShowEvent);
        events.Clicked.Add(OnInterstitialClickedEvent);
        events.Hidden.Add(OnInterstitialDismissedEvent);
        events.RevenuePaid.Add(ad => OnImpressionTrackedEvent(ad, PQAdFormat.Interstitial));
    }

    // ---- what the game asks for ----

    public bool isInterstitialReady()
    {
        string? unit = interstitials.Default;
        bool isReady = _isInterstitialReady;
        if (interstitials.Chain != null)
        {
            unit = interstitials.ReadyUnit?.Id;
            isReady = unit != null;
        }
        else if (interstitials.HasFloors)
        {
            unit = LoadedFloor();
            isReady = unit != null && interstitials.IsReady(unit);
        }
        // Each question sends a report, ready or not, so asking repeatedly would inflate the count
        // of show calls.
        Report(
            "OnInterstitialUserShowCall",
            new Ilrd
            {
                adUnitId = unit ?? "",
                isReadyToShow = isReady,
                cycleId = interstitials.CycleId,
            }
        );
        return isReady;
    }

    /// <summary>
    /// Tries the floors from High down: with Mid and Normal marked as loaded it gives Mid, with
    /// none marked it gives null.
    /// </summary>
    string? LoadedFloor() =>
        Array.Find(
            [interstitials.High, interstitials.Mid, interstitials.Normal],
            interstitials.IsMarkedLoaded
        );

    /// <summary>Without one that is ready nothing happens.</summary>
    public void showInterstitial(TamselInterstitialAd.InterstitialAdSource source)
    {
        // The record and the time of the request change even if the chain turns out to have no
        // ready unit and nothing is shown.
        _tamselInterstitialAd = TamselInterstitialAd.ShowCalled(_tamselInterstitialAd, source);
        _interstitialShowRequestedAt = Clock.Utc;
        // An impression left from an earlier replacement would make StandsForRewarded take this
        // ordinary interstitial for a rewarded one. In flight it is kept, because this very show
        // is the replacement.
        if (!_isRewardedReplacementInFlight)
            _activeReplacementImpression = null;
        if (interstitials.Chain == null)
        {
            // With no floor marked as loaded, Normal is asked to show anyway.
            interstitials.Show(
                interstitials.HasFloors
                    ? LoadedFloor() ?? interstitials.Normal
                    : interstitials.Default
            );
            return;
        }
        if (interstitials.ReadyUnit is not { } unit)
            return;
        QuendalLog.Log(PostBidAdUnitManager.Tag, $"showInterstitial, unit[{unit.Index}]");
        interstitials.Show(unit.Id);
    }

    // ---- loading ----

    void OnInterstitialLoadedEvent(AdInfo ad)
    {
        Note("OnInterstitialLoadedEvent", ad);
        _loadedEcpmByAdUnit[ad.Unit] = Ilrd.EcpmOf(ad);
        // A load of another unit leaves the flag as it was.
        _isInterstitialReady |= ad.Unit == interstitials.Default;
        var record = interstitials.TakeLoaded(ad);
        Report("OnInterstitialLoadedEvent", record);
        TellLoaded(ad, _tamselInterstitialAd, QJAdFormat.Interstitial);
        _tamselInterstitialAd = TamselInterstitialAd.VideoAdReady(_tamselInterstitialAd, record);
        OnTamselAdsInterstitialLoadedEvent?.Invoke(ad.Network);
        ResetSoundLater();
    }

    void TellLoaded(AdInfo ad, AdPlacementRecord placement, QJAdFormat format)
    {
        _torvikPublishingAdapter?.LogAdLoadedEvent(placement.adUuid, ad.Creative, ad.Latency);
        _torvikPublishingAdapter?.LogAdLoadedDetailsEvent(
            ad.Unit,
            placement.adUuid,
            ad.Network,
            format,
            ad.Revenue
        );
    }

    void OnInterstitialFailedEvent(string unit, AdError error)
    {
        Note("OnInterstitialFailedEvent", error);
        if (unit == interstitials.Default)
            _isInterstitialReady = false;
        interstitials.TakeLoadFailed(unit);
        _tamselInterstitialAd = TamselInterstitialAd.VideoFailedToLoad(_tamselInterstitialAd);
        Report(
            "OnInterstitialFailedEvent",
            interstitials.ErrorRecord(unit, error).WithFailure(interstitials.Chain, unit)
        );
        _torvikPublishingAdapter?.LogAdLoadFailedEvent(
            _tamselInterstitialAd.adUuid,
            error.Latency,
            error.Name,
            error.Text
        );
        OnTamselAdsInterstitialFailedEvent?.Invoke(new(error.NetworkCode, error.Text));
    }

    // ---- on the screen ----

    bool IsReplacement(string unit) =>
        _isRewardedReplacementInFlight && _replacementRequestedUnitId == unit;

    /// <summary>Also while its last words come after the replacement has ended.</summary>
    bool StandsForRewarded(string unit) =>
        IsReplacement(unit) || _activeReplacementImpression?.adUnitId == unit;

    void OnInterstitialShownEvent(AdInfo ad)
    {
        Note("OnInterstitialShownEvent", ad);
        if (ad.Unit == interstitials.Default)
            _isInterstitialReady = false;
        interstitials.TakeDisplayed(ad.Unit);
        _tamselInterstitialAd = TamselInterstitialAd.VideoShown(_tamselInterstitialAd);
        var record = interstitials.ShownRecord(ad);
        // StandsForRewarded also covers a display event that comes after the replacement has
        // ended. The mark is true or null here, never false.
        record.isRewardedReplacement = StandsForRewarded(ad.Unit) ? true : null;
        Report("OnInterstitialShownEvent", record);
        // Only a replacement still in flight uses up the reward's state; a late event just goes to
        // the rewarded listeners below.
        if (IsReplacement(ad.Unit))
        {
            _isRewardAvailable = false;
            _rewardedExpectedUntil = 0;
            _tamselRewardedAd = TamselRewardedAd.VideoShown(_tamselRewardedAd, record);
        }
        // Leaving here skips NoteInterstitialShown, so a replacement neither starts the
        // interstitial timer nor counts for the distance in levels.
        if (StandsForRewarded(ad.Unit))
        {
            OnTamselAdsRewardedVideoShownEvent?.Invoke();
            return;
        }
        _activeReplacementImpression = null;
        NoteInterstitialShown();
        OnTamselAdsInterstitialShownEvent?.Invoke();
    }

    void OnInterstitialFailedToShowEvent(string unit, AdError error)
    {
        Note("OnInterstitialFailedToShowEvent", error);
        // Must be read first: MayReplaceNow can move the replacement to another unit, and
        // IsReplacement(unit) would then say no.
        bool isReplacement = IsReplacement(unit);
        if (interstitials.Chain != null)
        {
            // An ordinary interstitial accepts any cheaper unit, a replacement only one that
            // MayReplaceNow lets through. If one is shown, this failure is neither reported nor
            // told to listeners.
            if (interstitials.ShowCheaper(unit, next => !isReplacement || MayReplaceNow(next)))
                return;
            interstitials.ShowNextLoaded(unit);
        }
        else
        {
            // Clears the flag only when the failed unit is the default one.
            _isInterstitialReady &= unit != interstitials.Default;
            interstitials.RequestAfterFailedShow(unit, "FailedToShowEvent");
        }
        if (!isReplacement)
            TamselInterstitialAd.VideoFailedToPlay(_tamselInterstitialAd);
        var record = interstitials.ErrorRecord(unit, error);
        record.isRewardedReplacement = isReplacement ? true : null;
        Report("OnInterstitialFailedToShowEvent", record);
        TellFailed(error, _tamselInterstitialAd);
        // The replacement's state is cleared before the fallback to a rewarded advertisement
        // starts. Interstitial listeners hear nothing of the failure, as they did not ask for this
        // show.
        if (isReplacement)
        {
            EndReplacement();
            _rewardedExpectedUntil = 0;
            _activeReplacementImpression = null;
            interstitials.ForgetPendingShow();
            FallbackToRewardedAfterReplacementFailure();
            return;
        }
        _interstitialShowRequestedAt = null;
        OnTamselAdsInterstitialAdShowFailedEvent?.Invoke();
    }

    /// <summary>A cheaper interstitial must still pay more than the advertisement that it replaces.</summary>
    bool MayReplaceNow(string next)
    {
        if (!IsInterstitialUnitEligibleForReplacement(next))
        {
            int index = interstitials.Chain?.GetUnit(next)?.Index ?? 0;
            QuendalLog.Log(
                ReplacementTag,
                $"Fallback unit[{index}] not eligible for replacement. Stopping chain"
            );
            return false;
        }
        // Unit and impression move together, so that the events of the next unit are still
        // recognised as the replacement's. A refusal above changes neither. The impression must
        // not be null here, which holds only while a replacement is under way.
        _replacementRequestedUnitId = next;
        _activeReplacementImpression = _activeReplacementImpression! with { adUnitId = next };
        return true;
    }

    void TellFailed(AdError error, AdPlacementRecord placement) =>
        _torvikPublishingAdapter?.LogAdFailedEvent(
            placement.adUuid,
            "",
            error.Latency,
            error.Name,
            error.Text
        );

    void OnInterstitialClickedEvent(AdInfo ad)
    {
        var record = interstitials.Record(ad, isUsedEcpm: false);
        // A click may come after the replacement has ended and still belongs to the rewarded
        // listeners.
        bool isRewarded = StandsForRewarded(ad.Unit);
        record.isRewardedReplacement = isRewarded ? true : null;
        Report("OnInterstitialClickedEvent", record);
        _torvikPublishingAdapter?.LogAdClickEvent(
            _tamselInterstitialAd.adUuid,
            ad.Creative,
            ad.Latency
        );
        (
            isRewarded ? OnTamselAdsRewardedVideoClickedEvent : OnTamselAdsInterstitialClickedEvent
        )?.Invoke();
    }

    void OnInterstitialDismissedEvent(AdInfo ad)
    {
        Note("OnInterstitialDismissedEvent", ad);
        // Narrower than StandsForRewarded: only a replacement still in flight leads to
        // PayReplacement. Kept in a local because the answer is needed again after the refill.
        bool isReplacement = IsReplacement(ad.Unit);
        _isInterstitialReady &= ad.Unit != interstitials.Default;
        interstitials.Refill(
            ad.Unit,
            "DismissedEvent",
            index => $"Interstitial dismissed. Requesting unit[{index}]"
        );
        if (!isReplacement)
            TamselInterstitialAd.VideoClosed(_tamselInterstitialAd);
        // A reference to the field, not a copy: setting since to null below clears whichever of
        // the two times the duration was taken from. Asked for at 12:00:00 and dismissed at
        // 12:00:30, the record gets 30000 ms, loading of the screen included.
        ref var since = ref isReplacement
            ? ref _rewardedShowRequestedAt
            : ref _interstitialShowRequestedAt;
        var record = interstitials.Record(ad, isUsedEcpm: false);
        record.displayDuration = GetElapsedMs(since);
        record.isRewardedReplacement = isReplacement ? true : null;
        since = null;
        Report("OnInterstitialDismissedEvent", record);
        if (isReplacement)
            PayReplacement(ad);
        else
        {
            OnTamselAdsInterstitialDismissedEvent?.Invoke();
            TamselEventUtils.GetInstance().SendInterstitialEvents();
        }
        ResetSoundLater();
    }
}

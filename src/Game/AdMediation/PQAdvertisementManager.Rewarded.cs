/*
 * Takes a rewarded advertisement from the game's wish to its result. showRewardedVideo records the
 * tap and then shows either a rewarded unit or, if the remote switch allows it and it pays enough
 * more, a loaded interstitial. After that the service's events lead: shown ends the wait, reward
 * earned sets _isRewardAvailable, and closed turns that flag into Finished or Skipped.
 * PayReplacement settles a replacement that has earned its reward, and
 * FallbackToRewardedAfterReplacementFailure one that couldn't be shown. _tamselRewardedAd carries
 * the id and placement of the current attempt and is renewed when that attempt fails or is
 * skipped.
 */
using Ashbrand.Game.Shell;

namespace Ashbrand.Game.AdMediation;

/// <summary>Advertisements that the player chooses to watch for a reward.</summary>
public sealed partial class PQAdvertisementManager
{
    /// <summary>Whose place an interstitial has taken, for the report of what it earned.</summary>
    sealed record ReplacementImpression(
        string adUnitId,
        string adUuid,
        string category,
        string source,
        string item
    );

    static readonly AdWords rewardedWords = new(
        PQAdFormat.RewardedAd,
        "Rewarded",
        "OnRewardedVideo",
        "RequestRewardedAd"
    );

    /// <summary>Real seconds; a service that never answers must not stand in the way for good.</summary>
    const float LongestWay = 10;

    TamselRewardedAd _tamselRewardedAd = new();

    /// <summary>Until then it may still cover the screen.</summary>
    double _rewardedExpectedUntil;

    /// <summary>The one on the screen has earned its reward.</summary>
    bool _isRewardAvailable;
    /// <summary>
    /// Set by each wish that gets through. The close handler clears it, so a second close finds
    /// null and gives the game no second result.
    /// </summary>
    DateTime? _rewardedShowRequestedAt;
    /// <summary>
    /// Set together with _replacementRequestedUnitId in ShowReplacement and cleared together with
    /// it in EndReplacement.
    /// </summary>
    bool _isRewardedReplacementInFlight;
    string? _replacementRequestedUnitId;
    /// <summary>
    /// AddPlacement reads it when the revenue arrives, which may be after the close; the next
    /// ShowReplacement overwrites it.
    /// </summary>
    ReplacementImpression? _activeReplacementImpression;

    void RefreshRewarded() => _tamselRewardedAd = TamselRewardedAd.RefreshAd();

    /// <summary>
    /// Adds handlers without removing any, so it must run once; the _hasInitMediationStarted check
    /// in InitMediation sees to that.
    /// </summary>
    void HearRewarded()
    {
        var events = Services.Ads.Rewarded.Events;
        events.Loaded.Add(OnRewardedVideoLoadedEvent);
        events.LoadFailed.Add(OnRewardedVideoFailedEvent);
        events.Displayed.Add(OnRewardedVideoShownEvent);
        events.DisplayFailed.Add(OnRewardedVideoFailedToPlayEvent);
        events.Clicked.Add(OnRewardedVideoClickedEvent);
        events.RewardEarned.Add(OnRewardedVideoReceivedRewardEvent);
        events.Hidden.Add(OnRewardedVideoClosedEvent);
        // The handler is shared between formats, and the format is added here because it takes it
        // as a separate argument.
        events.RevenuePaid.Add(ad => OnImpressionTrackedEvent(ad, PQAdFormat.RewardedAd));
    }

    // ---- what the game asks for ----

    /// <summary>One was asked for, and the service has neither shown nor refused it yet.</summary>
    public bool IsRewardedOnItsWay => !Clock.IsRealDue(_rewardedExpectedUntil);

    public bool isRewardedVideoAvailable()
    {
        if (!IsMediationReady())
            return false;
        // A chain answers alone; the floors and the default unit aren't looked at then.
        if (rewarded.Chain != null)
            return rewarded.ReadyUnit != null;
        if (!rewarded.HasFloors)
            return rewarded.IsReady(rewarded.Default);
        // High goes before Mid, and Normal is the answer when neither is marked. With only Mid
        // marked as loaded, Mid is chosen, and the service is still asked whether it is ready.
        string unit =
            Array.Find([rewarded.High, rewarded.Mid], rewarded.IsMarkedLoaded) ?? rewarded.Normal;
        return rewarded.IsReady(unit);
    }

    /// <summary>
    /// How it ended comes through the callback. When nothing can be shown, nothing comes: ask first
    /// whether one is available. A second wish before the first has covered the screen changes nothing.
    /// </summary>
    public void showRewardedVideo(
        TamselRewardedAd.RewardedAdCategory category,
        TamselRewardedAd.RewardedAdSource source,
        string item
    )
    {
        if (!IsMediationReady() || IsRewardedOnItsWay)
            return;
        // Comes before the choice below, because ShowReplacement copies the id, category, source
        // and item out of this record.
        _tamselRewardedAd = TamselRewardedAd.ShowTapped(_tamselRewardedAd, category, source, item);
        // A replacement is in flight and its unit is no longer ready, so the wish is dropped. If
        // the unit is still ready, the earlier attempt is given up and the choice is made anew.
        if (
            _isRewardedReplacementInFlight
            && !interstitials.IsReady(_replacementRequestedUnitId ?? "")
        )
        {
            QuendalLog.Log(
                ReplacementTag,
                "showRewardedVideo ignored, replacement already in progress"
            );
            return;
        }
        _rewardedShowRequestedAt = Clock.Utc;
        // A plain rewarded show must not leave the marks of an earlier replacement behind, since
        // the check above would hold them against the next wish. ShowReplacement sets them again
        // if it is chosen.
        EndReplacement();
        if (GetRewardedReplacementInterstitialUnit() is { } replacement)
            ShowReplacement(replacement);
        else
            ShowRewarded();
    }

    void ShowRewarded()
    {
        if (rewarded.Chain != null && rewarded.ReadyUnit is { } unit)
            QuendalLog.Log(PostBidAdUnitManager.Tag, $"showRewardedVideo, unit[{unit.Index}]");
        // The last floor is tried even when it doesn't seem to be there.
        string? lastHope = rewarded is { Chain: null, HasFloors: true } ? rewarded.Normal : null;
        // Leaves before ExpectRewarded, so a wish that found nothing to show doesn't block the
        // next one.
        if ((rewarded.SelectUnitToShow() ?? lastHope) is not { } chosen)
            return;
        // Must precede Show: if the service answers within that call, its handler sets the
        // deadline to 0, and setting it afterwards would undo that.
        ExpectRewarded();
        rewarded.Show(chosen);
    }

    /// <summary>
    /// Asked for at second 100, the wait lasts until second 110 at the latest; a display or a final
    /// refusal ends it sooner by writing 0.
    /// </summary>
    void ExpectRewarded() => _rewardedExpectedUntil = Clock.ExactRealNow + LongestWay;

    // ---- an interstitial in its place ----

    string? GetRewardedReplacementInterstitialUnit() =>
        AdMediationRemote.Replacement
        && interstitials.SelectUnitToShow() is { } unit
        && IsInterstitialUnitEligibleForReplacement(unit)
            ? unit
            : null;

    /// <summary>It must pay clearly more.</summary>
    bool IsInterstitialUnitEligibleForReplacement(string interstitialUnitId)
    {
        // With no rewarded unit to compare with, an interstitial is never taken, however much it
        // pays.
        if (rewarded.SelectUnitToShow() is not { } rewardedUnit)
            return false;
        // Both values were noted when the units loaded. A unit without a note counts as 0 and is
        // refused below.
        double own = _loadedEcpmByAdUnit.GetValueOrDefault(rewardedUnit);
        double other = _loadedEcpmByAdUnit.GetValueOrDefault(interstitialUnitId);
        double multiplier = AdMediationRemote.ReplacementMultiplier;
        // The interstitial has to be strictly above the product. With own 4 and multiplier 1.5 the
        // limit is 6, so 6.00 is refused and 6.01 is accepted.
        if (own <= 0 || other <= 0 || other <= multiplier * own)
            return false;
        QuendalLog.Log(
            ReplacementTag,
            $"Replacement eligible. inter {Numbers.Text(other, "F2")} > rewarded "
                + $"{Numbers.Text(own, "F2")} x {Numbers.Text(multiplier, "F2")}"
        );
        return true;
    }

    void ShowReplacement(string unit)
    {
        _replacementRequestedUnitId = unit;
        _isRewardedReplacementInFlight = true;
        // Copied now because PayReplacement renews _tamselRewardedAd, while the revenue of this
        // interstitial may come later and still needs the old id and placement.
        _activeReplacementImpression = new(
            unit,
            _tamselRewardedAd.adUuid,
            _tamselRewardedAd.Category,
            _tamselRewardedAd.Source,
            _tamselRewardedAd.Item
        );
        QuendalLog.Log(
            ReplacementTag,
            $"showRewardedVideo showing interstitial instead, unit: {unit}"
        );
        // The replacement uses the rewarded deadline too, so further wishes are held back in the
        // same way.
        ExpectRewarded();
        interstitials.Show(unit);
    }

    void EndReplacement()
    {
        _isRewardedReplacementInFlight = false;
        _replacementRequestedUnitId = null;
    }

    /// <summary>The impression stays: its revenue may still come.</summary>
    void PayReplacement(AdInfo ad)
    {
        EndReplacement();
        NoteRewardedClosed();
        RefreshRewarded();
        // Must come before CheckReward, which would otherwise report Skipped: no rewarded event
        // sets the flag for an interstitial.
        GrantReward(ad);
        CheckReward();
        OnTamselAdsRewardedVideoClosedEvent?.Invoke();
    }

    void FallbackToRewardedAfterReplacementFailure()
    {
        // Takes just what SelectUnitToShow offers; unlike ShowRewarded it doesn't try the last
        // floor on the off chance.
        if (rewarded.SelectUnitToShow() is { } unit)
        {
            QuendalLog.Log(
                ReplacementTag,
                $"Replacement show failed. Falling back to rewarded, unit: {unit}"
            );
            // Starts the time again for the new show, so that its duration doesn't include the
            // failed replacement, and keeps it from being null when the close comes.
            _rewardedShowRequestedAt = Clock.Utc;
            ExpectRewarded();
            rewarded.Show(unit);
            return;
        }
        QuendalLog.Log(ReplacementTag, "Replacement show failed. No rewarded ad to fall back to");
        _rewardedShowRequestedAt = null;
        // The old record has to hear of the failure before RefreshRewarded replaces it. The game
        // is told last, so a new wish made from the callback writes into the new record.
        TamselRewardedAd.VideoFailedToPlay(_tamselRewardedAd);
        RefreshRewarded();
        rewardedAdResultCallback?.Invoke(PQRewardedAdResult.Failed);
        OnTamselAdsRewardedVideoFailedToPlayEvent?.Invoke();
    }

    // ---- loading ----

    void OnRewardedVideoLoadedEvent(AdInfo ad)
    {
        Note("OnRewardedVideoLoadedEvent", ad);
        // Kept for IsInterstitialUnitEligibleForReplacement; a later load of the same unit
        // overwrites it.
        _loadedEcpmByAdUnit[ad.Unit] = Ilrd.EcpmOf(ad);
        Report("OnRewardedVideoLoadedEvent", rewarded.TakeLoaded(ad));
        TellLoaded(ad, _tamselRewardedAd, QJAdFormat.Rewarded);
        OnTamselAdsRewardedVideoLoadedEvent?.Invoke(ad.Network);
        ResetSoundLater();
    }

    void OnRewardedVideoFailedEvent(string unit, AdError error)
    {
        Note("OnRewardedVideoFailedEvent", error);
        rewarded.TakeLoadFailed(unit);
        Report(
            "OnRewardedVideoFailedEvent",
            rewarded.ErrorRecord(unit, error).WithFailure(rewarded.Chain, unit)
        );
        _torvikPublishingAdapter?.LogAdLoadFailedEvent(
            _tamselRewardedAd.adUuid,
            error.Latency,
            error.Name,
            error.Text
        );
        // Follows the publisher's report, which still needs the adUuid of the record that is
        // thrown away here.
        TamselRewardedAd.VideoFailedToPlay(_tamselRewardedAd);
        RefreshRewarded();
        OnTamselAdsRewardedVideoFailedEvent?.Invoke(unit, error.Text);
    }

    // ---- on the screen ----

    void OnRewardedVideoShownEvent(AdInfo ad)
    {
        Note("OnRewardedVideoShownEvent", ad);
        // The flag isn't cleared on close. Without this line a reward from the last show would
        // make CheckReward report Finished for this one.
        _isRewardAvailable = false;
        _rewardedExpectedUntil = 0;
        rewarded.TakeDisplayed(ad.Unit);
        var record = rewarded.ShownRecord(ad);
        Report("OnRewardedVideoShownEvent", record);
        _tamselRewardedAd = TamselRewardedAd.VideoShown(_tamselRewardedAd, record);
        OnTamselAdsRewardedVideoShownEvent?.Invoke();
    }

    void OnRewardedVideoClickedEvent(AdInfo ad)
    {
        Report("OnRewardedVideoClickedEvent", rewarded.Record(ad, isUsedEcpm: false));
        _torvikPublishingAdapter?.LogAdClickEvent(
            _tamselRewardedAd.adUuid,
            ad.Creative,
            ad.Latency
        );
        OnTamselAdsRewardedVideoClickedEvent?.Invoke();
    }

    void OnRewardedVideoReceivedRewardEvent(AdInfo ad)
    {
        Note("OnRewardedVideoReceivedRewardEvent", ad);
        rewarded.Chain?.SetCycleStartUnit(ad.Unit);
        Report("OnRewardedVideoReceivedRewardEvent", rewarded.Record(ad, isUsedEcpm: false));
        GrantReward(ad);
    }

    /// <summary>
    /// Sets the flag and tells the listeners, for an earned reward, a granted dismissal and a paid
    /// replacement alike. The result callback isn't called here but in CheckReward.
    /// </summary>
    void GrantReward(AdInfo ad)
    {
        _isRewardAvailable = true;
        OnTamselAdsRewardedVideoReceivedRewardEvent?.Invoke(ad.Network);
        TamselEventUtils.GetInstance().SendRewardedEvents();
    }

    void OnRewardedVideoClosedEvent(AdInfo ad)
    {
        Note("OnRewardedVideoClosedEvent", ad);
        NoteRewardedClosed();
        rewarded.Refill(
            ad.Unit,
            "ClosedEvent",
            index => $"Rewarded closed. Requesting unit[{index}] to refill (from cycle start)"
        );
        // A service may say it twice, or after it had said that nothing was shown.
        bool isExpected = _rewardedShowRequestedAt != null;
        var record = rewarded.Record(ad, isUsedEcpm: false);
        // Counted from the wish, not from the moment of display, and null if no show was pending.
        // It has to be read before the time is cleared.
        record.displayDuration = GetElapsedMs(_rewardedShowRequestedAt);
        _rewardedShowRequestedAt = null;
        // With the remote switch on, a close without a reward is turned into a paid one. It must
        // stand before CheckReward, which then sees the flag and says Finished instead of Skipped.
        if (!_isRewardAvailable && AdMediationRemote.GrantOnDismiss)
        {
            QuendalLog.Log("RW-GRANT", "Granting reward on dismiss");
            record.grantedOnDismiss = true;
            GrantReward(ad);
        }
        if (isExpected)
            CheckReward();
        Report("OnRewardedVideoClosedEvent", record);
        OnTamselAdsRewardedVideoClosedEvent?.Invoke();
        ResetSoundLater();
    }

    void CheckReward()
    {
        if (_isRewardAvailable)
        {
            rewardedAdResultCallback?.Invoke(PQRewardedAdResult.Finished);
            return;
        }
        // The record is marked and renewed before the callback, so that a wish made from within
        // the callback isn't wiped out afterwards.
        TamselRewardedAd.VideoSkipped(_tamselRewardedAd);
        RefreshRewarded();
        rewardedAdResultCallback?.Invoke(PQRewardedAdResult.Skipped);
    }

    void OnRewardedVideoFailedToPlayEvent(string unit, AdError error)
    {
        Note("OnRewardedVideoFailedToPlayEvent", error);
        // When another unit of the chain takes over, the attempt goes on: the game hears nothing,
        // and the time of the wish stays.
        if (rewarded.Chain != null && rewarded.ShowCheaper(unit, _ => true))
            return;
        _rewardedExpectedUntil = 0;
        // Without a chain a new load is requested and the failure is reported below. With one, a
        // unit the chain knows gets a further try through ShowNextLoaded, and success there also
        // keeps the failure from the game.
        if (rewarded.Chain == null)
            rewarded.RequestAfterFailedShow(unit, "FailedToPlayEvent");
        else if (rewarded.Chain.GetUnit(unit) != null && rewarded.ShowNextLoaded(unit))
            return;
        // Nothing took over, so the failure is final. With the time cleared, a close that still
        // comes later doesn't give the game a second result.
        _rewardedShowRequestedAt = null;
        rewardedAdResultCallback?.Invoke(PQRewardedAdResult.Failed);
        Report("OnRewardedVideoFailedToPlayEvent", rewarded.ErrorRecord(unit, error));
        TellFailed(error, _tamselRewardedAd);
        OnTamselAdsRewardedVideoFailedToPlayEvent?.Invoke();
    }
}
